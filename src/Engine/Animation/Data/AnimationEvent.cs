using Engine.Content;

namespace Engine.Animation;

/// <summary>A moment of a clip at which something is to happen: a named sound, a numbered effect.</summary>
public sealed class AnimationEvent
{
    [Serialized]
    internal float _time;

    [Serialized]
    internal string _text = "";

    [Serialized]
    internal int _number;

    public AnimationEvent() { }

    public AnimationEvent(float time, string text, int number = 0) => (_time, _text, _number) = (time, text, number);

    /// <summary>Seconds from the start of the clip.</summary>
    public float Time => _time;
    public string Text => _text;
    public int Number => _number;
}
