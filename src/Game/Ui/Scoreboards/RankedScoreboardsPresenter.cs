/*
 * Keeps ranked copies of the given scoreboards in _tables and shows those, so the source boards
 * are never reordered. BindInternal ranks once; after that LateUpdate compares a hash of the
 * contents and calls Rank again when it differs. Rank decides whether the boards merge and has
 * Fill write each table in place. Scores live in the columns by row index, so Fill must move a
 * player and his scores to the same place.
 */
using System.Reactive.Disposables;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>
/// Shows scoreboards with the best player of each first. Where everybody is a team of his own they make one table.
/// The player's own row is marked.
/// </summary>
public sealed class RankedScoreboardsPresenter : ComponentPresenter<IReadOnlyReactiveCollection<ScoreboardModel>>
{
    [Serialized]
    internal ScoreboardCollectionPresenter _tablesPresenter = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    /// <summary>
    /// The tables are reused from one ranking to the next, so their presenters stay bound and just
    /// receive new values.
    /// </summary>
    private readonly ReactiveCollection<ScoreboardModel> _tables = [];
    /// <summary>
    /// Null while nothing is bound, which keeps LateUpdate from ranking.
    /// </summary>
    private IReadOnlyReactiveCollection<ScoreboardModel>? _boards;
    private int _shownContents;
    private bool _isMerged;

    public override IEnumerable<IDisposable> BindInternal(IReadOnlyReactiveCollection<ScoreboardModel> model)
    {
        // Fill only adds and overwrites, so tables left from an earlier model would keep its
        // columns and rows.
        _tables.Clear();
        Rank(_boards = model);
        return
        [
            Disposable.Create(() => _boards = null),
            _tablesPresenter.Bind<IReadOnlyReactiveCollection<ScoreboardModel>>(_tables),
        ];
    }

    // Looked at only while it is shown, so that a closed score screen costs nothing at a kill.
    protected override void LateUpdate()
    {
        if (_boards is not null && ContentsOf(_boards) != _shownContents)
        {
            Rank(_boards);
        }
    }

    /// <summary>
    /// Team, names and scores enter the hash in order, so two players swapping scores count as a
    /// change. HashCode is seeded per process, so the value is good only for comparing within one
    /// run.
    /// </summary>
    private static int ContentsOf(IReadOnlyReactiveCollection<ScoreboardModel> boards)
    {
        var contents = new HashCode();
        for (var index = 0; index < boards.Count; index++)
        {
            var board = boards[index];
            contents.Add(board.TeamComparison.Value);
            for (var row = 0; row < board.PlayerOrBotModels.Count; row++)
            {
                contents.Add(board.PlayerOrBotModels[row].PlayerEntityKey.Value.HasValue);
                contents.Add(board.PlayerOrBotModels[row].BotName.Value);
                for (var column = 0; column < board.ScoreboardColumns.Count; column++)
                {
                    contents.Add(ScoreIn(board.ScoreboardColumns[column], row));
                }
            }
        }

        return contents.ToHashCode();
    }

    /// <summary>
    /// A missing column, a row beyond the column's scores or another column type gives 0, so
    /// ranking needs no checks of its own.
    /// </summary>
    private static float ScoreIn(IScoreboardColumnModel? column, int row) =>
        column switch
        {
            ScoreboardColumnModel<int> counts when row < counts.Scores.Count => counts.Scores[row].Score.Value,
            ScoreboardColumnModel<float> ratios when row < ratios.Scores.Count => ratios.Scores[row].Score.Value,
            _ => 0,
        };

    /// <summary>
    /// Scores travel as float. Whole numbers up to 16,777,216 survive that exactly, so the cast
    /// back to int loses nothing below it.
    /// </summary>
    private static void SetScore(IScoreboardColumnModel column, int row, float score)
    {
        if (column is ScoreboardColumnModel<float> ratios)
        {
            ratios.GetScoreProperty(row).Value = score;
        }
        else
        {
            ((ScoreboardColumnModel<int>)column).GetScoreProperty(row).Value = (int)score;
        }
    }

    private void Rank(IReadOnlyReactiveCollection<ScoreboardModel> boards)
    {
        _shownContents = ContentsOf(boards);
        // Four boards with one player each become one table, while boards with one and three
        // players stay apart. An empty board does not prevent merging, and a single board never
        // counts as merged.
        var isMerged = boards.Count > 1 && boards.All(board => board.PlayerOrBotModels.Count <= 1);
        if (isMerged != _isMerged)
        {
            // The same table would now stand for other boards, so the old ones cannot be filled
            // further.
            _tables.Clear();
        }

        _isMerged = isMerged;
        List<ScoreboardModel[]> groups = isMerged
            ?
            [
                [.. boards],
            ]
            : [.. boards.Select(board => new[] { board })];
        foreach (var (index, group) in groups.Index())
        {
            if (index == _tables.Count)
            {
                _tables.Add(new());
            }

            Fill(_tables[index], group);
        }
    }

    /// <summary>By the first column, and among equals by the least in the second.</summary>
    private void Fill(ScoreboardModel table, ScoreboardModel[] boards)
    {
        table.TeamComparison.Value = _isMerged ? TeamComparison.Unknown : boards[0].TeamComparison.Value;
        // Columns are matched by SortOrder. The first board that has one decides its key and
        // number type, and merged boards with equal columns yield each just once.
        foreach (var column in boards.SelectMany(board => board.ScoreboardColumns))
        {
            if (Find(table, column.SortOrder) is null)
            {
                table.ScoreboardColumns.Add(
                    column is ScoreboardColumnModel<float>
                        ? new ScoreboardColumnModel<float>(column.LocalisationKey, column.SortOrder)
                        : new ScoreboardColumnModel<int>(column.LocalisationKey, column.SortOrder)
                );
            }
        }

        // The 0 and 1 are SortOrder values, not positions. Players with 10 and 3, and with 10 and
        // 1, rank the second one first; full ties keep the boards' order, as LINQ's sort is
        // stable. Player.Index is the row in the source board, where his scores are.
        var ranked = boards
            .SelectMany(board => board.PlayerOrBotModels.Select(player => (Board: board, Player: player)))
            .OrderByDescending(entry => ScoreIn(Find(entry.Board, 0), entry.Player.Index))
            .ThenBy(entry => ScoreIn(Find(entry.Board, 1), entry.Player.Index));
        foreach (var (place, (board, player)) in ranked.Index())
        {
            var row = table.PlayerOrBotModels[place < table.PlayerOrBotModels.Count ? place : table.AddPlayer()];
            (row.PlayerEntityKey.Value, row.BotName.Value) = (player.PlayerEntityKey.Value, player.BotName.Value);
            // In a merged table each board holds at most one player, so the friendly board's row
            // is the player's own. Elsewhere teammates are friendly too and the key decides; bots
            // have none, and without a local profile no row is marked.
            row.IsMarked.Value =
                board.TeamComparison.Value == TeamComparison.FriendlyTeam
                && (
                    _isMerged
                    || (
                        player.PlayerEntityKey.Value is { } key
                        && key == _globalModel.LocalPlayerProfileModel.Value?.Entity
                    )
                );
            foreach (var column in table.ScoreboardColumns)
            {
                // Reads at the player's row in his own board and writes at his new place. A column
                // that his board lacks becomes 0.
                SetScore(column, place, ScoreIn(Find(board, column.SortOrder), player.Index));
            }
        }

        static IScoreboardColumnModel? Find(ScoreboardModel board, int sortOrder) =>
            board.ScoreboardColumns.FirstOrDefault(column => column.SortOrder == sortOrder);
    }
}
