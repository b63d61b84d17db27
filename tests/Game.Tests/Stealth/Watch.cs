using Engine.Content;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Game.Tests.Stealth;

/// <summary>The street before the tutorial's shop, with nobody in it but whom a test brings.</summary>
internal sealed class Watch : IDisposable
{
    public static readonly Vector3 OutOfSight = new(-4.4f, 0.35f, 1.2f);

    public Watch(bool isCasing = false)
    {
        Match = TestMatch.Start("Tutorial", options: new() { IsCasing = isCasing });
        Host.All<HeistAlertnessIndicator>().ForEach(one => Host.Runner.Despawn(one.Object));
        Put(OutOfSight);
    }

    public TestMatch Match { get; }

    public MatchPlayer Host => Match.Host;

    public GlobalHeistAlertness House => Match.Mode.SceneObject.Require<GlobalHeistAlertness>();

    private float Now => Host.Runner.SimulationTime;

    /// <summary>He looks east and has been there for a while.</summary>
    public HeistAlertnessIndicator Bring(string who, Vector3 place)
    {
        var person = Put(who, place);
        person.SceneObject.Require<NetworkCharacter>().Controller.SetLookRotation(0, 90);
        Match.Pass(3);
        return person.SceneObject.Require<HeistAlertnessIndicator>();
    }

    /// <summary>Something of a house, or somebody in it, as its set pieces would place it.</summary>
    public NetworkObject Put(string what, Vector3 place)
    {
        var template = Host.Application.Content.Load<NetworkObject>($"Characters/{what}").Value;
        return Host.Runner.Spawn(template, place, beforeSpawned: SpawningUtils.Initialise)!;
    }

    /// <summary>Without a sound, as by a fall.</summary>
    public void Kill(HeistAlertnessIndicator person)
    {
        var (victim, place) = (person.SceneObject.Require<DamageReceiver>(), person.Transform.Position);
        var fall = new DealDamageRequest(victim, place, place, Now, 100_000, false, "Fist", false, false, default);
        Host.Do(() => victim.TakeDamage(null, fall, NetworkTeamId.Invalid));
    }

    /// <summary>As the player does whom he has not noticed.</summary>
    public void Tie(HeistAlertnessIndicator person) =>
        Host.Do(() =>
        {
            person.SceneObject.Require<NPCTieDown>().OnInteractionFinish(Host.Hero.Require<Interactor>());
            return true;
        });

    /// <summary>Gives guards two points to go between, from both of which they look east.</summary>
    public void AddRound(Vector3 first, Vector3 second)
    {
        List<Waypoint> points = [Point(first), Point(second)];
        points[0]._neighbours.Add(points[1]);
        points[1]._neighbours.Add(points[0]);
        points.ForEach(point => Host.Application.Scenes.Active.Add(point.SceneObject));
        Host.Scope.Resolve<GuardpointController>().OnWaypointsInitialized(points);

        static Waypoint Point(Vector3 place)
        {
            var point = new SceneObject("Point");
            point.Transform.LocalPose = new Pose(place, Quaternion.Euler(0, 90));
            return point.Add(new Waypoint { _subZoneId = 77, WaypointType = Waypoint.Type.Stop });
        }
    }

    public void Put(Vector3 place) => Host.Hero.Require<CharacterMovement>()._kcc.SetPosition(place);

    public float SecondsUntil(Func<bool> condition, float atMost = 30)
    {
        var start = Now;
        while (!condition() && Now - start < atMost)
        {
            Match.Step();
        }

        return Now - start;
    }

    public void Dispose() => Match.Dispose();
}
