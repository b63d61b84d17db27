using System.Runtime.CompilerServices;
using Engine.Mathematics;

namespace Engine.Rendering;

/// <summary>The space that a camera sees, through all of its picture or a part.</summary>
[InlineArray(6)]
internal struct Frustum
{
    private Vector4 _plane;

    /// <summary>All of a picture, which runs from -1 to 1.</summary>
    public static Rect WholeView => new(-1, -1, 2, 2);

    public static Frustum Through(in Matrix4x4 worldToClip, Rect window)
    {
        var axes = Matrix4x4.Transpose(worldToClip);
        var frustum = new Frustum();
        frustum[0] = axes.X - window.Min.X * axes.W;
        frustum[1] = window.Max.X * axes.W - axes.X;
        frustum[2] = axes.Y - window.Min.Y * axes.W;
        frustum[3] = window.Max.Y * axes.W - axes.Y;
        frustum[4] = axes.W + axes.Z;
        frustum[5] = axes.W - axes.Z;
        return frustum;
    }

    /// <summary>The part of the picture that a box may cover; empty if it is out of sight.</summary>
    public static Rect Project(in Matrix4x4 worldToClip, Bounds box)
    {
        const float Nearest = 1e-3f;
        Span<Vector4> corners = stackalloc Vector4[8];
        for (var i = 0; i < 8; i++)
        {
            corners[i] = Vector4.Transform(box.Min + box.Size * new Vector3(i & 1, i >> 1 & 1, i >> 2), worldToClip);
        }

        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var i = 0; i < 8; i++)
        {
            if (corners[i].W < Nearest)
            {
                continue;
            }

            Include(corners[i]);
            for (var axis = 1; axis < 8; axis *= 2)
            {
                // An edge that runs on behind the eye counts as far as the eye's plane.
                if (corners[i ^ axis] is { W: < Nearest } behind)
                {
                    Include(Vector4.Lerp(corners[i], behind, (corners[i].W - Nearest) / (corners[i].W - behind.W)));
                }
            }
        }

        return Rect.Between(Vector2.Max(min, -Vector2.One), Vector2.Min(max, Vector2.One));

        void Include(Vector4 clip)
        {
            var point = new Vector2(clip.X, clip.Y) / clip.W;
            (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
        }
    }

    public readonly bool Touches(Bounds box) => !box.IsEmpty && Touches(box.Center, box.Extents);

    public readonly bool Touches(Vector3 center, Vector3 extents)
    {
        var (middle, reach) = (new Vector4(center, 1), new Vector4(extents, 0));
        foreach (var plane in this)
        {
            if (Vector4.Dot(plane, middle) + Vector4.Dot(Vector4.Abs(plane), reach) < 0)
            {
                return false;
            }
        }

        return true;
    }
}
