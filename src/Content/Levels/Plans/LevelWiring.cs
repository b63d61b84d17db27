using Content.Sounds;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace Content.Levels;

/// <summary>Puts what acts in a match at the places of a plan. Nothing of it is part of the baked light.</summary>
internal sealed class LevelWiring(LevelPlan plan, SceneObject level)
{
    private readonly LikeMeshes _looks = new();

    public LevelPlan Plan => plan;

    /// <summary>The parent of all that is wired. Names below it must differ, since peers know objects by their paths.</summary>
    public SceneObject Root { get; } = level.AddChild("Wiring");

    /// <summary>A place in the level, and the way that a thing there is turned.</summary>
    public static Pose Lying(float x, float y, float z, float yaw) => new(new(x, y, z), Quaternion.Euler(0, yaw));

    /// <summary>Lets each room be heard. Public rooms that are not named have a clock and rain on their panes.</summary>
    /// <param name="outdoors">Heard under the sky.</param>
    /// <param name="loops">Of rooms, by their ids.</param>
    /// <param name="corners">Parts of rooms that sound otherwise.</param>
    public LevelWiring WithAmbience(
        string outdoors = "Street",
        Dictionary<string, string>? loops = null,
        params (string Loop, Bounds Part)[] corners
    )
    {
        var rooms =
            from room in plan.Rooms
            where !room.IsUnderSky
            let usual = room.Use switch
            {
                RoomUse.Public => "Study",
                RoomUse.Secure => "Vault",
                _ => "Corridor",
            }
            select (loops?.GetValueOrDefault(room.DrawnAs) ?? usual, room.Bounds);
        Root.AddAmbience([.. corners, .. rooms], outdoors);
        return this;
    }

    /// <summary>Has instances of what will be spawned wait from the launch on, so that no first appearance costs a frame.</summary>
    public void KeepReady(params PreWarmTemplatePools.Entry[] templates) =>
        Root.Add(new PreWarmTemplatePools { _entries = templates });

    /// <summary>Stands a copy of a template in the level.</summary>
    public SceneObject Put(string name, SceneObject template, Pose pose)
    {
        var copy = Root.AddChild(template.Clone());
        _looks.Share(copy);
        (copy.Name, copy.Transform.LocalPose) = (name, pose);
        return copy;
    }

    /// <summary>An empty place.</summary>
    public SceneObject At(string name, Pose pose)
    {
        var place = Root.AddChild($"At the {name}");
        place.Transform.LocalPose = pose;
        return place;
    }

    /// <summary>A copy of a leaf at the opening's <see cref="PlanOpening.Sill"/>.</summary>
    public SceneObject InOpening(string id, SceneObject template) => Put(id, template, plan.Opening(id).Sill);

    /// <summary>An object whose trigger fills a zone; add to it what listens.</summary>
    public SceneObject AtZone(string id) => Volume(id, plan.Zone(id).Bounds);

    /// <summary>An object whose trigger fills a box; add to it what listens.</summary>
    public SceneObject Volume(string name, Bounds bounds)
    {
        var volume = Root.AddChild(name);
        volume.Transform.LocalPose = new Pose(bounds.Center);
        volume.Add(new BoxCollider { Size = bounds.Size, IsTrigger = true });
        return volume;
    }
}
