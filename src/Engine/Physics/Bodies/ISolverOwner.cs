using Jitter2.Dynamics;

namespace Engine.Physics;

/// <summary>What a body of the solver stands for.</summary>
internal interface ISolverOwner
{
    /// <summary>The collider behind whichever of the two shapes is this owner's.</summary>
    Collider ColliderOf(ArbiterKey shapes);
}
