// The mail box.
#pragma once

#include "core/Singleton.h"

class EmailController final : public SingletonOnce<EmailController> {};
