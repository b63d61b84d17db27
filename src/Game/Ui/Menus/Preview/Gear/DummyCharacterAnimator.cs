using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Has a figure stand at ease, in place of a match that would move it.</summary>
public sealed class DummyCharacterAnimator : Component
{
    [Serialized]
    internal CharacterAnimationRenderer _characterAnimationRenderer = null!;

    /// <summary>Poses a figure that is yet to be seen, which is not done each frame: it would appear with its arms spread.</summary>
    public void PoseNow()
    {
        Animate();
        _characterAnimationRenderer.SampleAnimators();
    }

    protected override void Update() => Animate();

    private void Animate()
    {
        var time = (float)Clock.Time;
        _characterAnimationRenderer.RenderFirearmAnimation(default, default, new() { FireCooldownDuration = 1 });
        _characterAnimationRenderer.RenderCharacterAnimation(
            new CharacterStateMachine.Output { CurrentState = CharacterState.MenuPose, TimeSinceEnteredState = time },
            new CharacterMovement.Output { LocomotionTime = time },
            default
        );
    }
}
