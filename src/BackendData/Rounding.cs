namespace BackendData;

internal static class Rounding
{
    /// <summary>The nearest multiple of a step: prices that a formula made should not look it.</summary>
    public static int To(int step, double amount) => (int)Math.Round(amount / step) * step;
}
