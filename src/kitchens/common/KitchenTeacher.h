// A restaurant's lesson as its stations see it: a station asks for the step that its row names, and tells what has
// happened.
#pragma once

class Place;

class KitchenTeacher {
public:
    virtual ~KitchenTeacher() = default;

    virtual bool IsTeaching() const = 0;
    virtual void SetStep(int step) = 0;
    virtual void Skip() = 0;  // ends the lesson, which counts as learnt

    virtual void OnCooked(const Place& /*pan*/) {}
    virtual void OnServed(const Place& /*from*/) {}
    virtual void OnBinned(const Place& /*plate*/) {}
    virtual bool MayBin(const Place& /*plate*/) const { return false; }
    virtual int TaughtDish(char /*course*/, int /*slot*/, int drawn) { return drawn; }
};
