namespace Engine.Time;

/// <summary>The parts of a frame, in the order in which they run.</summary>
public enum FramePhase
{
    DeviceEvents,

    /// <summary>What other threads posted, then the timers that are due.</summary>
    Continuations,

    /// <summary>As many ticks as the frame's time pays for, perhaps none.</summary>
    Ticks,
    Update,

    /// <summary>Waits and routines are looked at, once.</summary>
    Waits,

    /// <summary>Networked behaviours show their state between two ticks.</summary>
    NetworkRender,
    LateUpdate,
    Tweens,
    Layout,
    Draw,
    EndOfFrame,

    /// <summary>What was marked during the frame is destroyed.</summary>
    Destruction,
}
