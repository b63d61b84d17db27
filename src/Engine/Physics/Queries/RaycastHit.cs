namespace Engine.Physics;

/// <summary>What a ray or a swept shape met, where, and how many metres it had gone by then.</summary>
public readonly record struct RaycastHit(Collider Collider, float Distance, Vector3 Point, Vector3 Normal);
