using Content.Baking;
using Content.Sounds;
using Engine.Mathematics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Heist;

/// <summary>What somebody sets going with a tool of his, and what then runs by itself: a hack, a pump, a press.</summary>
internal static class SelfRunning
{
    /// <param name="seconds">For which it runs.</param>
    /// <param name="sounds">Its end lasts as long as "HackEnd" does.</param>
    /// <param name="done">Published then.</param>
    /// <param name="machine">With its looks and its words.</param>
    /// <param name="display">Shows the seconds that are left, on this part of it.</param>
    public static void Run(
        this SceneObject root,
        int seconds,
        Entry<SoundBankAsset> sounds,
        Signal done,
        HackableComputer machine,
        (SceneObject Part, Pose Pose) display
    )
    {
        root.AddVoice(sounds);
        machine._totalHackTime = seconds;
        machine._endSeconds = (float)sounds.Clip("HackEnd").Length;
        machine._hackTimer = Drills.AddDisplay(display.Part, $"{seconds}".Length, display.Pose);
        root.Add(machine)._hackFinishedEventInvoker = root.AddInvoker(done);
    }
}
