using Engine.Input;
using Engine.Time;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using Support;

namespace Benchmarks;

/// <summary>
/// The same player shoots at the same strafing enemy with a mouse, and with a gamepad with and without aim assist. It
/// fails if the assisted thumb is worse or better than the mouse, or if the assist aims for a thumb that rests.
/// </summary>
internal static class AimBenchmark
{
    private const float ChestHeight = 1.25f;
    private const float HalfChest = 0.22f;
    private const int Minute = 60 * TickLoop.Rate;
    private const int TicksBetweenRounds = 18;

    [Benchmark("aim")]
    public static void Run()
    {
        var (mouse, thumb, alone) = (0, 0, 0f);
        foreach (var metres in (int[])[6, 12, 22])
        {
            var (withMouse, unaided, aided, resting) = (
                Shoot(metres, isAssisted: false, hands => new MouseHand(hands)),
                Shoot(metres, isAssisted: false, hands => new ThumbHand(hands)),
                Shoot(metres, isAssisted: true, hands => new ThumbHand(hands)),
                Shoot(metres, isAssisted: true, hands => new RestingHand(hands))
            );
            Figures.Print($"aim.{metres}m.mouse", withMouse.Hits, "hits/min");
            Figures.Print($"aim.{metres}m.gamepad_unaided", unaided.Hits, "hits/min");
            Figures.Print($"aim.{metres}m.gamepad", aided.Hits, "hits/min");
            Figures.Print($"aim.{metres}m.mouse_on_target", withMouse.TimeOnTarget, "%");
            Figures.Print($"aim.{metres}m.gamepad_unaided_on_target", unaided.TimeOnTarget, "%");
            Figures.Print($"aim.{metres}m.gamepad_on_target", aided.TimeOnTarget, "%");
            Figures.Print($"aim.{metres}m.resting_thumb_on_target", resting.TimeOnTarget, "%");
            (mouse, thumb, alone) = (mouse + withMouse.Hits, thumb + aided.Hits, Math.Max(alone, resting.TimeOnTarget));
        }

        Figures.Print("aim.gamepad_to_mouse", (double)thumb / mouse, "times");
        if (thumb < 0.85 * mouse || thumb > 1.05 * mouse || alone > 20)
        {
            throw new InvalidOperationException("A gamepad does not aim as well as a mouse, or it does so by itself.");
        }
    }

    private static (int Hits, float TimeOnTarget) Shoot(int metres, bool isAssisted, Func<InputFeed, AimingHand> pickUp)
    {
        using var arena = new Arena(
            new PlayerCharacterInput(),
            new Strafer(),
            new FixedLoadout { HitPoints = new() { MaxHealth = int.MaxValue / 2 } }
        );
        var session = arena.Session;
        var settings = arena.ScopeOf(session.Host).Resolve<SettingsModel>();
        settings.GraphicsSettings.FieldOfView.Value.Value = 75;
        settings.ControlSettings.AimAssistEnabled.Value.Value = isAssisted;
        var (player, enemy) = (arena.Enter(), arena.Spawn(null, new(0, 0, metres)));
        session.Pass(1);
        var (stance, firearm, hand) = (
            player.SceneObject.Require<CharacterStance>(),
            player.SceneObject.Require<FirearmSimulator>(),
            pickUp(session.Host.Application.Input.Feed)
        );
        var (magazine, hits, onTarget, lastRound) = (player.SceneObject.Require<FixedLoadout>(), 0, 0, 0);
        for (var tick = 0; tick < Minute; tick++)
        {
            magazine.Ammunition = new(30, 0);
            stance.GetCameraRay(default, Vector3.UnitZ, out var eye, out var ahead);
            var chest = enemy.Transform.Position + new Vector3(0, ChestHeight, 0) - eye;
            var offset = AnglesOf(chest) - AnglesOf(ahead);
            var halfChest = float.RadiansToDegrees(HalfChest / chest.Length());
            onTarget += offset.Length() < halfChest ? 1 : 0;
            if (hand.Follow(offset) < halfChest && tick - lastRound >= TicksBetweenRounds)
            {
                hand.Fire();
                lastRound = tick;
            }

            session.Step();
            hits += firearm
                .GetSimulationOutput()
                .ShotsFiredThisFrame.Count(shot =>
                    shot is { IsFromPreviousRenderFrame: false, Impacts: [{ ImpactHitbox: not null }, ..] }
                );
        }

        return (hits, 100f * onTarget / Minute);
    }

    private static Vector2 AnglesOf(Vector3 way) =>
        new(
            float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)),
            float.RadiansToDegrees(MathF.Asin(way.Y / way.Length()))
        );
}
