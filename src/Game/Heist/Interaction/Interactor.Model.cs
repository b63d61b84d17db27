/*
 * The Interactor's output side, which turns its hold and detection state into what the interface
 * reads. PublishOutputs computes the progress and the prompt, storing the progress both in the
 * render output and in the model. The button actions, revives and completions in the same model
 * are written by the Interactor's other methods as they happen.
 */
using System.Reactive;
using System.Reactive.Subjects;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Heist;

public sealed partial class Interactor : IProvideModelOutput<Interactor.Model>
{
    /// <summary>
    /// The one instance lasts as long as the component, so its values are reset in place and
    /// subscribers stay attached.
    /// </summary>
    private readonly Model _model = new();
    private RenderOutput _renderOutput;

    public Model GetModel() => _model;

    public RenderOutput GetRenderOutput() => _renderOutput;

    protected override void PublishOutputs()
    {
        var (start, end) = (InteractionStartTime, InteractionEndTime);
        // Requiring end > start also avoids a division by zero when an interaction takes 0
        // seconds. A hold from 10 to 12 gives 0.75 at 11.5.
        _renderOutput = new(InteractionInProgress && end > start ? (Runner.SimulationTime - start) / (end - start) : 0);
        _model.InteractionProgressFraction.Value = _renderOutput.InteractionProgressFraction;
        _model.InteractionText.Value = Prompt();
    }

    private string Prompt()
    {
        // Casing mode matters only while something is detected; otherwise the text depends on
        // whether a hold has an interactable.
        if (_currentlyDetectedInteractable is null || !CasingModeActive)
        {
            return CurrentlyProcessedInteractable is null ? _interactionNotStartedText : _interactionInProgressText;
        }

        // Putting on the mask clears the detection only at the next throttled look, so the casing
        // refusal is silenced here until then.
        var isMasking = _characterStateMachine.CurrentState == CharacterState.EquippingMask;
        return isMasking || _visibleInteractionIndices.Count == 0 ? "" : "CANNOT_INTERACT_CASING_MODE";
    }

    /// <summary>The progress is not clamped: it passes 1 while a client waits for the authority.</summary>
    public readonly record struct RenderOutput(float InteractionProgressFraction);

    public sealed class Model
    {
        public ReactiveProperty<float> InteractionProgressFraction { get; } = new();
        public ReactiveProperty<int> Revives { get; } = new();
        public ReactiveProperty<InteractActionType> InteractUpActionType { get; } = new(InteractActionType.None);
        public ReactiveProperty<InteractActionType> InteractLeftActionType { get; } = new(InteractActionType.None);
        public ReactiveProperty<InteractActionType> InteractRightActionType { get; } = new(InteractActionType.None);
        public ReactiveProperty<InteractActionType> InteractDownActionType { get; } = new(InteractActionType.None);
        public ReactiveProperty<LocalisationKey> InteractionText { get; } = new();

        /// <summary>Tells of each hold that the local player completes.</summary>
        public Subject<Unit> Completed { get; } = new();
    }
}
