/*
 * Speaks for one player to the server and keeps what the server tells. Connected asks for
 * authorization with the name and the ticket, the event that the server is ready is answered and
 * starts the pings, and gaining control of a body sets Avatar. The public methods each send one
 * event, and the handlers update the properties that a display or a computer player can read.
 * Methods that name Avatar as their source need a body first.
 */
using Engine.Async;
using Legacy.Items;
using Legacy.Network;
using Legacy.Schema;
using Legacy.Texts;

namespace Legacy.Arcade.Match;

/// <summary>A client's side of the match: does what needs no thought, and has a method for each wish of its player.</summary>
public sealed class ArcadeGuest : GlobalEventListener
{
    private const int MostNews = 6;

    private readonly Queue<string> _news = [];
    /// <summary>
    /// Number of the latest ping; only its answer is measured.
    /// </summary>
    private int _pings;
    private float _pingedAt;
    private IB_TimeManagerState? _clock;
    private IB_TargetObject? _drill;

    /// <summary>
    /// Serves as the player's id as well as the name in channels and chat, and is compared with the
    /// id in turn events. It has to be set before the connection is made, as does Ticket.
    /// </summary>
    public string Player { get; internal set; } = "";

    public string Ticket { get; internal set; } = "";

    /// <summary>What has happened lately, the newest last.</summary>
    public IReadOnlyCollection<string> News => _news;

    /// <summary>
    /// Counts all news ever noted, also those already dropped from News, so a change of it shows
    /// that something new is there.
    /// </summary>
    public int NewsCount { get; private set; }

    public ArcadeSide Side { get; private set; }

    public bool IsOnTurn { get; private set; }

    public bool HasChosen { get; private set; }

    /// <summary>Whether players are asked for another round.</summary>
    public bool IsRoundOver { get; private set; }

    /// <summary>The body that this player steers.</summary>
    public ArcadePlayer? Avatar { get; private set; }

    /// <summary>Of the round.</summary>
    public int SecondsLeft => _clock?.Time ?? 0;

    /// <summary>How far the safe is drilled, 0 to 1. Only who drills hears of it.</summary>
    public float Drilled => _drill?.Progress ?? 0;

    /// <summary>Seconds to the server and back.</summary>
    public float Latency { get; private set; }

    /// <summary>
    /// Set when the server confirms that a channel was created or joined, not when it is asked for.
    /// </summary>
    public Guid Channel { get; private set; }

    /// <summary>Until when the player sees nothing but white.</summary>
    public float BlindUntil { get; private set; }

    /// <summary>
    /// Sends the choice as final at once. HasChosen turns true only when the server confirms it.
    /// </summary>
    public void Choose(int character)
    {
        var choice = CHS_SelectionRequestEvent.Raise(To.Server);
        (choice.CharacterIndex, choice.IsFinal) = (character, true);
        choice.Send();
    }

    public void MakeReady() => CHS_ClientReadyEvent.Raise(To.Server).Send();

    /// <summary>
    /// Goes to everyone and may get lost, as a shot is soon out of date. The way can have any
    /// length but zero, which can't be normalized.
    /// </summary>
    public void Shoot(Vector3 way)
    {
        var bullet = CreateBulletEvent.Raise(To.Everyone, Reliability.Unreliable);
        (bullet.Source, bullet.Position) = (Avatar!.Entity, Avatar.Eyes);
        (bullet.Direction, bullet.Frame) = (Vector3.Normalize(way), Clock.FrameCount);
        bullet.Send();
    }

    public void SwitchTo(WeaponDefs.WeaponID weapon)
    {
        var change = SwitchWeaponEvent.Raise(To.Server);
        (change.Source, change.WeaponID) = (Avatar!.Entity, (int)weapon);
        change.Send();
    }

    public void PickUp(Entity weapon)
    {
        var wish = Player_PickupWeaponEvent.Raise(To.Server);
        (wish.Source, wish.Pickup) = (Avatar!.Entity, weapon);
        wish.Send();
    }

    public void CallForHelp()
    {
        var call = Player_HelpRequestEvent.Raise(To.Server);
        call.Source = Avatar!.Entity;
        call.Send();
    }

    /// <summary>
    /// Only asks: Channel changes in the handler of the response, and stays as it was if the server
    /// refuses.
    /// </summary>
    public void OpenChannel(Guid channel)
    {
        var wish = PF_ChannelCreateRequestEvent.Raise(To.Server);
        (wish.ChannelID, wish.PlayFabID, wish.MemberName) = (channel, Player, Player);
        wish.Send();
    }

    public void JoinChannel(Guid channel)
    {
        var wish = PF_ChannelJoinRequestEvent.Raise(To.Server);
        (wish.ChannelID, wish.PlayFabID, wish.MemberName) = (channel, Player, Player);
        wish.Send();
    }

    public void LeaveChannel()
    {
        var wish = PF_ChannelLeaveEvent.Raise(To.Server);
        (wish.ChannelID, wish.PlayFabID) = (Channel, Player);
        // Sent before Channel is cleared, since the event needs the old value. No answer is
        // awaited.
        wish.Send();
        Channel = default;
    }

    public void Say(string text)
    {
        var message = PF_ChatMessageEvent.Raise(To.Server);
        (message.ChannelID, message.Message) = (Channel, text);
        (message.SenderPlayFabID, message.SenderUserName) = (Player, Player);
        // Whole seconds of the game clock, cut off: 12.9 becomes 12. It isn't the time of day.
        message.Timestamp = (int)Clock.Time;
        message.Send();
    }

    public void ShowEmoji(int emoji)
    {
        var message = G_MessageEmojiEvent.Raise();
        (message.PlayFabId, message.EmojiId) = (Player, emoji);
        message.Send();
    }

    public void Vote(bool playAgain)
    {
        var vote = G_MessagePlayAgainEvent.Raise();
        (vote.PlayFabId, vote.PlayAgain) = (Player, playAgain);
        vote.Send();
    }

    /// <summary>Works only where the server allows it.</summary>
    public void EndRound(bool win)
    {
        var wish = Cheat_EndRound.Raise(To.Server);
        wish.Win = win;
        wish.Send();
    }

    public override void Connected(int inPeer)
    {
        var request = PF_RequestAuthorizationEvent.Raise(To.Server);
        (request.PlayFabId, request.AuthTicket) = (Player, Ticket);
        request.Send();
    }

    /// <summary>
    /// Control can also be gained over entities that aren't players; those are ignored. A new body
    /// takes its yaw from its state, so the view starts the way the body faces, and ends the wait
    /// for another round.
    /// </summary>
    public override void ControlOfEntityGained(Entity inEntity)
    {
        if (inEntity.SceneObject.Get<ArcadePlayer>() is not { } avatar)
        {
            return;
        }

        (Avatar, avatar.Yaw, IsRoundOver) = (avatar, avatar.State.Yaw, false);
        // Sent after Avatar is set, so the guest can already act when the server reacts.
        var loaded = Player_LoadedEvent.Raise(To.Server);
        loaded.Source = inEntity;
        loaded.Send();
    }

    public override void EntityAttached(Entity inEntity)
    {
        // An entity of another kind gives null in the cast and leaves the state found earlier in
        // place.
        _clock = inEntity.State as IB_TimeManagerState ?? _clock;
        _drill = inEntity.State as IB_TargetObject ?? _drill;
    }

    /// <summary>
    /// Other entities come and go without effect; only the loss of the own body clears Avatar.
    /// </summary>
    public override void EntityDetached(Entity inEntity) => Avatar = Avatar?.Entity == inEntity ? null : Avatar;

    public override void OnEvent(OnServerReadyGlobalEvent inEvent)
    {
        OnClientReadyGlobalEvent.Raise(To.Server).Send();
        StartRoutine(Ping());
    }

    /// <summary>
    /// An answer that comes after the next ping was sent has an old number and is ignored, because
    /// _pingedAt already belongs to the newer one. Latency then keeps its last value.
    /// </summary>
    public override void OnEvent(PS_PingServerEvent inEvent) =>
        Latency = inEvent.SequenceNumber == _pings ? Clock.Time - _pingedAt : Latency;

    public override void OnEvent(CHS_TeamAssignedEvent inEvent) => Side = (ArcadeSide)inEvent.TeamIndex;

    /// <summary>
    /// Each turn event decides anew, so the turn of somebody else ends one's own.
    /// </summary>
    public override void OnEvent(CHS_TurnEvent inEvent) => IsOnTurn = inEvent.PlayFabID == Player;

    /// <summary>
    /// Once confirmed it stays true, even if a later request is refused.
    /// </summary>
    public override void OnEvent(CHS_SelectionConfirmationEvent inEvent) => HasChosen |= inEvent.Result;

    public override void OnEvent(PF_ChannelCreateResposneEvent inEvent) =>
        Channel = inEvent.Created ? inEvent.ChannelID : Channel;

    public override void OnEvent(PF_ChannelJoinResponseEvent inEvent) =>
        Channel = inEvent.Joined ? inEvent.ChannelID : Channel;

    public override void OnEvent(PF_ChatMessageEvent inEvent) => Note($"{inEvent.SenderUserName}: {inEvent.Message}");

    /// <summary>
    /// The message is a key to the texts. A missing key or text becomes an empty line, which still
    /// counts as news.
    /// </summary>
    public override void OnEvent(G_MessageEvent inEvent) => Note(TextBase.GetRaw(inEvent.Message ?? "") ?? "");

    public override void OnEvent(G_MessageSystemEvent inEvent) => Note($"{inEvent.Source} × {inEvent.Target}");

    /// <summary>
    /// Stays true until the player gets control of a body again.
    /// </summary>
    public override void OnEvent(G_ScoreEvent inEvent) => IsRoundOver = true;

    public override void OnEvent(G_MostValuablePlayers inEvent) => Note($"{inEvent.Data}");

    /// <summary>
    /// Negative numbers stand for a sad face, zero and above for a happy one.
    /// </summary>
    public override void OnEvent(G_MessageEmojiEvent inEvent) =>
        Note($"{inEvent.PlayFabId} {(inEvent.EmojiId < 0 ? ":(" : ":)")}");

    public override void OnEvent(Player_FlashEvent inEvent)
    {
        // The event names its target, so flashes that hit others are passed over.
        if (Avatar is not null && inEvent.Target == Avatar.Entity)
        {
            BlindUntil = Clock.Time + inEvent.Duration;
        }
    }

    /// <summary>The heisters cheer.</summary>
    public override void OnEvent(G_SafeWonEvent inEvent)
    {
        Note(TextBase.GetRaw("Arcade_SafeOpen") ?? "");
        // The news is noted in any case; the cheer needs a win and a body to come from.
        if (inEvent.Won && Avatar is not null)
        {
            var cheer = G_PlayerChatterEvent.Raise();
            (cheer.Source, cheer.SppechID) = (Avatar.Entity, 1);
            cheer.Send();
        }
    }

    /// <summary>
    /// Sends one ping a second while the session runs. Lost ones need no care, as the next replaces
    /// them.
    /// </summary>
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

    private void Note(string news)
    {
        // Each call adds one entry and so has to drop one at most: the seventh pushes out the
        // first.
        NewsCount++;
        _news.Enqueue(news);
        if (_news.Count > MostNews)
        {
            _news.Dequeue();
        }
    }
}
