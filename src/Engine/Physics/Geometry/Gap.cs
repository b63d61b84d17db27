namespace Engine.Physics;

/// <summary>How one shape lies to another.</summary>
/// <param name="Distance">Metres between them; below 0, how deep they overlap.</param>
/// <param name="Normal">The shortest way out of the other shape, or away from it.</param>
/// <param name="Point">Where on the other shape they are nearest.</param>
public readonly record struct Gap(float Distance, Vector3 Normal, Vector3 Point);
