using Engine.Content;

namespace Engine.Audio;

/// <summary>
/// A tree of groups below "Master". A group's volume is the sum of three, in decibels: what is authored, its
/// parameter (the player's setting), and the current snapshot. Parameters and snapshots are the current application's.
/// </summary>
public sealed class AudioMixer : DataAsset
{
    public const string MasterName = "Master";

    /// <summary>Parents before their children.</summary>
    [Serialized]
    internal List<GroupDefinition> _groups = [new() { Name = MasterName, Parameter = MasterName }];

    public AudioMixerGroup Master => new(this, MasterName);

    private MixerState State => Application.Current.Audio.StateOf(this);

    /// <param name="name">Unique in this mixer.</param>
    /// <param name="parent">A group that has been added before.</param>
    /// <param name="decibels">Its authored volume.</param>
    /// <param name="parameter">The name under which its volume is set, if not its own; groups may share one.</param>
    public AudioMixer AddGroup(string name, string parent = MasterName, float decibels = 0, string? parameter = null)
    {
        if (FindGroup(name) is not null || FindGroup(parent) is null)
        {
            throw new ArgumentException($"In {Name}, the group '{name}' must be new and its parent '{parent}' known.");
        }

        _groups.Add(
            new GroupDefinition
            {
                Name = name,
                Parent = parent,
                Decibels = decibels,
                Parameter = parameter ?? name,
            }
        );
        return this;
    }

    public AudioMixerGroup? FindGroup(string name) =>
        _groups.Exists(group => group.Name == name) ? new AudioMixerGroup(this, name) : null;

    /// <summary>Sets a volume, from -80 (silent) to 20 decibels. False if the mixer has no such parameter.</summary>
    public bool SetFloat(string parameter, float decibels) =>
        State.SetParameter(
            parameter,
            decibels > Decibels.Silent ? Math.Min(decibels, Decibels.Loudest) : Decibels.Silent
        );

    /// <summary>Null if the mixer has no such parameter.</summary>
    public float? GetFloat(string parameter) => State.GetParameter(parameter);

    /// <summary>Moves from where the groups are to a snapshot, or with null to none, in seconds of unscaled time.</summary>
    public void TransitionTo(AudioSnapshot? snapshot, float seconds) => State.TransitionTo(snapshot, seconds);

    internal sealed class GroupDefinition
    {
        [field: Serialized]
        public string Name { get; init; } = "";

        [field: Serialized]
        public string? Parent { get; init; }

        [field: Serialized]
        public string Parameter { get; init; } = "";

        [field: Serialized]
        public float Decibels { get; init; }
    }
}
