namespace Engine.Ui;

/// <summary>Hears when the pointer comes over its object or anything below it, and when it leaves.</summary>
public interface IHoverHandler
{
    void OnPointerEnter(PointerEvent pointer) { }

    void OnPointerExit(PointerEvent pointer) { }
}

/// <summary>Hears of buttons and fingers. Of the hit object and those above it, the nearest with such a handler does.</summary>
public interface IPressHandler
{
    void OnPointerDown(PointerEvent pointer) { }

    /// <summary>Follows every down, wherever the pointer is by then.</summary>
    void OnPointerUp(PointerEvent pointer) { }

    /// <summary>Down and up on the same object, and nobody else has taken it for a drag.</summary>
    void OnPointerClick(PointerEvent pointer) { }
}

/// <summary>Hears when a finger, or the mouse with its left button down, moves on from its object.</summary>
public interface IDragHandler
{
    void OnBeginDrag(PointerEvent pointer) { }

    void OnDrag(PointerEvent pointer);

    void OnEndDrag(PointerEvent pointer) { }
}

public interface IWheelHandler
{
    void OnWheel(PointerEvent pointer);
}
