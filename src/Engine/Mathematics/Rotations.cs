namespace Engine.Mathematics;

/// <summary>Rotations in degrees: yaw turns right, pitch looks down.</summary>
public static class Rotations
{
    extension(Quaternion rotation)
    {
        /// <summary>Pitch, yaw and roll as x, y and z, each from -180 to 180.</summary>
        public Vector3 EulerAngles
        {
            get
            {
                var pose = new Pose(Vector3.Zero, rotation);
                var (forward, right) = (pose.Forward, pose.Right);
                var level = new Vector2(forward.X, forward.Z).Length();

                // Straight up or down, yaw and roll are the same turn; it is counted as yaw.
                var isVertical = level < 1e-5f;
                return Vector3.RadiansToDegrees(
                    new Vector3(
                        MathF.Atan2(-forward.Y, level),
                        isVertical ? MathF.Atan2(-right.Z, right.X) : MathF.Atan2(forward.X, forward.Z),
                        isVertical ? 0 : MathF.Atan2(right.Y, pose.Up.Y)
                    )
                );
            }
        }

        /// <summary>Rolls, then pitches, then yaws.</summary>
        public static Quaternion Euler(float pitch, float yaw, float roll = 0) =>
            Quaternion.CreateFromYawPitchRoll(
                float.DegreesToRadians(yaw),
                float.DegreesToRadians(pitch),
                float.DegreesToRadians(roll)
            );

        public static Quaternion AngleAxis(float degrees, Vector3 axis) =>
            Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), float.DegreesToRadians(degrees));

        /// <summary>Turns z into <paramref name="forward"/>, with y as near to <paramref name="up"/> as it can be.</summary>
        public static Quaternion LookRotation(Vector3 forward, Vector3? up = null)
        {
            var z = forward.Normalized;
            var x = Vector3.Cross(up ?? Vector3.UnitY, z).Normalized;
            if (x == Vector3.Zero)
            {
                return Quaternion.FromTo(Vector3.UnitZ, z);
            }

            var y = Vector3.Cross(z, x);
            return Quaternion.CreateFromRotationMatrix(
                new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1)
            );
        }

        /// <summary>The shortest turn from one direction to another.</summary>
        public static Quaternion FromTo(Vector3 from, Vector3 to)
        {
            var (start, end) = (from.Normalized, to.Normalized);
            var cosine = Vector3.Dot(start, end);
            return cosine < -0.999999f
                ? new Quaternion(start.AnyPerpendicular, 0)
                : Quaternion.Normalize(new Quaternion(Vector3.Cross(start, end), 1 + cosine));
        }

        /// <summary>Degrees of the shortest turn to <paramref name="other"/>.</summary>
        public float AngleTo(Quaternion other)
        {
            var turn = Quaternion.Conjugate(rotation) * other;
            var sine = new Vector3(turn.X, turn.Y, turn.Z).Length();
            return float.RadiansToDegrees(2 * MathF.Atan2(sine, Math.Abs(turn.W)));
        }
    }
}
