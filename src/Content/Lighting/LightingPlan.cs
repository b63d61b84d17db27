using Engine.Mathematics;
using Engine.Rendering;

namespace Content.Lighting;

/// <summary>All of a level that never moves, and what shines on it: the input of the light baker.</summary>
internal sealed class LightingPlan(string name)
{
    public string Name => name;
    public Atmosphere Atmosphere { get; set; } = new();
    public List<RoomPlan> Rooms { get; } = [];
    public List<Lamp> Lamps { get; } = [];

    /// <summary>
    /// A box in each door, window or stairwell, as deep as the wall. It joins the rooms that it touches, and a room is
    /// drawn only if a chain of openings leads to it. A level without any has all its rooms drawn.
    /// </summary>
    public List<Bounds> Openings { get; } = [];

    public RoomPlan AddRoom(string roomName, Bounds bounds)
    {
        Rooms.Add(new RoomPlan(roomName, bounds));
        return Rooms[^1];
    }
}
