using Engine.Content;

namespace Engine.Animation;

/// <summary>Something that happens during a stretch of a timeline.</summary>
public abstract class TimelineTrack
{
    [Serialized]
    internal float _start;

    [Serialized]
    internal float _duration;

    /// <summary>Sets things as they are so many seconds after the track's start, which may be before or beyond it.</summary>
    public virtual void Show(float seconds) { }

    /// <summary>Playback has run over the track's start, as a jump never does: the moment for a sound.</summary>
    public virtual void Begin() { }
}
