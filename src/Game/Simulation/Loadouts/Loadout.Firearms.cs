/*
 * Turns the networked firearm records into assets and base stats by slot, and tracks which slot is
 * equipped. OnFirearmsChanged rebuilds both slots, with ResolveFirearm applying attachments, level
 * and skills in that order. UpdateFirearmStats then hands the equipped slot's stats to the
 * StatRegistry and the model. The arrays here are local to each peer and derived from the records,
 * so they can be rebuilt at any time.
 */
using System.Diagnostics.CodeAnalysis;
using Engine.Injection;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

public sealed partial class Loadout
{
    [Inject]
    private AssetCache<FirearmAssets> _firearmCache = null!;

    [Inject]
    private AssetCache<FirearmStatsAsset> _firearmStatsCache = null!;

    private readonly FirearmAssets?[] _firearmAssets = new FirearmAssets?[NumFirearms];

    // With attachments and level.
    private readonly FirearmStats?[] _baseFirearmStats = new FirearmStats?[NumFirearms];
    /// <summary>
    /// The index that UpdateFirearmStats last worked with. Tick compares it with the networked
    /// index to notice a change that reached no change method.
    /// </summary>
    private int _indexOfBaseStats = NothingEquipped;

    /// <summary>The firearms by slot; null where there is none.</summary>
    public IReadOnlyList<FirearmAssets?> FirearmAssets => _firearmAssets;

    public float? SprintAnimationVelocity =>
        TryGetEquippedFirearmAssets(out var assets)
            ? assets.LocomotionConfigAsset.LocomotionConfig.SprintAnimationVelocity
            : null;

    public bool TryGetEquippedFirearmIndex(out int index)
    {
        // With -1 the result is false and the index 0, which is within the arrays but does not
        // mean that the primary is equipped.
        var isEquipped = EquippedFirearmIndex is >= 0 and < NumFirearms;
        index = isEquipped ? EquippedFirearmIndex : 0;
        return isEquipped;
    }

    public bool TryGetEquippedFirearmAssets([NotNullWhen(true)] out FirearmAssets? assets) =>
        (assets = TryGetEquippedFirearmIndex(out var index) ? _firearmAssets[index] : null) is not null;

    /// <summary>Takes the other firearm.</summary>
    public void IncrementFirearmIndex()
    {
        // 0 becomes 1 and 1 becomes 0; from -1, with nothing equipped, it takes the primary.
        EquippedFirearmIndex = (sbyte)((EquippedFirearmIndex + 1) % NumFirearms);
        UpdateFirearmStats();
        // A repeated tick runs the same swap again, and the followers must not hear of it twice.
        if (Runner.IsForward)
        {
            _followers.ForEach(static follower => follower.OnFirearmSwapped());
        }
    }

    /// <summary>Takes the primary firearm, and has both filled in the next tick.</summary>
    public void ResetFirearms()
    {
        // Sets just the index. Respawn applies the stats itself; otherwise the change method or
        // the check in Tick does.
        EquippedFirearmIndex = 0;

        // A client would fill them again after the rounds that it has fired meanwhile.
        Array.Fill(_needsRefill, HasStateAuthority);
    }

    private void OnFirearmsChanged()
    {
        _renderOutput.LoadoutVersion++;
        // Each slot is emptied first, so a record that is no longer valid leaves nothing of the
        // former firearm behind.
        for (var slot = 0; slot < NumFirearms; slot++)
        {
            (_renderOutput.FirearmLoadoutBlueprints[slot], _firearmAssets[slot], _baseFirearmStats[slot]) = (
                null,
                null,
                null
            );
            if (NetworkFirearmBlueprints[slot].IsValid)
            {
                ResolveFirearm(slot, NetworkFirearmBlueprints[slot].ToFirearmBlueprint(_assetLookup));
            }
        }

        // Both calls read _baseFirearmStats and so must come after the loop.
        UpdateFirearmStats();
        PublishAmmunition();
    }

    private void ResolveFirearm(int slot, FirearmLoadoutBlueprint blueprint)
    {
        // Stored before the lookups, so the blueprint can be shown even when the assets or stats
        // are not found.
        _renderOutput.FirearmLoadoutBlueprints[slot] = blueprint;
        if (!_firearmCache.TryGetAsset(blueprint.FirearmAssets, out var assets))
        {
            _logger.LogError("Failed to get FirearmAssets for {Reference}", blueprint.FirearmAssets);
            return;
        }

        _firearmAssets[slot] = assets;
        if (!_firearmStatsCache.TryGetAsset(assets.ShortId, out var asset))
        {
            _logger.LogError("Failed to get FirearmStatsAssets for {ShortId}", assets.ShortId);
            return;
        }

        // Attachments work on the asset's own stats, the level on that result, and skills last.
        // Changing the order can change the outcome wherever modifiers build on each other.
        var fitted = ApplyAttachmentStats(asset, blueprint.AttachmentEquipFlags);
        LevelStatsUtil.ApplyLevelStatModifiers(
            fitted,
            asset.GetLevelStats(blueprint.Level),
            blueprint.Level,
            out var stats
        );
        // The local is overwritten too, because the limits below have to include the skills.
        _baseFirearmStats[slot] = stats = _skills.ApplyTo(stats);
        _model.AmmoModels[slot].MaxAmmoInMagazine = stats.MagazineSize;
        _model.AmmoModels[slot].TotalMaxAmmo = stats.MagazineSize + stats.InventorySize;
    }

    private FirearmStats ApplyAttachmentStats(FirearmStatsAsset firearm, AttachmentEquipFlags fitted)
    {
        var (stats, taken) = (firearm.FirearmStats, new HashSet<AttachmentCategory>());
        // An attachment's position in the list is its bit in the flags, so reordering the list
        // changes what a stored loadout has fitted. Take stops where the flags end.
        foreach (var (index, attachment) in firearm.AttachmentStats.Take(AttachmentEquipFlags.MaxAttachments).Index())
        {
            if (attachment is null)
            {
                _logger.LogError("AttachmentStats for attachment {Index} is null", index);
            }
            else if (fitted[index] && !taken.Add(attachment.AttachmentCategory))
            {
                _logger.LogError("Weapon already has attachment in slot {Category}", attachment.AttachmentCategory);
            }
            else if (fitted[index])
            {
                foreach (var modifier in attachment.FirearmStatsModifiers.StatModifiers)
                {
                    // Each modifier gets the untouched base stats beside the running result, so it
                    // can refer to either.
                    modifier.ModifyStat(firearm.FirearmStats, ref stats);
                }
            }
        }

        return stats;
    }

    private void UpdateFirearmStats()
    {
        // Noted before the early return, or Tick would call this again in each tick while nothing
        // is equipped.
        _indexOfBaseStats = EquippedFirearmIndex;
        _renderOutput.EquippedFirearmIndex = TryGetEquippedFirearmIndex(out var equipped) ? equipped : null;
        // Without an equipped firearm or its stats, the registry and the model keep their last
        // values.
        if (!TryGetEquippedFirearmAssets(out var assets) || _baseFirearmStats[equipped] is not { } stats)
        {
            return;
        }

        // Set in repeated ticks as well, since the simulation reads these stats while it replays.
        _statRegistry.GetHolder<FirearmStats>().SetBaseStats(stats);
        if (Runner.IsResimulation)
        {
            // The HUD is not to flicker through the past; if the outcome differs, the change method follows.
            return;
        }

        _model.FirearmShortId.Value = assets.ShortId;
        _model.FirearmCategory.Value = stats.Category;
        for (var slot = 0; slot < NumFirearms; slot++)
        {
            _model.AmmoModels[slot].IsActive.Value = slot == equipped;
        }
    }
}
