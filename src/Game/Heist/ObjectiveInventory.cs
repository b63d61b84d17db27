namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>The tools and keys that a character carries.</summary>
public sealed partial class ObjectiveInventory
{
    public sealed class Model;
}
