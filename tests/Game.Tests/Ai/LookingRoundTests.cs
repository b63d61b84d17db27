/*
 * Checks that a calm guard turns round at a human pace. AimAt gives him a point at his side, and
 * the test follows his heading through 120 steps: he must end more than 70 degrees from his start.
 */
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Ai;

namespace Game.Tests.Ai;

public sealed class LookingRoundTests
{
    [Fact]
    public void Whoever_suspects_nothing_takes_his_time_to_turn_round()
    {
        using var match = TestMatch.Start("TutorialMatch");
        var aside = Yard.InTheOpen + new Vector3(6, 1.5f, -0.5f);
        var guard = match.Think(
            Yard.InTheOpen,
            new AimAt
            {
                AimAtPosition = aside,
                MinDuration = 9,
                MaxDuration = 9,
            }
        );
        var (start, heading, fastest) = (Heading(), Heading(), 0f);
        for (var tick = 0; tick < 120; tick++)
        {
            match.Step(1);
            // DeltaAngle goes the short way round, so 359 to 1 counts as 2 degrees. Sixty steps a
            // second turn that into 120 degrees a second.
            fastest = Math.Max(fastest, 60 * Math.Abs(Scalars.DeltaAngle(heading, Heading())));
            heading = Heading();
        }

        Math.Abs(Scalars.DeltaAngle(start, heading)).ShouldBeGreaterThan(70);
        fastest.ShouldBeLessThan(400);

        float Heading() => guard.Transform.Rotation.EulerAngles.Y;
    }
}
