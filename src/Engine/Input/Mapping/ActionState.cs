namespace Engine.Input;

/// <summary>An action in this frame.</summary>
public sealed class ActionState
{
    private const float DoublePressSeconds = 0.3f;
    private const float PressAbove = 0.5f;

    /// <summary>Lower than for pressing, so that a trigger held half-way does not chatter.</summary>
    private const float ReleaseBelow = 0.35f;

    private float _tilt;
    private float _motion;
    private float _strongest;
    private bool _isSilenced;
    private bool _waitsForRelease;
    private double _lastPressTime = double.NegativeInfinity;

    internal ActionState(InputAction action) => Action = action;

    public InputAction Action { get; }

    /// <summary>See <see cref="ActionKind"/>.</summary>
    public float Value { get; private set; }

    public bool IsHeld { get; private set; }
    public bool WasPressed { get; private set; }
    public bool WasReleased { get; private set; }

    /// <summary>Pressed in this frame and shortly before. A third press begins a new pair.</summary>
    public bool WasDoublePressed { get; private set; }

    internal void Add(float value, bool isMotion)
    {
        (isMotion ? ref _motion : ref _tilt) += value;
        _strongest = Math.Max(_strongest, value);
    }

    /// <summary>A control is meant for somebody else now; this action does not take it over until it has been let go.</summary>
    internal void AddSilenced(float value) => _isSilenced |= value > ReleaseBelow;

    internal void Settle(double now, float seconds)
    {
        var isDown = _strongest > (IsHeld ? ReleaseBelow : PressAbove);
        _waitsForRelease = _isSilenced || (_waitsForRelease && isDown);
        isDown &= !_waitsForRelease;
        (WasPressed, WasReleased, IsHeld) = (isDown && !IsHeld, !isDown && IsHeld, isDown);
        WasDoublePressed = WasPressed && now - _lastPressTime <= DoublePressSeconds;
        if (WasPressed)
        {
            _lastPressTime = WasDoublePressed ? double.NegativeInfinity : now;
        }

        Value = _motion + Math.Clamp(_tilt, -1, 1) * (Action.Kind == ActionKind.Turning ? seconds * 60 : 1);
        (_tilt, _motion, _strongest, _isSilenced) = (0, 0, 0, false);
    }
}
