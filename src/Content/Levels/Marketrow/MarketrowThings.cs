using Content.Baking;
using Content.Geometry;
using Content.Heist;
using Content.Materials;
using Content.Props;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;

namespace Content.Levels;

/// <summary>What only some nights at the Norvane Trust have.</summary>
[Package("Match")]
internal static class MarketrowThings
{
    public static Entry<NetworkObject> DayReader { get; } =
        new(() => Template(Locks.Reader(ObjectiveItemType.Keycard, MarketrowStory.DayCardUsed)));

    /// <summary>It wakes once the day card has been used.</summary>
    public static Entry<NetworkObject> ManagersReader { get; } = new(() => OnDesk(MarketrowStory.DayCardUsed));

    public static Entry<NetworkObject> LoneReader { get; } = new(() => OnDesk());

    public static Entry<NetworkObject> ShutterSwitch { get; } =
        new(() => Template(Locks.Switch(MarketrowStory.ShutterThrown)));

    public static Entry<NetworkObject> BlownFuse { get; } =
        new(() => Template(Locks.Switch(MarketrowStory.ShutterThrown, isDead: true)));

    /// <summary>Lies out for a client, and is worth more to somebody else.</summary>
    public static Entry<NetworkObject> Necklace { get; } =
        new(() =>
        {
            var necklace = Loot.Necklace.Value.Clone();
            necklace.Add<NetworkObject>();
            return necklace
                .MakeBonus(1500)
                .PublishesOnInteraction(MarketrowStory.NecklaceTaken)
                .Require<NetworkObject>();
        });

    /// <summary>The open vault, to any guard who minds such things and looks down the corridor.</summary>
    public static Entry<NetworkObject> OpenVault { get; } =
        new(() =>
        {
            var root = new SceneObject(nameof(OpenVault));
            root.Add<NetworkObject>();
            var sight = root.AddChild("Sight");
            sight.Transform.LocalPosition = new(0, 1.6f, 0);
            sight.Add<LineOfSightHitSpot>();
            sight.Add<LineOfSightHitSpotRoot>();
            sight.Add<Perceived>();
            sight.Add(new SuspiciousItem { _suspiciousTier = 2 });
            sight.IsActive = false;
            var show = root.Add(new EnableOnNetworkValueChanged { _objectToEnable = sight });
            root.Add(new NetworkedGenericGameEventTracker { _networkValueChangeHandlers = [show] });
            root.Add(new GenericGameEventListener { _genericGameEventTracker = MarketrowStory.VaultOpened.Tracker() });
            return root.Require<NetworkObject>();
        });

    public static Dictionary<string, Entry<NetworkObject>> ByWord =>
        new()
        {
            ["day reader"] = DayReader,
            ["manager's reader"] = ManagersReader,
            ["lone reader"] = LoneReader,
            ["shutter switch"] = ShutterSwitch,
            ["blown fuse"] = BlownFuse,
            ["open vault"] = OpenVault,
            ["necklace"] = Necklace,
        };

    /// <summary>On the guard's desk, so that whoever uses it looks at what it opens.</summary>
    private static NetworkObject OnDesk(Signal? after = null) =>
        Template(Locks.Reader(ObjectiveItemType.KeycardVip, MarketrowStory.VaultOpened, after, stands: true));

    private static NetworkObject Template(SceneObject thing) =>
        thing.Get<NetworkObject>() ?? thing.Add<NetworkObject>();
}
