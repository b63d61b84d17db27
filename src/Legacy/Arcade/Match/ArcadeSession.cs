using System.Net;
using Engine;
using Engine.Content;
using Engine.Net;
using Engine.Scenes;
using Legacy.Characters;
using Legacy.Network;
using Legacy.Online;
using Legacy.Scenes;
using Legacy.Schema;

namespace Legacy.Arcade.Match;

/// <summary>Opens a match in the arcade, or goes to one. Each takes an application of its own.</summary>
public static class ArcadeSession
{
    public const string LobbyScene = nameof(LevelLoaderData.Levels.Lobby3);

    /// <summary>Throws an <see cref="IOException"/>, and leaves nothing behind, if the port is taken.</summary>
    public static IPEndPoint Open(INetwork network, int port = 0)
    {
        Prepare();
        var address = Session.Current.StartServer(network, port);
        AbilityStatics.Current.Load();
        Session.Current.PassesOn = static said =>
            said is G_MessageEmojiEvent or G_MessagePlayAgainEvent or G_PlayerChatterEvent or Player_TurnEvent;
        var host = new SceneObject("ArcadeHost");
        host.Add<Roster>();
        host.Add<Doorman>();
        host.Add<Lobby>();
        host.Add<Casting>();
        host.Add<Round>();
        host.Add<Talents>();
        host.Add<Combat>();
        host.Add<Fallen>();
        host.Add<Abilities>();
        host.Add<Pulse>();
        Application.Current.Scenes.Persistent.Add(host);
        return address;
    }

    public static ArcadeGuest Join(INetwork network, IPEndPoint server, string player, string ticket)
    {
        Prepare();
        var guest = new SceneObject("ArcadeGuest").Add(new ArcadeGuest { Player = player, Ticket = ticket });
        Application.Current.Scenes.Persistent.Add(ArcadeLoading.Build());
        Application.Current.Scenes.Persistent.Add(guest.SceneObject);
        Session.Current.StartClient(network, server);
        return guest;
    }

    /// <summary>Takes away what <see cref="Join"/> has brought.</summary>
    public static void Leave()
    {
        Session.Current.Shutdown();
        Application.Current.Scenes.FindFirst<ArcadeGuest>()?.SceneObject.Destroy();
        Application.Current.Scenes.FindFirst<LoadingScreen>()?.SceneObject.Destroy();
    }

    /// <summary>For whoever has no match yet.</summary>
    public static void ShowEmptyHall()
    {
        PrepareMaps();
        OlderScenes.Load(LobbyScene, SceneLoadMode.Additive);
    }

    /// <summary>The arcade is every map of the rotation, unless there is another scene of that name already.</summary>
    private static void PrepareMaps()
    {
        foreach (var scene in ServerSettingsData.MapRotationNames.Select(map => map.MapName).Append(LobbyScene))
        {
            if (Resources.Current.Load<SceneObject>(OlderScenes.Folder + scene) is null)
            {
                Resources.Current.Add(OlderScenes.Folder + scene, ArcadeLevel.BuildRooms());
            }
        }
    }

    /// <summary>What all peers have to know alike.</summary>
    private static void Prepare()
    {
        PrepareMaps();
        Tokens.Current.Register<PlayerList>();
        Tokens.Current.Register<CastList>();
        Tokens.Current.Register<Cracks>();
        Add(LegacyNetTemplates.LegacyNetPlayerState, StateSerializerTypeIds.IB_PlayerState, ArcadeBody.AddBody);
        Add(LegacyNetTemplates.LegacyNetTargetState, StateSerializerTypeIds.IBL_LobbyState);
        Add(LegacyNetTemplates.LegacyNetGameState, StateSerializerTypeIds.IB_GameState);
        Add(LegacyNetTemplates.LegacyNetGameScore, StateSerializerTypeIds.IB_ScoreState);
        Add(LegacyNetTemplates.LegacyNetTimeManagerState, StateSerializerTypeIds.IB_TimeManagerState);
        Add(LegacyNetTemplates.LegacyNetAbilityState, StateSerializerTypeIds.IB_AbilityState);
        Add(LegacyNetTemplates.car_van_player, StateSerializerTypeIds.IB_VanState, ArcadeLoot.AddTrolley);
        Add(LegacyNetTemplates.g_drill, StateSerializerTypeIds.IB_TargetObject, ArcadeLoot.AddSafe);
        Add(LegacyNetTemplates.PickupWeapon, StateSerializerTypeIds.IB_PickupWeaponState, ArcadeLoot.AddGun);
        Add(LegacyNetTemplates.ThrowingKnife, StateSerializerTypeIds.IB_ProjectileState, ArcadeLoot.AddKnife);
        AddDevices();
        AddFurniture();
    }

    private static void AddDevices()
    {
        Add(LegacyNetTemplates.SentryGun, StateSerializerTypeIds.IB_SentryGunState, DeviceModels.AddSentry);
        Add(LegacyNetTemplates.Tripmine, StateSerializerTypeIds.IB_TripMineState, DeviceModels.AddMine);
        Add(LegacyNetTemplates.Sensor, StateSerializerTypeIds.IB_SensorState, DeviceModels.AddSensor);
        Add(LegacyNetTemplates.ArmorBagProjectile, StateSerializerTypeIds.IB_ArmorBagState, DeviceModels.AddArmorBag);
        Add(
            LegacyNetTemplates.PickupHealthAmmo,
            StateSerializerTypeIds.IB_PickupHealthAmmoState,
            DeviceModels.AddCrate
        );
        Add(LegacyNetTemplates.HealSticky, StateSerializerTypeIds.IB_ProjectileStateSimple, DeviceModels.AddHealPad);
        Add(LegacyNetTemplates.LegacyNetSoldierState, StateSerializerTypeIds.IB_SoldierState, DeviceModels.AddDecoy);
        Add(
            LegacyNetTemplates.FragGrenade,
            StateSerializerTypeIds.IB_ProjectilePhysicsState,
            DeviceModels.AddFragGrenade
        );
        Add(
            LegacyNetTemplates.FlashGrenade,
            StateSerializerTypeIds.IB_ProjectilePhysicsState,
            DeviceModels.AddFlashGrenade
        );
    }

    private static void AddFurniture()
    {
        Add(LegacyNetTemplates.g_door_anim, StateSerializerTypeIds.IB_MovingDoorState, FurnitureModels.AddDoor);
        Add(LegacyNetTemplates.g_door_glass, StateSerializerTypeIds.IB_SceneBlocker, FurnitureModels.AddBarrier);
        Add(LegacyNetTemplates.g_teller, StateSerializerTypeIds.IB_SceneObject, FurnitureModels.AddSodaMachine);
        Add(
            LegacyNetTemplates.Glass_Long_LegacyNet,
            StateSerializerTypeIds.IB_GlassState,
            FurnitureModels.AddGlassScreen
        );
        Add(
            LegacyNetTemplates.sec_safe_1x1_titan,
            StateSerializerTypeIds.IB_ContentState,
            FurnitureModels.AddSafeContent
        );
    }

    private static void Add(TemplateId id, Guid state, Action<SceneObject>? furnish = null)
    {
        var template = new SceneObject($"Shared{id.Value}");
        furnish?.Invoke(template);
        Session.Current.AddTemplate(id, state, template);
    }
}
