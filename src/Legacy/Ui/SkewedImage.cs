using Engine.Content;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Ui;

namespace Legacy.Ui;

/// <summary>A picture, or without one a plain colour, whose lower edge is shifted against its upper one.</summary>
public sealed class SkewedImage : MeshGraphic
{
    [field: Serialized]
    public PictureSprite? Sprite
    {
        get;
        set => SetLook(ref field, value);
    }

    [field: Serialized]
    public bool PreserveAspect
    {
        get;
        set => SetLook(ref field, value);
    }

    /// <summary>To the right, in units of the canvas.</summary>
    [field: Serialized]
    public float m_SkewPixels
    {
        get;
        set => SetLook(ref field, value);
    }

    public override Texture? Texture => Sprite?.Texture;

    protected override void Build(Rect rect, List<UiVertex> triangles)
    {
        var area = PreserveAspect && Sprite is not null ? Fit(rect, Sprite.Size) : rect;
        var shift = new Vector2(m_SkewPixels, 0);
        UiVertex[] corners =
        [
            new(area.Min + shift, Color.White, Vector2.Zero),
            new(new(area.X, area.Max.Y), Color.White, Vector2.UnitY),
            new(area.Max, Color.White, Vector2.One),
            new(new Vector2(area.Max.X, area.Y) + shift, Color.White, Vector2.UnitX),
        ];
        triangles.AddRange(corners[0], corners[1], corners[2], corners[2], corners[3], corners[0]);
    }

    /// <summary>Shrinks one side to the picture's proportions, towards the pivot.</summary>
    private Rect Fit(Rect rect, Vector2 picture)
    {
        var size = picture * MathF.Min(rect.Width / picture.X, rect.Height / picture.Y);
        var corner = rect.Min + (rect.Size - size) * RectTransform.Pivot;
        return new Rect(corner, size);
    }
}
