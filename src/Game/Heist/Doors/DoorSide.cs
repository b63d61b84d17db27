using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Shows an interaction only to those on one side of a door.</summary>
public sealed class DoorSide : Component, IVerifyInteractionVisibility
{
    /// <summary>The side of its own +z, or else the other.</summary>
    [Serialized]
    internal bool _front;

    public bool VerifyInteractionVisible(Interactor interactor) =>
        IsInFront(Transform, interactor.Transform.Position) == _front;

    internal static bool IsInFront(Transform door, Vector3 point) =>
        Vector3.Dot(point - door.Position, door.Forward) > 0;
}
