using Engine.Net;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

// What presentation and the HUD are told.
public sealed partial class CharacterStateMachine : IProvideModelOutput<CharacterStateMachine.Model>
{
    private readonly Model _model = new();
    private Output _output;
    private float _previousTimeSinceEnteredState;
    private IMatchRules? _match;

    /// <summary>Set by whoever builds the character's view.</summary>
    public IAnimationOverrides? CharacterAnimationRenderer { get; set; }

    public CharacterState PreviousState { get; private set; }

    public bool StealthModeActive => _match is { IsStealthy: true };

    public Model GetModel() => _model;

    public Output GetSimulationOutput() => _output;

    private void UpdateSimulationOutput()
    {
        if (_match is null)
        {
            _matchLocator.TryGetInstance(out _match);
        }

        _output = new Output(
            PreviousState,
            CurrentState,
            _previousTimeSinceEnteredState,
            Duration,
            SkipAheadTime,
            TimeSinceEnteredState,
            StealthModeActive,
            CasingModeActive,
            _match is { IsEnding: true }
        );
    }

    private void OnStateChanged(CharacterState previous)
    {
        PreviousState = previous;
        _previousTimeSinceEnteredState = Previous.SkipAheadTime + (EnterStateTime - Previous.EnterStateTime);
        _output = _output with
        {
            PreviousState = previous,
            PreviousTimeSinceEnteredState = _previousTimeSinceEnteredState,
        };
        _model.CharacterState.Value = CurrentState;
    }

    [Rpc]
    private partial void ExitCasingRPC();

    [Rpc]
    private partial void ExitEquippingMaskRPC();

    [Rpc]
    private partial void OverrideAbilityAnimationRPC();

    [Rpc]
    private partial void OverrideTiedEnterAnimationRPC();

    private void OnExitCasingRPC()
    {
        _characterRenderRoot?.AddMaskAnimations();
        _casingMode?.EquipMaskObject();
    }

    private void OnExitEquippingMaskRPC()
    {
        _characterRenderRoot?.RestoreAfterMasking();
        _casingMode?.ReleaseMask();
    }

    private void OnOverrideAbilityAnimationRPC()
    {
        _currentAbilityCaster = CasterThatHasBegun() ?? _currentAbilityCaster;
        if (_currentAbilityCaster is { } caster)
        {
            CharacterAnimationRenderer?.OverrideAbilityAnim(caster.IsClassAbility);
        }
    }

    private void OnOverrideTiedEnterAnimationRPC() =>
        CharacterAnimationRenderer?.OverrideTiedEnterAnim(!_characterStance.IsCrouching);

    /// <summary>The state as of the last tick; times are in seconds. It is paused once the match is ending.</summary>
    public readonly record struct Output(
        CharacterState PreviousState,
        CharacterState CurrentState,
        float PreviousTimeSinceEnteredState,
        float? Duration,
        float SkipAheadTime,
        float TimeSinceEnteredState,
        bool StealthModeActive,
        bool CasingModeActive,
        bool PauseState
    );

    public sealed class Model
    {
        public ReactiveProperty<CharacterState> CharacterState { get; } = new();
    }
}
