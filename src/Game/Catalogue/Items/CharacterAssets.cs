using Engine.Content;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>What the simulation needs of a character. Its looks are loaded apart, and never by a server.</summary>
public sealed class CharacterAssets : NamedAsset
{
    [Serialized]
    internal AssetReference<CharacterRenderAssets> _renderAssets = new();

    [Serialized]
    internal HitboxGroup? _hitboxGroupTemplate;

    [Serialized]
    internal AbilityConfig? _abilityConfig;

    [Serialized]
    internal ViewSelector<SoundBankAsset> _soundBankSelector;

    public AssetReference<CharacterRenderAssets> RenderAssets => _renderAssets;
    public HitboxGroup? HitboxGroupTemplate => _hitboxGroupTemplate;

    /// <summary>The class ability; only heisters have one.</summary>
    public AbilityConfig? AbilityConfig => _abilityConfig;

    public ViewSelector<SoundBankAsset> SoundBankAsset => _soundBankSelector;
}
