using Engine.Mathematics;

namespace Engine.Ui;

/// <summary>A soft copy behind something; in a bright colour and without offset, a glow.</summary>
/// <param name="Blur">How far it spreads, in canvas units.</param>
/// <param name="Offset">y is up.</param>
public readonly record struct Shadow(Color Color, float Blur, Vector2 Offset = default)
{
    internal float Reach => Color.A > 0 ? 1.25f * Blur + Math.Max(Math.Abs(Offset.X), Math.Abs(Offset.Y)) : 0;
}
