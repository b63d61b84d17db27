/*
 * Turns a plan into the still geometry of a level. Draw first registers the holes between rooms,
 * then draws room by room: shell, frames, stairs, furniture and dressing, each of which may depend
 * on what was drawn before it. Rooms under the sky that belong to one street share a single
 * RoomPlan, kept in _streets and resumed for each further part. The plan gives places and sizes,
 * while the dressing is asked for styles, pieces and wall heights.
 */
using Content.Geometry;
using Content.Lighting;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>Builds all of a plan that never moves, and leaves its looks to a <see cref="Dressing"/>.</summary>
internal sealed class PlanBuilder(LevelPlan plan, Dressing dressing)
{
    private const float HighestStep = 0.18f;

    private readonly LevelBuilder _level = new(plan.Name);
    /// <summary>
    /// Placements of all pieces count here, whether or not a match will draw the piece. Hang gets
    /// these points besides what already stands in the room.
    /// </summary>
    private readonly Vector3[] _taken =
    [
        .. plan.Things.Select(thing => thing.At),
        .. plan.Cameras.Select(camera => camera.Pose.Position),
        .. plan.Pieces.SelectMany(piece => piece.Placements).Select(placement => placement.Pose.Position),
    ];

    private readonly Dictionary<string, RoomPlan> _streets = [];

    /// <summary>The level with nothing baked yet, and no leaf in any door.</summary>
    public LevelBuilder Draw()
    {
        foreach (var opening in plan.Openings)
            _level.Open(opening.Hole);
        // Take(i) pairs each room only with those before it, so a pair is met once. A pair with an
        // opening of its own is skipped, or its wall would be gone altogether.
        foreach (var (i, room) in plan.Rooms.Index())
        foreach (var other in plan.Rooms.Take(i))
            if (
                !plan.Openings.Any(way =>
                    (way.First, way.Second) == (room, other) || (way.First, way.Second) == (other, room)
                )
            )
                JoinIfTouching(room, other);

        dressing.Dig(_level, plan);
        foreach (var room in plan.Rooms)
            Room(room);
        // Marking adds the anchors at which ground is kept, so it comes before the ground is cut.
        _level.MarkPlaces(plan);
        _level.CutGround(plan);
        dressing.Finish(_level);
        return _level;
    }

    /// <summary>
    /// Removes the wall between two rooms that share a face. For rooms from x 0 to 4 and 4 to 9,
    /// whose other sides overlap by 3, the shared box measures (0, 3, 3) and the x axis matches.
    /// Rooms that lie apart give a negative size and rooms that meet at an edge have two sizes near
    /// zero, so neither are joined.
    /// </summary>
    private void JoinIfTouching(PlanRoom room, PlanRoom other)
    {
        var shared = new Bounds(
            Vector3.Max(room.Bounds.Min, other.Bounds.Min),
            Vector3.Min(room.Bounds.Max, other.Bounds.Max)
        );
        // Under the sky the gap reaches up to the higher of both tops: with 5 and 8 it ends at 8,
        // not at 5.
        if (room.IsUnderSky && other.IsUnderSky)
            shared = shared with { Max = shared.Max with { Y = MathF.Max(room.Bounds.Max.Y, other.Bounds.Max.Y) } };

        // Adding the axis lifts the flat side to about 1, so that the second test is only about
        // the other two sides.
        foreach (var axis in (Vector3[])[new(1, 0, 0), new(0, 1, 0), new(0, 0, 1)])
            if (
                MathF.Abs(Vector3.Dot(shared.Size, axis)) < 0.01f
                && Vector3.GreaterThanAll(shared.Size + axis, new(0.01f))
            )
            {
                var opening = new Opening(new Bounds(shared.Min - axis * 0.01f, shared.Max + axis * 0.01f), axis);
                if (StreetOf(room) == StreetOf(other))
                    _level.OpenWithin(opening);
                else
                    _level.Open(opening);
            }
    }

    /// <summary>
    /// A room that is part of nothing larger counts as a street of its own, under its id.
    /// </summary>
    private string StreetOf(PlanRoom room) => dressing.PartOf(room) ?? room.Id;

    private void Room(PlanRoom room)
    {
        var style = dressing.StyleOf(room);
        var lit = room.IsUnderSky ? Outdoors(room, style) : _level.Room(room.Id, room.Bounds, style);
        // Counted after the shell, so that DrawnSince below yields the frames, stairs, furniture
        // and dressing, but not the room's own walls and floor.
        var shell = _level.CountPieces();
        (lit.MirrorHeight, lit.TexelsPerMetre) = (
            style.Mirrors ? style.MirrorHeight ?? room.Floor : null,
            style.TexelsPerMetre
        );
        // Parts of a street share one RoomPlan, so the point found for the first part stays for
        // the later ones.
        lit.ReflectionPoint ??= FreeAir(room);
        foreach (var opening in plan.Openings.Where(opening => opening.First == room || opening.Second == room))
        {
            Frame(opening, room);
            if (opening.IsWalked)
                Doorstep(opening, room);
        }

        foreach (var ramp in room.Ramps)
            Stairs(ramp, style, dressing.BattensOf(room));
        foreach (var solid in room.Solids)
            Furnish(solid, room, style);

        // A turned room is dressed in the coordinates of its drawn twin, and this frame carries
        // the result over: with a pivot at x 10, what is drawn at 3 lands at 17. The pivot's
        // height has to be 0, because it is doubled too, whereas PlanHalf keeps heights as they
        // are. The frame holds until the method ends, and so covers the beams and what is hung.
        var pivot = room.IsTurned ? plan.Turn!.Value : default;
        using var asDrawn = _level.At(2 * pivot, yaw: room.IsTurned ? 180 : 0);
        var drawn = room with { Bounds = Array.Find(plan.Rooms, each => each.Id == room.DrawnAs)!.Bounds };
        dressing.Dress(_level, drawn);
        // Taken before the beams are drawn, so they are not among the obstacles that Hang gets.
        var inTheWay = _level.DrawnSince(shell);
        if (style.Beams is { } beams)
            _level.Span(drawn, beams, inTheWay);
        if (dressing.HungIn(drawn) is { Length: > 0 } things)
            _level.Hang(
                drawn,
                style,
                things,
                inTheWay,
                _taken,
                side => room.IsUnderSky ? dressing.WallHeight(room, side) : room.Height
            );
    }

    /// <summary>Where a leaf may hide one room from the other, each has its half of the frame.</summary>
    private void Frame(PlanOpening opening, PlanRoom room)
    {
        // The second room gives the frame its style, unless it lies under the sky; then the first
        // does.
        var owner = opening.Second.IsUnderSky ? opening.First : opening.Second;
        var style = dressing.StyleOf(owner);
        if (!opening.IsOpaque)
        {
            // Both rooms come by here, but what can be seen through needs its frame just once.
            if (room == owner)
                dressing.Frame(_level, opening, style);
            return;
        }

        var sill = opening.Sill;
        // The sill looks from the first room into the second, so this direction points into the
        // room being drawn, whichever of the two it is.
        using var half = _level.CutAt(sill.Position, room == opening.First ? -sill.Forward : sill.Forward);
        // Only the owner's pass leaves solids, or the frame would collide twice.
        using var solids = room == owner ? null : _level.Intangible();
        dressing.Frame(_level, opening, style);
    }

    private RoomPlan Outdoors(PlanRoom room, RoomStyle style)
    {
        var street = StreetOf(room);
        // The first part begins the street with bounds around all its parts; later parts go on
        // with the same plan.
        if (_streets.TryGetValue(street, out var lit))
            _level.Resume(lit);
        else
            _streets[street] = lit = _level.Begin(
                street,
                plan.Rooms.Where(each => StreetOf(each) == street)
                    .Aggregate(Bounds.Empty, (whole, each) => whole.Including(each.Bounds))
            );

        _level.Floor(room.Area, room.Floor, style.Floor, style.Underfoot);
        // An unseen lid, one metre thick, on top of the room.
        _level.Boundary(room.Bounds.Min with { Y = room.Bounds.Max.Y }, room.Bounds.Max + new Vector3(0, 1, 0));
        foreach (var (side, foot, width) in room.Walls)
        {
            using var _ = _level.At(foot);
            // Wall heights are asked for by the side as it was drawn, so a turned room looks up
            // the opposite one: 270 becomes 90.
            var height = dressing.WallHeight(room, room.IsTurned ? (Side)(((int)side + 180) % 360) : side);
            if (height > 0)
                _level.FinishedWall(width, height, style);
            // Above the visible wall an unseen one goes on up to the room's height. With a wall of
            // 2 in a room of 6 it starts at 2 and is 4 high; without a wall it fills the whole
            // side.
            foreach (var part in _level.PanelAt(new Rect(-width / 2, height, width, room.Height - height)).Rectangles())
                if (!part.IsEmpty)
                    _level.Boundary(new Vector3(part.Min, 0), new Vector3(part.Max, 0.3f));
        }

        return lit;
    }

    /// <summary>
    /// Tries the room's centre at 1.7 above the floor, then points at 0.2, 0.4, 0.6 and 0.8 of the
    /// way to its upper corner. The first that keeps 0.2 away from solids and ramps wins; if none
    /// does, it is the centre after all.
    /// </summary>
    private static Vector3 FreeAir(PlanRoom room)
    {
        var eye = room.Bounds.Center with { Y = room.Floor + 1.7f };
        var blocking = room.Solids.Select(solid => solid.Bounds).Concat(room.Ramps.Select(ramp => ramp.Bounds));
        return Enumerable
            .Range(0, 5)
            .Select(step => Vector3.Lerp(eye, room.Bounds.Max, step / 5f))
            .FirstOrDefault(point => !blocking.Any(box => box.Expanded(0.2f).Contains(point)), eye);
    }

    /// <summary>Halves the way up to a sill that lies a little above the room's floor.</summary>
    private void Doorstep(PlanOpening opening, PlanRoom room)
    {
        // A sill up to 0.18 above the floor, or below it, needs no step, and above 0.54 one step
        // is not enough. At 0.3 the block rises 0.165 and leaves 0.135 to the sill.
        var (drop, half) = (opening.Sill.Position.Y - room.Floor, opening.Hole.Width / 2 + 0.25f);
        if (drop is <= HighestStep or > 3 * HighestStep)
            return;

        using var atSill = _level.At(opening.Sill);
        // Moves to the wall's face on this room's side and turns so that the block, which extends
        // towards negative z, lies inside the room.
        using var atWall = _level.At(
            0,
            0,
            (room == opening.First ? -1 : 1) * opening.Hole.Depth / 2,
            yaw: room == opening.First ? 0 : 180
        );
        _level
            .Use(Palette.Limestone.Shaded(0.7f))
            .SolidBlock(new(-half, -drop, -0.4f), new(half, -drop * 0.45f, 0), Surface.Concrete, 0.015f);
    }

    private void Stairs(PlanRamp ramp, RoomStyle style, Paint? battens)
    {
        // A ramp that starts above the bottom of its bounds stands on a solid block up to there.
        if (ramp.Low > ramp.Bounds.Min.Y + 0.01f)
            _level.Use(style.Wall).SolidBlock(ramp.Bounds.Min, ramp.Bounds.Max with { Y = ramp.Low }, style.Underfoot);
        using var _ = _level.At(ramp.Foot);
        if (battens is { } paint)
        {
            _level.Slope(ramp.Width, ramp.Rise, ramp.Run, style.Floor, paint, style.Underfoot);
            return;
        }

        _level.Stairs(ramp.Width, ramp.Rise, ramp.Run, style.Floor, style.Underfoot);
        _level.StairSides(ramp.Width, ramp.Rise, ramp.Run, style.Dado ?? style.Wall, style.Trim);
    }

    private void Furnish(PlanSolid solid, PlanRoom room, RoomStyle style)
    {
        var (box, front, piece) = (solid.Bounds, dressing.FrontOf(solid, room), dressing.PieceFor(solid, room));
        // Width and depth swap for a piece that faces east or west, since it is drawn in its own
        // turned frame.
        var size = front is Side.North or Side.South ? box.Size : new Vector3(box.Size.Z, box.Size.Y, box.Size.X);
        if (piece.Surface is { } surface)
            _level.Solid(box.Min, box.Max, surface);

        using var placed = _level.At(box.Center with { Y = box.Min.Y }, yaw: (int)front + 180);
        // With a surface of its own the plain box above takes the collisions, so the drawn shape
        // must not collide as well.
        using var boxed = piece.Surface is null ? null : _level.Intangible();
        // The seed comes from the box's corner alone, so a piece looks the same in each build
        // until it is moved: a corner at x 2, z 3 gives 146 + 573 = 719.
        piece.Draw(
            _level,
            new Fit(size.X, size.Y, size.Z, style, new SeededRandom((int)(box.Min.X * 73 + box.Min.Z * 191)))
        );
    }
}
