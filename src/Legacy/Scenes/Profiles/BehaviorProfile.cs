/*
 * Switches components by their Enabled flag: ListProfile picks the direction for each list and
 * calls Switch, which leaves the work to Enable.
 */
using Engine.Scenes;

namespace Legacy.Scenes.Profiles;

/// <summary>Enables and disables components.</summary>
public sealed class BehaviorProfile<T>(List<T> inBehaviorsOn, List<T> inBehaviorsOff, int inPriority, string inName)
    : ListProfile<T>(inBehaviorsOn, inBehaviorsOff, inPriority, inName)
    where T : Component
{
    public static void Enable(T? inBehaviour, bool inEnable)
    {
        // Null or destroyed entries are passed over, so the others still switch.
        if (inBehaviour.IsAlive())
        {
            inBehaviour.Enabled = inEnable;
        }
    }

    protected override void Switch(T thing, bool isOn) => Enable(thing, isOn);
}
