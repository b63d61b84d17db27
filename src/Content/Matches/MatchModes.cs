/*
 * Builds each game mode as a scene object with one component for each rule, for a match to spawn
 * as a template. Every mode starts in Mode, which looks up the queue and adds what all of them
 * need; Heist or Contest then adds what its kind shares, and the rules passed in by the entry come
 * last. ScoreOf builds the team scores that Contest hands to its ScoreKeeper. A new mode or score
 * has to be listed in Templates too, and its queue must be one that Queues can find.
 */
using BackendData;
using Content.Baking;
using Content.Heist;
using Content.Levels;
using Content.Simulation;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Shared.Match;

namespace Content.Matches;

/// <summary>The kinds of game, each a match mode with its rules. What they pay is their queue's, as the services have it.</summary>
[Package("Match")]
internal static class MatchModes
{
    /// <summary>
    /// Goes as ExecutionOrder to the components that fill in the winning teams, while the reward
    /// components beside them are added without one. Win and lose amounts can only be told apart
    /// once the winners are known.
    /// </summary>
    private const int WinnersFirst = -10;

    /// <summary>Of two minutes each: the last two minutes are all storm.</summary>
    private const int MusicRounds = 3;

    /// <summary>It begins once the player has had time to read what it is about, and ends with his last objective or his death.</summary>
    public static Entry<NetworkObject> TutorialHeistMatchMode { get; } =
        new(() =>
            Heist(
                    Queues.Tutorial,
                    new() { _countdownSeconds = 0, _matchModeDescription = "MODE_TUTORIAL" },
                    new()
                    {
                        _minEngagingPhasePursuitSeconds = 12,
                        _maxEngagingPhasePursuitSeconds = 60,
                        _maxRegroupingPhaseSeconds = 40,
                        _minTicketRefundsToEnterWrapUp = 3,
                        _maxSpentTicketsToExitEngagingPhase = 0,
                    },
                    new DelayMatchStartCondition(),
                    new CompleteTutorialOnMatchEnd()
                )
                .StartingAgain(TutorialStory.Objectives.IndexOf("ClearYard"), TutorialStory.BeforeTheYard)
        );

    /// <summary>A crew's job, in any level that has objectives: all heists pay alike but for their contracts.</summary>
    public static Entry<NetworkObject> HeistMatchMode { get; } =
        new(() =>
            Heist(
                Queues.All.First(queue => queue is { IsHeist: true, MaxPlayers: > 1 }).Name,
                new() { _matchModeDescription = "MODE_HEIST" },
                // With more, no squad of an easy heist would see the end of its attack.
                new() { _maxSpentTicketsToExitEngagingPhase = 1 },
                new DelayMatchStartCondition(),
                new WaitForPlayersMatchStartCondition(),
                new AssaultRadio
                {
                    _calls = new()
                    {
                        [PhaseManager.Phase.Staging] = "AlarmRaised",
                        [PhaseManager.Phase.Engaging] = "AssaultBegins",
                        [PhaseManager.Phase.Regrouping] = "AssaultEnds",
                    },
                }
            )
        );

    /// <summary>
    /// Each player is a team of his own, so KillScore counts his kills alone. The queue has no arm
    /// of its own in Contest's ScoreKeeper switch and takes the last one.
    /// </summary>
    public static Entry<NetworkObject> DeathMatchMode { get; } =
        new(() =>
            Contest(
                Queues.OrionDeathMatch,
                "MODE_DEATH_MATCH",
                music: "",
                respawnSeconds: 4,
                new IndividualTeamAssigner(),
                new PlayerHasEnoughKillsMatchEndCondition { _minimumKills = 20 }
            )
        );

    /// <summary>
    /// Kills add up for the team through KillScore, and 40 of them end the match. The prefix
    /// "Quarry" turns the mood AssaultLoop into the clip QuarryAssaultLoop.
    /// </summary>
    public static Entry<NetworkObject> TeamDeathMatchMode { get; } =
        new(() =>
            Contest(
                Queues.OrionTeamDeathMatch,
                "MODE_TEAM_DEATH_MATCH",
                music: "Quarry",
                respawnSeconds: 4,
                new EqualTeamAssigner(),
                new MatchmakingTeamAssigner(),
                new ScoreAchievedMatchEndCondition { _maxScore = 40 }
            )
        );

    /// <summary>Two crews steal from each other's safe. The safe's content is the score.</summary>
    public static Entry<NetworkObject> CashGrabMode { get; } =
        new(() =>
            Contest(
                Queues.OrionCashGrab,
                "MODE_CASH_GRAB",
                music: "Auction",
                respawnSeconds: 5,
                new EqualTeamAssigner(),
                new MatchmakingTeamAssigner(),
                new ScoreAchievedMatchEndCondition { _maxScore = 2_500_000 },
                new InitializeCashGrabSafesOnMatchStarted(),
                new DropLootInventoryOnDeath()
            )
        );

    /// <summary>A point for each kill by a member of the team.</summary>
    public static Entry<Score> KillScore { get; } = new(() => ScoreOf(nameof(KillScore), Signal.Kill));

    /// <summary>What is in the team's safe.</summary>
    public static Entry<Score> CashScore { get; } = new(() => ScoreOf(nameof(CashScore), Signal.WorthSecured));

    /// <summary>What the modes add to the templates that a match can spawn.</summary>
    public static PackagedTemplate[] Templates =>
        [
            PackagedTemplate.Of(TutorialHeistMatchMode.Reference),
            PackagedTemplate.Of(HeistMatchMode.Reference),
            PackagedTemplate.Of(DeathMatchMode.Reference),
            PackagedTemplate.Of(TeamDeathMatchMode.Reference),
            PackagedTemplate.Of(CashGrabMode.Reference),
            PackagedTemplate.Of(KillScore.Reference),
            PackagedTemplate.Of(CashScore.Reference),
        ];

    /// <summary>
    /// Events run through the parts in the reverse of the order in which they are built: the
    /// listener hears the signal, its tracker counts it in a networked value, and a change of that
    /// value reaches the score. Each part needs a reference to the next, so the score has to exist
    /// first.
    /// </summary>
    private static Score ScoreOf(string name, Signal counted)
    {
        var root = new SceneObject(name);
        root.Add<NetworkObject>();
        var team = root.Add<TeamOwner>();
        var score = root.Add<Score>();
        root.Add(new NetworkedGenericGameEventTracker { _networkValueChangeHandlers = [score] });
        // The team owner on the same object ties the listener to one team, so one template serves
        // every team that a ScoreKeeper makes a score for.
        root.Add(new GenericGameEventListener { _teamOwner = team, _genericGameEventTracker = counted.Tracker() });
        return score;
    }

    /// <param name="assaults">How long the police keep at it.</param>
    private static NetworkObject Heist(
        string queue,
        MatchMode matchMode,
        PhaseManager assaults,
        params Component[] rules
    )
    {
        // Has to come first: it makes the object that all the rest is added to, with the network
        // object that is returned at the end.
        var mode = Mode(queue, matchMode);
        // The delay grows with distance: at 0.3 seconds per metre, somebody 20 metres away is
        // alerted after 6 seconds.
        mode.Add(
            new GlobalHeistAlertness
            {
                _delayAlertSecondsPerMeter = 0.3f,
                _alarmSoundBankAsset = Sounds.MachineSounds.Alarm.Value,
                _alarmLoopCount = 7,
            }
        );
        // Comes from the entry, since the tutorial and the crew's heist differ in it. Fields that
        // the entry leaves out keep the defaults of PhaseManager.
        mode.Add(assaults);
        mode.Add<TicketManager>();
        mode.Add<HeatManager>();
        mode.Add<SquadManager>();
        mode.Add<RefillEmptyFirearms>();
        mode.AddStash();
        // The whole crew is one team, so it wins or loses together and the entries pass no team
        // assigner of their own.
        mode.Add<SameTeamAssigner>();
        mode.Add<ObjectivesSpawnedMatchStartCondition>();
        mode.Add<ObjectivesCompleteMatchEndCondition>();
        mode.Add<NoHeisterRemainingMatchEndCondition>();
        mode.Add<DespawnDeadNonPlayerCharacters>();
        // The payout and safe rewards added below depend on who has won, hence the explicit order.
        mode.Add(new PopulateHeistWinningTeams { ExecutionOrder = WinnersFirst });
        mode.Add<PopulateHeistPayoutRewards>();
        mode.Add(new PopulateHeistSafeRewards { _winAmount = 1 });
        // The instances are made inside the entry's factory, so each mode gets its own. Do not
        // share one between two entries, for a component belongs to one object.
        Array.ForEach(rules, rule => mode.Add(rule));
        return mode.Require<NetworkObject>();
    }

    /// <summary>Lets the crew fall from there on without losing.</summary>
    private static NetworkObject StartingAgain(this NetworkObject mode, int completedObjectives, Pose place)
    {
        var start = mode.SceneObject.AddChild("Checkpoint").Transform;
        start.LocalPose = place;
        // A zero-based index is also the number of objectives that come before it, so the index of
        // ClearYard can be passed as the completed count: at index 3, objectives 0 to 2 are done.
        mode.SceneObject.Add(new Checkpoint { _completedObjectives = completedObjectives, _place = start });
        return mode;
    }

    /// <param name="music">What the names of its moods begin with.</param>
    /// <param name="respawnSeconds">From a death to the return.</param>
    private static NetworkObject Contest(
        string queue,
        string description,
        string music,
        float respawnSeconds,
        params Component[] rules
    )
    {
        // Only the description and the versus flag are set here; Mode fills in the category and
        // the behaviour tree from the queue.
        var mode = Mode(queue, new() { _playerVersusPlayer = true, _matchModeDescription = description });
        mode.Add<DelayMatchStartCondition>();
        mode.Add<WaitForPlayersMatchStartCondition>();

        // Long enough to see oneself fall, and short enough to read who did it before one is back.
        var killer = mode.Add(new SpectateKiller { _spectateWaitTime = 1.2f });
        // SpectateKiller brings extra time of its own, which is taken off so that the whole way
        // from death to return stays respawnSeconds: an extra of 1.5 would leave 2.5 of 4 seconds.
        // respawnSeconds must exceed the extra, or the duration turns negative.
        mode.Add(new RespawnDeadPlayers { _respawnDuration = respawnSeconds - killer.ExtraRespawnTime });
        mode.Add(new RespawnInvulnerability { _invulnerabilityTime = 2 });
        // Goes by the queue's name and not its category, so a new contest gets KillScore and a
        // lead of 16 unless it has its own arm. Leads only make sense beside the score that ends
        // the match: 250,000 of 2,500,000 in a cash grab, 6 of 40 for teams, 16 of 20 in a death
        // match.
        mode.Add(
            queue switch
            {
                Queues.OrionCashGrab => new ScoreKeeper { _scorePrefab = CashScore.Value, _comfortableLead = 250_000 },
                Queues.OrionTeamDeathMatch => new ScoreKeeper { _scorePrefab = KillScore.Value, _comfortableLead = 6 },
                // With less, a good player would win it every time.
                _ => new ScoreKeeper { _scorePrefab = KillScore.Value, _comfortableLead = 16 },
            }
        );
        // Makes eleven names: the intro, three rounds of assault, control and anticipation, and
        // one more assault loop for the end. Every prefix that an entry passes needs clips for all
        // four moods, as the names are only put together here.
        mode.Add(
            new PvpMusicScheduler
            {
                _clips =
                [
                    $"{music}AssaultIntro",
                    .. Enumerable
                        .Repeat((string[])["AssaultLoop", "ControlLoop", "AnticipationLoop"], MusicRounds)
                        .SelectMany(static round => round)
                        .Select(mood => music + mood),
                    $"{music}AssaultLoop",
                ],
            }
        );
        // Reads the scores that ScoreKeeper keeps, and has to be done before the queue's rewards
        // from Mode are shared out.
        mode.Add(new PopulateWinningTeamsBasedOnScore { ExecutionOrder = WinnersFirst });
        Array.ForEach(rules, rule => mode.Add(rule));
        return mode.Require<NetworkObject>();
    }

    /// <summary>
    /// Returns the scene object rather than its network object, so that Heist and Contest can go on
    /// adding to it.
    /// </summary>
    private static SceneObject Mode(string queueName, MatchMode matchMode)
    {
        // An unknown name gives null here and fails on the next line, so a mode cannot be built
        // for a queue that does not exist.
        var queue = Queues.Find(queueName)!;
        var mode = new SceneObject($"{queue.Mode}Mode");
        // Writes into the instance that the caller made: a category or tree set there is
        // overwritten, while its other fields stay.
        matchMode._matchModeCategory = queue.Mode;
        // The last arm takes in both kinds of death match, and any new category until it gets bots
        // of its own.
        matchMode._aiBehaviourTree = queue.Mode switch
        {
            MatchModeCategory.Heist => Bots.Crew.Value,
            MatchModeCategory.CashGrab => Bots.CashGrabber.Value,
            _ => Bots.Rival.Value,
        };
        mode.Add<NetworkObject>();
        mode.Add(matchMode);
        mode.Add<MatchTimer>();
        mode.Add<KillFeed>();
        mode.Add<SetPiecesSpawnedMatchStartCondition>();
        mode.Add<BuildNavMeshStartCondition>();
        mode.Add<WaitForTeamAssignmentMatchStartCondition>();
        mode.Add<NoConnectedPlayersMatchEndCondition>();
        mode.Add<PopulateGameplayStatistics>();
        mode.Add<ResetCooldownAbilitiesOnMatchStarted>();
        mode.Add<SpectateLocalPlayersOnMatchStarted>();
        mode.Add<Arrival>();
        // With friends left to watch, a dead heister follows a teammate. Contests leave this out
        // and add SpectateKiller instead.
        if (queue.IsHeist)
        {
            mode.Add<SpectateTeammateOnDeath>();
            mode.Add<DisableHeisterComponentsOnDeath>();
        }

        // One component for each reward of the queue, so a queue without rewards adds none, and a
        // change of pay is made in Queues and not here.
        foreach (var (item, win, lose) in queue.Rewards)
        {
            mode.Add(
                new PopulatePvPSafeRewards
                {
                    _safeId = item,
                    _winAmount = win,
                    _loseAmount = lose,
                }
            );
        }

        // Picks the scoreboard's columns by category, so modes of one category show the same ones.
        ScoreTemplates.AddTo(mode, queue.Mode);
        return mode;
    }
}
