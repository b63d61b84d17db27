using Engine.Content;

namespace Engine.Audio;

/// <summary>What a snapshot does to a group: decibels added, and muffling from 0 to 1.</summary>
internal readonly record struct GroupShading(float Decibels, float Muffling);

/// <summary>A mood of a mixer, such as deafened or paused. Groups that it does not name sound as usual.</summary>
public sealed class AudioSnapshot : DataAsset
{
    [Serialized]
    internal Dictionary<string, GroupShading> _groups = [];

    [field: Serialized]
    public AudioMixer Mixer { get; init; } = null!;

    public AudioSnapshot With(string group, float decibels = 0, float muffling = 0)
    {
        var name = Mixer.FindGroup(group)?.Name ?? throw new ArgumentException($"{Mixer.Name} has no group '{group}'.");
        _groups[name] = new GroupShading(decibels, muffling);
        return this;
    }

    /// <inheritdoc cref="AudioMixer.TransitionTo"/>
    public void TransitionTo(float seconds) => Mixer.TransitionTo(this, seconds);
}
