/*
 * Hangs one rope for each link of kind "rappel" in the plan and keeps it hidden until a trigger
 * shows it. HangRopes puts the reaction on the first thing the link opens or, where it opens
 * nothing, on an object from Await that is tied to the link's own animation. What a link opens
 * must therefore be under the level root before the call; otherwise its player must be under
 * "Links", beside that root.
 */
using Content.Animations;
using Content.Geometry;
using Content.Materials;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;

namespace Content.Levels;

/// <summary>Ropes down which the police come. Each hangs from the ceiling from when the first officer sets out on it.</summary>
internal static class PoliceRopes
{
    private const float Clearance = 0.1f;

    /// <summary>After <see cref="Heist.Sashes.HangSashes"/>, if a window opens for one.</summary>
    public static LevelWiring HangRopes(this LevelWiring wiring)
    {
        foreach (var link in wiring.Plan.Links.Where(link => link.Kind == "rappel"))
        {
            var rope = wiring.Root.AddChild(LevelBuilder.Movable($"Rope {link.Id}", rope => Draw(rope, wiring, link)));
            rope.IsActive = false;
            var opener = link.Opens is [var window, ..] ? wiring.Root.Find(window)! : Await(wiring, link);
            opener.Add(new EnableOnTrigger { _enableOnTrigger = [rope] });
        }

        return wiring;
    }

    private static void Draw(LevelBuilder rope, LevelWiring wiring, PlanLink link)
    {
        var place = Crossings.RopeOf(link.From, link.To);
        // Looks one metre above the foot, as a foot on the floor may lie on the very edge of the
        // bounds. Single throws unless exactly one room holds the point.
        var ceiling = wiring.Plan.Rooms.Single(room => room.Bounds.Contains(place + Vector3.UnitY)).Bounds.Max.Y;
        rope.Use(Palette.Cloth.Tinted(0xC8B48C))
            .Tube([place + new Vector3(0, Clearance, 0), place with { Y = ceiling }], 0.02f, 6);
    }

    private static SceneObject Await(LevelWiring wiring, PlanLink link)
    {
        var start = wiring.Root.AddChild($"Start of {link.Id}");
        start.Add<NetworkObject>();
        start.Add(
            new AnimPlayerLinkInitializer
            {
                _trigger = start.Add<TriggerBehaviour>(),
                _links = [wiring.Root.Parent!.Find("Links")!.Find(link.Id)!.Require<AnimPlayerLink>()],
            }
        );
        return start;
    }
}
