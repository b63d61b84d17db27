namespace Engine.Physics;

/// <summary>What a processor can switch off for a step.</summary>
[Flags]
public enum CharacterFeatures
{
    None = 0,

    /// <summary>Showing a smooth rise where the capsule hops from stair to stair.</summary>
    AntiJitter = 1,
    StepUp = 2,

    /// <summary>Following the ground down stairs and slopes instead of flying off.</summary>
    SnapToGround = 4,

    /// <summary>Going a long way in short pieces, so that it cannot pass through a wall.</summary>
    ContinuousDetection = 8,

    /// <summary>Letting a correction by <see cref="CharacterController.Correct"/> fade instead of showing it at once.</summary>
    PredictionCorrection = 16,
    All = AntiJitter | StepUp | SnapToGround | ContinuousDetection | PredictionCorrection,
}
