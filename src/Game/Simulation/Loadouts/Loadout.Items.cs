/*
 * Resolves the character, armour and throwable in two stages, and the worn cosmetics in one. A
 * change method stores the blueprint in the render output and marks the item as unresolved; the
 * Resolve methods, called from Tick, then look in the caches until they find what they need, and
 * tell the followers. Mask, suit, gloves and bag need no stats here, so their change methods
 * finish the work. Chosen skills are resolved with the character and feed back into the firearm
 * stats.
 */
using System.Diagnostics.CodeAnalysis;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

public sealed partial class Loadout
{
    [Inject]
    private AssetCache<CharacterAssets> _characterCache = null!;

    [Inject]
    private AssetCache<CharacterStatsAsset> _characterStatsCache = null!;

    [Inject]
    private AssetCache<BodyArmourAssets> _bodyArmourCache = null!;

    [Inject]
    private AssetCache<BodyArmourStatsAsset> _bodyArmourStatsCache = null!;

    [Inject]
    private AssetCache<AbilityConfig> _abilityCache = null!;

    [Inject]
    private AssetCache<SkillTreeAsset> _skillTreeCache = null!;

    /// <summary>
    /// Applied to both character and firearm stats; a change therefore has the firearms resolved
    /// anew.
    /// </summary>
    private ChosenSkills _skills;
    private CharacterAssets? _characterAssets;
    private BodyArmourAssets? _bodyArmourAssets;
    private BodyArmourStats? _bodyArmourStats;
    private AbilityConfig? _throwableConfig;
    /// <summary>
    /// Set by a new character record and cleared once both assets and stats are found.
    /// _characterAssets cannot serve as the mark, because it may be there before the stats.
    /// </summary>
    private bool _reloadCharacterStats;

    /// <summary>
    /// May succeed before the base stats are set; OnCharacterResolved tells when both are ready.
    /// </summary>
    public bool TryGetCharacterAssets([NotNullWhen(true)] out CharacterAssets? assets) =>
        (assets = _characterAssets) is not null;

    /// <summary>What the worn armour does, at its level. The arrays are shared: do not change them.</summary>
    public bool TryGetBodyArmourStats(
        out StatModifier<HitPointStats>[] hitPoints,
        out StatModifier<CharacterStats>[] character
    )
    {
        (hitPoints, character) = (
            _bodyArmourStats?.HitPointStatsModifiers ?? [],
            _bodyArmourStats?.CharacterStatsModifiers ?? []
        );
        return _bodyArmourStats is not null;
    }

    private void OnCharacterChanged()
    {
        if (Shows(NetworkCharacterBlueprint.IsValid))
        {
            _reloadCharacterStats = true;
            _renderOutput.CharacterLoadoutBlueprint = NetworkCharacterBlueprint.ToCharacterBlueprint(_assetLookup);
        }
    }

    private void OnBodyArmourChanged()
    {
        if (Shows(NetworkBodyArmourBlueprint.IsValid))
        {
            // Null is the mark that makes ResolveBodyArmour look again. Until it succeeds,
            // TryGetBodyArmourStats gives false and empty arrays.
            _bodyArmourStats = null;
            _renderOutput.BodyArmourLoadoutBlueprint = NetworkBodyArmourBlueprint.ToBodyArmourBlueprint(_assetLookup);
        }
    }

    private void OnThrowableChanged()
    {
        if (Shows(NetworkThrowableAbilityBlueprint.IsValid))
        {
            // Clearing the config has ResolveThrowable run again, also when the new record names
            // the same ability at another level.
            _throwableConfig = null;
            _renderOutput.ThrowableLoadoutBlueprint = NetworkThrowableAbilityBlueprint.ToAbilityLoadoutBlueprint(
                _assetLookup
            );
            // Goes up in addition to LoadoutVersion, so a view can tell a new throwable from any
            // other change.
            _renderOutput.ThrowableVersion++;
        }
    }

    private void OnMaskChanged()
    {
        if (Shows(NetworkMaskBlueprint.IsValid))
        {
            _renderOutput.MaskLoadoutBlueprint = NetworkMaskBlueprint.ToBlueprint<MaskAssets>(_assetLookup);
            _renderOutput.MaskVersion++;
        }
    }

    private void OnSuitChanged()
    {
        if (Shows(NetworkSuitBlueprint.IsValid))
        {
            _renderOutput.SuitLoadoutBlueprint = NetworkSuitBlueprint.ToBlueprint<SuitAssets>(_assetLookup);
        }
    }

    private void OnGlovesChanged()
    {
        if (Shows(NetworkGlovesBlueprint.IsValid))
        {
            _renderOutput.GloveLoadoutBlueprint = NetworkGlovesBlueprint.ToBlueprint<GloveAssets>(_assetLookup);
        }
    }

    private void OnBagChanged()
    {
        if (Shows(NetworkBagBlueprint.IsValid))
        {
            _renderOutput.BagLoadoutBlueprint = NetworkBagBlueprint.ToBlueprint<BagAssets>(_assetLookup);
        }
    }

    /// <summary>A valid record makes a new version of the loadout; an invalid one changes nothing.</summary>
    private bool Shows(bool isValid)
    {
        // For a valid record it has already counted the change, so callers must not raise
        // LoadoutVersion themselves.
        _renderOutput.LoadoutVersion += isValid ? 1 : 0;
        return isValid;
    }

    // What a cache does not have yet is asked for again in the next tick.
    private void ResolveCharacter()
    {
        // The order matters: the stats are found by the short id of the assets that the line
        // before them has just fetched.
        if (
            !_reloadCharacterStats
            || _renderOutput.CharacterLoadoutBlueprint is not { } blueprint
            || !_characterCache.TryGetAsset(blueprint.CharacterAssets, out _characterAssets)
            || !_characterStatsCache.TryGetAsset(_characterAssets.ShortId, out var stats)
        )
        {
            return;
        }

        // Reached only when both lookups succeeded, so a missing asset leaves the flag set for
        // another try.
        _reloadCharacterStats = false;
        _model.CharacterShortId.Value = _characterAssets.ShortId;
        _model.CharacterCategory.Value = stats.CharacterStats.Category;
        // Must come before ApplyTo, which would otherwise use the skills of the previous character
        // record.
        ResolveSkills(stats, blueprint);
        var skilled = _skills.ApplyTo(stats.CharacterStats);
        _statRegistry.GetHolder<CharacterStats>().SetBaseStats(skilled);
        _statRegistry.GetHolder<HitPointStats>().SetBaseStats(skilled.HitPointStats);
        // Followers are told last because they may read the base stats from the registry.
        foreach (var follower in _followers)
        {
            follower.OnCharacterResolved(_characterAssets);
        }
    }

    private void ResolveSkills(CharacterStatsAsset character, CharacterLoadoutBlueprint blueprint)
    {
        // Kept for the comparison below, which spares the firearms a rebuild when the skills stay
        // the same.
        var before = _skills;
        _skills =
            blueprint.Skills != 0 && _skillTreeCache.TryGetAsset(character.SkillTreeID, out var tree)
                ? new(tree, blueprint.Skills, blueprint.AcedSkills)
                : default;
        if (_skills != before)
        {
            // The firearm stats held by slot already contain the old skills, so they are rebuilt
            // from the assets instead of being modified again.
            OnFirearmsChanged();
        }
    }

    private void ResolveBodyArmour()
    {
        // Stats that are present mean that this armour is done, which keeps the followers from
        // being told in each tick.
        if (
            _bodyArmourStats is not null
            || _renderOutput.BodyArmourLoadoutBlueprint is not { } blueprint
            || !_bodyArmourCache.TryGetAsset(blueprint.BodyArmourAssets, out _bodyArmourAssets)
            || !_bodyArmourStatsCache.TryGetAsset(_bodyArmourAssets.ShortId, out var stats)
        )
        {
            return;
        }

        // Assigned before the followers are told, so that TryGetBodyArmourStats already answers
        // for the new armour when they fill the hit points.
        _bodyArmourStats = stats.BuildBodyArmourStats(blueprint.Level);
        _followers.ForEach(static follower => follower.OnBodyArmourResolved());
    }

    private void ResolveThrowable()
    {
        // Here the config itself is the mark: nothing more than the asset is looked up, and the
        // level is passed on from the blueprint.
        if (
            _throwableConfig is not null
            || _renderOutput.ThrowableLoadoutBlueprint is not { } blueprint
            || !_abilityCache.TryGetAsset(blueprint.AbilityConfig, out _throwableConfig)
        )
        {
            return;
        }

        _model.ThrowableShortId.Value = _throwableConfig.ShortId;
        foreach (var follower in _followers)
        {
            follower.OnThrowableResolved(_throwableConfig, blueprint.Level);
        }
    }
}
