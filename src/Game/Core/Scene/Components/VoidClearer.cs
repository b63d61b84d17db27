/*
 * Finds the players whose colliders overlap a box or a sphere, and sets each one down at the
 * nearest of a list of safe places. The public clearing methods differ only in the shape that they
 * hand to Clear, which does nothing without state authority, while the check for an empty volume
 * can be read without it. One list of hits serves all calls, so Clear empties it before each
 * query.
 */
using Engine.Content;
using Engine.Net;
using Engine.Physics;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Moves characters out of a volume that is about to become solid, such as a closing door's. Only the authority does.</summary>
public sealed class VoidClearer : SimulationBehaviour
{
    [Serialized]
    internal List<Transform?> _safeTransforms = [];

    /// <summary>The full size of its own box.</summary>
    [Serialized]
    internal Vector3 _voidExtents;

    private readonly List<Collider> _detectedColliders = [];

    public bool PredefinedVoidIsClear => !Application.Physics.Check(PredefinedVoid, LayerMaskCache.CharacterLayerMask);

    /// <summary>
    /// Built anew at each use, so it follows the object as that moves, turns or is scaled.
    /// </summary>
    private Shape PredefinedVoid =>
        Shape.Box(Transform.Position, _voidExtents * Transform.LossyScale, Transform.Rotation);

    public void ClearPredefinedVoid() => Clear(PredefinedVoid);

    /// <summary>The extents are the box's full size.</summary>
    public void ClearVoidBox(Vector3 center, Vector3 extents, Quaternion orientation) =>
        Clear(Shape.Box(center, extents, orientation));

    public void ClearVoidSphere(Vector3 center, float radius) => Clear(Shape.Sphere(center, radius));

    private void Clear(in Shape volume)
    {
        if (!HasStateAuthority)
        {
            return;
        }

        _detectedColliders.Clear();
        Application.Physics.Overlap(volume, LayerMaskCache.CharacterLayerMask, _detectedColliders);
        // Several colliders may share one parent, which must be moved only once.
        foreach (var root in _detectedColliders.Select(collider => collider.SceneObject.Parent).Distinct())
        {
            // The overlap also finds colliders on the AI layer, but only a parent on the player
            // layer that has a controller is moved.
            if (root is { Layer: GameLayers.Player } && root.Get<CharacterController>() is { } controller)
            {
                controller.SetPosition(GetClosestSafePosition(controller.FixedData.Position));
            }
        }
    }

    private Vector3 GetClosestSafePosition(Vector3 from)
    {
        // Entries that are gone are reported below, yet the remaining ones still serve.
        var present = _safeTransforms.FindAll(safe => safe.IsAlive());
        if (_safeTransforms.Count == 0)
        {
            Complain("VoidClearer with no defined safe transforms detected in");
        }
        else if (present.Count < _safeTransforms.Count)
        {
            Complain("Null safe transform(s) detected on VoidClearer in");
        }

        // MinBy gives null for an empty list of references, so without a usable place the
        // character is set to the position that was passed in.
        return present.MinBy(safe => Vector3.DistanceSquared(safe!.Position, from))?.Position ?? from;
    }

    private void Complain(string fault) =>
        Application.Log.Error(
            $"{fault} SceneObject'{Name} within Scene: '{Application.Scenes.Active.Name}'. Please fix this serialized reference.",
            this
        );
}
