/*
 * Holds the shadow and outline of letters; Text widens its Extent by their joint Reach, so that
 * the extent covers both.
 */
using Engine.Content;
using Engine.Mathematics;

namespace Engine.Ui;

/// <summary>What sets letters off from a busy background.</summary>
public sealed class TextMaterial : DataAsset
{
    [field: Serialized]
    public Shadow Shadow { get; init; }

    [field: Serialized]
    public float OutlineWidth { get; init; }

    [field: Serialized]
    public Color OutlineColor { get; init; } = Color.Black;

    internal float Reach => Shadow.Reach + OutlineWidth;
}
