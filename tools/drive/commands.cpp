/*
 * Runs one line by its first word: an empty line or one that starts with # does nothing, else the
 * first command of that name gets the remaining words.
 */
#include "commands.h"

void RunCommand(Drive& drive, const std::string& line) {
    Words words(line);
    std::string name;
    if (!(words >> name) || name[0] == '#') return;
    for (const Commands* subject : {&startCommands, &waitingCommands, &pointerCommands, &keyCommands, &controllerCommands, &screenCommands, &matchCommands, &peopleCommands,
                                    &careerCommands, &furnitureCommands, &weaponCommands, &lessonCommands, &studentCommands, &reportCommands})
        for (const Command& command : *subject)
            if (name == command.name) return command.run(drive, words);
    throw Failure("no such command");
}
