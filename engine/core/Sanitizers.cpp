// The settings of the sanitizers in test builds: every report shows who called.

extern "C" const char* __ubsan_default_options() { return "print_stacktrace=1"; }
