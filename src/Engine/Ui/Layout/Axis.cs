namespace Engine.Ui;

/// <summary>Also the index into a <see cref="Vector2"/>.</summary>
public enum Axis
{
    Horizontal,
    Vertical,
}
