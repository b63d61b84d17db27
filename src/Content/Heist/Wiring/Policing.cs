using Content.Baking;
using Content.Levels;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;

namespace Content.Heist;

/// <summary>Brings officers into a level, and tells them where to look.</summary>
internal static class Policing
{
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
