// The mail box.
#pragma once

#include "core/support/Singleton.h"

class EmailController final : public SingletonOnce<EmailController> {};
