using Engine.Time;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Game.Tests.Matches;

public sealed class SameMatchTests
{
    /// <summary>Otherwise a test that passes today may fail tomorrow, on another machine or a busy one.</summary>
    [Fact]
    public void Bots_who_throw_the_same_dice_fight_the_same_fight()
    {
        var first = Fight();

        Fight().ShouldBe(first);

        static List<string> Fight()
        {
            using var match = TestMatch.Start("OrionTeamDeathMatch", options: new() { HasBots = true });
            var places = new List<string>();
            for (var second = 0; second < 20; second++)
            {
                match.Step(TickLoop.Rate);
                places.AddRange(
                    match.Host.All<HitPoints>().Select(one => $"{second} s: {one.Object.Id} {one.Transform.Position}")
                );
            }

            return places;
        }
    }
}
