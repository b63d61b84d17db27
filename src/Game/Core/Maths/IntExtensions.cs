/*
 * Tests for exactly one set bit in a positive number; zero and negatives give false.
 */
namespace RadazUvodarIderezi.Scripts.Core;

public static class IntExtensions
{
    public static bool IsPowerOfTwo(this int i) => int.IsPow2(i);
}
