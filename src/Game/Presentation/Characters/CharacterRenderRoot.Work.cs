using Engine.Content;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Presentation;

public sealed partial class CharacterRenderRoot
{
    /// <summary>What somebody who is tied up has on his wrists.</summary>
    [Serialized]
    internal AnimationOverrideAsset? _bonds;

    private ThingsInHand? _thingsInHand;

    /// <summary>Whoever works on something has a tool in his hands, and whoever is tied up has his bonds on them.</summary>
    private void RenderWork()
    {
        var state = _characterStateMachine.GetSimulationOutput();
        var work = state.CurrentState switch
        {
            CharacterState.Interacting => _animOverrideConfig?.OverrideAssetsLookup.GetValueOrDefault(
                CharacterState.Interacting
            ),
            CharacterState.Tied => _bonds,
            _ => null,
        };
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
