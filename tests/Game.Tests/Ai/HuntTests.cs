using Engine.Time;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Game.Tests.Ai;

public sealed class HuntTests
{
    /// <summary>In the yard, in the packing room, in the shop and behind the house.</summary>
    private static readonly Vector3[] Hideouts =
    [
        Yard.InTheOpen,
        new(8, 0.35f, 10.5f),
        new(2, 0.35f, 3),
        new(4, 0.1f, -6),
    ];

    [Fact]
    public void Officers_hunt_somebody_from_cover_to_cover_and_none_goes_through_a_wall_or_gets_stuck()
    {
        using var match = TestMatch.Start("Tutorial");
        match.Host.Hero.Require<HitPoints>().AddInvulnerability(1e5f);
        var covers = match.Host.Application.Scenes.FindAll<Cover>();
        for (var index = 0; index < 4; index++)
        {
            match.Spawn("Sergeant", new(8 + index * 1.2f, 0.2f, 17.3f));
        }

        var conduct = new Conduct(match.Host) { Patience = 12 };
        var taken = new HashSet<Cover>();

        foreach (var place in Hideouts)
        {
            match.Put(match.Host, place);
            for (var tick = 0; tick < 12 * TickLoop.Rate; tick++)
            {
                match.Step();
                conduct.Watch();
                taken.UnionWith(covers.Where(cover => cover.IsLocked));
            }
        }

        conduct.IsSound.ShouldBeTrue(string.Join("\n", conduct.Offences));
        taken.Count.ShouldBeGreaterThan(1);
        covers.Count(cover => cover.IsLocked).ShouldBeLessThanOrEqualTo(4);
    }
}
