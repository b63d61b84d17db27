using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace Engine.Rendering;

public enum OutlineStyle
{
    None = 0,

    /// <summary>One look all around, also through walls.</summary>
    Single = 1,

    /// <summary>One look for what is in plain sight, another for what is hidden.</summary>
    FrontBack = 2,
}

public sealed class OutlineProperties
{
    [field: Serialized]
    public bool Enabled { get; set; } = true;

    [field: Serialized]
    public Color Color { get; set; } = Color.White;

    /// <summary>The width of the line, 0 to 1; 1 is four pixels of a picture 1080 high.</summary>
    [field: Serialized]
    public float DilateShift { get; set; } = 0.6f;

    /// <summary>The width of the glow beyond the line, 0 to 1; 1 is eight such pixels.</summary>
    [field: Serialized]
    public float BlurShift { get; set; } = 0.5f;

    /// <summary>What is laid over the shape itself.</summary>
    [field: Serialized]
    public Color FillPass { get; set; } = Color.Clear;
}

/// <summary>While it is enabled, draws one line around the joint shape of its targets.</summary>
public sealed class Outline : Component
{
    [field: Serialized]
    public List<Renderer> Targets { get; set; } = [];

    [field: Serialized]
    public OutlineStyle RenderStyle { get; set; } = OutlineStyle.Single;

    /// <summary>Whether what other outlines show of hidden things stops where its targets are in the way.</summary>
    [field: Serialized]
    public bool CoversOthers { get; set; }

    [field: Serialized]
    public OutlineProperties SingleProperties { get; set; } = new();

    [field: Serialized]
    public OutlineProperties FrontProperties { get; set; } = new();

    [field: Serialized]
    public OutlineProperties BackProperties { get; set; } = new();

    protected override void OnEnable() => Application.Rendering.Outlines.Add(this);

    protected override void OnDisable() => Application.Rendering.Outlines.Remove(this);
}
