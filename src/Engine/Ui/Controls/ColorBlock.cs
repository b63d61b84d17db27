using Engine.Mathematics;

namespace Engine.Ui;

public enum ControlState
{
    Normal,
    Highlighted,
    Pressed,

    /// <summary>Chosen by keyboard or gamepad, or being typed in.</summary>
    Focused,
    Disabled,
}

/// <summary>The tint of a control's target graphic in each state. A focused control is tinted as a highlighted one.</summary>
public readonly record struct ColorBlock(
    Color Normal,
    Color Highlighted,
    Color Pressed,
    Color Disabled,
    float FadeSeconds = 0.12f
)
{
    /// <summary>For a control whose looks somebody else changes.</summary>
    public static ColorBlock Untinted => new(Color.White, Color.White, Color.White, Color.White);

    public static ColorBlock Default =>
        new(
            new Color(0.9f, 0.9f, 0.9f),
            Color.White,
            new Color(0.72f, 0.72f, 0.72f),
            new Color(0.7f, 0.7f, 0.7f, 0.4f)
        );

    public Color this[ControlState state] =>
        state switch
        {
            ControlState.Normal => Normal,
            ControlState.Pressed => Pressed,
            ControlState.Disabled => Disabled,
            _ => Highlighted,
        };
}
