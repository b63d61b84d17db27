/*
 * Builds gallery entries for the screens of a match: intro, countdown, objective, fight, death,
 * scoreboards and results. Each row of the state table becomes an entry, and Show prepares the
 * stage in the level's lobby before handing it to the row's function. These functions run no
 * match; they find presenters under the HUD and fill their models or call their methods directly.
 * The shared list of names gives the players, and a name's position in it decides its side, and in
 * the kill feed also who the local player is.
 */
using Content.Baking;
using Content.Levels;
using Content.Matches;
using Content.Rigs;
using Content.Stats;
using Content.Ui;
using Engine.Async;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using Support;

namespace Gallery.Hud;

/// <summary>What tells the course of a match, from the wait for the players to the result.</summary>
internal static class MatchScreenEntries
{
    /// <summary>
    /// Order matters. Indices 0 to 3 are friendly and 4 to 7 are not, index 0 is the local player
    /// in the kill feed, and TeamScores cuts the list into two teams of four.
    /// </summary>
    private static readonly string[] Names =
    [
        "Nightjar",
        "Mrs Marlinspike",
        "夜鷹",
        "Bram",
        "Коростель",
        "Tallow",
        "Quince",
        "Pim",
    ];

    /// <summary>
    /// Several rows share a function and differ only in its arguments. Defeat passes null for the
    /// scores while Draw passes a pair, so the result screen is seen with and without them.
    /// </summary>
    private static readonly (string Name, double At, Action<HudStage> Show)[] States =
    [
        ("Intro", 0.5, Intro),
        ("Countdown", 1.3, stage => Countdown(stage).Forget()),
        ("Objective", 1.5, Objective),
        ("Fight", 0.6, stage => Fight(stage, new(245, false))),
        ("Overtime", 0.3, stage => Fight(stage, new(8, true))),
        ("Killed", 0.6, stage => Fallen(stage, SpectationType.Killer)),
        ("Watching", 0.6, stage => Fallen(stage, SpectationType.Teammate)),
        ("Scores", 0.6, Scores),
        ("TeamScores", 0.6, TeamScores),
        ("Victory", 2.4, Victory),
        ("Defeat", 2.4, stage => Find<MatchEndResultsScreenPresenter>(stage).Show(MatchOutcome.Defeat, null)),
        ("Draw", 2.4, stage => Find<MatchEndResultsScreenPresenter>(stage).Show(MatchOutcome.Tie, ("17", "17"))),
    ];

    [GalleryEntry]
    public static IEnumerable<Entry> All() =>
        States.Select(state => new Entry($"Match{state.Name}", stage => Show(stage, state.Show)) { At = state.At });

    private static async Task Show(Stage stage, Action<HudStage> state)
    {
        // Sets the application's language and gives the stage the same value, with English when
        // the device forces none.
        var hud = new HudStage(stage.Application.Ui.Language = stage.Application.Device.ForcedLanguage ?? "en");
        var place = stage.Add(Bank.Level.Value.Clone()).Find("Views")!.Find("Lobby")!.Transform;
        // The view's direction is levelled, so the camera looks straight ahead even if the view is
        // tilted.
        hud.Camera.Transform.Pose = new Pose(place.Position, Quaternion.LookRotation(place.Forward.Flat.Normalized));
        await Frame.Next();
        await Frame.Next();
        hud.Enter(CharacterState.Ready);
        // Runs last, on a HUD already in the Ready state; Fallen relies on this order when it
        // moves on to Dead.
        state(hud);
    }

    /// <summary>
    /// Returns the first match, hidden ones included, since many of these screens may be inactive
    /// until shown. Throws if the HUD has none.
    /// </summary>
    private static T Find<T>(HudStage stage)
        where T : Component => stage.Hud.SceneObject.GetAllInChildren<T>(includeInactive: true)[0];

    private static void Intro(HudStage stage)
    {
        var intro = Find<IntroScreenPresenter>(stage);
        intro.Show(MatchConfigs.OrionTeamDeathMatch.Value.MatchConfig, "MODE_TEAM_DEATH_MATCH");
        foreach (var (index, name) in Names.Index())
        {
            // The first four cards go to the left column and the rest to the right, by the same
            // split that marks them as friendly below.
            var card = stage.Services.Instantiate(
                HudIntro.PlayerCard.Value,
                (index < 4 ? intro._leftColumn : intro._rightColumn).SceneObject
            );
            // Stepping by 3 modulo 8 gives 0, 3, 6, 1, 4, 7, 2, 5: eight different portraits, not
            // in list order. The list of heisters must hold at least eight.
            card._portrait._iconPresenter._subPresenter.Bind(
                CharacterLooks.All[BackendData.Heisters.All[index * 3 % 8].Id.Value!].Value
            );
            card._playerName.Value = name;
            card.ShowSide(isFriendly: index < 4);
        }
    }

    private static async Task Countdown(HudStage stage)
    {
        var countdown = Find<MatchStartCountdownScreenPresenter>(stage);
        countdown.Cover();
        countdown.UpdateCountdownSeconds(4);
        // The count starts at 4 and drops to 3 after a delay of 1, so the change of number is
        // played too. The entry's At of 1.3 is larger than that delay.
        await Engine.Tweening.Tween.Call(1, () => countdown.UpdateCountdownSeconds(3)).ToTask();
    }

    private static void Victory(HudStage stage)
    {
        Find<MatchEndResultsScreenPresenter>(stage).Show(MatchOutcome.Victory, ("40", "34"));
        var banner = Find<ScorescreenView>(stage);
        // The banner is switched on by hand before it is given the winning team.
        banner.SceneObject.IsActive = true;
        banner.DisplayWinner([new(NetworkTeamId.MinimumCustomTeamId)]);
    }

    /// <summary>
    /// Shows the objective panel, a notification and an alert together. The model is filled before
    /// Bind, so the panel opens with its text and the count of 2 out of 3.
    /// </summary>
    private static void Objective(HudStage stage)
    {
        var (panel, model) = (Find<ObjectivePresenter>(stage), new LevelObjective.Model());
        (model.Description.Value, model.Icon.Value) = ("OBJECTIVE_CLEAR_YARD", Icons.Crosshair);
        (model.CurrentAmount.Value, model.AmountToComplete.Value) = (2, 3);
        panel.Bind(model);
        panel.StartOpenPanelTweener();
        Find<NotificationView>(stage)
            .Show(NotificationType.ObjectiveActivated, "OBJECTIVE_GET_BEHIND_COUNTER".Localise());
        Find<AlertView>(stage).CreatePlayerLeftAlert(Names[1]);
    }

    /// <summary>
    /// Serves both Fight and Overtime; only the time differs.
    /// </summary>
    private static void Fight(HudStage stage, MatchTimer.SimulationOutput time)
    {
        Find<MatchTimeRemainingView>(stage).Show(time);
        var scores = new ScoreKeeper.Model();
        // The local team and both scores are in place before the score presenter is bound, so it
        // meets finished values.
        stage.Services.Resolve<SimulationModel>().LocalPlayerTeam.Value = NetworkTeamId.Heisters;
        scores.ScoreLookup.Add(NetworkTeamId.Heisters, new() { Score = { Value = 12 } });
        scores.ScoreLookup.Add(new(4), new() { Score = { Value = 9 } });
        Find<MatchScorePresenter>(stage).Bind(scores);
        // Pairs of killer and victim as indices into Names, each across the two sides. (5, 2) is
        // Tallow killing an ally, and (6, 0) is Quince killing the local player.
        foreach (var (killer, victim) in new[] { (5, 2), (0, 4), (1, 7), (6, 0) })
        {
            stage
                .Services.Instantiate(HudKills.KillLine.Value, Find<KillFeedBinder>(stage).SceneObject)
                .Show(Party(killer), Party(victim));
        }

        static KillFeedPresenter.Party Party(int index) => new(Names[index], IsAlly: index < 4, IsPlayer: index == 0);
    }

    /// <summary>
    /// Fills the killer's and the team mate's details whatever the type, so one function serves
    /// both views and the type alone decides between them.
    /// </summary>
    private static void Fallen(HudStage stage, SpectationType type)
    {
        stage.Enter(CharacterState.Dead);
        var panel = Find<SpectationPresenter>(stage);
        panel.OnSpectationTypeChanged(type);
        // The respawn text, like the killer's portrait below, is activated by hand, so it does not
        // depend on its earlier state.
        panel._respawnText.SceneObject.IsActive = true;
        panel.UpdateKillerSpectationValues(Names[1], level: 14, "Drover");
        panel._killerPortrait.SceneObject.IsActive = true;
        panel._killerPortrait._iconPresenter._subPresenter.Bind(
            CharacterLooks.All[BackendData.Heisters.All[3].Id.Value!].Value
        );
        panel._weaponIcon.Show(FirearmLooks.All["Drover"].Value.IconSprite!);
        panel.UpdateTeammateSpectationValues(Names[1], level: 14);
        panel.UpdateRespawnTimer(3, isJammed: false);
    }

    /// <summary>
    /// Everyone plays for himself here, so each name gets a scoreboard and a team id of its own,
    /// counted up from the lowest custom one.
    /// </summary>
    private static void Scores(HudStage stage)
    {
        var facade = stage.Services.Resolve<ScoreboardFacade>();
        stage.Services.Resolve<SimulationModel>().LocalPlayerTeam.Value = NetworkTeamId.Heisters;
        foreach (var (index, name) in Names.Index())
        {
            var board = facade.GetScoreboard(new(NetworkTeamId.MinimumCustomTeamId + index));
            board.PlayerOrBotModels[board.AddPlayer()].BotName.Value = name;
            // Each board has a single player, so only row 0 is filled. Kills come out as 11, 0, 7,
            // 14, 3, 10, 17, 6 and deaths as 4 to 11: scattered, but the same on every run.
            ScoreboardColumnModel<int> kills = new("SCOREBOARD_HEADER_KILLS", 0),
                deaths = new("SCOREBOARD_HEADER_DEATHS", 1);
            (kills.GetScoreProperty(0).Value, deaths.GetScoreProperty(0).Value) = ((index * 7 + 11) % 18, index + 4);
            board.ScoreboardColumns.Add(kills);
            board.ScoreboardColumns.Add(deaths);
            var ratio = new ScoreboardColumnModel<float>("SCOREBOARD_HEADER_RATIO", 2);
            // Repeats the kills and deaths formulas and must change with them. The float divisor
            // keeps the fraction: index 0 gives 11 / 4 = 2.75, and index 7 gives 6 / 11, rounded
            // to 0.55.
            ratio.GetScoreProperty(0).Value = MathF.Round((index * 7 + 11) % 18 / (index + 4f), 2);
            board.ScoreboardColumns.Add(ratio);
        }

        ShowScores(stage, MatchConfigs.OrionDeathMatch, "MODE_DEATH_MATCH");
    }

    private static void TeamScores(HudStage stage)
    {
        var facade = stage.Services.Resolve<ScoreboardFacade>();
        stage.Services.Resolve<SimulationModel>().LocalPlayerTeam.Value = NetworkTeamId.Heisters;
        // Chunk(4) makes two teams of four, each with one board shared by its players.
        foreach (var (team, names) in Names.Chunk(4).Index())
        {
            var board = facade.GetScoreboard(new(NetworkTeamId.MinimumCustomTeamId + team));
            ScoreboardColumnModel<int> kills = new("SCOREBOARD_HEADER_KILLS", 0),
                downs = new("SCOREBOARD_HEADER_DOWNS", 1),
                deaths = new("SCOREBOARD_HEADER_DEATHS", 2);
            foreach (var name in names)
            {
                var row = board.AddPlayer();
                board.PlayerOrBotModels[row].BotName.Value = name;
                // Kills fall by 3 a row and the second team starts one lower: 13, 10, 7, 4 against
                // 12, 9, 6, 3. Deaths use whole-number division, so rows pair up: 3, 3, 4, 4 for
                // the first team.
                kills.GetScoreProperty(row).Value = 13 - team - 3 * row;
                downs.GetScoreProperty(row).Value = 5 + team + row;
                deaths.GetScoreProperty(row).Value = 3 + team + row / 2;
            }

            // The columns are added once per board, after the loop, because each holds the values
            // of all its rows.
            Array.ForEach([kills, downs, deaths], board.ScoreboardColumns.Add);
        }

        ShowScores(stage, MatchConfigs.OrionTeamDeathMatch, "MODE_TEAM_DEATH_MATCH");
    }

    /// <summary>
    /// Last step of both scoreboard states; the boards must be filled before it.
    /// </summary>
    private static void ShowScores(HudStage stage, Entry<MatchConfigAsset> match, LocalisationKey description)
    {
        var screen = Find<ScoreScreenPresenter>(stage);
        screen._title.SetLocalisationKey(match.Value.MatchConfig.MatchName);
        screen._description.SetLocalisationKey(description);
        // Fixed figures, equal to the first player's row in Scores: 11 kills and 4 deaths.
        screen._ownStats.UpdateKills(11);
        screen._ownStats.UpdateDeaths(4);
        screen.ToggleScoreScreen();
    }
}
