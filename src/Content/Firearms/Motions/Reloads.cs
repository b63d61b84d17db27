using Content.Characters;
using Engine.Animation;
using Engine.Mathematics;

namespace Content.Firearms;

/// <summary>The courses of a firearm's four reload clips, the same for both views and for its moving parts.</summary>
/// <param name="Enter">Turning it over for the first shell.</param>
/// <param name="Main">A magazine into an empty firearm, or one shell.</param>
/// <param name="Exit">Back from the last shell, chambering a round.</param>
/// <param name="Tactical">With a round in the chamber: a magazine's whole reload, or the way back from the last shell.</param>
internal sealed record Reloads(Reload Enter, Reload Main, Reload Exit, Reload Tactical)
{
    /// <summary>When the new magazine is home, in the full reload and in the one that leaves the action alone.</summary>
    private const float Seated = 0.63f;
    private const float SeatedTactically = 0.78f;

    public static Reloads Of(FirearmDesign design) => design.Reload.IsShellByShell ? Shells(design) : Magazine(design);

    /// <summary>Makes a clip of each, in their order.</summary>
    public (Motion, Motion, Motion, Motion) Select(Func<string, Reload, Motion> bake) =>
        (
            bake("ReloadEnter", Enter),
            bake("Reloading", Main),
            bake("ReloadExit", Exit),
            bake("TacticalReload", Tactical)
        );

    private static Reloads Magazine(FirearmDesign design)
    {
        const float pace = Seated / SeatedTactically;
        var (full, idle) = (design.Reload, new Reload(_ => design.AtRest, false));
        var tactical = new Reload(
            time =>
                Handling.Lerp(
                    full.At(Math.Min(time * pace, Seated)),
                    design.AtRest,
                    Scalars.SmoothStep(SeatedTactically, 1, time)
                ),
            false,
            [.. full.Sounds.Where(sound => sound.Item1 < Seated).Select(sound => (sound.Item1 / pace, sound.Item2))]
        );
        return new Reloads(idle, full, idle, tactical);
    }

    private static Reloads Shells(FirearmDesign design)
    {
        var (rest, belt) = (design.AtRest, design.Reload.At(0) with { Magazine = Pose.Identity });
        var racked = design.Cycling(0.63f) with { Tilt = 0.15f };
        Reload Course(params (float, Handling)[] keys) => new(Keys.Of(Handling.Lerp, keys), true);

        return new Reloads(
            Course((0, rest), (1, belt)),
            design.Reload,
            Course((0, belt), (0.45f, rest with { Tilt = 0.35f }), (0.72f, racked), (1, rest)) with
            {
                Sounds = [(0.5f, "ActionBack"), (0.8f, "ActionForward")],
            },
            Course((0, belt), (1, rest))
        );
    }
}
