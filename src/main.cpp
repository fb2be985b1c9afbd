#include "platform/App.h"

int main(int count, char** arguments) { return App::Run(count, arguments); }
