using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace Engine.Rendering;

/// <summary>A level's sky, rooms and baked light, in world space. The light baker makes it.</summary>
public sealed class LevelLighting : Component
{
    /// <summary>Metres on either side of an opening over which one room's light turns into the other's.</summary>
    private const float BlendReach = 1;

    [field: Serialized]
    public Atmosphere Atmosphere { get; set; } = new();

    [field: Serialized]
    public Room[] Rooms { get; set; } = [];

    [field: Serialized]
    public Opening[] Openings { get; set; } = [];

    /// <summary>Found by <see cref="MeshRenderer.LightmapIndex"/>; as baked, one for each room.</summary>
    [field: Serialized]
    public Lightmap[] Lightmaps { get; set; } = [];

    /// <summary>The smallest room that holds a point; -1 if there is none.</summary>
    public int RoomAt(Vector3 point)
    {
        var (found, smallest) = (-1, float.MaxValue);
        for (var i = 0; i < Rooms.Length; i++)
        {
            var size = Rooms[i].Bounds.Size;
            if (size.X * size.Y * size.Z is var volume && volume < smallest && Rooms[i].Bounds.Contains(point))
            {
                (found, smallest) = (i, volume);
            }
        }

        return found;
    }

    /// <summary>As <see cref="RoomAt"/>, but the nearest room where none holds the point.</summary>
    public int NearestRoom(Vector3 point)
    {
        var found = RoomAt(point);
        if (found >= 0)
        {
            return found;
        }

        var nearest = float.MaxValue;
        for (var i = 0; i < Rooms.Length; i++)
        {
            if (DistanceTo(Rooms[i].Bounds, point) is var distance && distance < nearest)
            {
                (found, nearest) = (i, distance);
            }
        }

        return found;
    }

    /// <summary>The light for something that moves. It changes gradually through openings, and never through walls.</summary>
    public LightProbe ProbeAt(Vector3 point)
    {
        var probe = new LightProbe();
        var room = NearestRoom(point);
        if (room < 0)
        {
            return probe;
        }

        var (other, share) = (room, 0f);
        foreach (var (bounds, first, second) in Openings)
        {
            if (
                (first == room || second == room)
                && (1 - DistanceTo(bounds, point) / BlendReach) / 2 is var near
                && near > share
            )
            {
                (other, share) = (first + second - room, near);
            }
        }

        Rooms[room].Probes.AddTo(ref probe, point, 1 - share);
        if (share > 0)
        {
            Rooms[other].Probes.AddTo(ref probe, point, share);
        }

        return probe;
    }

    /// <summary>Lets go of lightmaps, probes and reflections, as when the level is left.</summary>
    public void ClearBakedLight()
    {
        Lightmaps = [];
        Rooms = Array.ConvertAll(Rooms, room => new Room { Name = room.Name, Bounds = room.Bounds });
    }

    protected override void OnEnable() => Application.Rendering.Levels.Add(this);

    protected override void OnDisable() => Application.Rendering.Levels.Remove(this);

    private static float DistanceTo(Bounds bounds, Vector3 point) =>
        Vector3.Distance(bounds.ClosestPoint(point), point);
}
