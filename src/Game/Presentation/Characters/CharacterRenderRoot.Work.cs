using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Presentation;

public sealed partial class CharacterRenderRoot
{
    private ThingsInHand? _thingsInHand;

    /// <summary>Whoever works on a door, a drill or a prisoner has something in his hands.</summary>
    private void RenderWork()
    {
        var state = _characterStateMachine.GetSimulationOutput();
        var work =
            state.CurrentState == CharacterState.Interacting
                ? _animOverrideConfig?.OverrideAssetsLookup.GetValueOrDefault(CharacterState.Interacting)
                : null;
        _thingsInHand ??= new ThingsInHand(_objectPoolRoot);
        _thingsInHand.Render(
            work,
            CurrentCharacterRenderer,
            _evaluatedViewContext ?? default,
            _characterStateMachine.RenderTimeSinceEnteredState,
            state.Duration ?? 0
        );
    }
}
