/*
 * Puts the equipped firearm on the rig with its skin, sounds, attachments and players. Attachment
 * looks are fetched beforehand, as part of the firearm's load, so that mounting needs no waiting.
 * RenderLoadout calls InstantiateCurrentlyEquippedFirearm when the slot, the right to use a
 * firearm or the restore flag calls for it. The parts are then passed to ConfigureAnimationRig
 * together.
 */
using Engine.Content;
using Engine.Injection;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Presentation;

public sealed partial class CharacterRenderRoot
{
    /// <summary>
    /// Filled by LoadAttachmentLooks and read by SetFirearmAttachments, for both slots.
    /// </summary>
    private readonly Dictionary<AttachmentStatsAsset, AttachmentRenderAssets> _attachmentLooks = [];

    [AutoGet]
    internal IAlertness? _heistAlertnessIndicator;

    [Inject]
    private AssetCache<FirearmStatsAsset> _firearmStatsAssetCache = null!;

    [Inject]
    private AssetCache _assetCache = null!;

    [Inject]
    private ILogger _logger = null!;

    private int? _evaluatedFirearmIndex;
    private bool _restoreEvaluatedAnims;
    /// <summary>
    /// What CanUseFirearm was at the last setup; a difference makes RenderLoadout set the firearm
    /// up again.
    /// </summary>
    private bool _canUseFirearm;

    /// <summary>
    /// An alertness indicator has the last word where there is one: if it is not alerted the result
    /// is false, even with casing mode over.
    /// </summary>
    private bool CanUseFirearm => _heistAlertnessIndicator?.IsAlerted ?? !_characterStateMachine.CasingModeActive;

    /// <summary>The firearm and its animations are set up anew in the next frame.</summary>
    public void RestoreEvaluatedFirearmAnimation() => _restoreEvaluatedAnims = true;

    /// <summary>All that fit, since fitting another starts no new load.</summary>
    private async Task LoadAttachmentLooks(FirearmAssets firearm, CancellationToken cancellation)
    {
        // Without stats the list below is empty, and the firearm loads with no attachment looks.
        _firearmStatsAssetCache.TryGetAsset(firearm.ShortId, out var stats);
        foreach (var attachment in (stats?.AttachmentStats ?? []).Where(each => each.AttachmentRenderAssets.IsSet))
        {
            _attachmentLooks[attachment] = await _assetCache.LoadAssetAsync<AttachmentRenderAssets>(
                attachment.AttachmentRenderAssets,
                cancellation
            );
        }
    }

    private void InstantiateCurrentlyEquippedFirearm(int slot, ViewContext view)
    {
        _animationsInitialized = _animationsInitialized || TryCacheAnimations(view);
        // Nothing has been marked as evaluated yet, so the condition in RenderLoadout still holds
        // and the next frame tries again.
        if (!_animationsInitialized || !_firearmLoadRequests[slot].TryGetResult(out var assets))
        {
            return;
        }

        _evaluatedFirearmIndex = slot;
        InstantiateFirearmRenderAssets(assets, view, slot);
    }

    private void InstantiateFirearmRenderAssets(FirearmLoadoutAssets assets, ViewContext view, int slot)
    {
        var model = Acquire(assets.FirearmRendererAssets.RendererSelector.GetView(view), assets.FirearmRendererAssets);
        // The entry exists, because _animationsInitialized is only true after TryCacheAnimations
        // succeeded for this view.
        var players = CanUseFirearm ? _loadoutPlayers[view] : GetUnarmedPlayers(view);
        // This is still the value from the previous setup, so it must be read before the
        // assignment below. Going from false to true, for example, refreshes the states of the
        // loadout's players.
        if (!_canUseFirearm)
        {
            players.Character?.RefreshStatesOnNextInitialization();
            players.Firearm?.RefreshStatesOnNextInitialization();
        }

        (_restoreEvaluatedAnims, _canUseFirearm) = (false, CanUseFirearm);
        players.Character?.SetFirearmIndex(slot);
        players.Firearm?.SetFirearmIndex(slot);
        model.Instance.AnimPlayer.ForgetPose();
        // Skin and sound bank are set each time, as an instance from a pool may have served
        // another loadout.
        model.Instance.SetSkin(assets.FirearmSkin, view);
        model.Instance.SetSoundBank(assets.FirearmRendererAssets.SoundBankSelector.GetView(view));
        // A firearm that may not be used is still acquired and configured, only not shown; the
        // same goes for a ragdoll's.
        model.Instance.SceneObject.IsActive = CanUseFirearm && view != ViewContext.Ragdoll;
        ConfigureAnimationRig(
            _currentAnimationRigComponents with
            {
                FirearmRendererReleaser = model,
                AttachmentRendererReleasers = SetFirearmAttachments(assets.FirearmAssets, slot, model.Instance, view),
                Players = players,
            }
        );
    }

    private List<TemplateInstancePool<AttachmentRenderer>.Releaser> SetFirearmAttachments(
        FirearmAssets firearm,
        int slot,
        FirearmRenderer model,
        ViewContext view
    )
    {
        // Handed back to the caller, who keeps these with the rig's components so that the
        // instances can be released.
        List<TemplateInstancePool<AttachmentRenderer>.Releaser> mounted = [];
        if (!_firearmStatsAssetCache.TryGetAsset(firearm.ShortId, out var stats))
        {
            _logger.LogError("Failed to get FirearmStatsAssets for {Firearm}", firearm.ShortId);
            return mounted;
        }

        var fitted = _loadout.GetRenderOutput().FirearmLoadoutBlueprints[slot]?.AttachmentEquipFlags ?? default;
        // Numbered before filtering, so the index is the place in the full list: with only flag 2
        // set, the third attachment is mounted.
        foreach (var (index, attachment) in stats.AttachmentStats.Index().Where(each => fitted[each.Index]))
        {
            // A look that is missing is logged and skipped, and the rest are still mounted. A look
            // with no template for this view is skipped without a log entry.
            if (!_attachmentLooks.TryGetValue(attachment, out var looks))
            {
                _logger.LogError("AttachmentRenderAsset {Index} is null for weapon {Firearm}", index, firearm.ShortId);
            }
            else if (looks.AttachmentSelector.GetView(view) is { } template)
            {
                mounted.Add(Acquire(template, looks));
                model.SetAttachments(attachment.AttachmentCategory, mounted[^1].Instance);
            }
        }

        // Called once, after the last attachment is on the model.
        model.PostSetupAttachments();
        return mounted;
    }
}
