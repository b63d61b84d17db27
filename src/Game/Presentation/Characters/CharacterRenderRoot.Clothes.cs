/*
 * Dresses the rig in mask, suit, gloves and loot bag, and then in team colours. LoadLoadoutAssets
 * requests all pieces through _clothesRequested, and RenderLoadout calls Dress in each frame that
 * has a rig of the current view. Each piece goes on once its load has a result, and IsDue then
 * clears its bit.
 */
using Engine.Content;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.Presentation;

public sealed partial class CharacterRenderRoot
{
    /// <summary>What is still to be put on the rig, as soon as its assets are there.</summary>
    private Clothes _clothesRequested;
    /// <summary>
    /// Null means that the colours have yet to be rendered since a piece was last put on.
    /// </summary>
    private bool? _evaluatedIsOnLocalTeam;
    private bool _carriesLoot;

    [AutoGet]
    internal CasingMode? _casingMode;

    [Flags]
    private enum Clothes
    {
        /// <summary>
        /// Each piece has its own bit, so they can be requested and cleared separately; All is 1 +
        /// 2 + 4 + 8 = 15.
        /// </summary>
        Mask = 1,
        Suit = 2,
        Gloves = 4,
        Bag = 8,
        All = Mask | Suit | Gloves | Bag,
    }

    /// <summary>Shows or hides the bag of loot, on later rigs too.</summary>
    public void EnableLootBag(bool enabled)
    {
        // Remembered because there may be no rig yet, or no bag on it; LoadBag applies it later.
        _carriesLoot = enabled;
        CurrentCharacterRenderer?.EnableLootBag(enabled);
    }

    void IMaskAnimations.AddMaskAnimations() => _animationOverrideChangeRequested = true;

    void IMaskAnimations.RestoreAfterMasking()
    {
        // Only the mask is requested again. Its load has not been restarted, so a result already
        // there can be used at the next Dress.
        _clothesRequested |= Clothes.Mask;
        (_restoreEvaluatedAnims, _animationOverrideChangeRequested) = (true, true);
    }

    private void Dress(CharacterRenderer rig, ViewContext view)
    {
        InstantiateMask(rig, view);
        LoadSuit(rig);
        LoadGloves(rig);
        LoadBag(rig);

        // Last, or gloves and bag would cover them; and again when the sides become known.
        var isOurs = _teamOwner.GetRenderOutput().IsOnLocalPlayerTeam;
        // Null differs from both true and false, so a newly dressed rig is coloured even if the
        // side is the same. Without a known match mode, or in a heist, nothing is coloured.
        if (
            isOurs != _evaluatedIsOnLocalTeam
            && _matchMode is { MatchModeCategory: not MatchModeCategory.Heist }
            && _characterLoadRequest.TryGetResult(out var character)
        )
        {
            _evaluatedIsOnLocalTeam = isOurs;
            rig.RenderTeamColours(isOurs, character.CharacterSkin);
        }
    }

    private void InstantiateMask(CharacterRenderer rig, ViewContext view)
    {
        if (_casingMode is not null && _maskLoadRequest.TryGetResult(out var carried))
        {
            // Handed over in each frame regardless of the request bit, so casing mode has the mask
            // before it is worn.
            _casingMode.MaskToEquip = carried.MaskRendererAssets.MaskObjects.GetView(view);
        }

        // While he walks about as a customer it is in his pocket, and then in his hand.
        if (
            !_characterStateMachine.CasingModeActive
            && _characterStateMachine.CurrentState != CharacterState.EquippingMask
            && IsDue(Clothes.Mask, _maskLoadRequest, out var mask)
        )
        {
            rig.SetMaskTemplate(mask.MaskRendererAssets.MaskObjects.GetView(view));
        }
    }

    private void LoadSuit(CharacterRenderer rig)
    {
        if (IsDue(Clothes.Suit, _suitLoadRequest, out var suit))
        {
            var looks = suit.SuitRendererAssets;
            rig.SetSuit1PV(looks.SuitRenderer1PV, looks.SuitMaterial1PV);
            rig.SetSuit(looks.SuitRenderers, looks.SuitMaterial);
        }
    }

    private void LoadGloves(CharacterRenderer rig)
    {
        if (IsDue(Clothes.Gloves, _glovesLoadRequest, out var gloves))
        {
            rig.SetGloves(gloves.GloveRendererAssets.Material);
        }
    }

    private void LoadBag(CharacterRenderer rig)
    {
        if (IsDue(Clothes.Bag, _bagLoadRequest, out var bag))
        {
            rig.SetBagMesh(bag.BagRenderAssets.BagRenderers);
            rig.SetBagMaterial(bag.BagRenderAssets.Material);
            rig.EnableLootBag(_carriesLoot);
        }
    }

    /// <summary>True once for each request.</summary>
    private bool IsDue<TBlueprint, TResult>(Clothes piece, LoadRequest<TBlueprint, TResult> request, out TResult result)
        where TBlueprint : struct, IEquatable<TBlueprint>
        where TResult : struct
    {
        result = default;
        // The bit is tested first, so a piece already put on does not query its load again.
        if ((_clothesRequested & piece) == 0 || !request.TryGetResult(out result))
        {
            return false;
        }

        // Asking uses up the request, so callers must test their other conditions first, as
        // InstantiateMask does.
        _clothesRequested &= ~piece;
        // Dress checks the colours after all pieces, so this has them rendered again in the same
        // call.
        _evaluatedIsOnLocalTeam = null;
        return true;
    }
}
