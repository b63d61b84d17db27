namespace Engine.Physics;

/// <summary>A push between two colliders, as one of them felt it in one step.</summary>
/// <param name="Other">What it touched.</param>
/// <param name="Impulse">Newton seconds, summed over all points of contact.</param>
/// <param name="Point">Where the push was strongest.</param>
/// <param name="Normal">Points away from the other collider.</param>
public readonly record struct Collision(Collider Other, float Impulse, Vector3 Point, Vector3 Normal);
