using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.App;

public interface IOverrideRenderAnimation
{
    void RenderAnimation();
}

/// <summary>Shows a character in its cycler's state instead of its own, in each frame in which it is asked to.</summary>
public sealed class TestCharacterAnimator : Component, IOverrideRenderAnimation
{
    private CharacterAnimationRenderer? _characterAnimationRenderer;
    private CharacterState _evaluatedState;
    private float _timeSinceEnteredState;

    public TestAnimationCycler StateProxy { get; init; } = null!;

    public void RenderAnimation()
    {
        _characterAnimationRenderer ??=
            SceneObject.Get<CharacterRenderRoot>()?.GetCharacterAnimationRenderer(ViewContext.ThirdPersonView)
            ?? SceneObject.GetInChildren<CharacterAnimationRenderer>();
        _timeSinceEnteredState =
            StateProxy.CurrentState == _evaluatedState ? _timeSinceEnteredState + Clock.DeltaTime : 0;
        _evaluatedState = StateProxy.CurrentState;
        _characterAnimationRenderer?.RenderFirearmAnimation(
            default,
            default,
            new FirearmStats { FireCooldownDuration = 1 }
        );
        _characterAnimationRenderer?.RenderCharacterAnimation(
            new CharacterStateMachine.Output
            {
                CurrentState = _evaluatedState,
                TimeSinceEnteredState = _timeSinceEnteredState,
            },
            default,
            default
        );
    }
}
