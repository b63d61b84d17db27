/*
 * Builds a ribbon from the points that a derived class supplies through PointCount and PointAt.
 * Write gives each point a width and colour by its share of the way from start to end, then has
 * the quad list turn the ribbon towards its camera. Bounds asks for the same points, so both
 * follow the derived class's current state.
 */
using System.Runtime.InteropServices;
using Engine.Content;
using Engine.Mathematics;

namespace Engine.Rendering;

/// <summary>A ribbon through points that always shows its face.</summary>
public abstract class StripRenderer : QuadRenderer
{
    private readonly List<StripPoint> _strip = [];

    [field: Serialized]
    public float StartWidth { get; set; } = 0.05f;

    [field: Serialized]
    public float EndWidth { get; set; } = 0.05f;

    [field: Serialized]
    public Color StartColor { get; set; } = Color.White;

    [field: Serialized]
    public Color EndColor { get; set; } = Color.White;

    public override Bounds Bounds
    {
        get
        {
            var bounds = Bounds.Empty;
            for (var i = 0; i < PointCount; i++)
            {
                bounds = bounds.Including(PointAt(i));
            }

            // One point makes no quad. The points run along the middle of the ribbon, hence half
            // the greater width on each side.
            return PointCount < 2 ? Bounds.Empty : bounds.Expanded(Math.Max(StartWidth, EndWidth) / 2);
        }
    }

    private protected abstract int PointCount { get; }

    internal override void Write(QuadList quads)
    {
        _strip.Clear();
        for (var i = 0; i < PointCount; i++)
        {
            // Unless overridden, three points give 0, 0.5 and 1; a lone point gives 0 instead of
            // dividing by zero.
            var share = ShareAt(i);
            _strip.Add(
                new StripPoint(
                    PointAt(i),
                    float.Lerp(StartWidth, EndWidth, share),
                    Color.Lerp(StartColor, EndColor, share),
                    AlongTexture(share)
                )
            );
        }

        quads.AddStrip(CollectionsMarshal.AsSpan(_strip));
    }

    /// <summary>In world space.</summary>
    private protected abstract Vector3 PointAt(int index);

    /// <summary>0 at the start, 1 at the end.</summary>
    private protected virtual float ShareAt(int index) => index / Math.Max(1f, PointCount - 1);
}
