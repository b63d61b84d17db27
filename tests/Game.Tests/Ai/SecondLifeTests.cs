/*
 * Checks that an officer whose body comes from the pool inherits nothing from the one who had it
 * before. Each test gives the first officer something to leave behind, despawns him, steps the
 * match and spawns another far away. It first makes sure that it got the same body, and then looks
 * for traces: memories, waypoints, movement or a silent voice.
 */
using Game.Tests.Presentation;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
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
        // He looks at the host first, so that there is a view to remember, and then sets out for
        // the packing room, which takes him through a door.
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
        // A current traverser means that he is in the middle of a crossing. Despawning him now
        // leaves the most movement state to clean up.
        match.Until(() => dead.MovementController.CurrentTraverser is not null, seconds: 15);
        var senses = dead.PerceptionController;
        // Something has to be there before its absence later can prove anything.
        senses.GetLastView(hero, dead).ShouldNotBeNull();
        rounds.GetNextWaypointForGuard(dead).ShouldNotBeNull();

        match.Host.Runner.Despawn(dead.Object);
        match.Step(2);
        var next = match.Think(BehindTheHouse, Wait(1000));

        // With another body the checks below would pass without testing reuse.
        next.ShouldBe(dead, "the pool gives out the last body first");
        (senses.GetLastView(hero, next), rounds.GetLastVisitedWaypointForGuard(next)).ShouldBe((null, null));
        // A crossing or path left over from the first life would show within these four seconds by
        // carrying him off.
        match.Pass(4);
        Vector3.Distance(next.Transform.Position, BehindTheHouse).ShouldBeLessThan(0.5f);
    }

    [Fact]
    public void Whoever_has_the_body_of_one_who_fell_beside_a_player_makes_no_room_for_him_and_has_a_voice()
    {
        using var match = TestMatch.Start("Tutorial");
        var ear = new Ear(match.Host.Application);
        match
            .Mode.SceneObject.Require<GlobalHeistAlertness>()
            .AlertEveryone(match.Host.Application.Scenes.FindAll<HeistAlertnessIndicator>().First());
        match.Put(match.Host, Yard.InTheOpen);
        // Only 0.9 from the host, close enough that he has to make room for him.
        var dead = match.Think(Yard.InTheOpen + new Vector3(0.9f, 0, 0), Wait(1000));
        match.Pass(0.5f);
        Arrive(dead);
        match.Pass(1);
        // He dies before he is despawned, so the body goes back to the pool from a death and not
        // from a living officer.
        dead.SceneObject.Require<HitPoints>().RestoreOrRemoveHitPoints(-1000);
        match.Pass(1);
        match.Host.Runner.Despawn(dead.Object);
        match.Step(2);

        var next = match.Think(BehindTheHouse, Wait(1000));

        next.ShouldBe(dead);
        match.Pass(0.5f);
        Arrive(next);
        match.Pass(3);
        Vector3.Distance(next.Transform.Position, BehindTheHouse).ShouldBeLessThan(0.3f);
        // One line from each life. Were the voice still silenced by the death, the count would
        // stay at one.
        ear.Count("Arriving").ShouldBe(2);

        static void Arrive(AiAgent officer) =>
            officer.SceneObject.Require<VoicePlayer>().PlaySound(VoiceLines.Arriving, playByChance: false, time: 60);
    }
}
