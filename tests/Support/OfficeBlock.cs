using Engine;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;
using static Support.Blockout;

namespace Support;

/// <summary>Two storeys of rooms ten metres square under a roof: a doorway in each inner wall, stairs in two corner rooms.</summary>
public static class OfficeBlock
{
    public const float Room = 10;
    public const float Storey = 4;

    private const float Slab = 0.3f;
    private const float Doorway = 1.2f;

    /// <summary>Builds it in the active scene and returns its root.</summary>
    public static SceneObject Build(int columns, int rows, int furniture = 0)
    {
        var parts = new List<BoxCollider>();
        var rooms = (
            from column in Enumerable.Range(0, columns)
            from row in Enumerable.Range(0, rows)
            select new Vector3(column, 0, row) * Room
        ).ToList();
        Vector3[] stairwells = [new((columns - 1) * Room, 0, 0), new(0, 0, (rows - 1) * Room)];
        foreach (var room in rooms)
        {
            parts.AddRange([Ground(room, 0, 0, Room, Room), Ground(room with { Y = 2 * Storey }, 0, 0, Room, Room)]);
            var above = room with { Y = Storey };
            parts.AddRange(
                stairwells.Contains(room)
                    ?
                    [
                        Ground(above, 0, 0, 1, Room),
                        Ground(above, 3, 0, Room, Room),
                        Ground(above, 1, 0, 3, 1.5f),
                        Ground(above, 1, 8, 3, Room),
                        .. Stairs(room + new Vector3(2, 0, 2), 20, Storey / 20, 0.3f),
                    ]
                    : [Ground(above, 0, 0, Room, Room)]
            );
            foreach (var corner in new[] { room, above })
            {
                parts.AddRange(Wall(corner, yaw: 0, hasDoorway: room.X > 0));
                parts.AddRange(Wall(corner, yaw: 90, hasDoorway: room.Z > 0));
                parts.AddRange(room.X == (columns - 1) * Room ? Wall(corner + new Vector3(Room, 0, 0), 0, false) : []);
                parts.AddRange(room.Z == (rows - 1) * Room ? Wall(corner + new Vector3(0, 0, Room), 90, false) : []);
            }
        }

        var (random, furnished) = (new SeededRandom(7), rooms.Except(stairwells).ToList());
        for (var piece = 0; piece < furniture; piece++)
        {
            var size = new Vector3(random.Range(0.3f, 1.4f), random.Range(0.3f, 1.4f), random.Range(0.3f, 1.4f));
            var place = new Vector3(OffCenter(), size.Y / 2 + random.Range(0, 2) * Storey, OffCenter());
            parts.Add(
                Box(random.Pick(furnished) + place, size, Quaternion.Euler(0, piece % 2 * random.Range(0f, 180)))
            );
        }

        return Group(parts);

        float OffCenter() => Room / 2 + random.Pick([-1, 1]) * random.Range(1.4f, 3.7f);
    }

    /// <summary>Puts the objects of some components under a new one.</summary>
    public static SceneObject Group(params IEnumerable<Component> parts)
    {
        var level = Application.Current.Scenes.Create("Level");
        foreach (var part in parts)
        {
            level.AddChild(part.SceneObject);
        }

        return level;
    }

    private static BoxCollider Ground(Vector3 room, float x, float z, float endX, float endZ) =>
        Block(room.X + x, room.Y - Slab, room.Z + z, room.X + endX, room.Y, room.Z + endZ);

    private static BoxCollider[] Wall(Vector3 corner, float yaw, bool hasDoorway)
    {
        const float Side = (Room - Doorway) / 2;
        var pose = new Pose(corner, Quaternion.Euler(0, yaw));
        return hasDoorway
            ? [Piece(0, Side, 0), Piece(Side, Doorway, 2.1f), Piece(Room - Side, Side, 0)]
            : [Piece(0, Room, 0)];

        BoxCollider Piece(float start, float length, float bottom) =>
            Box(
                pose.TransformPoint(new Vector3(0, (bottom + Storey - Slab) / 2, start + length / 2)),
                new Vector3(0.2f, Storey - Slab - bottom, length),
                pose.Rotation
            );
    }
}
