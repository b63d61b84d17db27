using Engine.Async;
using Legacy.Characters;
using Legacy.Network;
using Legacy.Online.Titles;
using Legacy.Schema;
using Legacy.Texts;
using static Legacy.Characters.PlayerDefs;

namespace Legacy.Arcade.Match;

/// <summary>How far a match is for one player.</summary>
public enum MatchPhase
{
    Joining,
    Lobby,
    Casting,
    Versus,
    Playing,
    Over,

    /// <summary>The server has ended it, or sent the player away.</summary>
    Gone,
}

/// <summary>A client's side of the match: does what needs no thought, and has a method for each wish of its player.</summary>
public sealed partial class ArcadeGuest : GlobalEventListener
{
    private readonly List<Entity> _skills = [];
    private int _pings;
    private float _pingedAt;
    private IBL_LobbyState? _lobby;
    private IB_TimeManagerState? _clock;
    private IB_VanState? _van;
    private Entity? _drill;
    private bool _isVersusShown;
    private bool _isLetIn;
    private bool _isSafeOpen;
    private bool _isGone;

    public string Player { get; internal set; } = "";

    public string Ticket { get; internal set; } = "";

    public ArcadeSide Side { get; private set; }

    /// <summary>Who plays whom, by the number of the peer.</summary>
    public Dictionary<int, (string Player, PlayerCharacter Character)> Cast { get; } = [];

    /// <summary>The characters from which this player chooses.</summary>
    public IReadOnlyList<PlayerCharacter> Offered { get; private set; } = [];

    /// <summary>Who chooses now, and until when, in this peer's time.</summary>
    public string Chooser { get; private set; } = "";
    public float ChooseUntil { get; private set; }

    public bool HasChosen => Cast.Values.Any(role => role.Player == Player);
    public bool IsOnTurn => Chooser == Player && !HasChosen;

    /// <summary>Whether players are asked for another round.</summary>
    public bool IsRoundOver { get; private set; }

    /// <summary>The body that this player steers.</summary>
    public ArcadePlayer? Avatar { get; private set; }

    /// <summary>The abilities at hand, in the order of their keys.</summary>
    public List<AbilityType> Abilities { get; } = [];

    public IReadOnlyList<BO_LobbyObject> Seats => _lobby?.Players ?? [];

    /// <summary>Of the lobby, or else of the round.</summary>
    public int SecondsLeft => _lobby is null ? _clock?.Time ?? 0 : (int)_lobby.RemainingTime;

    public int BagsInVan => _van?.ContentCount ?? 0;

    /// <summary>How far the safe is drilled, 0 to 1. Until it is open only who drills hears of it.</summary>
    public float Drilled =>
        _isSafeOpen ? 1
        : _drill is { HasControl: true, State: IB_TargetObject drill } ? drill.Progress
        : 0;

    /// <summary>Seconds to the server and back.</summary>
    public float Latency { get; private set; }

    public MatchPhase Phase =>
        _isGone ? MatchPhase.Gone
        : IsRoundOver ? MatchPhase.Over
        : _isVersusShown ? MatchPhase.Versus
        : Avatar is not null && HasChosen ? MatchPhase.Playing
        : Offered.Count > 0 ? MatchPhase.Casting
        : _lobby is not null ? MatchPhase.Lobby
        : MatchPhase.Joining;

    /// <summary>From 0, just used, to 1.</summary>
    public float ReadinessOf(int place) =>
        place < _skills.Count && _skills[place].State is IB_AbilityState { State: > 0 } state ? state.Progress : 1;

    /// <summary>The player's name for whom a body stands; "" for nobody's.</summary>
    public string NameOf(Entity? body) => body is null ? "" : Cast.GetValueOrDefault(body.Controller).Player ?? "";

    /// <summary>Whoever was not let in has been told why, if anybody was there to say so.</summary>
    public override void SessionEnded()
    {
        _isGone = true;
        Outcome =
            _isLetIn ? TextBase.GetRaw("Arcade_ServerGone")
            : Outcome.Length > 0 ? Outcome
            : TextBase.GetRaw("Arcade_NoServer");
    }

    public override void Connected(int inPeer)
    {
        var request = PF_RequestAuthorizationEvent.Raise(To.Server);
        (request.PlayFabId, request.AuthTicket) = (Player, Ticket);
        request.Send();
    }

    public override void ControlOfEntityGained(Entity inEntity)
    {
        if (inEntity.State is IB_AbilityState)
        {
            _skills.Add(inEntity);
        }

        if (inEntity.SceneObject.Get<ArcadePlayer>() is not { } avatar)
        {
            return;
        }

        (Avatar, IsRoundOver, _isVersusShown) = (avatar, false, false);
        Abilities.Clear();
        var loaded = Player_LoadedEvent.Raise(To.Server);
        loaded.Source = inEntity;
        loaded.Send();
    }

    public override void EntityAttached(Entity inEntity)
    {
        _lobby = inEntity.State as IBL_LobbyState ?? _lobby;
        _clock = inEntity.State as IB_TimeManagerState ?? _clock;
        _van = inEntity.State as IB_VanState ?? _van;
        if (inEntity.State is IB_TargetObject)
        {
            (_drill, _isSafeOpen) = (inEntity, false);
        }

        Dress(inEntity);
    }

    public override void EntityDetached(Entity inEntity)
    {
        Avatar = Avatar?.Entity == inEntity ? null : Avatar;
        _lobby = inEntity.State == _lobby ? null : _lobby;
        _skills.Remove(inEntity);
    }

    public override void OnEvent(OnServerReadyGlobalEvent inEvent)
    {
        _isLetIn = true;
        OnClientReadyGlobalEvent.Raise(To.Server).Send();
        OpenChannel(CommonChannel);
        StartRoutine(Ping());
    }

    public override void OnEvent(PS_PingServerEvent inEvent) =>
        Latency = inEvent.SequenceNumber == _pings ? Clock.Time - _pingedAt : Latency;

    public override void OnEvent(CHS_TeamAssignedEvent inEvent) => Side = (ArcadeSide)inEvent.TeamIndex;

    public override void OnEvent(CHS_ShowSelectionEvent inEvent)
    {
        int[] slots = [inEvent.Slot0, inEvent.Slot1, inEvent.Slot2, inEvent.Slot3];
        Offered = [.. slots.Select(slot => (PlayerCharacter)slot)];
        (IsRoundOver, _isVersusShown) = (false, false);
    }

    public override void OnEvent(CHS_TurnEvent inEvent) =>
        (Chooser, ChooseUntil) = (inEvent.PlayFabID ?? "", Clock.Time + inEvent.remianingSeconds);

    public override void OnEvent(CHS_ChosenBuildEvent inEvent)
    {
        Cast.Clear();
        foreach (var (peer, player, character) in (inEvent.Data as CastList)?.Entries ?? [])
        {
            Cast[peer] = (player, character);
        }

        foreach (var entity in Session.Current.Entities)
        {
            Dress(entity);
        }
    }

    public override void OnEvent(ShowVersusScreenEvent inEvent) => _isVersusShown = true;

    /// <summary>What characters do better than others makes them walk faster here, too.</summary>
    protected override void Start()
    {
        if (!PlayFabCharacterInfo.Instance.m_SuccessfullyLoaded)
        {
            StartRoutine(PlayFabCharacterInfoSync.SyncCharacterInfo());
        }
    }

    /// <summary>Bodies and devices look as their player does, also to those who come later than they.</summary>
    private void Dress(Entity entity)
    {
        if (!Cast.TryGetValue(entity.Controller, out var role))
        {
            return;
        }

        entity.SceneObject.Get<ArcadePlayer>()?.Become(role.Character);
        entity.SceneObject.Get<Device>()?.Side = role.Character.SideOf();
    }

    private IEnumerable<Wait> Ping()
    {
        while (Session.Current.IsRunning)
        {
            (_pings, _pingedAt) = (_pings + 1, Clock.Time);
            var ping = PS_PingServerEvent.Raise(To.Server, Reliability.Unreliable);
            ping.SequenceNumber = _pings;
            ping.Send();
            yield return Wait.Seconds(1);
        }
    }
}
