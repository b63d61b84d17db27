using Engine.Mathematics;
using Engine.Rendering;

namespace Content.Geometry;

/// <summary>What a surface is covered with. Paints that differ only in tint and finish share a draw call.</summary>
internal readonly record struct Paint(Material Material, Color Tint, VertexFinish Finish)
{
    public Paint(Material material)
        : this(material, Color.White, VertexFinish.Neutral) { }

    public static implicit operator Paint(Material material) => new(material);

    public Paint Tinted(uint rgb) => this with { Tint = Color.Hex(rgb, Tint.A) };

    /// <summary>The same with its tint scaled, as the eye judges it.</summary>
    public Paint Shaded(float factor) => this with { Tint = Tint * new Color(factor, factor, factor) };
}
