namespace Legacy;

public static class Utilities
{
    public static class Math
    {
        /// <summary>Whether two values differ by no more than <paramref name="inRange"/>.</summary>
        public static bool IsNear(float inValue1, float inValue2, float inRange) =>
            inRange >= MathF.Abs(inValue2 - inValue1);

        /// <summary>
        /// Radians, 0 to 2π, by which the first direction is turned from the second, clockwise as seen from above.
        /// </summary>
        public static float GetAngle(Vector3 inVector1, Vector3 inVector2)
        {
            var angle = Degrees(inVector1, inVector2) / 180 * MathF.PI;
            return Vector3.Cross(inVector1, inVector2).Y > 0 ? MathF.Tau - angle : angle;
        }

        private static float Degrees(Vector3 a, Vector3 b)
        {
            var lengths = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
            return lengths < 1e-15f
                ? 0
                : float.RadiansToDegrees(MathF.Acos(System.Math.Clamp(Vector3.Dot(a, b) / lengths, -1, 1)));
        }
    }
}
