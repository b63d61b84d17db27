using Engine.Content;

namespace Engine.Ui;

public enum Frost
{
    None,

    /// <summary>Blurs the 3-D scene behind it. For panels: any number of them cost one blur.</summary>
    Scene,

    /// <summary>Blurs all behind it, canvases too. For the backdrop of a popup: each costs a blur and a layer.</summary>
    Everything,
}

/// <summary>A plate that takes the size of its rectangle, with corners, border and shadow that do not stretch.</summary>
public sealed class Shape : Sprite
{
    [field: Serialized]
    public Corners Corners { get; init; }

    [field: Serialized]
    public Brush Fill { get; init; } = Mathematics.Color.White;

    /// <summary>Lies inside the edge. With a clear fill and round corners it makes a ring.</summary>
    [field: Serialized]
    public float BorderWidth { get; init; }

    [field: Serialized]
    public Brush Border { get; init; } = Mathematics.Color.White;

    /// <summary>Falls outside only, so it does not darken glass.</summary>
    [field: Serialized]
    public Shadow Shadow { get; init; }

    [field: Serialized]
    public Frost Frost { get; init; }

    internal override float Reach => Shadow.Reach;
}
