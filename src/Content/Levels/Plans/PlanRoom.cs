using Engine.Mathematics;

namespace Content.Levels;

internal enum RoomUse
{
    Staff,
    Public,
    Secure,
    Base,
    Outside,
}

/// <summary>A box of air. Boxes that touch have no wall between them.</summary>
internal sealed record PlanRoom(
    string Id,
    Bounds Bounds,
    RoomUse Use,
    bool IsFoughtIn,
    PlanSolid[] Solids,
    PlanRamp[] Ramps
)
{
    public float Floor => Bounds.Min.Y;
    public float Height => Bounds.Size.Y;
    public Rect Area => Rect.Between(new(Bounds.Min.X, Bounds.Min.Z), new(Bounds.Max.X, Bounds.Max.Z));

    /// <summary>Whether it is the second team's copy of the room <see cref="DrawnAs"/>.</summary>
    public bool IsTurned => Id.EndsWith('*');
    public string DrawnAs => Id.TrimEnd('*');

    /// <summary>A low room outside is a tunnel.</summary>
    public bool IsUnderSky => Use == RoomUse.Outside && Height > 6;

    /// <summary>Each wall's foot, in its middle and looking into it, and its width.</summary>
    public IEnumerable<(Side Side, Pose Foot, float Width)> Walls =>
        from side in Enum.GetValues<Side>()
        let turn = Quaternion.Euler(0, (int)side)
        let reach = Vector3.Round(Vector3.Transform(Vector3.UnitZ, turn)) * Bounds.Extents
        select (
            side,
            new Pose(Bounds.Center with { Y = Floor } + reach, turn),
            side is Side.North or Side.South ? Bounds.Size.X : Bounds.Size.Z
        );

    public bool Covers(Vector3 point) => Bounds.Expanded(0.01f).Contains(point with { Y = Floor });

    /// <summary>The height that one stands at: on the floor, or on a stage or a ramp that is built on it.</summary>
    public float GroundAt(Vector3 point)
    {
        point.Y = Floor + 0.01f;
        var stages = Solids.Where(solid => solid.Kind == "landing" && solid.Bounds.Contains(point));
        var ramps = Ramps.Where(ramp => ramp.Bounds.Contains(point));
        return stages
            .Select(stage => stage.Bounds.Max.Y)
            .Concat(ramps.Select(ramp => ramp.HeightAt(point)))
            .Append(Floor)
            .Max();
    }
}

/// <summary>A point of the compass; its value is its heading.</summary>
internal enum Side
{
    North = 0,
    East = 90,
    South = 180,
    West = 270,
}

internal sealed record PlanSolid(string Kind, Bounds Bounds);

/// <summary>Stairs that climb from <paramref name="Low"/> to the top of their box, which is filled below them.</summary>
internal sealed record PlanRamp(Side Up, Bounds Bounds, float Low)
{
    public float Rise => Bounds.Max.Y - Low;
    public float Run => Up is Side.North or Side.South ? Bounds.Size.Z : Bounds.Size.X;
    public float Width => Up is Side.North or Side.South ? Bounds.Size.X : Bounds.Size.Z;

    /// <summary>The middle of the lowest edge, looking up the stairs.</summary>
    public Pose Foot
    {
        get
        {
            var middle = new Pose(Bounds.Center with { Y = Low }, Quaternion.Euler(0, (int)Up));
            return middle with { Position = middle.Position - middle.Forward * Run / 2 };
        }
    }

    public float HeightAt(Vector3 point) => Low + Rise * Vector3.Dot(point - Foot.Position, Foot.Forward) / Run;
}
