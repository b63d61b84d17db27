/*
 * Carries one wish for a character state at a time and settles its status from the state machine's
 * transitions. SetHandMovementRequest swaps the wish and starts it, and Tick then reads the
 * buffered successful and refused transitions until the wish has finished. It ticks after the
 * state machine, so that the transitions of the same tick are already there to read.
 */
using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using static RadazUvodarIderezi.Scripts.Simulation.Character.CharacterStateMachine;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>
/// Holds the agent's wish for a state. Between <see cref="OnNodeEnter"/> and <see cref="OnNodeExit"/> it also follows the
/// state machine: the wish has succeeded when the state is left again, and failed when a move to or from it is refused.
/// </summary>
[TickAfter(typeof(CharacterStateMachine))]
public sealed class CharacterStateChangeRequestProcessor : SimulationBehaviour
{
    [AutoGet]
    internal CharacterStateMachine _characterStateMachine = null!;

    private CharacterStateChangeRequest? _processedCharacterStateChangeRequest;
    private SimulationEventBuffer<StateTransitionEvent>.ReadOnly _stateTransitionEventSuccessBuffer;
    private SimulationEventBuffer<StateTransitionEvent>.ReadOnly _stateTransitionEventFailBuffer;

    public bool ActionNotFinished => _processedCharacterStateChangeRequest is { HasFinished: false };

    /// <summary>
    /// Needs a request to be set, which ActionNotFinished being true ensures.
    /// </summary>
    public CharacterState GetActionState() => _processedCharacterStateChangeRequest!.ActionState;

    /// <summary>The same request again changes nothing; another, or none, fails the old one.</summary>
    public void SetHandMovementRequest(CharacterStateChangeRequest? request)
    {
        // Without this return, a finished request handed in again would be set back to Running and
        // lose its outcome.
        if (request == _processedCharacterStateChangeRequest)
        {
            return;
        }

        // A request that has already finished keeps its outcome when it is replaced.
        if (ActionNotFinished)
        {
            _processedCharacterStateChangeRequest!.Status = AiRequestStatus.Failed;
        }

        _processedCharacterStateChangeRequest = request;
        request?.Status = AiRequestStatus.Running;
    }

    /// <summary>
    /// Borrows both buffers from the dispatchers. OnNodeExit gives them back, so the two calls
    /// belong in pairs.
    /// </summary>
    public void OnNodeEnter()
    {
        _stateTransitionEventSuccessBuffer =
            _characterStateMachine.SuccessfulStateTransitionEventDispatcher.AcquireBuffer();
        _stateTransitionEventFailBuffer = _characterStateMachine.FailedStateTransitionEventDispatcher.AcquireBuffer();
    }

    public void OnNodeExit()
    {
        _characterStateMachine.SuccessfulStateTransitionEventDispatcher.ReleaseBuffer(
            ref _stateTransitionEventSuccessBuffer
        );
        _characterStateMachine.FailedStateTransitionEventDispatcher.ReleaseBuffer(ref _stateTransitionEventFailBuffer);
    }

    protected override void Tick()
    {
        if (_processedCharacterStateChangeRequest is not { HasFinished: false, ActionState: var wished } request)
        {
            return;
        }

        foreach (var (_, (from, to)) in _stateTransitionEventSuccessBuffer.Buffer)
        {
            // Entering the state settles nothing. For a wish for ChargedAbility, a move from there
            // to CastingAbility succeeds, while one into ChargedAbility leaves the status as it
            // is.
            request.Status = from == wished && to != wished ? AiRequestStatus.Succeeded : request.Status;
        }

        foreach (var (_, (from, to)) in _stateTransitionEventFailBuffer.Buffer)
        {
            // Runs after the successes, so a refusal in the same tick overrides a success.
            request.Status = from == wished || to == wished ? AiRequestStatus.Failed : request.Status;
        }

        // Otherwise the next tick would judge the request by the same transitions again.
        _stateTransitionEventSuccessBuffer.ConsumeEvents();
        _stateTransitionEventFailBuffer.ConsumeEvents();
    }
}
