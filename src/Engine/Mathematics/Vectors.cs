namespace Engine.Mathematics;

public static class Vectors
{
    extension(Vector3 vector)
    {
        /// <summary>Of length 1, or zero where it is too short to have a direction.</summary>
        public Vector3 Normalized => vector.Length() is > 1e-6f and var length ? vector / length : Vector3.Zero;

        /// <summary>Without its height.</summary>
        public Vector3 Flat => new(vector.X, 0, vector.Z);

        public bool IsAllFinite => float.IsFinite(vector.X) && float.IsFinite(vector.Y) && float.IsFinite(vector.Z);

        /// <summary>Some direction of length 1 at a right angle to this one.</summary>
        public Vector3 AnyPerpendicular =>
            Vector3.Cross(vector, Math.Abs(vector.Y) < Math.Abs(vector.X) ? Vector3.UnitY : Vector3.UnitX).Normalized;

        /// <summary>What is left of it in the plane with that <paramref name="normal"/> of length 1.</summary>
        public Vector3 OnPlane(Vector3 normal) => vector - normal * Vector3.Dot(vector, normal);

        public Vector3 ClampedTo(float length) =>
            vector.LengthSquared() > length * length ? vector.Normalized * length : vector;

        public Vector3 MovedTowards(Vector3 target, float distance) => vector + (target - vector).ClampedTo(distance);

        /// <summary>Degrees between the two directions, 0 to 180.</summary>
        public float AngleTo(Vector3 other) =>
            float.RadiansToDegrees(MathF.Atan2(Vector3.Cross(vector, other).Length(), Vector3.Dot(vector, other)));
    }
}
