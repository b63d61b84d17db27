using Engine.Behaviours;
using Engine.Physics;
using Engine.Scenes;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Game.Tests.Ai;

public sealed class HuntTests
{
    private const float LongestStand = 12;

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
        var hunters = Enumerable
            .Range(0, 4)
            .Select(index => new Hunter(match.Spawn("Sergeant", new(8 + index * 1.2f, 0.2f, 17.3f))))
            .ToList();
        var taken = new HashSet<Cover>();

        foreach (var place in Hideouts)
        {
            match.Put(match.Host, place);
            for (var tick = 0; tick < 12 * TickLoop.Rate; tick++)
            {
                match.Step();
                hunters.ForEach(hunter => hunter.Follow());
                taken.UnionWith(covers.Where(cover => cover.IsLocked));
            }
        }

        taken.Count.ShouldBeGreaterThan(1);
        covers.Count(cover => cover.IsLocked).ShouldBeLessThanOrEqualTo(hunters.Count);
    }

    /// <summary>Watches where an officer goes.</summary>
    private sealed class Hunter(AiAgent officer)
    {
        private readonly BehaviourTreeOwner _mind = officer.SceneObject.Require<BehaviourTreeOwner>();
        private Vector3 _place = officer.Transform.Position;
        private float _standing;

        public void Follow()
        {
            var (from, to, chest) = (_place, officer.Transform.Position, new Vector3(0, 1.1f, 0));
            _place = to;
            _standing = Vector3.Distance(from, to) < 0.003f ? _standing + TickLoop.Seconds : 0;
            _standing.ShouldBeLessThan(LongestStand, $"He stands at {to}:\n{_mind.Describe()}");
            officer
                .Application.Physics.Linecast(from + chest, to + chest, new LayerMask(1))
                .ShouldBeFalse($"He went from {from} to {to}.");
        }
    }
}
