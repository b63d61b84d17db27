using Engine.Async;
using Engine.Mathematics;
using Engine.Scenes;
using Legacy.Characters;
using Legacy.Network;
using Legacy.Schema;

namespace Legacy.Arcade.Match;

/// <summary>
/// Heisters drill the safe in the cash office and carry its bags to the van; enforcers hold them off until the time is
/// up. If all want to play again, they change sides.
/// </summary>
internal sealed class Round : GlobalEventListener
{
    public const int Bags = 4;

    private const int Seconds = 180;
    private const float SecondsToDrill = 8;
    private const float SecondsOfProtection = 3;
    private const float SecondsBetweenCalls = 10;
    private const float Reach = 1.8f;

    private IB_GameState _game = null!;
    private IB_TimeManagerState _time = null!;
    private IB_VanState _van = null!;
    private IB_ScoreState _score = null!;
    private Entity _drill = null!;
    private float _secondsLeft;
    private float _mayCallAt;
    private int _bagsInSafe;

    public static Vector3 Safe { get; } = new(28.5f, 0, 2);
    public static Vector3 Van { get; } = new(1.2f, 0, 10);

    public bool IsRunning { get; private set; }

    /// <summary>Whether a client may end the round: for tests and rehearsals.</summary>
    public bool AllowsCheats { get; set; }

    private Roster Roster => SceneObject.Require<Roster>();

    private IB_TargetObject Drill => (IB_TargetObject)_drill.State;

    public static (Vector3 Position, float Yaw) StartOf(ArcadeSide side) =>
        side == ArcadeSide.Heisters ? (ArcadePlan.Start, 90) : (new Vector3(26, 0, 10), 180);

    public void Begin()
    {
        var session = Session.Current;
        session.LoadScene(GameDefs.GameMode.LevelToLoad ?? ArcadeLevel.SceneName);
        Entity Share(TemplateId template, Vector3 place) => session.Instantiate(template, new(place));
        _game = (IB_GameState)Share(LegacyNetTemplates.LegacyNetGameState, default).State;
        _time = (IB_TimeManagerState)Share(LegacyNetTemplates.LegacyNetTimeManagerState, default).State;
        _score = (IB_ScoreState)Share(LegacyNetTemplates.LegacyNetGameScore, default).State;
        _van = (IB_VanState)Share(LegacyNetTemplates.car_van_player, Van).State;
        _drill = Share(LegacyNetTemplates.g_drill, Safe);
        (_secondsLeft, _mayCallAt, _bagsInSafe, IsRunning) = (Seconds, 0, Bags, true);
        _game.GameState = 1;
        foreach (var one in Roster.All)
        {
            (one.Kills, one.Bags, one.WantsMore) = (0, 0, false);
            Enter(one);
        }

        Say("Arcade_RoundBegins");
    }

    public void Enter(Contestant one)
    {
        var (position, yaw) = StartOf(one.Side);
        one.Body = Session.Current.Instantiate(
            LegacyNetTemplates.LegacyNetPlayerState,
            new(position, Quaternion.Euler(0, yaw)),
            one.Peer
        );
        var state = (IB_PlayerState)one.Body.State;
        (state.Position, state.Yaw, state.HPNormalized) = (position, yaw, 1);
    }

    /// <summary>Whoever has come so far is shown what they can do, and left in peace for a moment.</summary>
    public override void OnEvent(Player_LoadedEvent inEvent)
    {
        if (Roster.Of(inEvent.Source) is not { } one)
        {
            return;
        }

        foreach (var ability in SceneObject.Require<Abilities>().All)
        {
            var registered = Player_AbilityRegisterEvent.Raise(one.Peer);
            registered.AbilityID = (int)ability;
            registered.Send();
        }

        var lesson = G_TutorialMessageEvent.Raise(one.Peer);
        lesson.MessageType = (int)one.Side;
        lesson.Send();
        one.ProtectedUntil = Clock.Time + SecondsOfProtection;
        StartRoutine(Protect(one.Body!));
    }

    public override void OnEvent(Player_HelpRequestEvent inEvent)
    {
        if (Roster.Of(inEvent.Source) is not { } caller)
        {
            return;
        }

        if (Clock.Time < _mayCallAt)
        {
            var reject = Player_HelpRejectEvent.Raise(caller.Peer);
            (reject.AlreadyAsking, reject.DrillIndex) = (true, inEvent.DrillIndex);
            reject.Send();
            return;
        }

        _mayCallAt = Clock.Time + SecondsBetweenCalls;
        foreach (var mate in Roster.MatesOf(caller))
        {
            var help = Player_HelpEvent.Raise(mate.Peer);
            (help.DrillIndex, help.Source, help.Name) = (inEvent.DrillIndex, caller.Body, caller.Player);
            help.Send();
        }
    }

    public override void OnEvent(Cheat_EndRound inEvent)
    {
        if (AllowsCheats && IsRunning && Roster.Of(inEvent.Raiser) is { } one)
        {
            End(inEvent.Win == (one.Side == ArcadeSide.Heisters));
        }
    }

    public override void OnEvent(G_MessagePlayAgainEvent inEvent)
    {
        if (IsRunning || Roster.Of(inEvent.Raiser) is not { } one)
        {
            return;
        }

        one.WantsMore = inEvent.PlayAgain;
        if (!Roster.All.TrueForAll(other => other.WantsMore))
        {
            return;
        }

        foreach (var other in Roster.All)
        {
            var place = Array.IndexOf(Roster.CharactersOf(other.Side), other.Character);
            other.Join(other.Side == ArcadeSide.Heisters ? ArcadeSide.Enforcers : ArcadeSide.Heisters);
            other.Character = Roster.CharactersOf(other.Side)[place];
        }

        Begin();
    }

    protected override void Update()
    {
        if (!IsRunning)
        {
            return;
        }

        _secondsLeft -= Clock.DeltaTime;
        _time.Time = (int)MathF.Ceiling(_secondsLeft);
        foreach (var one in Roster.All)
        {
            if (one is { Side: ArcadeSide.Heisters, Avatar: { IsUsing: true, State.IsDeath: false } avatar })
            {
                Work(one, avatar);
            }
        }

        if (_van.ContentCount == Bags || _secondsLeft <= 0)
        {
            End(_van.ContentCount == Bags);
        }
    }

    private static void Say(string key)
    {
        var message = G_MessageEvent.Raise();
        message.Message = key;
        message.Send();
    }

    private static IEnumerable<Wait> Protect(Entity body)
    {
        Tell(isActive: true);
        yield return Wait.Seconds(SecondsOfProtection);
        Tell(isActive: false);

        void Tell(bool isActive)
        {
            var protection = Player_InvulnerabilityEvent.Raise();
            (protection.Target, protection.IsActive) = (body, isActive);
            protection.Send();
        }
    }

    private void Work(Contestant heister, ArcadePlayer avatar)
    {
        var place = avatar.Transform.Position;
        if (avatar.State.IsCarryingBag)
        {
            if (Vector3.Distance(place, Van) < Reach)
            {
                avatar.State.IsCarryingBag = false;
                heister.Bags++;
                _van.ContentCount++;
                _game.ScoreLeft++;
                _score.Score = Standing();
            }

            return;
        }

        if (Vector3.Distance(place, Safe) > Reach)
        {
            return;
        }

        if (Drill.Progress < 1)
        {
            Turn(heister);
        }
        else if (_bagsInSafe > 0)
        {
            _bagsInSafe--;
            avatar.State.IsCarryingBag = true;
        }
    }

    /// <summary>Whoever drills sees how far the drill is.</summary>
    private void Turn(Contestant heister)
    {
        if (_drill.Controller != heister.Peer)
        {
            Session.Current.SetController(_drill, heister.Peer);
        }

        Drill.State = 1;
        Drill.Progress += Clock.DeltaTime / SecondsToDrill;
        if (Drill.Progress < 1)
        {
            return;
        }

        Drill.State = 2;
        foreach (var one in Roster.All)
        {
            var won = G_SafeWonEvent.Raise(one.Peer);
            (won.Won, won.SafeID) = (one.Side == ArcadeSide.Heisters, 0);
            won.Send();
        }
    }

    private PlayerList Standing() =>
        PlayerList.Of(
            Roster.All.Select(one => (one.Player, 3 * one.Bags + one.Kills)).OrderByDescending(entry => entry.Item2)
        );

    private void End(bool heistersWon)
    {
        IsRunning = false;
        _game.GameState = 2;
        GameDefs.GameMode.RoundCounter++;
        var score = G_ScoreEvent.Raise();
        score.Data = Standing();
        score.Send();
        var best = G_MostValuablePlayers.Raise();
        best.Data = PlayerList.Of(Standing().Entries.Take(1));
        best.Send();
        var metrics = MetricsEvent.Raise();
        metrics.MetricsCommonToken = PlayerList.Of([("Seconds", Seconds - (int)_secondsLeft)]);
        metrics.Send();
        Say(heistersWon ? "Arcade_HeistersWin" : "Arcade_EnforcersWin");
    }
}
