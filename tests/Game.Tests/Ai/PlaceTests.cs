/*
 * Checks in the Tutorial level which places officers choose when the host stands in the open. Each
 * test gives an officer a short behaviour tree that finds a place and then waits, lets the match
 * run, and reads the result from his blackboard. The place is then judged by lines cast through
 * the level: against its physics for a cover, and against the navigation graph for a place to
 * fight from.
 */
using Engine.Behaviours;
using Engine.Mathematics;
using Engine.Navigation;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using static Engine.Behaviours.Trees;

namespace Game.Tests.Ai;

/// <summary>Where an officer goes in a real level when somebody stands in the open.</summary>
public sealed class PlaceTests
{
    /// <summary>
    /// These are only keys and can be shared by the tests. The values live on the blackboard of the
    /// officer whose tree writes them.
    /// </summary>
    private static readonly Variable<PositionQuery> Places = new(nameof(Places));
    private static readonly Variable<Vector3> Spot = new(nameof(Spot));
    private static readonly Variable<Cover> Shelter = new(nameof(Shelter));

    [Fact]
    public void A_cover_hides_him_while_he_ducks_lets_him_fire_and_is_free_again_when_he_falls()
    {
        using var match = TestMatch.Start("Tutorial");
        match.Put(match.Host, Yard.InTheOpen);
        // The long wait keeps the tree from ending, so the officer still holds his cover when the
        // test looks at it.
        var officer = match.Think(new(14, 0.2f, 17), Sequence(new GetAndLockCover { Cover = Shelter }, Wait(1000)));
        match.Pass(2);

        var cover = officer.SceneObject.Require<BehaviourTreeOwner>().Blackboard.Get(Shelter).ShouldNotBeNull();
        cover.IsLockedBy(officer).ShouldBeTrue();
        var opponent = match.Host.Position + new Vector3(0, 1.6f, 0);
        // From the opponent's eyes, 1.6 above his feet, a head at 0.8 must be hidden and one at
        // 1.55 must be visible.
        Sees(0.8f).ShouldBeFalse();
        Sees(1.55f).ShouldBeTrue();

        // The officer leaves without giving up his cover himself, so the lock has to go with him.
        match.Host.Runner.Despawn(officer.Object);
        match.Pass(0.2f);
        cover.IsLocked.ShouldBeFalse();

        bool Sees(float height) =>
            !match.Host.Application.Physics.Linecast(
                opponent,
                cover.Position + new Vector3(0, height, 0),
                new LayerMask(1)
            );
    }

    [Fact]
    public void A_place_to_fight_from_is_out_of_sight_and_a_step_from_where_he_can_fire()
    {
        using var match = TestMatch.Start("Tutorial");
        match.Put(match.Host, Yard.InTheOpen);
        var here = new Vector3(14, 0.2f, 17);
        // The order matters. He first looks towards the host for 2.5 seconds, so that he knows of
        // an enemy; then the grid fills the query, the next step judges its points for a fight,
        // and the best one is stored in Spot.
        var officer = match.Think(
            here,
            Sequence(
                new AimAt
                {
                    AimAtPosition = Yard.InTheOpen + new Vector3(0, 1.5f, 0),
                    MinDuration = 2.5f,
                    MaxDuration = 2.5f,
                },
                new GridGenerator
                {
                    Query = Places,
                    CentralPos = here,
                    Radius = 9f,
                },
                new CoveredPlaceForFight
                {
                    Query = Places,
                    MaxEnemyDist = 25f,
                    MaxEnemiesSeenForAttack = 1,
                },
                new AssignBestPos { Query = Places, FinalPos = Spot },
                Wait(1000)
            )
        );
        match.Pass(5);

        var spot = officer.SceneObject.Require<BehaviourTreeOwner>().Blackboard.Get(Spot);
        // Linecast is true when something is in the way, so the spot itself must be blocked while
        // one of its neighbours must not be.
        var ground = match.Host.Application.Navigation.Graph!;
        ground.Linecast(spot, match.Host.Position, out _).ShouldBeTrue();
        // Sixteen directions of 22.5 degrees make a full circle, and each is tried 3 away from the
        // spot. Way 4, for example, is a quarter turn.
        Enumerable
            .Range(0, 16)
            .Any(way => !ground.Linecast(spot + 3 * Towards(way), match.Host.Position, out _))
            .ShouldBeTrue();

        static Vector3 Towards(int way) => Vector3.Transform(Vector3.UnitZ, Quaternion.Euler(0, way * 22.5f));
    }
}
