/*
 * Builds the animation players for each view and adds to them what changes during play.
 * TryCacheAnimations stores a pair in _loadoutPlayers once both firearms are loaded, and the
 * firearm setup takes that pair or, for empty hands, one from GetUnarmedPlayers.
 * DecorateAnimations follows in the same frame and applies overrides, ability clips and the idle
 * animation. Requests wait in flags until the character's player is initialized.
 */
using Engine.Content;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Presentation;

// The animation players of each view, and what is added to them.
public sealed partial class CharacterRenderRoot
{
    private readonly Dictionary<ViewContext, Players> _loadoutPlayers = new(3);

    [AutoGet]
    internal AnimOverridesConfig? _animOverrideConfig;

    [AutoGet]
    internal IdleController? _idleController;

    [AutoGet]
    internal ThrowableAbilityCaster? _throwableAbilityCaster;

    [AutoGet]
    internal ClassAbilityCaster? _classAbilityCaster;

    [Serialized]
    internal CharacterAnimationRenderer _1PVCharacterAnimationRenderer = null!;

    [Serialized]
    internal CharacterAnimationRenderer _3PVCharacterAnimationRenderer = null!;

    [Serialized]
    internal ViewSelector<IAnimationAssetContainer> _noneAnimationSet;

    /// <summary>
    /// Set once TryCacheAnimations has succeeded, and reset by LoadLoadoutAssets, so a pair is
    /// built once for each change of loadout or view.
    /// </summary>
    private bool _animationsInitialized;
    private bool _animationOverrideChangeRequested;
    private bool _addIdleAnimation;
    /// <summary>
    /// The abilities whose clips were added last, compared in each frame to notice a change.
    /// </summary>
    private (AbilityConfig? Throwable, AbilityConfig? Class) _evaluatedAbilities;

    /// <summary>The animations of a character with no firearm in hand.</summary>
    public ViewSelector<IAnimationAssetContainer> GetNoneAnimationSet() => _noneAnimationSet;

    /// <summary>
    /// The third-person renderer is passed twice, so the ragdoll shares it.
    /// </summary>
    public CharacterAnimationRenderer GetCharacterAnimationRenderer(ViewContext viewContext) =>
        new ViewSelector<CharacterAnimationRenderer>(
            _1PVCharacterAnimationRenderer,
            _3PVCharacterAnimationRenderer,
            _3PVCharacterAnimationRenderer
        ).GetView(viewContext)!;

    public void OnOverrideAnimationsChanged() => _animationOverrideChangeRequested = true;

    protected override void Awake() => _animOverrideConfig?.OverridesChanged += OnOverrideAnimationsChanged;

    /// <summary>Makes a player with one set for each firearm slot; null if one is missing.</summary>
    private static AnimationPlayer? GetNewAnimationPlayer(
        ViewContext view,
        IEnumerable<IAnimationAssetContainer?> slots
    ) =>
        slots.Select(slot => slot?.Result).OfType<IAnimationAsset>().ToList() is { Count: Loadout.NumFirearms } sets
            ? new(view == ViewContext.FirstPersonView ? new Animator1PV(sets) : new Animator3PV(sets))
            : null;

    /// <summary>With no firearm in hand, there are no moving parts to play.</summary>
    private Players GetUnarmedPlayers(ViewContext view) =>
        new(GetNewAnimationPlayer(view, Enumerable.Repeat(_noneAnimationSet.GetView(view), Loadout.NumFirearms)), null);

    /// <summary>One pair of players serves both slots, so both have to be loaded.</summary>
    private bool TryCacheAnimations(ViewContext view)
    {
        // A false result costs nothing: _restoreEvaluatedAnims stays set, so the setup is tried
        // again in the next frame.
        if (
            !_firearmLoadRequests[0].TryGetResult(out var primary)
            || !_firearmLoadRequests[1].TryGetResult(out var secondary)
        )
        {
            return false;
        }

        FirearmAssets[] slots = [primary.FirearmAssets, secondary.FirearmAssets];
        // Either player may come out null: if one of the two slots has no loaded set, only one set
        // is left and the count does not match.
        _loadoutPlayers[view] = new(
            GetNewAnimationPlayer(view, slots.Select(firearm => firearm.GetCharacterAnimations(view))),
            GetNewAnimationPlayer(view, slots.Select(firearm => firearm.GetFirearmAnimations(view)))
        );
        return true;
    }

    private void DecorateAnimations(ViewContext view)
    {
        // Leaving here keeps the flags as they are, so a request made too early is carried out in
        // a later frame.
        if (
            _currentAnimationRigComponents
            is not { Players.Character: { IsInitialized: true } player, CharacterAnimationRenderer: { } animation }
        )
        {
            return;
        }

        if (_animationOverrideChangeRequested && _animOverrideConfig is not null)
        {
            // The mask's clip goes in before the config's overrides, so a config entry with the
            // same key is applied after it.
            if (_casingMode?.MaskEquipViewSelectorClips.GetView(view) is { } masking)
            {
                player.OverrideAnimationClipInCurrentSet(nameof(CharacterState.EquippingMask), masking);
            }

            _animationOverrideChangeRequested = false;
            SetAnimationOverrides(_animOverrideConfig, player, view);
        }

        // The pair is compared as a whole. Going from (A, none) to (A, B) adds the clips of both
        // again.
        var abilities = (_throwableAbilityCaster?.AbilityConfig, _classAbilityCaster?.AbilityConfig);
        if (_addIdleAnimation || abilities != _evaluatedAbilities)
        {
            _evaluatedAbilities = abilities;
            player.AddAbilityAnims(
                abilities.Item1?.GetAbilityAnimations(view),
                abilities.Item2?.GetAbilityAnimations(view)
            );
        }

        if (_addIdleAnimation)
        {
            // Cleared only here, because the ability step above reads the same flag.
            _addIdleAnimation = false;
            _idleController?.SetIdleAnimation(animation);
        }
    }

    private static void SetAnimationOverrides(AnimOverridesConfig config, AnimationPlayer player, ViewContext view)
    {
        foreach (var (state, asset) in config.OverrideAssetsLookup)
        {
            // A state without a clip for this view is passed over and keeps the clip it has.
            if (asset.ViewAnimations.GetView(view) is { } motion)
            {
                player.OverrideAnimationClipInCurrentSet(state.ToString(), motion);
            }
        }
    }

    /// <summary>
    /// Firearm is null for empty hands, and either one is null if its sets were incomplete.
    /// </summary>
    private readonly record struct Players(AnimationPlayer? Character, AnimationPlayer? Firearm);
}
