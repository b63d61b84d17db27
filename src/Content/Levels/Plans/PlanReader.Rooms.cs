/*
 * Turns a plan's rooms, with their solids and ramps, and the openings between them from JSON into
 * records. Each reader takes one item and the half it is read for, which gives the item its id and
 * place. Opening gets its two rooms from RoomNamed and works out the wall from their boxes, so the
 * rooms must all be read before the first opening.
 */
using System.Text.Json.Nodes;

namespace Content.Levels;

internal sealed partial class PlanReader
{
    /// <summary>Of a gate between rooms that touch.</summary>
    private const float ThinnestWall = 0.1f;

    private PlanRoom Room(JsonNode room, PlanHalf half)
    {
        var floor = room.Number("floor");
        // A room read once has no turned copy to carry the other half's contents, so it takes
        // those of both halves.
        var contents = room.Is("once") ? _halves : [half];
        return new(
            half.Id(room),
            half.Box(room.Required("box").RowNumbers(), floor, floor + room.Number("height", 3)),
            room.Choice<RoomUse>("use"),
            room.Is("fight"),
            // What stands on the pivot is its own copy.
            [.. (from each in contents from row in room.Each("solids") select Solid(row, floor, each)).Distinct()],
            [.. from each in contents from row in room.Each("ramps") select Ramp(row, floor, each)]
        );
    }

    private static PlanSolid Solid(JsonNode row, float floor, PlanHalf half)
    {
        var numbers = row.RowNumbers();
        return new(row.RowWord(), half.Box(numbers, floor + numbers.ElementAtOrDefault(5), floor + numbers[4]));
    }

    /// <summary>
    /// Unlike a solid's, these heights are not counted from the floor, which is only the bottom of
    /// the box when there is no seventh number.
    /// </summary>
    private static PlanRamp Ramp(JsonNode row, float floor, PlanHalf half)
    {
        var numbers = row.RowNumbers();
        var up = (Side)half.Heading(90 * "nesw".IndexOf(row.RowWord()[0]));
        return new(up, half.Box(numbers, numbers.Length > 6 ? numbers[6] : floor, numbers[5]), numbers[4]);
    }

    private PlanOpening Opening(JsonNode opening, PlanHalf half)
    {
        var rooms = Array.ConvertAll(opening.Words("between"), id => RoomNamed(id, half));
        var (first, second, numbers) = (rooms[0], rooms[1], opening.Required("at").RowNumbers());
        var at = half.Point(
            numbers[0],
            numbers.Length == 3 ? numbers[1] : MathF.Max(first.Floor, second.Floor),
            numbers[^1]
        );
        // On an axis where the rooms overlap, the difference of these is negative; where they
        // touch or stand apart, it is the gap. Rooms over x 0 to 4 and 4.2 to 8 give 0.2, a wall
        // around x = 4.1. A wall needs a gap on exactly one axis: two mean rooms that meet only at
        // a corner, none mean rooms that overlap.
        var (from, to) = (
            Vector3.Min(first.Bounds.Max, second.Bounds.Max),
            Vector3.Max(first.Bounds.Min, second.Bounds.Min)
        );
        var (wall, middle) = (to - from, (from + to) / 2);
        var (bottom, width, height) = (
            at.Y + opening.Number("sill"),
            opening.Number("width", 1.1f),
            opening.Number("height", 2.3f)
        );
        if (wall.X >= 0 == wall.Z >= 0)
            throw new InvalidDataException(
                $"'{half.Id(opening)}' needs a wall between {first.Id} and {second.Id}, but they share none."
            );

        var hole =
            wall.Z >= 0
                ? Levels.Opening.AlongX(at.X, middle.Z, bottom, width, height, MathF.Max(wall.Z, ThinnestWall))
                : Levels.Opening.AlongZ(middle.X, at.Z, bottom, width, height, MathF.Max(wall.X, ThinnestWall));
        return new(half.Id(opening), opening.Choice<OpeningKind>("kind"), first, second, hole, opening.Words("opens"));
    }

    private PlanRoom RoomNamed(string id, PlanHalf half)
    {
        // In the turned half "hall" means "hall*", and the other way round. A room without a twin
        // is found by the id as written.
        var twin = id.EndsWith('*') ? id[..^1] : $"{id}*";
        return Array.Find(_rooms, room => half.IsTurned && room.Id == twin)
            ?? Array.Find(_rooms, room => room.Id == id)
            ?? throw new InvalidDataException($"An opening leads into '{id}', which is no room of the plan.");
    }
}
