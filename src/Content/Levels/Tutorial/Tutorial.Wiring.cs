/*
 * Hangs the tutorial's doors for its story, then wires the police.
 */
using Content.Heist;

namespace Content.Levels;

internal static partial class Tutorial
{
    static partial void Wire(LevelWiring wiring)
    {
        TutorialStory.Wire(wiring, wiring.HangDoors());
        TutorialPolice.Wire(wiring);
    }
}
