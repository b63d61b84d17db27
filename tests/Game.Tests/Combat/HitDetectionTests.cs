/*
 * Checks that bullets meet bodies where they should, both across a delayed connection and as a
 * body changes its pose or dies. The first test lets a client shoot at a running character as his
 * own screen shows him, and compares health, kills and deaths on the host and both clients. The
 * second sends rays at chosen heights through a standing, crouching and dead target. Both read
 * hits from the impact lists of the FirearmSimulator.
 */
using Engine.Net;
using Game.Tests.Characters;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Game.Tests.Combat;

public sealed class HitDetectionTests
{
    [Fact]
    public void A_runner_is_hit_where_the_shooter_saw_him_and_all_agree_on_his_health_and_the_kill()
    {
        using var arena = new Arena(
            Fighters.Online(2),
            new Puppet(),
            new FixedLoadout
            {
                Firearm = Fighters.Exact with { HeadshotDamageMultiplier = 1 },
                HitPoints = new() { MaxHealth = 100 },
            }
        );
        var (session, hunter) = (arena.Session, arena.Session.Client());
        var (shooter, runner) = (arena.Spawn(hunter), arena.Spawn(session.Client(2), new(-8, 0, 10)));
        runner.SceneObject.Require<TeamOwner>().Team = new(4);
        session.Pass(3);
        // The hunter aims at his own twin of the runner, which lags behind the host's runner
        // because of the delay.
        var (own, seen) = (hunter.Twin(shooter), hunter.Twin(runner));
        session.Client(2).Twin(runner).Puppet.Input.DesiredMovementFraction = Vector2.UnitX;

        // Each hit takes 34, so 100 falls to 66 and 32, and the third hit stops at 0 rather than
        // at -2.
        foreach (var health in (int[])[66, 32, 0])
        {
            // Thirty ticks of tracking come before the shot, and the rest let the result reach all
            // three peers before their health is compared.
            for (var tick = 0; tick < 70; tick++)
            {
                // Computed anew on every tick from the current look, so the delta need not be
                // cleared in between.
                own.TurnTowards(seen.Body.SpineHitbox.Position);
                own.Puppet.Input.DesiresFiring = tick == 30;
                session.Step();
                // On a tick without a shot there are no impacts to match, and the check is
                // skipped. That the shots did hit is proved by the health below.
                if (shooter.NewBullets.FirstOrDefault().Impacts is [var impact, ..])
                {
                    // By now he is more than his own width further on.
                    (runner.Feet.X - impact.ImpactPositionWorldSpace.X).ShouldBeGreaterThan(0.45f);
                }
            }

            session.Peers.Select(peer => peer.Twin(runner).Health).ShouldBe([health, health, health]);
        }

        foreach (var peer in session.Peers)
        {
            var (killer, victim) = (peer.Twin(shooter).Dealer, peer.Twin(runner).Receiver);
            (
                killer.NumKills,
                killer.GetModel().NumKills.Value,
                victim.NumDeaths,
                victim.GetModel().NumDeaths.Value
            ).ShouldBe((1, 1, 1, 1));
            victim.LastDamageDealer.ShouldBe(killer);
            peer.Twin(runner).CurrentState.ShouldBe(CharacterState.Dead);
        }

        // Three hits by the same shooter make one entry in the history, not three.
        session
            .Client(2)
            .Twin(runner)
            .Receiver.GetDamageHistoryForAi()
            .ToArray()
            .ShouldHaveSingleItem()
            .OriginatorId.ShouldBe(shooter.Object.Id);
    }

    [Fact]
    public void Hitboxes_follow_the_body_and_go_with_its_life()
    {
        using var arena = new Arena(new Puppet(), new FixedLoadout());
        var target = arena.Spawn(null, new(0, 0, 5));
        var shooter = arena.Enter();
        arena.Session.Pass(0.5f);
        var head = target.Body.HeadHitbox;
        // Keeps the height of the standing head, so the same ray can be tried again after he has
        // crouched.
        var standing = head.Position;
        standing.Y.ShouldBeInRange(1.55f, 1.72f);
        Met(standing).ShouldContain(head);

        target.Puppet.Input.DesiresCrouching = true;
        arena.Session.Pass(1);
        // The ray now passes above him, while one at the head's new position still meets it. The
        // hitbox has moved with the body.
        Met(standing).ShouldBeEmpty();
        Met(head.Position).ShouldContain(head);

        // Enough to kill him in one blow, after which his head must no longer be met even at its
        // current position.
        shooter.Strike(target, 5000);
        arena.Session.Pass(1);
        Met(head.Position).ShouldBeEmpty();

        // Sends a ray forwards from z = 0 at the height and side of the point and returns the
        // hitbox of each impact. An empty result means that nothing at all was met, since a
        // surface would appear as null.
        IEnumerable<Hitbox?> Met(Vector3 point)
        {
            var impacts = new List<FiredShotImpact>();
            arena.Session.Host.Do(() => shooter.Gun.GetShotImpacts(point with { Z = 0 }, Vector3.UnitZ, impacts));
            return impacts.Select(impact => impact.ImpactHitbox);
        }
    }
}
