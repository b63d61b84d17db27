/*
 * Keeps fingers by id and origin, so that the mouse's finger 0 and a real finger 0 stay apart.
 * BeginFrame has to run before a frame's TryApply calls: it drops finished fingers and makes the
 * others stationary, which lets them change again.
 */
using System.Runtime.InteropServices;

namespace Engine.Input;

/// <summary>The fingers of a frame. Each is seen to begin in one frame and to end in a later one.</summary>
internal sealed class TouchList
{
    private readonly List<Touch> _touches = [];

    public ReadOnlySpan<Touch> All => CollectionsMarshal.AsSpan(_touches);

    public bool HasRealFinger => _touches.Exists(static touch => !touch.IsSynthetic);

    public void BeginFrame()
    {
        _touches.RemoveAll(static touch => touch.IsOver);
        foreach (ref var touch in CollectionsMarshal.AsSpan(_touches))
        {
            touch = touch with { Delta = default, Phase = TouchPhase.Stationary };
        }
    }

    /// <summary>False if this has to wait for the next frame.</summary>
    public bool TryApply(int finger, Vector2 position, TouchPhase phase, bool isSynthetic)
    {
        foreach (ref var touch in CollectionsMarshal.AsSpan(_touches))
        {
            if (touch.FingerId != finger || touch.IsSynthetic != isSynthetic)
            {
                continue;
            }

            if (touch.IsOver || touch.Phase == TouchPhase.Began)
            {
                return false;
            }

            // Adds up several moves in one frame: from 10 to 14 and on to 19 gives 4, then 4 + 19
            // - 14 = 9. Going back to the start gives zero, and so Stationary.
            var delta = touch.Delta + position - touch.Position;
            var moving = delta == Vector2.Zero ? TouchPhase.Stationary : TouchPhase.Moved;
            touch = new Touch(finger, position, delta, phase >= TouchPhase.Ended ? phase : moving, isSynthetic);
            return true;
        }

        // Other phases of an unknown finger are ignored, yet return true so that they do not hold
        // up the queue.
        if (phase == TouchPhase.Began)
        {
            _touches.Add(new Touch(finger, position, default, phase, isSynthetic));
        }

        return true;
    }
}
