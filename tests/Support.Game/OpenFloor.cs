using Engine.Content;
using Engine.Input;
using Engine.Net;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Support;

/// <summary>Three officers ten metres away, on the floor of Orion, and a player who never fires back.</summary>
public sealed class OpenFloor(TestMatch match)
{
    private const int Seconds = 60;
    private const int TicksEachWay = 70;
    private static readonly Vector3 Place = new(-5, 0.35f, -2.5f);

    /// <summary>
    /// How long one life of his lasts, by what a minute of fire takes from somebody who is patched up whenever he is about
    /// to fall: single lives differ by half.
    /// </summary>
    /// <param name="runs">To and fro, not towards them.</param>
    public float SecondsOfLife(string officer, bool runs)
    {
        var (player, feed) = (match.Host, match.Host.Application.Input.Feed);
        var body = player.Hero.Require<HitPoints>();
        match.Mode.SceneObject.Require<MatchTimer>().CurrentTime = 0;
        body.Reset();
        player.Hero.Require<CharacterMovement>()._kcc.SetPosition(Place);
        player.LookAt(Place + new Vector3(10, 1.25f, 0));
        var template = player.Application.Content.Load<NetworkObject>($"Characters/{officer}").Value;
        var officers = Enumerable
            .Range(-1, 3)
            .Select(row => Place + new Vector3(10, 0, 2 * row))
            .Select(place => player.Runner.Spawn(template, place, beforeSpawned: SpawningUtils.Initialise)!)
            .ToList();
        match.Step();
        var (full, lost) = (Left(), 0);
        for (var tick = 0; tick < Seconds * TickLoop.Rate; tick++)
        {
            if (runs && tick % TicksEachWay == 0)
            {
                var (on, off) = tick / TicksEachWay % 2 == 0 ? (Key.A, Key.D) : (Key.D, Key.A);
                feed.Release(off);
                feed.Press(on);
            }

            var before = Left();
            match.Step();
            lost += Math.Max(0, before - Left());
            if (Left() < full * 2 / 3)
            {
                body.Reset();
            }
        }

        feed.Release(Key.A);
        feed.Release(Key.D);
        officers.ForEach(player.Runner.Despawn);
        return player.State == CharacterState.Dead
            ? throw new InvalidOperationException("He has fallen to a single blow.")
            : (float)Seconds * full / Math.Max(1, lost);

        int Left() => body.HealthOffset + body.ArmourOffset;
    }
}
