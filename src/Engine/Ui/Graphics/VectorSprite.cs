using Engine.Content;
using Engine.Mathematics;

namespace Engine.Ui;

/// <summary>An outline in SVG path data, filled by the even-odd rule, or with a stroke width drawn as a round line.</summary>
public sealed class VectorPath
{
    public VectorPath() { }

    public VectorPath(string data, float strokeWidth = 0) => (Data, StrokeWidth) = (data, strokeWidth);

    [field: Serialized]
    public string Data { get; init; } = "";

    [field: Serialized]
    public float StrokeWidth { get; init; }

    [field: Serialized]
    public Color Color { get; init; } = Color.White;
}

/// <summary>An icon that is sharp at any size, fitted into the middle of its rectangle.</summary>
public sealed class VectorSprite : Sprite
{
    /// <summary>The size of the grid that the paths are drawn on, y down.</summary>
    [field: Serialized]
    public Vector2 Grid { get; init; } = new(24);

    /// <summary>From back to front.</summary>
    [field: Serialized]
    public VectorPath[] Paths { get; init; } = [];

    public override Vector2 Size => Grid;
}
