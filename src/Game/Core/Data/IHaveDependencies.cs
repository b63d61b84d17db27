namespace RadazUvodarIderezi.Scripts.Core;

public interface IHaveDependencies<T> : IEquatable<T>
{
    /// <summary>What has to come before this; null for nothing.</summary>
    IEnumerable<T>? GetDependencies();
}
