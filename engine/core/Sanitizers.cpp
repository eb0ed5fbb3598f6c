// What the sanitizers of a test build do by themselves: every report shows who called.

extern "C" const char* __ubsan_default_options() { return "print_stacktrace=1"; }
