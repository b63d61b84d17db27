using Engine.Content;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>A skill and what it does. Its name is also the key of its title.</summary>
public sealed class SkillAsset : NamedAsset
{
    /// <summary>How many times its modifiers count when it is aced.</summary>
    public const float AcedMultiplier = 2;

    [Serialized]
    internal Sprite? _sprite;

    [field: Serialized]
    public CharacterStatsModifiersAsset? CharacterStatsModifiers { get; init; }

    [field: Serialized]
    public FirearmStatsModifiersAsset? FirearmStatsModifiers { get; init; }

    [field: Serialized]
    public HitPointStatsModifiersAsset? HitPointStatsModifiers { get; init; }

    public Sprite? Sprite => _sprite;
    public LocalisationKey DescriptionKey => $"{Name}_DESCRIPTION";
}
