using Engine.Async;
using Engine.Mathematics;
using Engine.Scenes;
using Legacy.Characters;
using Legacy.Network;
using Legacy.Online;
using Legacy.Online.Titles;
using Legacy.Schema;

namespace Legacy.Arcade.Match;

/// <summary>
/// Heisters drill the safe in the cash office and carry its bags to the van; enforcers hold them off until the time is
/// up. Then all change sides. After two rounds they choose other characters, and go to the next map.
/// </summary>
internal sealed class Round : GlobalEventListener
{
    public const int Bags = 4;

    private const float SecondsToDrill = 12;
    private const float SecondsOfProtection = 3;
    private const float SecondsBetweenCalls = 10;
    private const float SecondsBetweenRounds = 15;
    private const float Reach = 1.8f;

    private IB_GameState _game = null!;
    private IB_TimeManagerState _time = null!;
    private IB_VanState _van = null!;
    private IB_ScoreState _score = null!;
    private IB_ContentState _safe = null!;
    private IB_SceneBlocker _barrier = null!;
    private Entity _drill = null!;
    private float _secondsLeft;
    private float _mayCallAt;
    private float _nextAt;

    public static Vector3 Safe { get; } = new(28.5f, 0, 2);
    public static Vector3 Van { get; } = new(1.2f, 0, 10);

    /// <summary>In seconds.</summary>
    public int Length { get; set; } = 180;

    public bool HasBegun { get; private set; }
    public bool IsRunning { get; private set; }

    /// <summary>Whether a client may end the round: for tests and rehearsals.</summary>
    public bool AllowsCheats { get; set; }

    private Roster Roster => SceneObject.Require<Roster>();

    private IB_TargetObject Drill => (IB_TargetObject)_drill.State;

    /// <summary>Mates begin side by side.</summary>
    public static (Vector3 Position, float Yaw) StartOf(Contestant one)
    {
        var aside = one.Peer % 4 * 0.8f - 1.2f;
        return one.Side == ArcadeSide.Heisters
            ? (ArcadePlan.Start + new Vector3(0, 0, aside), 90)
            : (new Vector3(26 + aside, 0, 10), 310);
    }

    /// <summary>Lays the map out anew. Players come in as they are ready.</summary>
    public void Begin()
    {
        var session = Session.Current;
        GameDefs.GameMode.LevelToLoad ??= ArcadeLevel.SceneName;
        session.LoadScene(GameDefs.GameMode.LevelToLoad);
        T Share<T>(TemplateId template, Vector3 place = default, float yaw = 0) =>
            (T)(object)session.Instantiate(template, new(place, Quaternion.Euler(0, yaw))).State;
        _game = Share<IB_GameState>(LegacyNetTemplates.LegacyNetGameState);
        _time = Share<IB_TimeManagerState>(LegacyNetTemplates.LegacyNetTimeManagerState);
        _score = Share<IB_ScoreState>(LegacyNetTemplates.LegacyNetGameScore);
        _van = Share<IB_VanState>(LegacyNetTemplates.car_van_player, Van);
        _safe = Share<IB_ContentState>(LegacyNetTemplates.sec_safe_1x1_titan, Safe);
        _barrier = Share<IB_SceneBlocker>(LegacyNetTemplates.g_door_glass, ArcadePlan.HallDoor.Bounds.Center);
        _drill = session.Instantiate(LegacyNetTemplates.g_drill, new(Safe));
        Furniture.Place(session);
        (_secondsLeft, _mayCallAt) = (Length, 0);
        (HasBegun, IsRunning, _game.GameState, _safe.ContentCount) = (true, true, 1, Bags);
        foreach (var one in Roster.All)
        {
            (one.Deeds, one.Bags) = (new(), 0);
            one.WantsMore = one.WantsMore == false ? false : null;
        }

        if (GameDefs.GameMode.MapNameIndex is >= 0 and var map)
        {
            foreach (var heister in Roster.All.Where(one => one.Side == ArcadeSide.Heisters))
            {
                Say(ServerSettingsData.MapRotationNames[map].ObjectiveString, heister.Peer);
            }
        }

        Say("Arcade_RoundBegins");
    }

    /// <summary>The next one is the first of a new match.</summary>
    public void CallOff() => (HasBegun, IsRunning, GameDefs.GameMode.RoundCounter) = (false, false, 0);

    public void Enter(Contestant one)
    {
        var (position, yaw) = StartOf(one);
        one.Body = Session.Current.Instantiate(
            LegacyNetTemplates.LegacyNetPlayerState,
            new(position, Quaternion.Euler(0, yaw)),
            one.Peer
        );
        var avatar = one.Avatar!;
        (avatar.State.Position, avatar.State.Yaw) = (position, yaw);
        avatar.Become(one.Character);
        one.Status = avatar.SceneObject.Require<ObjectStatusBase>();
        one.Status.ResetHP(PlayFabBaseCharData.Instance.m_Hp);
        one.Status.ResetSP(Items.ItemFactory.Armors.GetArmorDescription(Loadout.Of(one.Character).Armor).m_ArmorMax);
        one.Status.ResetESP();
        one.ShowStatus();
        SceneObject.Require<Abilities>().Equip(one);
    }

    /// <summary>Whoever has come so far is shown what they can do, and left in peace for a moment.</summary>
    public override void OnEvent(Player_LoadedEvent inEvent)
    {
        if (Roster.Of(inEvent.Source) is not { } one)
        {
            return;
        }

        foreach (var skill in one.Skills)
        {
            var registered = Player_AbilityRegisterEvent.Raise(one.Peer);
            registered.AbilityID = (int)skill.Type;
            registered.Send();
        }

        var lesson = G_TutorialMessageEvent.Raise(one.Peer);
        lesson.MessageType = (int)one.Side;
        lesson.Send();
        if (Drill.Progress >= 1)
        {
            TellSafeIsOpen(one);
        }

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
        if (Roster.Of(inEvent.Raiser) is { } one)
        {
            one.WantsMore = inEvent.PlayAgain;
        }
    }

    protected override void Update()
    {
        if (!HasBegun)
        {
            return;
        }

        if (!IsRunning)
        {
            BeginAgainIfWanted();
            return;
        }

        _secondsLeft -= Clock.DeltaTime;
        _time.Time = (int)MathF.Ceiling(_secondsLeft);
        _barrier.WantBlockersOn = _secondsLeft > Length - SecondsOfProtection;
        var carried = 0;
        foreach (var one in Roster.All)
        {
            if (one is { Side: ArcadeSide.Heisters, Standing: { } avatar })
            {
                if (avatar.IsUsing)
                {
                    Work(one, avatar);
                }

                carried += avatar.State.IsCarryingBag ? 1 : 0;
            }
        }

        // What a heister loses is back in the safe.
        _safe.ContentCount = Bags - _van.ContentCount - carried;
        if (_van.ContentCount == Bags || _secondsLeft <= 0)
        {
            End(_van.ContentCount == Bags);
        }
    }

    /// <param name="key">The text's.</param>
    /// <param name="peer">Null for all.</param>
    private static void Say(string key, int? peer = null)
    {
        var message = G_MessageEvent.Raise(peer is null ? To.Everyone : To.One, peer, Reliability.Ordered);
        message.Message = key;
        message.Send();
    }

    private static IEnumerable<Wait> Protect(Entity body)
    {
        Tell(isActive: true);
        yield return Wait.Seconds(SecondsOfProtection);
        if (body.IsAttached)
        {
            Tell(isActive: false);
        }

        void Tell(bool isActive)
        {
            var protection = Player_InvulnerabilityEvent.Raise();
            (protection.Target, protection.IsActive) = (body, isActive);
            protection.Send();
        }
    }

    /// <summary>Those who say nothing are waited for, but not for ever. Who wants no more stays out.</summary>
    private void BeginAgainIfWanted()
    {
        var (isWanted, isAwaited) = (false, false);
        foreach (var one in Roster.All)
        {
            isWanted |= one.WantsMore != false;
            isAwaited |= one.WantsMore is null;
        }

        if (!isWanted || (isAwaited && Clock.Time < _nextAt))
        {
            return;
        }

        GameDefs.GameMode.SwitchSides();
        GameDefs.GameMode.LevelToLoad = GameDefs.GameMode.NextLevelToLoad(GameDefs.GameMode.MapNameIndex);
        var isNewMatch = GameDefs.GameMode.RoundCounter % GameDefs.GameMode.ROUNDS_PER_MATCH == 0;
        foreach (var one in Roster.All)
        {
            var place = Array.IndexOf(Roster.CharactersOf(one.Side), one.Character);
            one.Join(one.Side.Other());
            one.Character = isNewMatch || place < 0 ? default : Roster.CharactersOf(one.Side)[place];
            one.IsReady &= !isNewMatch;
        }

        if (isNewMatch)
        {
            HasBegun = false;
            Session.Current.LoadScene(ArcadeSession.LobbyScene);
            Roster.Draw();
            SceneObject.Require<Casting>().Begin();
        }
        else
        {
            SceneObject.Require<Casting>().TellCast();
            Begin();
        }
    }

    private void Work(Contestant heister, ArcadePlayer avatar)
    {
        if (avatar.State.IsCarryingBag)
        {
            if (Vector3.Distance(avatar.Feet, Van) < Reach)
            {
                avatar.State.IsCarryingBag = false;
                heister.Bags++;
                heister.Deeds.m_Other.LootCount++;
                _van.ContentCount++;
                _game.ScoreLeft++;
                _score.Score = Standing();
            }

            return;
        }

        if (Vector3.Distance(avatar.Feet, Safe) > Reach)
        {
            return;
        }

        if (Drill.Progress < 1)
        {
            Turn(heister);
        }
        else if (_safe.ContentCount > 0)
        {
            _safe.ContentCount--;
            avatar.State.IsCarryingBag = true;
        }
    }

    /// <summary>Whoever drills sees how far the drill is; of several, the one who began.</summary>
    private void Turn(Contestant heister)
    {
        var isTaken =
            Roster.Of(_drill.Controller)?.Standing is { IsUsing: true } driller
            && Vector3.Distance(driller.Feet, Safe) <= Reach;
        if (!isTaken)
        {
            Session.Current.SetController(_drill, heister.Peer);
        }

        var skill = 1 + Talents.ShareOf(heister.Character, PassiveAbilityType.StartDrill);
        Drill.State = 1;
        if (Drill.Progress == 0)
        {
            Drill.Progress = Talents.ShareOf(heister.Character, PassiveAbilityType.FixerContact);
        }

        Drill.Progress += Clock.DeltaTime / SecondsToDrill * skill;
        if (Drill.Progress < 1)
        {
            return;
        }

        Drill.State = 2;
        Roster.All.ForEach(TellSafeIsOpen);
    }

    private static void TellSafeIsOpen(Contestant one)
    {
        var won = G_SafeWonEvent.Raise(one.Peer);
        (won.Won, won.SafeID) = (one.Side == ArcadeSide.Heisters, 0);
        won.Send();
    }

    private PlayerList Standing() =>
        PlayerList.Of(
            Roster
                .All.Select(one => (one.Player, 3 * one.Bags + one.Deeds.m_Shooting.EnemiesKilled))
                .OrderByDescending(entry => entry.Item2)
        );

    private void End(bool heistersWon)
    {
        (IsRunning, _game.GameState, _nextAt) = (false, 2, Clock.Time + SecondsBetweenRounds);
        GameDefs.GameMode.RoundCounter++;
        var score = G_ScoreEvent.Raise();
        score.Data = Standing();
        score.Send();
        var best = G_MostValuablePlayers.Raise();
        best.Data = PlayerList.Of(Standing().Entries.Take(1));
        best.Send();
        foreach (var one in Roster.All)
        {
            one.Career += one.Deeds;
            var metrics = MetricsEvent.Raise(one.Peer);
            metrics.MetricsCommonToken = Deeds(one);
            metrics.Send();
        }

        Say(heistersWon ? "Arcade_HeistersWin" : "Arcade_EnforcersWin");
    }

    /// <summary>By the keys of the texts that name them.</summary>
    private static PlayerList Deeds(Contestant one)
    {
        var (shooting, player) = (one.Deeds.m_Shooting, one.Deeds.m_Player);
        return PlayerList.Of([
            ("Arcade_Shots", shooting.ShotsFired),
            ("Arcade_Hits", shooting.ShotsHit),
            ("Arcade_HeadShots", shooting.HeadShots),
            ("Arcade_Felled", shooting.EnemiesKilled),
            ("Arcade_Falls", player.DeathCount),
            ("Arcade_Helped", player.ReviveCount),
            ("Arcade_Seconds", (int)one.Deeds.GetTimeInMission()),
            ("Arcade_FelledInAll", one.Career.m_Shooting.EnemiesKilled),
        ]);
    }
}
