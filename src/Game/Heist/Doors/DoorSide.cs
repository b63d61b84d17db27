using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Shows an interaction only to those on one side of a door.</summary>
public sealed class DoorSide : Component, IVerifyInteractionVisibility
{
    /// <summary>The side of its own +z, or else the other.</summary>
    [Serialized]
    internal bool _front;

    public bool VerifyInteractionVisible(Interactor interactor) => IsInFront(Transform, interactor) == _front;

    internal static bool IsInFront(Transform door, Interactor interactor) =>
        Vector3.Dot(interactor.Transform.Position - door.Position, door.Forward) > 0;
}
