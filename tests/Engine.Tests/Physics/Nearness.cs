/*
 * Compares vectors by the distance between them, since computed positions seldom match exactly.
 */
namespace Engine.Tests.Physics;

internal static class Nearness
{
    public static void ShouldBeNear(this Vector3 actual, Vector3 expected, float tolerance = 0.01f) =>
        Vector3.Distance(actual, expected).ShouldBeLessThan(tolerance, $"expected {expected}, found {actual}");
}
