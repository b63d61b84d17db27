/*
 * Plays eight minutes of a very hard heist tick by tick and fails as soon as a guard has stood
 * still too long away from his round. The guards are gathered once after the launch, and places
 * and lost run parallel to that list, so one index serves all three. Each tick compares a guard's
 * new position with his last one and with the waypoint he visited last.
 */
using Engine.Time;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Progression;

namespace Game.Tests.Stealth;

public sealed class RoundTests
{
    private const int Minutes = 8;

    /// <summary>Seconds for which anybody stands at a point of his round, or looks about, and a few more.</summary>
    private const float LongestStop = 30;

    [Theory]
    [InlineData("MarketrowHeist")]
    [InlineData("StampWorksHeist")]
    public void However_many_doors_are_locked_every_guard_of_a_hard_evening_keeps_to_his_round(string heist)
    {
        using var match = TestMatch.Gather(heist, options: new() { Difficulty = Difficulty.VeryHard });
        match.OpenContracts(match.Host);
        match.Launch();
        var rounds = match.Host.Scope.Resolve<GuardpointController>();
        match.Host.Hero.Require<AiAgent>().DeregisterFromPerceptionSystem();
        var guards = match
            .Host.All<AiAgent>()
            .FindAll(static agent => agent.SceneObject.Get<NpcSetPieceInitializer>() is { Type: NpcType.Guard });
        // With no guards the loop below would check nothing and pass.
        guards.Count.ShouldBeGreaterThan(3);
        var (places, lost) = (guards.ConvertAll(static guard => guard.Transform.Position), new int[guards.Count]);
        for (var tick = 0; tick < Minutes * 60 * TickLoop.Rate; tick++)
        {
            match.Step();
            foreach (var (index, guard) in guards.Index())
            {
                var (before, now) = (places[index], guard.Transform.Position);
                places[index] = now;
                var point = rounds.GetLastVisitedWaypointForGuard(guard);
                var isLost =
                    point is not null
                    && Vector3.Distance(point.Transform.Position, now) > 4
                    && Vector3.Distance(before, now) < 0.003f;
                // Only an unbroken stop adds up: a tick of movement, or coming within 4 of the
                // point, starts the count again.
                lost[index] = isLost ? lost[index] + 1 : 0;
                (lost[index] * TickLoop.Seconds).ShouldBeLessThan(LongestStop, $"{guard.Name} at {now}");
            }
        }
    }
}
