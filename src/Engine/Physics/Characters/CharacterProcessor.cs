using Engine.Scenes;

namespace Engine.Physics;

/// <summary>
/// Has a say in each step of the <see cref="CharacterController"/> on its object, while it is enabled. It must keep
/// nothing of its own from step to step, or a replayed tick comes out differently.
/// </summary>
public abstract class CharacterProcessor : Component
{
    /// <summary>Within a stage, higher ones come first.</summary>
    public abstract int Priority { get; }

    public abstract void Process(CharacterStage stage, ref CharacterStep step);
}
