using Engine.Content;

namespace Engine.Animation;

/// <summary>The named motions among which one layer of an animator changes.</summary>
public sealed class AnimatorLayer
{
    [Serialized]
    internal Dictionary<string, Motion> _states = [];

    /// <summary>What plays at first; nothing if null.</summary>
    [Serialized]
    internal string? _entry;

    /// <summary>Whether a clip that has ended gives way to the entry again, instead of holding its last pose.</summary>
    [Serialized]
    internal bool _returnsToEntry;

    [Serialized]
    internal BoneMask? _mask;

    [Serialized]
    internal bool _isAdditive;
}
