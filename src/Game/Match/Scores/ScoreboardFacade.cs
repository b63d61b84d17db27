/*
 * Remembers the board and row of each character and makes both on first demand. Names and scores
 * alike go through GetScoreboardIndex, so whichever arrives first makes the row and the other
 * finds it. CompareTeams marks the boards as friendly, enemy or unknown, both when the local
 * player's team changes and when a board is added. Readers follow the boards through the Model.
 */
using Engine.Net;
using Engine.Reactive;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>This peer's scoreboards, one for each team. They only grow: who leaves keeps his row.</summary>
public sealed class ScoreboardFacade : IProvideModelOutput<ScoreboardFacade.Model>, IDisposable
{
    private readonly Dictionary<NetworkTeamId, ScoreboardModel> _scoreboardLookup = new(2);
    /// <summary>
    /// The board and the row in it, by character. Entries are not removed, so a row index stays
    /// good; the 8 is a starting capacity, not a limit.
    /// </summary>
    private readonly Dictionary<NetworkId, (ScoreboardModel, int)> _scoreboardIndexLookup = new(8);
    private readonly ReactiveCollection<ScoreboardModel> _scoreboards = [];
    private readonly SimulationModel _simulationModel;
    private readonly ILogger _logger;
    private readonly IDisposable _subscription;
    private readonly Model _model;

    public ScoreboardFacade(SimulationModel simulationModel, ILogger logger)
    {
        (_simulationModel, _logger, _model) = (simulationModel, logger, new(_scoreboards));
        // The fields are set first, because CompareTeams reads _simulationModel and may run as
        // soon as the subscription is made.
        _subscription = simulationModel.LocalPlayerTeam.Subscribe(_ => CompareTeams());
    }

    public Model GetModel() => _model;

    public ScoreboardModel GetScoreboard(NetworkTeamId team)
    {
        if (!_scoreboardLookup.TryGetValue(team, out var board))
        {
            _scoreboardLookup[team] = board = new();
            // The board must be in the lookup by now, since the comparison walks the lookup. It is
            // published only afterwards, so that observers of the collection find its
            // TeamComparison set.
            CompareTeams();
            _scoreboards.Add(board);
        }

        return board;
    }

    /// <summary>A character keeps the row that he got first, whatever team he is in now.</summary>
    public (ScoreboardModel Board, int Row) GetScoreboardIndex(NetworkTeamId team, NetworkId character)
    {
        if (!_scoreboardIndexLookup.TryGetValue(character, out var place))
        {
            var board = GetScoreboard(team);
            // The team counts only here, on the character's first call. The first two characters
            // of a team get rows 0 and 1.
            _scoreboardIndexLookup[character] = place = (board, board.AddPlayer());
        }

        return place;
    }

    public void SetPlayer(NetworkTeamId team, NetworkId character, CommonEntityKey entityKey) =>
        Name(team, character, entityKey, "");

    public void SetBot(NetworkTeamId team, NetworkId character, string botName) => Name(team, character, null, botName);

    /// <summary>
    /// Called from the score's Spawned. Throws if the score is already linked, or if the column
    /// with its header key holds another type.
    /// </summary>
    public void RegisterScoreBehaviour<T>(ScoreBehaviour<T> score)
    {
        _logger.LogInformation("RegisterScoreBehaviour: {0}", score.SceneObject.Name);
        var (board, row) = GetScoreboardIndex(score.CharacterNetworkTeamId, score.CharacterNetworkId);
        score.LinkToProperty(board.GetScoreProperty(score, row));
    }

    public void Dispose() => _subscription.Dispose();

    /// <summary>
    /// Writes both values each time, so that a row which changes from bot to player, or back, keeps
    /// nothing of the former.
    /// </summary>
    private void Name(NetworkTeamId team, NetworkId character, CommonEntityKey? entityKey, string botName)
    {
        var (board, row) = GetScoreboardIndex(team, character);
        board.PlayerOrBotModels[row].PlayerEntityKey.Value = entityKey;
        board.PlayerOrBotModels[row].BotName.Value = botName;
    }

    /// <summary>
    /// While the local player's team is not valid, each board is Unknown. The value also orders the
    /// boards, friendly (1) before enemy (2).
    /// </summary>
    private void CompareTeams()
    {
        var own = _simulationModel.LocalPlayerTeam.Value;
        foreach (var (team, board) in _scoreboardLookup)
        {
            board.TeamComparison.Value =
                !own.IsValid ? TeamComparison.Unknown
                : team == own ? TeamComparison.FriendlyTeam
                : TeamComparison.EnemyTeam;
        }
    }

    public sealed class Model(IReadOnlyReactiveCollection<ScoreboardModel> scoreboards)
    {
        /// <summary>The match's scoreboards, in the order in which they were made.</summary>
        public IReadOnlyReactiveCollection<ScoreboardModel> Scoreboards => scoreboards;
    }
}
