/*
 * Drives synthetic fingers in the TouchList from the mouse, by one phase for each call of Update.
 * A drag and a pinch exclude each other: a running pinch goes first, then the button, then the
 * wheel. As TouchList refuses to change a finger in the frame where it began, a gesture spreads
 * over several calls.
 */
namespace Engine.Input;

/// <summary>Lets a mouse work what reads only touches: the left button is finger 0, the wheel a pinch of two.</summary>
internal sealed class MouseFingers(TouchList touches)
{
    private const float PinchStartPixels = 200;
    private const float PinchGrowthPerNotch = 1.1f;

    private bool _isDragging;
    private bool _isPinching;
    private float _unspentNotches;
    private Vector2 _pinchCenter;
    private float _pinchReach;

    public void Update(Mouse mouse, ButtonBank keys)
    {
        var isAvailable = !mouse.IsLocked && !touches.HasRealFinger;
        // Notches wait here while a pinch begins. A drag, a locked cursor or a real finger
        // discards them, and with none left a pinch ends.
        _unspentNotches = isAvailable && !_isDragging ? _unspentNotches + mouse.Wheel.Y : 0;
        var isDown = isAvailable && keys.IsHeld((int)Key.Mouse0);
        if (_isPinching)
        {
            ContinuePinch();
        }
        else if (_isDragging || isDown)
        {
            var phase = _isDragging ? (isDown ? TouchPhase.Moved : TouchPhase.Ended) : TouchPhase.Began;
            touches.TryApply(0, mouse.Position, phase, isSynthetic: true);
            _isDragging = isDown;
        }
        else if (_unspentNotches != 0)
        {
            (_isPinching, _pinchCenter, _pinchReach) = (true, mouse.Position, PinchStartPixels);
            PlacePinch(TouchPhase.Began);
        }
    }

    private void ContinuePinch()
    {
        _isPinching = _unspentNotches != 0;
        // Two notches stretch a reach of 200 to 200 * 1.1 * 1.1 = 242 pixels on each side of the
        // center.
        _pinchReach *= MathF.Pow(PinchGrowthPerNotch, _unspentNotches);
        _unspentNotches = 0;
        PlacePinch(_isPinching ? TouchPhase.Moved : TouchPhase.Ended);
    }

    private void PlacePinch(TouchPhase phase)
    {
        touches.TryApply(0, _pinchCenter - new Vector2(_pinchReach, 0), phase, isSynthetic: true);
        touches.TryApply(1, _pinchCenter + new Vector2(_pinchReach, 0), phase, isSynthetic: true);
    }
}
