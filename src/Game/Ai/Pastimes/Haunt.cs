using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Stands where one of the people of a house begins, and names the other places between which he spends his time.</summary>
public sealed class Haunt : Component
{
    /// <summary>Each looks where he is to look.</summary>
    [Serialized]
    internal List<Transform> _places = [];
}
