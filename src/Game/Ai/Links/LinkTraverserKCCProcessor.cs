using Engine.Physics;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Keeps the controller from moving a character whom an animation carries.</summary>
public sealed class LinkTraverserKCCProcessor : CharacterProcessor
{
    public bool IsActive { get; private set; }

    public override int Priority => 5000;

    public void EnableProcessor() => IsActive = true;

    public void DisableProcessor() => IsActive = false;

    public override void Process(CharacterStage stage, ref CharacterStep step)
    {
        if (!IsActive)
        {
            return;
        }

        step.SuppressOtherProcessors();
        step.Suppress(CharacterFeatures.All);
        if (stage == CharacterStage.ProcessPhysicsQuery)
        {
            step.State.IsGrounded = true;
        }
    }
}
