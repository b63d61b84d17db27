using System.Diagnostics.CodeAnalysis;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Match.Events;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>A character's hand on doors, drills and bags: times the hold of a button on what he aims at.</summary>
[TickAfter(typeof(CharacterStateMachine))]
public sealed partial class Interactor : NetworkBehaviour, IInteracting
{
    private const float TimePrecision = 0.001f;

    /// <summary>For which nothing is asked for after an interaction.</summary>
    private const float SettlingSeconds = 0.5f;

    private readonly ReviveEvent _reviveEvent = new();

    [AutoGet]
    internal CharacterStateMachine _characterStateMachine = null!;

    [AutoGet]
    internal CharacterInput _characterInput = null!;

    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    [AutoGet]
    internal ICasing? _casingMode;

    [AutoGet]
    internal IAnalyticsPayloadSource? _analyticsPayloadSource;

    [AutoGet]
    internal ICharacterEventPublisher? _characterEventPublisher;

    [AutoGet]
    internal AnimOverridesConfig? _animOverrides;

    [AutoGet]
    internal LootInventory? _lootInventory;

    [AutoGet]
    internal ObjectiveInventory? _objectiveInventory;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    private int _currentlySelectedInputIndex = -1;
    private bool _inputNotFound;
    private string _interactionInProgressText = "";

    /// <summary>What has been told that it is in use.</summary>
    private Interactable? _takenInteractable;
    private float _lastCompletionTime;

    /// <summary>The button of the running hold.</summary>
    [Networked]
    public partial int CurrentlyProcessedInputIndex { get; private set; }

    /// <summary>When the running hold began, in simulation time; 0 while none runs.</summary>
    [Networked(nameof(OnInteractionStartTimeChanged))]
    public partial float InteractionStartTime { get; private set; }

    [Networked]
    public partial float InteractionEndTime { get; private set; }

    /// <summary>Written by the ticks, since repeated ones run no change methods and would leave it in an empty hand.</summary>
    public Interactable? CurrentlyProcessedInteractable { get; private set; }

    public TeamOwner TeamOwner => _teamOwner;

    public LootInventory? LootInventory => _lootInventory;

    public ObjectiveInventory? ObjectiveInventory => _objectiveInventory;

    public bool InteractionInProgress => InteractionStartTime > 0;

    public bool IsHelpingUp =>
        InteractionInProgress
        && InteractionOn(CurrentlyProcessedInteractable, CurrentlyProcessedInputIndex)
            is { InteractActionType: InteractActionType.Revive };

    public bool AnyInteractButtonPressed => _currentlySelectedInputIndex >= 0;

    /// <summary>An input that came too late does not let go of the button.</summary>
    public bool CorrectInteractButtonPressed =>
        _inputNotFound ? InteractionInProgress : _currentlySelectedInputIndex == CurrentlyProcessedInputIndex;

    private bool CharacterStateValid =>
        _characterStateMachine.CurrentState
            is not (
                CharacterState.Dying
                or CharacterState.BleedingOut
                or CharacterState.Reviving
                or CharacterState.Dead
                or CharacterState.EquippingMask
            );

    private bool MatchStateValid =>
        _matchModeLocator.TryGetInstance(out var match)
        && match.HasValidObject()
        && match.CurrentState == MatchMode.State.InProgress;

    private bool CasingModeActive => _casingMode is { CasingModeActiveLocal: true };

    public static bool InteractableExists([NotNullWhen(true)] Interactable? interactable) =>
        interactable is { EnabledLocal: true };

    public object? GetPayload() => _analyticsPayloadSource?.GetPayload();

    /// <summary>Counts a revive that this character has completed.</summary>
    public void OnRevive()
    {
        _model.Revives.Value++;
        _characterEventPublisher?.PublishEvent(_reviveEvent);
    }

    protected override void Spawned()
    {
        (_throttler, _lastCompletionTime) = (new(_throttlePeriod), 0);
        _model.Revives.Value = 0;
    }

    protected override void Despawned()
    {
        ReleaseInteractable();
        ResetDetection();
    }

    protected override void Tick()
    {
        if (!HasStateAuthority && !HasInputAuthority)
        {
            return;
        }

        _inputNotFound = !_characterInput.TryGetInput(out var input);

        // The state is what makes him stand still with his hands full: without it the button is not held.
        _currentlySelectedInputIndex =
            input.DesiredCharacterState == CharacterState.Interacting ? input.InteractionIndex : -1;
        if (Runner.IsForward && !InteractionInProgress && _throttler.TryTick(Runner.DeltaTime))
        {
            // The computer needs no prompt: it presses the button where it knows that there is something.
            if (Object.InputAuthority.IsValid || AnyInteractButtonPressed)
            {
                Detect();
            }
            else if (_currentlyDetectedInteractable is not null)
            {
                ResetDetection();
            }
        }

        if (IsCancelled())
        {
            ResetHold();
        }
        else if (InteractionCanBeStarted(_currentlyDetectedInteractable, restart: false) is { } interaction)
        {
            StartHold(_currentlyDetectedInteractable!, interaction);
        }
        else if (InteractionInProgress && Runner.SimulationTime > InteractionEndTime)
        {
            Complete(CurrentlyProcessedInteractable!);
        }
    }

    private bool IsCancelled() =>
        !CharacterStateValid
        || !MatchStateValid
        || (
            InteractionInProgress
            && !(
                _characterStateMachine.CurrentState is CharacterState.Ready or CharacterState.Interacting
                && CorrectInteractButtonPressed
                && InteractableExists(CurrentlyProcessedInteractable)
                && CurrentlyProcessedInteractable.CanBeAimedAt
                && InteractionOn(CurrentlyProcessedInteractable, CurrentlyProcessedInputIndex)?.IsVisible(this) == true
            )
        );

    /// <summary>The interaction of the held button, if it may start.</summary>
    private Interaction? InteractionCanBeStarted(Interactable? interactable, bool restart) =>
        (restart || !InteractionInProgress)
        && !CasingModeActive
        && _characterStateMachine.CurrentState is CharacterState.Ready or CharacterState.Interacting
        && InteractableExists(interactable)
        && InteractionOn(interactable, _currentlySelectedInputIndex) is { } interaction
        && interaction.CanStartVerifier.VerifyInteractionCanStart(this, out _)
        && IsWithinReach(interactable)
            ? interaction
            : null;

    private void StartHold(Interactable interactable, Interaction interaction)
    {
        InteractionStartTime = Runner.SimulationTime;
        InteractionEndTime = Runner.SimulationTime + interaction.InteractionSeconds;
        CurrentlyProcessedInputIndex = _currentlySelectedInputIndex;
        _animOverrides?.Override(CharacterState.Interacting, interaction.Work);

        // Repeated ticks run no change methods, and their next tick would find nothing under the hand.
        CurrentlyProcessedInteractable = interactable;
    }

    private void ResetHold()
    {
        (InteractionStartTime, InteractionEndTime, CurrentlyProcessedInputIndex) = (0, 0, 0);
        CurrentlyProcessedInteractable = null;

        // A repeat goes on to later ticks, whose hold still needs its buttons.
        if (Runner.IsForward)
        {
            _visibleInteractionIndices.Clear();
            ForgetPreview();
        }
    }

    private void Complete(Interactable interactable)
    {
        // A client's hold stays complete until the authority answers, and counts once.
        if (Runner.IsResimulation || InteractionStartTime + TimePrecision < _lastCompletionTime)
        {
            return;
        }

        // Of two who reach for the last of something, the second finds nothing.
        var index = _visibleInteractionIndices[CurrentlyProcessedInputIndex];
        if (!interactable.Interactions[index].CanStartVerifier.VerifyInteractionCanStart(this, out _))
        {
            ResetHold();
            return;
        }

        _lastCompletionTime = Runner.SimulationTime;
        interactable.OnInteractionFinish(this, index);
        if (HasInputAuthority)
        {
            _model.Completed.OnNext(default);
        }

        if (!HasStateAuthority)
        {
            return;
        }

        RefreshDetectedInteractable();
        if (CorrectInteractButtonPressed && InteractionCanBeStarted(interactable, restart: true) is { } next)
        {
            StartHold(interactable, next);
        }
        else
        {
            ResetHold();
            _interactionNotStartedText = "";
        }
    }

    private void OnInteractionStartTimeChanged()
    {
        if (!InteractionInProgress)
        {
            ReleaseInteractable();
            return;
        }

        if (HasInputAuthority && _visibleInteractionIndices.Count == 0)
        {
            // The authority has begun a hold that this client did not foresee.
            Detect();
        }

        if (InteractableExists(_currentlyDetectedInteractable))
        {
            _takenInteractable = CurrentlyProcessedInteractable = _currentlyDetectedInteractable;
            _takenInteractable.Take(this);
            _interactionInProgressText =
                InteractionOn(
                    CurrentlyProcessedInteractable,
                    CurrentlyProcessedInputIndex
                )?.CanStartVerifier.InteractionInProgressText
                ?? "";
        }
    }

    private void ReleaseInteractable()
    {
        // Also one that was disabled meanwhile, which would otherwise come back as taken.
        if (_takenInteractable?.HasValidObject() == true)
        {
            _takenInteractable.LetGo(this);
        }

        (_takenInteractable, CurrentlyProcessedInteractable, _interactionInProgressText) = (null, null, "");
    }
}
