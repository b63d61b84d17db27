using Engine.Mathematics;
using Engine.Rendering;

namespace Engine.Ui;

/// <summary>A corner of a triangle, in the rectangle's own space.</summary>
/// <param name="Uv">The place in the graphic's texture; (0, 0) is its lower left corner.</param>
public readonly record struct UiVertex(Vector2 Position, Color Color, Vector2 Uv = default);

/// <summary>A graphic made of triangles. Call <see cref="Graphic.Repaint"/> when they change.</summary>
public abstract class MeshGraphic : Graphic
{
    private readonly List<UiVertex> _triangles = [];
    private (int Revision, Rect Rect)? _builtFor;

    /// <summary>Its colours are multiplied by those of the corners; null for these alone.</summary>
    public virtual Texture? Texture => null;

    internal List<UiVertex> Triangles
    {
        get
        {
            if (Replace(ref _builtFor, (Revision, RectTransform.Rect)))
            {
                _triangles.Clear();
                Build(RectTransform.Rect, _triangles);
            }

            return _triangles;
        }
    }

    internal override Rect Extent
    {
        get
        {
            var (min, max) = (RectTransform.Rect.Min, RectTransform.Rect.Max);
            foreach (var vertex in Triangles)
            {
                (min, max) = (Vector2.Min(min, vertex.Position), Vector2.Max(max, vertex.Position));
            }

            return Rect.Between(min, max);
        }
    }

    /// <summary>Adds three vertices for each triangle.</summary>
    protected abstract void Build(Rect rect, List<UiVertex> triangles);
}
