/*
 * Hands the type descriptions of this schema to the network's factory, covering events, states,
 * the move command and the lobby record. EnvironmentSetup walks the private Types array and passes
 * each entry to Factory.Current.Register, and EnvironmentReset leaves all of that in place. The
 * array is built once, when the class is first used, from the static Instance of each _Meta class,
 * so a second setup hands over the very same objects. A new schema type has to be added to the
 * array by hand, or the loop passes it by.
 */
using Legacy.Network;

namespace Legacy.Schema;

/// <summary>Tells the network which types travel.</summary>
public static class LegacyNetNetworkInternal_User
{
    /// <summary>The records of the command travel as its parts.</summary>
    private static readonly ObjectType[] Types =
    [
        BO_LobbyObject_Meta.Instance,
        B_PlayerMoveCommand_Meta.Instance,
        PF_RequestAuthorizationEvent_Meta.Instance,
        PF_ChannelCreateResposneEvent_Meta.Instance,
        PF_ChatMessageEvent_Meta.Instance,
        PF_ChannelJoinResponseEvent_Meta.Instance,
        PF_ChannelCreateRequestEvent_Meta.Instance,
        PF_ChannelLeaveEvent_Meta.Instance,
        PF_ChannelJoinRequestEvent_Meta.Instance,
        Player_RespawnAnswer_Meta.Instance,
        OnServerReadyGlobalEvent_Meta.Instance,
        OnClientReadyGlobalEvent_Meta.Instance,
        Player_FeedbackEvent_Meta.Instance,
        Player_ReloadAnswer_Meta.Instance,
        Player_TurnEvent_Meta.Instance,
        G_MessageEvent_Meta.Instance,
        CHS_TeamAssignedEvent_Meta.Instance,
        CHS_ClientReadyEvent_Meta.Instance,
        CHS_ShowSelectionEvent_Meta.Instance,
        CHS_SelectionConfirmationEvent_Meta.Instance,
        CHS_SelectionRequestEvent_Meta.Instance,
        Player_AbilityUsedEvent_Meta.Instance,
        Player_AbilityRegisterEvent_Meta.Instance,
        Player_AbilityUseRequest_Meta.Instance,
        Player_AbilityUseResponse_Meta.Instance,
        G_MessageSystemEvent_Meta.Instance,
        Player_ResetEvent_Meta.Instance,
        G_ScoreEvent_Meta.Instance,
        G_SafeWonEvent_Meta.Instance,
        G_MostValuablePlayers_Meta.Instance,
        CHS_ChosenBuildEvent_Meta.Instance,
        G_PlayerChatterEvent_Meta.Instance,
        Player_ReloadRequest_Meta.Instance,
        Player_LoadedEvent_Meta.Instance,
        G_TutorialMessageEvent_Meta.Instance,
        PS_PingServerEvent_Meta.Instance,
        MetricsEvent_Meta.Instance,
        G_ServerStatusEvent_Meta.Instance,
        PS_ServerInfoEvent_Meta.Instance,
        G_ServerProfilerEvent_Meta.Instance,
        Player_ThrowingKnifeDynamicHitEvent_Meta.Instance,
        LegacyNetDisconnectWarningEvent_Meta.Instance,
        G_MessagePersonalEvent_Meta.Instance,
        Player_DamageEvent_Meta.Instance,
        Player_FlashEvent_Meta.Instance,
        SwitchWeaponEvent_Meta.Instance,
        Player_ThrowingKnifeStaticHitEvent_Meta.Instance,
        G_MessageExtraAmmoEvent_Meta.Instance,
        G_MessageFeedbackEvent_Meta.Instance,
        Player_InvulnerabilityEvent_Meta.Instance,
        CreateBulletEvent_Meta.Instance,
        Player_HelpRejectEvent_Meta.Instance,
        Player_HelpEvent_Meta.Instance,
        Player_HelpRequestEvent_Meta.Instance,
        Player_RefillEvent_Meta.Instance,
        CHS_TurnEvent_Meta.Instance,
        Player_JammerEvent_Meta.Instance,
        G_MessageSixthSenseEvent_Meta.Instance,
        G_MessageJammerEvent_Meta.Instance,
        G_MessageEmojiEvent_Meta.Instance,
        G_MessagePlayAgainEvent_Meta.Instance,
        ShowVersusScreenEvent_Meta.Instance,
        Cheat_EndRound_Meta.Instance,
        G_MessageArmorShreddingEvent_Meta.Instance,
        DropInConnectedEvent_Meta.Instance,
        Player_PickupWeaponEvent_Meta.Instance,
        B_PlayerState_Meta.Instance,
        B_SoldierState_Meta.Instance,
        B_TimeManagerState_Meta.Instance,
        B_HumanState_Meta.Instance,
        B_GameState_Meta.Instance,
        B_SceneObject_Meta.Instance,
        B_GlassState_Meta.Instance,
        B_ScoreState_Meta.Instance,
        B_MovingDoorState_Meta.Instance,
        B_ProjectileState_Meta.Instance,
        B_ProjectilePhysicsState_Meta.Instance,
        B_ContentState_Meta.Instance,
        B_TargetObject_Meta.Instance,
        B_VanState_Meta.Instance,
        B_ProjectileStateSimple_Meta.Instance,
        B_AbilityState_Meta.Instance,
        B_SceneBlocker_Meta.Instance,
        BL_LobbyState_Meta.Instance,
        B_SentryGunState_Meta.Instance,
        B_TripMineState_Meta.Instance,
        B_SoldierStateWithGrenade_Meta.Instance,
        B_SensorState_Meta.Instance,
        B_ArmorBagState_Meta.Instance,
        B_PickupHealthAmmoState_Meta.Instance,
        B_PickupWeaponState_Meta.Instance,
    ];

    /// <summary>At each start of a session.</summary>
    public static void EnvironmentSetup()
    {
        // The array order is the order of registration, from BO_LobbyObject_Meta to
        // B_PickupWeaponState_Meta, so moving an entry changes when Register sees it. As listed,
        // B_ContentState_Meta comes before B_VanState_Meta, and B_ProjectileState_Meta before
        // B_ProjectilePhysicsState_Meta, so these base states are registered ahead of the states
        // that extend them.
        foreach (var type in Types)
        {
            // Factory.Current is read anew for each entry, so it has to be in place before the
            // loop starts and stay the same until it ends if the types are to land in one factory.
            // An exception from Register ends the loop at once: earlier entries have been handed
            // over, later ones have not. As EnvironmentReset undoes nothing, a later setup calls
            // Register again with the same instances.
            Factory.Current.Register(type);
        }
    }

    /// <summary>Types, pools and registrations outlive a session.</summary>
    public static void EnvironmentReset() { }
}
