/*
 * Builds the van and the gate it leaves by, and sets them moving. Gateway draws the still part of
 * the opening in a frame that TutorialYard has moved to the wall, while Wire adds the movable
 * things in the root's own coordinates. Wire gathers doors, gate leaves and van into one list of
 * parts and hangs it, with a camera and sounds, on a departure shown during the leaving objective.
 * ThrowIn gives the bags a list of their own, set off by a signal. Hung must place a leaf before
 * Turning reads its hinge.
 */
using Content.Geometry;
using Content.Heist;
using Content.Materials;
using Content.Props;
using Content.Sounds;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Levels;

/// <summary>The way out: the bags land in the van, its doors shut, the gate opens, and it drives off.</summary>
internal static class TutorialVan
{
    public const int SecondsToLeave = 5;

    /// <summary>The x along which it drives.</summary>
    public const float Lane = 1.4f;

    private static readonly Vector3 Departing = new(Lane, 1.2f, 21);

    private const uint Color = 0xC4C8CC;
    private const float Ground = 0.15f;
    /// <summary>
    /// The same z as TutorialYard.North, from which Gateway is drawn; if one moves without the
    /// other, the leaves no longer hang at their posts.
    /// </summary>
    private const float Wall = 25.4f;
    private const float GateHeight = 2.9f;

    /// <summary>The way through the yard's wall.</summary>
    public static Opening Gate { get; } = Opening.AlongX(Lane, Wall, Ground, 3.6f, GateHeight);

    /// <summary>A lane in which the van is lost to the night, and the gate's posts. Its leaves are hung by <see cref="Wire"/>.</summary>
    public static void Gateway(LevelBuilder level)
    {
        const float Length = 4.8f;
        var night = Palette.Plain(0x030406);
        level.Use(night).Block(new(-5, -0.1f, 0.3f), new(5, 0, Length));
        level.Picture(new(-1, 1.8f, Length), new(10, 3.6f));
        level.Boundary(new(-1.8f, 0, 0), new(1.8f, GateHeight, 0.3f));
        // Dark panes one behind another: the deeper the van is in the lane, the more of them lie
        // between it and the yard.
        foreach (var z in Paths.Spread(0.6f, Length, 20))
            level
                .Use(Palette.Glass.Tinted(0x030406) with { Finish = night.Finish })
                .Picture(new(-1, 1.8f, z), new(10, 3.6f));
        foreach (var _ in level.BothSides())
            level
                .Use(Palette.Limestone.Shaded(0.7f))
                .Block(new(1.8f, 0, -0.14f), new(2.15f, GateHeight + 0.3f, 0), 0.02f);
    }

    /// <param name="loading">The objective during which it takes loads.</param>
    /// <param name="leaving">The objective during which it leaves.</param>
    public static void Wire(LevelWiring wiring, int loading, int leaving)
    {
        var van = wiring.Root.AddChild(LevelBuilder.Movable("Van", Draw));
        van.Transform.LocalPosition = new(Lane, Ground, 22.5f);
        van.AddChild("Way out").OutlinedAsEscape(Draw, loading);
        // One list, so that the delays count from one start: the gate swings from 0.4 to 1.8
        // seconds, the doors shut from 0.9 to 1.4, and the van sets off at 1.7, once its doors are
        // closed.
        var parts = new List<MovingParts.Part>();
        foreach (var side in (int[])[1, -1])
        {
            var door = Hung(
                van,
                "Door",
                new(0.96f * side, Vehicles.BayFloor, -2.56f),
                side,
                leaf => Vehicles.VanDoor(leaf, Color)
            );
            parts.Add(Turning(door, -105 * side, 0, delay: 0.9f, seconds: 0.5f));
            // Hung from the root, so that it stays behind when the van drives. The hinges lie at
            // 1.4 + 1.8 = 3.2 and 1.4 - 1.8 = -0.4, the two edges of the opening, which is 3.6
            // wide.
            var leaf = Hung(wiring.Root, "Gate", new(Lane + 1.8f * side, Ground, Wall - 0.03f), side, DrawGate);
            parts.Add(Turning(leaf, 0, -100 * side, delay: 0.4f, seconds: 1.4f));
        }

        // Only z differs from the place set above, 22.5 against 46, so it drives straight on;
        // another x or y here would make it drift sideways, rise or sink.
        parts.Add(
            new()
            {
                Thing = van.Transform,
                Target = new(new(Lane, Ground, 46)),
                Delay = 1.7f,
                Seconds = 4,
                SpeedsUp = true,
            }
        );
        ThrowIn(wiring, van);

        var departure = new SceneObject("Departure");
        departure.Add(new MovingParts { _parts = [.. parts] });

        // Whoever has brought the last load stands with his face to the van's side.
        var view = departure.AddChild("View");
        // Both are in the root's coordinates. The view is placed from the owner at Departing, so
        // the eye becomes (4, 1.3, -4.4), while the direction needs no such change because the
        // owner is not turned.
        var (eye, gate) = (new Vector3(5.4f, 2.5f, 16.6f), new Vector3(Lane, 1.3f, Wall));
        view.Transform.LocalPose = new(eye - Departing, Quaternion.LookRotation(Vector3.Normalize(gate - eye)));
        view.Add(new VirtualCamera { Priority = 100, FieldOfView = 46 });
        view.Add<Cutaway>();
        foreach (var sound in (string[])["VanDoorClose", "VanLeaves"])
        {
            var source = departure.AddChild(sound).AddEmitter(Emitters.Far);
            (source.Clip, source.PlayOnAwake) = (StreetSounds.Van.Clip(sound), true);
        }

        var owner = wiring.Root.AddChild("van leaves");
        owner.Transform.LocalPosition = Departing;
        owner.ShowingDuring(departure, leaving);
    }

    private static void Draw(LevelBuilder van) => van.Van(Color, "Brightwell", "NIGHT CLEANING", isOpen: true);

    /// <summary>Three bags, as soon as the first load is brought.</summary>
    private static void ThrowIn(LevelWiring wiring, SceneObject van)
    {
        var bags = van.AddChild("Bags");
        var parts = new List<MovingParts.Part>();
        // The order counts: the first two lie side by side, and the third, at index 2, sets off
        // last and comes down between them, 0.24 higher.
        foreach (var (index, x) in ((float[])[-0.5f, 0.45f, 0]).Index())
        {
            var bag = bags.AddChild(Loot.Bag.Value.Clone()).Transform;
            bag.LocalPose = new(new(0.3f * x, 1, -4.2f), Quaternion.Euler(0, 40 * x));
            parts.Add(
                new()
                {
                    Thing = bag,
                    Target = new(
                        new(x, Vehicles.BayFloor + 0.03f + (index == 2 ? 0.24f : 0), -1.75f - 0.1f * index),
                        Quaternion.Euler(0, 90 + 30 * x)
                    ),
                    Delay = 0.12f * index,
                    Seconds = 0.5f,
                    Arc = 0.5f,
                }
            );
        }

        // After the loop, since it reaches only bags already added. Without their colliders they
        // push against nothing as they fly and ride along.
        bags.GetAllInChildren<Engine.Physics.Collider>().ForEach(solid => solid.Enabled = false);
        bags.Add(new MovingParts { _parts = [.. parts] });
        var landing = bags.AddEmitter(Emitters.Middle);
        (landing.Clip, landing.PlayOnAwake) = (PropSounds.Loot.Clip("BagThrow"), true);
        wiring.When(Signal.LootSecured).Show(bags);
    }

    /// <summary>A leaf that is drawn from its hinge towards -x, on either side.</summary>
    private static SceneObject Hung(SceneObject parent, string name, Vector3 hinge, int side, Action<LevelBuilder> draw)
    {
        var leaf = parent.AddChild(
            LevelBuilder.Movable(
                name,
                leaf =>
                {
                    // The drawing runs from 0 towards -x; a side of -1 mirrors it towards +x, so
                    // that two facing leaves meet in the middle. The scale lasts until the
                    // callback ends.
                    using var _ = leaf.Scaled(new Vector3(side, 1, 1));
                    draw(leaf);
                }
            )
        );
        leaf.Transform.LocalPosition = hinge;
        return leaf;
    }

    private static MovingParts.Part Turning(SceneObject leaf, float from, float to, float delay, float seconds)
    {
        // Kept as the target's position, so that the leaf turns in place.
        var hinge = leaf.Transform.LocalPosition;
        leaf.Transform.LocalRotation = Quaternion.Euler(0, from);
        return new()
        {
            Thing = leaf.Transform,
            Target = new(hinge, Quaternion.Euler(0, to)),
            Delay = delay,
            Seconds = seconds,
        };
    }

    private static void DrawGate(LevelBuilder gate)
    {
        foreach (var x in Paths.Spread(-1.8f, 0, 9))
            gate.Use(Palette.Oak.Tinted(0x3A5A4A).Shaded(0.9f + 0.05f * MathF.Sin(9 * x)))
                .Box(new(x, GateHeight / 2, 0), new(0.19f, GateHeight, 0.05f));
        // Bars at 0.4 and 2.5. At 2 cm thick and centred on -0.035 they reach from -0.045 to
        // -0.025, where the face of the boards lies.
        foreach (var y in (float[])[0.4f, GateHeight - 0.4f])
            gate.Use(Palette.Iron).Box(new(-0.9f, y, -0.035f), new(1.78f, 0.08f, 0.02f));
    }
}
