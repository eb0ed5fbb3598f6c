// The settings of the sanitizers in test builds: every report shows who called.

extern "C" const char* __ubsan_default_options() { return "print_stacktrace=1"; }

// On a display without a desktop's services, the system's library for them loses a few bytes.
extern "C" const char* __lsan_default_suppressions() { return "leak:libdbus"; }
extern "C" const char* __lsan_default_options() { return "print_suppressions=0"; }
