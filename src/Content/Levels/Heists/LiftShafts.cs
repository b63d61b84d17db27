using Content.Geometry;
using Content.Materials;
using Content.Sounds;
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Heist;

namespace Content.Levels;

/// <summary>What one sees of a ride through the bars of a cage.</summary>
internal static class LiftShafts
{
    private const float Course = 0.62f;

    /// <summary>Three courses differ, and then they begin again.</summary>
    private const float Period = 3 * Course;
    private const float Doorway = 2.6f;
    private const float Headroom = 3.55f;
    private const float MetresInSecond = 2.6f;

    /// <param name="passage">The way, which leads up or down.</param>
    /// <param name="width">Of the cage, inside.</param>
    /// <param name="pose">Of the shaft's far wall on the cage's floor; whoever rides looks along its +z.</param>
    public static void PutShaft(this LevelWiring wiring, string passage, float width, Pose pose)
    {
        var lift = wiring.Root.Find($"Passage {passage}")!;
        var isGoingDown = lift.Require<Passage>()._exit.Position.Y < pose.Position.Y - 1;
        var shaft = wiring.Put($"{passage} shaft", LevelBuilder.Movable("Shaft", edge => DrawEdge(edge, width)), pose);
        var motor = shaft.AddChild("Motor").AddEmitter(Emitters.Middle);
        (motor.Clip, motor.Loop, motor.PlayOnAwake) = (MachineSounds.Pump.Clip("HackLoop"), true, true);
        motor.SceneObject.IsActive = false;
        shaft.Add(
            new PassingShaft
            {
                _lift = lift.Require<Interactable>(),
                _rock = shaft.AddChild(LevelBuilder.Movable("Rock", rock => DrawRock(rock, width))).Transform,
                _motor = motor.SceneObject,
                _period = Period,
                _speed = isGoingDown ? MetresInSecond : -MetresInSecond,
            }
        );
    }

    /// <summary>It begins one period below the floor, where nobody sees it.</summary>
    private static void DrawRock(LevelBuilder rock, float width)
    {
        for (var (i, y) = (0, -Period); y < Doorway - 0.05f; i++, y += Course)
        {
            var random = new SeededRandom(7 + i % 3);
            for (var x = -width / 2; x < width / 2 - 0.05f; )
            {
                var end = MathF.Min(width / 2, x + random.Range(0.5f, 1.1f));
                rock.Use(Palette.Granite.Shaded(random.Range(0.55f, 0.9f)))
                    .Block(new(x, y, -random.Range(0.02f, 0.12f)), new(end, y + Course - 0.02f, 0.06f), 0.03f);
                x = end;
            }

            if (i % 3 == 1)
                rock.Use(Palette.Plain(0xD8D4C8)).Box(new(0, y + Course / 2, -0.13f), new(0.5f, 0.06f, 0.01f));
        }
    }

    private static void DrawEdge(LevelBuilder edge, float width) =>
        edge.Use(Palette.DarkSteel).Block(new(-width / 2, Doorway, -0.16f), new(width / 2, Headroom, 0.08f), 0.01f);
}
