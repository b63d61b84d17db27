using System.Net;
using Engine;
using Engine.Net;
using Engine.Scenes;
using Legacy.Network;
using Legacy.Online;
using Legacy.Scenes;
using Legacy.Schema;

namespace Legacy.Arcade.Match;

/// <summary>Opens a match in the arcade, or goes to one. Each takes an application of its own.</summary>
public static class ArcadeSession
{
    private const string Lobby = nameof(LevelLoaderData.Levels.Lobby3);

    public static IPEndPoint Open(INetwork network, int port = 0)
    {
        Prepare();
        var host = new SceneObject("ArcadeHost");
        host.Add<Roster>();
        host.Add<Doorman>();
        host.Add<Casting>();
        host.Add<Round>();
        host.Add<Talents>();
        host.Add<Combat>();
        host.Add<Abilities>();
        host.Add<Pulse>();
        Application.Current.Scenes.Persistent.Add(host);
        return Session.Current.StartServer(network, port);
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

    /// <summary>
    /// What all peers have to know alike. The arcade is every map of the rotation, unless there is another scene of
    /// that name already.
    /// </summary>
    private static void Prepare()
    {
        Tokens.Current.Register<PlayerList>();
        foreach (var scene in ServerSettingsData.MapRotationNames.Select(map => map.MapName).Append(Lobby))
        {
            if (Resources.Current.Load<SceneObject>(OlderScenes.Folder + scene) is null)
            {
                Resources.Current.Add(OlderScenes.Folder + scene, ArcadeLevel.BuildRooms());
            }
        }

        Add(LegacyNetTemplates.LegacyNetPlayerState, StateSerializerTypeIds.IB_PlayerState, ArcadeBody.AddBody);
        Add(LegacyNetTemplates.LegacyNetGameState, StateSerializerTypeIds.IB_GameState);
        Add(LegacyNetTemplates.LegacyNetGameScore, StateSerializerTypeIds.IB_ScoreState);
        Add(LegacyNetTemplates.LegacyNetTimeManagerState, StateSerializerTypeIds.IB_TimeManagerState);
        Add(LegacyNetTemplates.car_van_player, StateSerializerTypeIds.IB_VanState, ArcadeLoot.AddTrolley);
        Add(LegacyNetTemplates.g_drill, StateSerializerTypeIds.IB_TargetObject, ArcadeLoot.AddSafe);
        Add(LegacyNetTemplates.PickupWeapon, StateSerializerTypeIds.IB_PickupWeaponState, ArcadeLoot.AddGun);
        Add(LegacyNetTemplates.ThrowingKnife, StateSerializerTypeIds.IB_ProjectileState, ArcadeLoot.AddKnife);
    }

    private static void Add(TemplateId id, Guid state, Action<SceneObject>? furnish = null)
    {
        var template = new SceneObject($"Shared{id.Value}");
        furnish?.Invoke(template);
        Session.Current.AddTemplate(id, state, template);
    }
}
