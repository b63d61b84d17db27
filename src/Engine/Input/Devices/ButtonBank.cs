namespace Engine.Input;

/// <summary>Numbered buttons: which are down, and which have changed in this frame.</summary>
internal sealed class ButtonBank(int count)
{
    private readonly bool[] _held = new bool[count];
    private readonly bool[] _changed = new bool[count];

    public bool IsAnyHeld => _held.Contains(true);

    public bool IsHeld(int button) => (uint)button < count && _held[button];

    public bool HasChanged(int button) => (uint)button < count && _changed[button];

    public bool WasPressed(int button) => HasChanged(button) && _held[button];

    public bool WasReleased(int button) => HasChanged(button) && !_held[button];

    /// <summary>False if the button has changed in this frame already, so that this change has to wait for the next.</summary>
    public bool TrySet(int button, bool isDown)
    {
        if ((uint)button >= count || _held[button] == isDown)
        {
            return true;
        }

        if (_changed[button])
        {
            return false;
        }

        (_held[button], _changed[button]) = (isDown, true);
        return true;
    }

    /// <summary>False if a button that went down in this frame is still held.</summary>
    public bool TryReleaseAll()
    {
        var areAllUp = true;
        for (var button = 0; button < count; button++)
        {
            areAllUp &= TrySet(button, false);
        }

        return areAllUp;
    }

    /// <summary>Keeps this frame's changes from whoever asks later.</summary>
    public void ForgetChanges() => Array.Clear(_changed);
}
