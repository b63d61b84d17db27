namespace Engine.Input;

[Flags]
public enum KeyModifiers
{
    None = 0,
    Shift = 1,

    /// <summary>Control or Command.</summary>
    Control = 2,
    Alt = 4,
}

/// <summary>
/// One step of typing: a key that went down or repeats, named as the player's layout labels it, or else
/// <paramref name="Text"/> that was written.
/// </summary>
public readonly record struct KeyStroke(Key Key, KeyModifiers Modifiers, bool IsRepeat = false, string? Text = null);
