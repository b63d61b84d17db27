using Engine;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Finds what lies under a pair of feet. A cell of the grid keeps its first answer for the whole match.</summary>
public sealed class PhysicMaterialRaycastCache(SpatialPartition<PhysicsMaterial> cells, PhysicMaterialFXLookup lookup)
{
    private const float RayHeight = 0.15f;
    private const float RayLength = 0.2f;

    private readonly PhysicsWorld _physics = Application.Current.Physics;

    public PhysicsMaterial GetPhysicMaterialUnderPosition(Vector3 position)
    {
        if (cells.TryGet(position, out var known))
        {
            return known;
        }

        var from = position + RayHeight * Vector3.UnitY;
        var isGround = _physics.Raycast(from, -Vector3.UnitY, RayLength, LayerMaskCache.DefaultLayerMask, out var hit);
        var material = (isGround ? hit.Collider.Material : null) ?? lookup.DefaultMaterial;
        cells.Set(position, material);
        return material;
    }
}
