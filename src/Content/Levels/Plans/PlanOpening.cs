using Engine.Mathematics;

namespace Content.Levels;

internal enum OpeningKind
{
    Door,
    Double,
    Vault,
    Shutter,

    /// <summary>A door of bars.</summary>
    Bars,

    /// <summary>A door of glass.</summary>
    Glass,
    Gap,
    Grille,
    Window,

    /// <summary>A window that swings up for whoever climbs through it; a tall one as far as somebody needs.</summary>
    Sash,

    /// <summary>A wall that can be blown open.</summary>
    Wall,
}

/// <summary>A hole in the wall between two rooms.</summary>
/// <param name="Opens">Any one of these opens it: hand, pick, break, a key's name, inside:room, after:thing …</param>
internal sealed record PlanOpening(
    string Id,
    OpeningKind Kind,
    PlanRoom First,
    PlanRoom Second,
    Opening Hole,
    string[] Opens
)
{
    /// <summary>Whether nothing is seen through it until somebody opens it.</summary>
    public bool IsOpaque => Opens is not [] && Kind is not (OpeningKind.Glass or OpeningKind.Bars);

    public bool IsWalked => Kind is not (OpeningKind.Window or OpeningKind.Sash or OpeningKind.Grille);

    /// <summary>The middle of its sill, in the middle of the wall, looking from the first room into the second.</summary>
    public Pose Sill
    {
        get
        {
            var way = Hole.Axis * MathF.Sign(Vector3.Dot(Second.Bounds.Center - Hole.Bounds.Center, Hole.Axis));
            return Hole.Sill with { Rotation = Quaternion.LookRotation(way) };
        }
    }
}
