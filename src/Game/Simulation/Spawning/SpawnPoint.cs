using Engine.Content;
using Engine.Net;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>A place, and a direction to face, at which a character can enter the match.</summary>
public sealed class SpawnPoint : SimulationBehaviour
{
    public const float GroundClearance = 0.01f;

    [Serialized]
    internal float _checkRadius = 1;

    /// <summary>How those who appear here enter, if not in the usual way.</summary>
    [field: Serialized]
    public AnimationOverrideAsset? SpawnAnimationOverrideAssets { get; init; }

    /// <summary>Null until a parent has taken it.</summary>
    public StaticTeamOwner? ParentStaticTeamOwner { get; private set; }

    public ShortId ShortId => SceneObject.Name;

    public bool CanSpawn() =>
        !Application.Physics.Check(
            Shape.Sphere(Transform.Position, _checkRadius),
            LayerMaskCache.DynamicColliderLayerMask
        );

    public void SetStaticTeamOwner(StaticTeamOwner owner) => ParentStaticTeamOwner = owner;

    /// <summary>Sets it down on what is below it. With nothing there, it is destroyed.</summary>
    public void MoveToGround()
    {
        var up = Vector3.UnitY;
        if (
            Application.Physics.Raycast(
                Transform.Position + up,
                -up,
                1000,
                LayerMaskCache.DefaultLayerMask,
                out var hit
            )
        )
        {
            Transform.Position = hit.Point + up * GroundClearance;
            return;
        }

        Application.Log.Error($"SpawnPoint has no ground below it: {SceneObject}. Destroying!", this);
        SceneObject.Destroy();
    }
}
