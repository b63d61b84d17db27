/*
 * Keeps a character's assets in step with its loadout and view. RenderLoadout compares both with
 * what was last evaluated and, on a change, has LoadLoadoutAssets start the loads. The character's
 * load makes the rig itself when it ends; the others only hold their results, which the firearm
 * setup and Dress ask for in each frame. OnDisable clears the requests and forgets the version, so
 * that the next RenderLoadout loads again.
 */
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Presentation;

public sealed partial class CharacterRenderRoot
{
    /// <summary>
    /// The view is part of the key for character and firearms. Mask, suit, gloves and bag are
    /// requested without it.
    /// </summary>
    private readonly LoadRequest<
        ViewContextAware<CharacterLoadoutBlueprint>,
        CharacterLoadoutRenderAssets
    > _characterLoadRequest = new();
    /// <summary>
    /// Indexed by firearm slot, like the blueprints in the loadout's output.
    /// </summary>
    private readonly LoadRequest<
        ViewContextAware<FirearmLoadoutBlueprint>,
        FirearmLoadoutAssets
    >[] _firearmLoadRequests = [new(), new()];
    private readonly LoadRequest<MaskLoadoutBlueprint, MaskLoadoutAssets> _maskLoadRequest = new();
    private readonly LoadRequest<SuitLoadoutBlueprint, SuitLoadoutAssets> _suitLoadRequest = new();
    private readonly LoadRequest<GloveLoadoutBlueprint, GlovesLoadoutAssets> _glovesLoadRequest = new();
    private readonly LoadRequest<BagLoadoutBlueprint, BagLoadoutAssets> _bagLoadRequest = new();

    [Inject]
    private CharacterLoadoutAssetsFactory _characterLoadoutAssetsFactory = null!;

    [Inject]
    private FirearmLoadoutAssetsFactory _firearmLoadoutAssetsFactory = null!;

    [Inject]
    private MaskLoadoutAssetsFactory _maskLoadoutAssetsFactory = null!;

    [Inject]
    private SuitLoadoutAssetsFactory _suitLoadoutAssetsFactory = null!;

    [Inject]
    private GlovesLoadoutAssetsFactory _glovesLoadoutAssetsFactory = null!;

    [Inject]
    private BagLoadoutAssetsFactory _bagLoadoutAssetsFactory = null!;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    /// <summary>
    /// Null equals no version, so the first RenderLoadout, and the first after OnDisable, starts
    /// the loads.
    /// </summary>
    private int? _evaluatedLoadoutVersion;
    private ViewContext? _evaluatedViewContext;
    /// <summary>
    /// Set during the character's load, before the rig is made, so Dress can tell whether team
    /// colours apply.
    /// </summary>
    private MatchMode? _matchMode;

    /// <summary>A load that ended now would put a rig on somebody who has left the match.</summary>
    protected override void OnDisable()
    {
        _evaluatedLoadoutVersion = null;
        _characterLoadRequest.Clear();
        Array.ForEach(_firearmLoadRequests, static request => request.Clear());
        _maskLoadRequest.Clear();
        _suitLoadRequest.Clear();
        _glovesLoadRequest.Clear();
        _bagLoadRequest.Clear();
    }

    private void RenderLoadout()
    {
        var output = _loadout.GetRenderOutput();
        // Only a dead character that is not a player's becomes a ragdoll; a dead player keeps the
        // view that the spectatable reports.
        var view = IsDead && !IsPlayerCharacter ? ViewContext.Ragdoll : _spectatable.GetRenderOutput().ViewContext;
        if (output.LoadoutVersion != _evaluatedLoadoutVersion || view != _evaluatedViewContext)
        {
            LoadLoadoutAssets(output, view);
        }

        // Whatever is put on has to be of the rig's own view.
        if (CurrentCharacterRenderer is not { } rig || _currentAnimationRigComponents.View != view)
        {
            return;
        }

        // Three things call for a new setup: another slot, a requested restore, or a change in
        // whether firearms may be used. With no slot equipped, nothing is set up.
        if (
            output.EquippedFirearmIndex is { } slot
            && (slot != _evaluatedFirearmIndex || _restoreEvaluatedAnims || _canUseFirearm != CanUseFirearm)
        )
        {
            InstantiateCurrentlyEquippedFirearm(slot, view);
        }

        Dress(rig, view);
        // Comes after the firearm's setup, which may just have given the rig other players to
        // decorate.
        DecorateAnimations(view);
    }

    private void LoadLoadoutAssets(in Loadout.RenderOutput output, ViewContext view)
    {
        (_evaluatedLoadoutVersion, _evaluatedViewContext) = (output.LoadoutVersion, view);
        (_restoreEvaluatedAnims, _animationsInitialized, _clothesRequested) = (true, false, Clothes.All);
        if (output.CharacterLoadoutBlueprint is { } character)
        {
            _characterLoadRequest.Load(new(view, character), LoadAndInstantiateCharacterRenderAssetsAsync);
        }

        foreach (var (slot, carried) in output.FirearmLoadoutBlueprints.Index())
        {
            if (carried is { } firearm)
            {
                // Each pass of the loop has its own slot variable, so a load that ends later still
                // writes to the slot it was started for.
                _firearmLoadRequests[slot]
                    .Load(new(view, firearm), (blueprint, token) => LoadFirearmRenderAssets(blueprint, slot, token));
            }
        }

        if (output.MaskLoadoutBlueprint is { } mask)
        {
            _maskLoadRequest.Load(mask, _maskLoadoutAssetsFactory.ToLoadoutAssets);
        }

        if (output.SuitLoadoutBlueprint is { } suit)
        {
            _suitLoadRequest.Load(suit, _suitLoadoutAssetsFactory.ToLoadoutAssets);
        }

        if (output.GloveLoadoutBlueprint is { } gloves)
        {
            _glovesLoadRequest.Load(gloves, _glovesLoadoutAssetsFactory.ToLoadoutAssets);
        }

        if (output.BagLoadoutBlueprint is { } bag)
        {
            _bagLoadRequest.Load(bag, _bagLoadoutAssetsFactory.ToLoadoutAssets);
        }
    }

    private async Task<CharacterLoadoutRenderAssets> LoadAndInstantiateCharacterRenderAssetsAsync(
        ViewContextAware<CharacterLoadoutBlueprint> blueprint,
        CancellationToken cancellation
    )
    {
        var assets = await _characterLoadoutAssetsFactory.ToCharacterRenderAssets(blueprint, cancellation);
        // Awaited before the rig exists, since Dress leaves out the colours while the match mode
        // is unknown.
        _matchMode = await _matchModeLocator.ToTask(cancellation);
        // An awaited task may complete even though its token was cancelled meanwhile. Without this
        // check, an outdated load could still put its rig on the character.
        cancellation.ThrowIfCancellationRequested();
        // The rig is made before the result is returned, so whoever gets this request's result
        // finds the rig already instantiated.
        InstantiateCharacter(assets, blueprint.ViewContext);
        return assets;
    }

    private async Task<FirearmLoadoutAssets> LoadFirearmRenderAssets(
        ViewContextAware<FirearmLoadoutBlueprint> blueprint,
        int slot,
        CancellationToken cancellation
    )
    {
        var assets = await _firearmLoadoutAssetsFactory.ToFirearmLoadoutAssets(blueprint, cancellation);
        // Part of the same load, so the firearm counts as loaded only when its attachment looks
        // are there too.
        await LoadAttachmentLooks(assets.FirearmAssets, cancellation);
        cancellation.ThrowIfCancellationRequested();
        // Published after the cancellation check, so a load that has been cancelled does not
        // replace the icon. Slot 1, for example, sets only the second render model.
        _model.FirearmRenderModels[slot].FirearmIcon.Value = assets.FirearmRendererAssets.IconSprite;
        return assets;
    }
}
