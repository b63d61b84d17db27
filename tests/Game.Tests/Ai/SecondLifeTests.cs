using Engine.Behaviours;
using RadazUvodarIderezi.Scripts.Ai;
using static Engine.Behaviours.Trees;

namespace Game.Tests.Ai;

/// <summary>Bodies come from a pool, and somebody has had them before.</summary>
public sealed class SecondLifeTests
{
    private static readonly Vector3 PackingRoom = new(8, 0.35f, 10.5f);
    private static readonly Vector3 BehindTheHouse = new(4, 0.1f, -6);

    [Fact]
    public void Whoever_has_the_body_of_one_who_fell_in_a_door_stays_where_he_is_put_and_knows_of_nobody()
    {
        using var match = TestMatch.Start("Tutorial");
        var (hero, rounds) = (match.Host.Hero.Require<AiAgent>(), match.Host.Scope.Resolve<GuardpointController>());
        match.Put(match.Host, Yard.InTheOpen);
        var dead = match.Think(
            new(12, 0.2f, 17),
            Sequence(
                new AimAt
                {
                    AimAtPosition = Yard.InTheOpen + Vector3.UnitY,
                    MinDuration = 1.5f,
                    MaxDuration = 1.5f,
                },
                new MoveToPos { TargetPosition = PackingRoom },
                Wait(1000)
            )
        );
        match.Until(() => dead.MovementController.CurrentTraverser is not null, seconds: 15);
        var senses = dead.PerceptionController;
        senses.GetLastView(hero, dead).ShouldNotBeNull();
        rounds.GetNextWaypointForGuard(dead).ShouldNotBeNull();

        match.Host.Runner.Despawn(dead.Object);
        match.Step(2);
        var next = match.Think(BehindTheHouse, Wait(1000));

        next.ShouldBe(dead, "the pool gives out the last body first");
        (senses.GetLastView(hero, next), rounds.GetLastVisitedWaypointForGuard(next)).ShouldBe((null, null));
        match.Pass(4);
        Vector3.Distance(next.Transform.Position, BehindTheHouse).ShouldBeLessThan(0.5f);
    }
}
