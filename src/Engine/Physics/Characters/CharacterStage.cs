namespace Engine.Physics;

/// <summary>The stages of a character's step, in their order. It moves between the sixth and the seventh.</summary>
public enum CharacterStage
{
    SetInputProperties,
    SetDynamicVelocity,
    SetKinematicDirection,
    SetKinematicTangent,
    SetKinematicSpeed,
    SetKinematicVelocity,
    ProcessPhysicsQuery,
    Stay,
}
