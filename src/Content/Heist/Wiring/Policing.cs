using Content.Baking;
using Content.Effects;
using Content.Geometry;
using Content.Levels;
using Content.Materials;
using Content.Sounds;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Content.Heist;

/// <summary>Brings officers into a level, and tells them where to look.</summary>
internal static class Policing
{
    /// <summary>Neither on a roof nor by the water.</summary>
    private const float Kerb = 0.5f;

    /// <summary>For an objective's template: he comes so many seconds after it has become the current one.</summary>
    public static void SendOnStart(this SceneObject objective, Entry<NetworkObject> officer, Pose at, float delay)
    {
        var order = objective.AddChild($"Send {officer.Value.SceneObject.Name} #{objective.Children.Length}");
        order.Add<TriggerBehaviour>();
        order.Add(new TriggerOnObjectiveStart { _triggerDelay = delay });
        order.Add(
            new SpawnNPCOnTrigger
            {
                _spawnedNpcList =
                [
                    new()
                    {
                        Template = officer.Value.SceneObject,
                        Position = at.Position,
                        Rotation = at.Rotation,
                    },
                ],
            }
        );
    }

    /// <summary>Where their squads come in, they also go out. Those that come by a street are heard and seen to arrive.</summary>
    /// <param name="except">A place that nobody reaches for most of the night.</param>
    public static void LetPoliceLeave(this LevelWiring wiring, string except = "")
    {
        foreach (
            var street in wiring.Plan.Spawns.Where(spawns => spawns.Team == NetworkTeamId.CopsId && spawns.Id != except)
        )
        {
            var middle =
                street.Points.Aggregate(Vector3.Zero, (sum, point) => sum + point.Position) / street.Points.Length;
            var box = new Bounds(middle - new Vector3(1.5f, 0, 1.5f), middle + new Vector3(1.5f, 2, 1.5f));
            wiring.Volume($"{street.Id} exit", box).Add<DespawnPoint>();
            if (MathF.Abs(middle.Y) < Kerb)
            {
                AnnounceArrivals(wiring, street, middle);
            }
        }
    }

    private static void AnnounceArrivals(LevelWiring wiring, PlanSpawns street, Vector3 middle)
    {
        var reach = street.Points.Max(point => Vector3.Distance(point.Position, middle)) + 1;
        var volume = wiring.Volume(
            $"{street.Id} arrival",
            new(middle - new Vector3(reach, 0, reach), middle + new Vector3(reach, 2.5f, reach))
        );
        volume.Layer = LayerTable.IgnoreRaycast;
        volume.Add<NetworkObject>();
        var car = wiring.PutPoliceCar($"{street.Id} car", middle + new Vector3(0, 1.6f, 0), "CarArrives", "Whoop");
        car.IsActive = false;
        volume.Add(new PoliceArrival { _sign = car });
    }

    /// <summary>On every peer, once the first officer walks into the volume. The things are hidden until then.</summary>
    public static void ShowWhenPoliceEnter(this SceneObject volume, params SceneObject[] things)
    {
        volume.Layer = LayerTable.IgnoreRaycast;
        volume.Add<NetworkObject>();
        volume.Add<TriggerBehaviour>();
        volume.Add(
            new TriggerOnTriggerEnter
            {
                _teamOwner = volume.Add(new StaticTeamOwner { TeamId = NetworkTeamId.CopsId }),
                _triggerTeamType = TeamType.Friendlies,
            }
        );
        volume.Add(new EnableOnTrigger { _enableOnTrigger = [.. things] });
    }

    /// <summary>On every peer, as soon as the alarm has been raised. The things are hidden until then.</summary>
    public static void ShowOnAlarm(this LevelWiring wiring, params SceneObject[] things)
    {
        Array.ForEach(things, thing => thing.IsActive = false);
        var alarm = wiring.Root.AddChild("Alarm");
        alarm.Add<NetworkObject>();
        alarm.Add(new EnableOnAlarm { _enableOnAlarm = [.. things] });
    }

    /// <summary>A red dome on a wall.</summary>
    /// <returns>Its light, which turns.</returns>
    public static SceneObject PutAlarmLamp(this LevelWiring wiring, string name, Pose pose)
    {
        var lamp = wiring.Put(
            name,
            LevelBuilder.Movable(
                "AlarmLamp",
                static lamp =>
                {
                    lamp.Use(Palette.Iron).Box(new(0, -0.02f, -0.09f), new(0.16f, 0.04f, 0.18f), 0.01f);
                    lamp.Use(Palette.Plain(0x6A1410, 0.25f))
                        .Cylinder(new(0, 0, -0.1f), new(0, 0.13f, -0.1f), 0.055f, 14, 0.02f);
                }
            ),
            pose
        );
        var light = lamp.AddChild("Light");
        light.Transform.LocalPosition = new(0, 0.07f, -0.1f);
        light.AddChild(
            LevelBuilder.Movable(
                "Dome",
                static dome =>
                    dome.Use(Palette.Glow(Palette.AlarmRed, 9)).Ellipsoid(default, new(0.062f, 0.075f, 0.062f), 12)
            )
        );
        var beam = light.AddChild("Beacon").Add(new Beacon { _turnsPerSecond = 0.8f }).SceneObject.AddChild("Beam");
        beam.Transform.LocalRotation = Quaternion.Euler(14, 0);
        beam.Shine(0xFF2A18, intensity: 60, range: 11, cone: 70);
        return light;
    }

    /// <summary>A car that has just stopped out of sight: its blue light sweeps over the walls.</summary>
    /// <param name="sounds">What is heard of it meanwhile.</param>
    public static SceneObject PutPoliceCar(this LevelWiring wiring, string name, Vector3 lamp, params string[] sounds)
    {
        var car = wiring.Root.AddChild(name);
        car.Transform.LocalPosition = lamp;
        foreach (var sound in sounds)
        {
            var source = car.AddChild(sound).AddEmitter(Emitters.Far);
            (source.Clip, source.PlayOnAwake) = (StreetSounds.Police.Clip(sound), true);
        }

        var beacon = car.AddChild("Beacon").Add(new Beacon { _turnsPerSecond = 0.9f }).SceneObject;
        foreach (var side in (float[])[0, 180])
        {
            var beam = beacon.AddChild($"Beam {side}");
            beam.Transform.LocalRotation = Quaternion.Euler(8, side);
            beam.Shine(0x2850FF, intensity: 220, range: 24, cone: 75);
        }

        return car;
    }

    /// <summary>Officers who know of nobody go from any post to any other, and look along its heading.</summary>
    public static void AddPost(this LevelWiring wiring, string name, Vector3 place, float heading)
    {
        var posts = wiring.Root.Find("Posts") ?? wiring.Root.AddChild("Posts");
        var others = posts.GetAllInChildren<Waypoint>();
        var post = posts.AddChild(name).Add(new Waypoint { WaypointType = Waypoint.Type.Stop, _neighbours = others });
        post.Transform.LocalPose = new Pose(place, Quaternion.Euler(0, heading));
        others.ForEach(other => other._neighbours.Add(post));
    }
}
