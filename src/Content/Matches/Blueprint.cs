/*
 * Draws a level plan as a vector sprite by turning the bounds of its rooms, solids and walked
 * openings into rectangular paths. Of picks what belongs to the ground floor and finds the area it
 * covers; its local functions then shift the boxes into that area and join those of one colour
 * into one path.
 */
using Content.Levels;
using Engine.Mathematics;
using Engine.Ui;

namespace Content.Matches;

/// <summary>A level's ground floor as the crew's planner would draw it, north up.</summary>
internal static class Blueprint
{
    private const float Margin = 1;
    private const float UpstairsFrom = 2;
    private const float WallWidth = 0.3f;

    private static readonly Color Ink = Color.Hex(0xCFE3F5);
    private static readonly Color Doorway = Color.Hex(0x2FD4C0);

    public static VectorSprite Of(LevelPlan plan)
    {
        var rooms = Array.FindAll(plan.Rooms, room => room.Floor < UpstairsFrom);
        // Aggregate throws on an empty sequence, so a plan needs at least one room below the
        // upstairs limit.
        var least = rooms.Select(room => room.Bounds.Min).Aggregate(Vector3.Min) - new Vector3(Margin);
        var most = rooms.Select(room => room.Bounds.Max).Aggregate(Vector3.Max) + new Vector3(Margin);
        var inside = Array.FindAll(rooms, room => room.Use != RoomUse.Outside);
        var doors = plan.Openings.Where(each => each.IsWalked && each.Hole.Bounds.Min.Y < UpstairsFrom);
        return new()
        {
            Name = $"{plan.Name}Blueprint",
            Grid = new(most.X - least.X, most.Z - least.Z),
            Paths =
            [
                Draw(rooms.Except(inside).Select(room => room.Bounds), Ink with { A = 0.06f }),
                Draw(inside.Select(room => room.Bounds), Ink with { A = 0.16f }),
                Draw(rooms.SelectMany(room => room.Solids, (_, solid) => solid.Bounds), Ink with { A = 0.3f }),
                Draw(inside.Select(room => room.Bounds), Ink, WallWidth),
                Draw(doors.Select(door => door.Hole.Bounds), Doorway),
                Draw(doors.Select(door => door.Hole.Bounds), Doorway, 1.2f * WallWidth),
            ],
        };

        VectorPath Draw(IEnumerable<Bounds> boxes, Color colour, float stroke = 0) =>
            new(string.Concat(boxes.Select(Outline)), stroke) { Color = colour };

        // Z is flipped because the picture's y runs downwards. With least.X at -1 and most.Z at
        // 11, a box from (0, 2) to (4, 5) becomes "M1.00 6.00h4.00v3.00h-4.00z". Invariant
        // formatting keeps decimal commas out of the path.
        string Outline(Bounds box) =>
            FormattableString.Invariant(
                $"M{box.Min.X - least.X:F2} {most.Z - box.Max.Z:F2}h{box.Size.X:F2}v{box.Size.Z:F2}h{-box.Size.X:F2}z"
            );
    }
}
