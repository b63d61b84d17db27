namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>A carrier of a short id that is looked up under another type than its own.</summary>
public interface IAmTypeProxy
{
    Type Type { get; }
}
