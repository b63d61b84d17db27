using Engine.Content;
using Engine.Scenes;

namespace Engine.Navigation;

/// <summary>Marks the ground inside a box for the bake: with a tag, with a penalty, or as no ground at all.</summary>
public sealed class NavigationArea : Component
{
    /// <summary>Around its transform.</summary>
    [field: Serialized]
    public Vector3 Size { get; init; } = Vector3.One;

    [field: Serialized]
    public int Tag { get; init; }

    /// <summary>Thousandths of a metre, for each node that is entered.</summary>
    [field: Serialized]
    public uint Penalty { get; init; }

    /// <summary>Cuts the mesh, as in a doorway that only its links may cross.</summary>
    [field: Serialized]
    public bool IsBlocked { get; init; }
}
