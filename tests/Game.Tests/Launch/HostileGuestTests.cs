using Engine.Time;
using Game.Tests.Abilities;
using Game.Tests.Matches;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation;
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

    [Fact]
    public void He_lets_go_of_a_safe_when_he_walks_away_with_a_throwable_and_falls_though_he_sends_nothing()
    {
        using var match = TestMatch.Start("OrionCashGrab", players: 2, new() { Line = new(Delay: 0.02) });
        var (host, mallory) = (match.Host, match.Player(2));
        var safe = host.All<CashGrabSafe>().Single(each => each.Team.Id == host.Team);
        match.Equip(mallory, "Tavrin", "ShrapnelTin");
        mallory.WalkTo(safe.PickupLocations[0].Transform.Position).LookAt(safe.AiAimPosition);
        NetworkCharacterInput? wish = NetworkCharacterInputHelper.Default with
        {
            InteractionIndex = 0,
            DesiredCharacterState = CharacterState.Interacting,
        };
        using var program = mallory
            .Scope.Resolve<NetSessionCallbackDispatcher>()
            .Input.Subscribe(poll =>
            {
                Array.Clear(poll.Input.Words);
                if (wish is { } input)
                {
                    poll.Input.Set(input);
                }
            });

        match.Step();
        wish = wish.Value with { DesiresCastThrowableAbility = true, DesiredMovementFraction = -Vector2.UnitY };
        match.Pass(4);
        safe.TotalCashValueInThousands.ShouldBe(1500, 1);

        wish = null;
        match.Pass(0.2f);
        mallory.TakeDamage(100_000);
        match.Pass(1);
        host.Sees(mallory).Require<CharacterStateMachine>().CurrentState.ShouldBe(CharacterState.BleedingOut);
    }
}
