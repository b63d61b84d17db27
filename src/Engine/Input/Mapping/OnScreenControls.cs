using System.Runtime.InteropServices;
using Engine.Mathematics;

namespace Engine.Input;

/// <summary>The buttons and pads that the game draws itself, by number. The next frame sees what is done to them.</summary>
public sealed class OnScreenControls
{
    private readonly Dictionary<int, Element> _elements = [];

    internal OnScreenControls() { }

    /// <summary>Holds a stick or button at a value. A press counts for one frame even if it is taken back at once.</summary>
    public void Set(int element, float value)
    {
        ref var state = ref Find(element);
        state.Held = value;
        state.Unseen = value == 0 ? state.Unseen : value;
    }

    /// <summary>Moves a look pad, for one frame.</summary>
    public void Move(int element, float distance) => Find(element).Moved += distance;

    /// <summary>Scales an element's value by what the curve gives for its size; null for no scaling.</summary>
    public void SetSensitivity(int element, Curve? curve) => Find(element).Sensitivity = curve;

    internal float Read(int element)
    {
        var state = _elements.GetValueOrDefault(element);
        var value = (state.Held == 0 ? state.Unseen : state.Held) + state.Moved;
        return value * (state.Sensitivity?.Evaluate(Math.Abs(value)) ?? 1);
    }

    internal void EndFrame()
    {
        foreach (var element in _elements.Keys)
        {
            ref var state = ref CollectionsMarshal.GetValueRefOrNullRef(_elements, element);
            (state.Unseen, state.Moved) = (0, 0);
        }
    }

    private ref Element Find(int element) => ref CollectionsMarshal.GetValueRefOrAddDefault(_elements, element, out _);

    private record struct Element(float Held, float Unseen, float Moved, Curve? Sensitivity);
}
