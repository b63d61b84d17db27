/*
 * Numbers the layers of objects and combines them into bit masks, where layer n becomes bit n.
 * Extensions.SetLayer casts a Layers value to an object's int layer, while a LayerMask value is a
 * set that may hold several layers, so the two enums aren't interchangeable. Larger masks are
 * built from smaller ones, so a change to a smaller one carries into those that name it.
 */
namespace Legacy;

/// <summary>The layers of the older scenes. A current scene gives the same numbers other names.</summary>
public static class PhysX
{
    public enum Layers
    {
        Default = 0,
        TransparentFX = 1,
        IgnoreRayCast = 2,
        Water = 4,
        Player = 8,
        Friend = 9,
        EnemyBig = 10,
        EnemyMedium = 11,
        Shield = 12,
        PlayerTriggerCollider = 13,
        FriendAITriggerCollider = 14,
        EnemyTriggerCollider = 15,
        FriendPlayerTriggerCollider = 16,
        HitCollider = 17,
        HitColliderRagdoll = 18,
        TriggersensorPlayer = 19,
        TriggersensorPlayerAndFriend = 20,
        TriggersensorAll = 21,
        LocalAvoidance = 22,
        DynamicBig = 23,
        DynamicMedium = 24,
        DynamicSmall = 25,
        Ragdoll = 26,
        AIGround = 27,
        AICollisionDetector = 28,
        PlayerWeapon = 29,
        PostProcessFX = 30,

        /// <summary>Carries the probe by which rooms find the viewer.</summary>
        SectorSystem = 31,
    }

    /// <summary>
    /// Shifting binds tighter than |, so each layer becomes a bit before the bits are joined.
    /// </summary>
    public enum LayerMask
    {
        IgnoreRayCast = 1 << Layers.IgnoreRayCast,
        Water = 1 << Layers.Water,
        Player = 1 << Layers.Player,
        Friend = 1 << Layers.Friend,
        /// <summary>
        /// Bits 10 and 11: 1024 | 2048 = 3072.
        /// </summary>
        Enemy = 1 << Layers.EnemyBig | 1 << Layers.EnemyMedium,
        Human3PVModels = Friend | Enemy,
        Shield = 1 << Layers.Shield,
        PlayerTriggerCollider = 1 << Layers.PlayerTriggerCollider,
        FriendAITriggerCollider = 1 << Layers.FriendAITriggerCollider,
        FriendPlayerTriggerCollider = 1 << Layers.FriendPlayerTriggerCollider,
        AllTriggerColliders =
            PlayerTriggerCollider
            | FriendAITriggerCollider
            | 1 << Layers.EnemyTriggerCollider
            | FriendPlayerTriggerCollider,
        HitCollider = 1 << Layers.HitCollider | 1 << Layers.HitColliderRagdoll,
        /// <summary>
        /// Leaves out DynamicSmall, so a mask that wants it has to add it, as AutoShoot does.
        /// </summary>
        DynamicObjects = 1 << Layers.DynamicBig | 1 << Layers.DynamicMedium,
        Ragdoll = 1 << Layers.Ragdoll,
        StaticObjects = 1 << Layers.Default | 1 << Layers.AIGround,
        ObjectsToSectorCull = StaticObjects | DynamicObjects,
        PlayerWeapon = 1 << Layers.PlayerWeapon,
        ShotsByEnemyHitMelee = Player | Friend | Enemy,
        AutoShoot = StaticObjects | Shield | HitCollider | DynamicObjects | 1 << Layers.DynamicSmall | Ragdoll,
        ShotsByPlayerHitAll = AutoShoot | Water,
        ShotsByEnemyHitAll = StaticObjects | Water | Player | Friend | Shield | HitCollider | DynamicObjects | Ragdoll,
        /// <summary>
        /// Bit 31 is the sign bit, so this value is negative as an int; test it with != 0, not with
        /// &gt; 0.
        /// </summary>
        SectorSystem = 1 << Layers.SectorSystem,
    }
}
