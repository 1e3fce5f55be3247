#include <cstdio>
#include <exception>

#include "tools/models/CarModels.h"

int main(int count, char** arguments) {
    if (count < 3) {
        std::fputs("models OUT-FOLDER CAR.json...\n", stderr);
        return 2;
    }
    try {
        for (int i = 2; i < count; ++i) {
            models::WriteCarModels(arguments[i], arguments[1]);
        }
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
    return 0;
}
