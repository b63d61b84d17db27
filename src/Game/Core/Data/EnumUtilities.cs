namespace RadazUvodarIderezi.Scripts.Core;

public static class EnumUtilities
{
    /// <summary>Every member, by its value read as an unsigned number.</summary>
    public static IEnumerable<T> GetValues<T>()
        where T : struct, Enum => Enum.GetValues<T>();
}
