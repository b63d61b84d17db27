/*
 * Names the game's layers and combines them into the masks that physics queries use. The sensor,
 * bullet and interactor masks start from Tangible and take layers away, while the collision masks
 * start from the default layer and add to it, so a change to a base reaches the masks derived from
 * it. Stored masks are worked out once, when the type is initialised. Init only registers names,
 * and the masks do not depend on it.
 */
using Engine;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>The layers of the game, and what each kind of ray, overlap and controller may touch.</summary>
public static class LayerMaskCache
{
    public static SmartLayer DefaultLayer => new(LayerTable.Default);
    public static SmartLayer IgnoreRaycastLayer => new(LayerTable.IgnoreRaycast);
    public static SmartLayer UILayer => new(LayerTable.Ui);
    public static SmartLayer DynamicColliderLayer => new(GameLayers.DynamicCollider);
    public static SmartLayer RagdollLayer => new(GameLayers.Ragdoll);
    public static SmartLayer StackedCameraLayer => new(GameLayers.StackedCamera);
    public static SmartLayer PlayerLayer => new(GameLayers.Player);
    public static SmartLayer InvisibleWallLayer => new(GameLayers.InvisibleWall);
    public static SmartLayer ProjectilesTriggerLayer => new(GameLayers.ProjectilesTrigger);
    public static SmartLayer PlayerTriggerLayer => new(GameLayers.PlayerTrigger);
    public static SmartLayer IgnoreInteractorLayer => new(GameLayers.IgnoreInteractor);
    public static SmartLayer GlassLayer => new(GameLayers.Glass);
    public static SmartLayer AIColliderLayer => new(GameLayers.AICollider);
    public static SmartLayer NavMeshIslandsLayer => new(GameLayers.NavMeshIslands);
    public static SmartLayer DeployablesLayer => new(GameLayers.Deployables);

    /// <summary>
    /// Static initialisers run from top to bottom, so a stored mask has to stand below those that
    /// it is built from. Moved above its base, it would start from a mask without any layers, and
    /// no error would tell.
    /// </summary>
    public static SmartLayerMask DefaultLayerMask { get; } = SmartLayerMask.FromLayer(DefaultLayer);
    public static SmartLayerMask AllLayersMask => SmartLayerMask.AllLayers;
    public static SmartLayerMask DynamicColliderLayerMask { get; } = SmartLayerMask.FromLayer(DynamicColliderLayer);

    /// <summary>Everybody who walks. <see cref="DynamicColliderLayerMask"/> leaves out whom players cannot walk through.</summary>
    public static SmartLayerMask CharacterLayerMask { get; } = DynamicColliderLayerMask.Include(AIColliderLayer);

    public static SmartLayerMask PlayerLayerMask { get; } = SmartLayerMask.FromLayer(PlayerLayer);
    /// <summary>
    /// Only the default layer blocks sight; glass and invisible walls do not.
    /// </summary>
    public static SmartLayerMask LineOfSightRaycastLayerMask => DefaultLayerMask;
    public static SmartLayerMask ExplosionBlockerLayerMask => DefaultLayerMask;

    /// <summary>Everything but what no ray is ever meant for.</summary>
    private static SmartLayerMask Tangible { get; } =
        AllLayersMask.Exclude(
            DynamicColliderLayer,
            RagdollLayer,
            IgnoreRaycastLayer,
            ProjectilesTriggerLayer,
            AIColliderLayer,
            NavMeshIslandsLayer,
            new SmartLayer(GameLayers.SectorProbe)
        );

    /// <summary>
    /// Players, glass and invisible walls are still in this mask; those derived from it drop them
    /// where they must not count.
    /// </summary>
    public static SmartLayerMask AimSensorLayerMask { get; } = Tangible.Exclude(PlayerTriggerLayer);
    /// <summary>
    /// Without the player layer, a player's body cannot hide an item from the ray.
    /// </summary>
    public static SmartLayerMask ItemSensorLayerMask { get; } = AimSensorLayerMask.Exclude(PlayerLayer);
    /// <summary>
    /// Bullets pass invisible walls but are stopped by glass, which Tangible leaves in.
    /// </summary>
    public static SmartLayerMask BulletRaycastLayerMask { get; } = AimSensorLayerMask.Exclude(InvisibleWallLayer);
    public static SmartLayerMask AIAudioRaycastLayerMask => BulletRaycastLayerMask;
    /// <summary>
    /// Unlike a bullet, this looks through glass.
    /// </summary>
    public static SmartLayerMask PointDetectorLayerMask { get; } = BulletRaycastLayerMask.Exclude(GlassLayer);
    /// <summary>
    /// Tangible leaves ragdolls out, so they have to be added back for explosions to reach them.
    /// </summary>
    public static SmartLayerMask ExplosionLayerMask { get; } = BulletRaycastLayerMask.Include(RagdollLayer);
    /// <summary>
    /// Starts from Tangible and not from the aim mask, so player triggers stay within reach of
    /// interaction.
    /// </summary>
    public static SmartLayerMask InteractorLayerMask { get; } =
        Tangible.Exclude(IgnoreInteractorLayer, InvisibleWallLayer);
    public static SmartLayerMask AICollisionLayerMask { get; } = DefaultLayerMask.Include(GlassLayer);
    /// <summary>
    /// Invisible walls and AI colliders hold up players but not AIs. The dynamic collider layer is
    /// in neither mask, so characters on it can be walked through.
    /// </summary>
    public static SmartLayerMask PlayerCollisionLayerMask { get; } =
        AICollisionLayerMask.Include(InvisibleWallLayer, AIColliderLayer);

    /// <summary>Makes the layers' names known to the application. Their numbers are fixed, so the masks need no filling.</summary>
    public static void Init() => GameLayers.DefineIn(Application.Current.Layers);
}
