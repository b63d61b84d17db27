namespace Legacy.Springs.StiffnessAndDumping;

/// <summary>What of a transform a spring drives; an additive one adds its value anew after every step.</summary>
public enum TransformTypes
{
    Position = 0,
    PositionAdditive = 1,
    Rotation = 2,
    RotationAdditive = 3,
    Scale = 4,
    ScaleAdditive = 5,
}
