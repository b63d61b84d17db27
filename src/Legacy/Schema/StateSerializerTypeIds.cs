/*
 * Collects the Guid keys of the states under the names of their interfaces. Each field copies Key
 * from the Instance of the matching _Meta class when this class is initialized, and it does not
 * change afterwards. The same 25 states appear in the Types array of
 * LegacyNetNetworkInternal_User, so a new state needs an entry in both places.
 */
namespace Legacy.Schema;

/// <summary>The keys of the states, by which a template says what its entities share.</summary>
public static class StateSerializerTypeIds
{
    public static readonly Guid IB_SceneObject = B_SceneObject_Meta.Instance.Key;
    public static readonly Guid IB_ProjectileStateSimple = B_ProjectileStateSimple_Meta.Instance.Key;
    public static readonly Guid IB_ProjectilePhysicsState = B_ProjectilePhysicsState_Meta.Instance.Key;
    public static readonly Guid IB_HumanState = B_HumanState_Meta.Instance.Key;
    public static readonly Guid IB_SoldierState = B_SoldierState_Meta.Instance.Key;
    public static readonly Guid IB_SoldierStateWithGrenade = B_SoldierStateWithGrenade_Meta.Instance.Key;
    public static readonly Guid IB_MovingDoorState = B_MovingDoorState_Meta.Instance.Key;
    public static readonly Guid IB_SentryGunState = B_SentryGunState_Meta.Instance.Key;
    public static readonly Guid IB_TripMineState = B_TripMineState_Meta.Instance.Key;
    public static readonly Guid IB_TimeManagerState = B_TimeManagerState_Meta.Instance.Key;
    public static readonly Guid IB_ProjectileState = B_ProjectileState_Meta.Instance.Key;
    public static readonly Guid IB_GameState = B_GameState_Meta.Instance.Key;
    public static readonly Guid IB_AbilityState = B_AbilityState_Meta.Instance.Key;
    public static readonly Guid IB_PlayerState = B_PlayerState_Meta.Instance.Key;
    public static readonly Guid IB_ContentState = B_ContentState_Meta.Instance.Key;
    /// <summary>
    /// A key of its own, apart from that of IB_ContentState, although the van state extends that
    /// state.
    /// </summary>
    public static readonly Guid IB_VanState = B_VanState_Meta.Instance.Key;
    public static readonly Guid IB_PickupWeaponState = B_PickupWeaponState_Meta.Instance.Key;
    public static readonly Guid IB_TargetObject = B_TargetObject_Meta.Instance.Key;
    public static readonly Guid IB_PickupHealthAmmoState = B_PickupHealthAmmoState_Meta.Instance.Key;
    public static readonly Guid IBL_LobbyState = BL_LobbyState_Meta.Instance.Key;
    public static readonly Guid IB_SensorState = B_SensorState_Meta.Instance.Key;
    public static readonly Guid IB_SceneBlocker = B_SceneBlocker_Meta.Instance.Key;
    public static readonly Guid IB_GlassState = B_GlassState_Meta.Instance.Key;
    public static readonly Guid IB_ScoreState = B_ScoreState_Meta.Instance.Key;
    public static readonly Guid IB_ArmorBagState = B_ArmorBagState_Meta.Instance.Key;
}
