using Engine.Time;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Game.Tests.Launch;

public sealed class HostileGuestTests
{
    [Fact]
    public void He_moves_like_anybody_changes_nothing_else_costs_little_memory_and_is_logged_once()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 3, new() { Line = new(Delay: 0.02) });
        var (host, honest, mallory) = (match.Host, match.Player(2), match.Player(3));
        var (villain, hero, victim) = (new Villain(mallory), host.Sees(mallory), host.Sees(honest));
        match.Pass(3);
        var (logged, place, allocated) = (host.Game.Frames.Log.Count, victim.Transform.Position, 0L);

        // What only the authority may do, he does to his own copies.
        mallory.Do(() =>
        {
            var seen = mallory.Sees(honest);
            seen.Require<PlayFabDataBehaviour>().CreatePlayerLeftAlertRPC("Forged");
            seen.Require<TeamOwner>().Team = mallory.Hero.Require<TeamOwner>().Team;
            return mallory
                .Hero.Require<DamageDealer>()
                .DealDamage(
                    new(
                        seen.Require<DamageReceiver>(),
                        default,
                        default,
                        0,
                        100_000,
                        false,
                        "Fist",
                        false,
                        false,
                        default
                    )
                );
        });
        host.Application.Loop.IsMeasuring = true;
        for (var tick = 0; tick < 10 * TickLoop.Rate; tick++)
        {
            villain.SendWildInput();
            villain.SendNonsense();
            villain.Replay(1);
            match.Step();

            allocated += host.Application.Loop.AllocatedIn(FramePhase.Ticks);
            (hero.Require<CharacterMovement>().GetWorldSpaceVelocity() with { Y = 0 }).Length().ShouldBeLessThan(6.5f);
        }

        victim.Transform.Position.ShouldBe(place);
        victim.Require<DamageReceiver>().NumDeaths.ShouldBe(0);
        victim.Require<TeamOwner>().Team.ShouldNotBe(hero.Require<TeamOwner>().Team);
        allocated.ShouldBeLessThan(1_000_000);
        host.Game.Frames.Log.Skip(logged).ShouldHaveSingleItem().Message.ShouldContain("not logged");
        mallory.Game.Frames.TakeErrors();
    }
}
