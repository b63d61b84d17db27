using System.Reactive;
using System.Reactive.Linq;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Match;

public enum TeamComparison
{
    Unknown = 0,
    FriendlyTeam = 1,
    EnemyTeam = 2,
}

/// <summary>One team's table. The player's own sorts before the enemies'.</summary>
public sealed class ScoreboardModel : IComparable<ScoreboardModel>, IHaveSortObservable
{
    public ReactiveCollection<PlayerOrBotModel> PlayerOrBotModels { get; } = [];
    public ReactiveCollection<IScoreboardColumnModel> ScoreboardColumns { get; } = [];
    public ReactiveProperty<TeamComparison> TeamComparison { get; } = new();

    /// <summary>Adds a row, and returns its index.</summary>
    public int AddPlayer()
    {
        PlayerOrBotModels.Add(new(PlayerOrBotModels.Count));
        return PlayerOrBotModels.Count - 1;
    }

    /// <summary>The cell of a score in a row. Throws if the score's column holds another type.</summary>
    public ReactiveProperty<T> GetScoreProperty<T>(ScoreBehaviour<T> score, int row)
    {
        if (FindColumn<T>(score.HeaderKey) is not { } column)
        {
            ScoreboardColumns.Add(column = new(score.HeaderKey, score.SortOrder));
        }

        return column.GetScoreProperty(row);
    }

    /// <summary>A column's values for the players that have one of the accounts, in the order of their rows.</summary>
    public IEnumerable<(MasterPlayerAccountId Account, T Score)> GetScores<T>(
        LocalisationKey columnKey,
        IReadOnlyDictionary<CommonEntityKey, MasterPlayerAccountId> accounts
    )
    {
        foreach (var cell in FindColumn<T>(columnKey)?.Scores ?? [])
        {
            if (PlayerOrBotModels[cell.Index].PlayerEntityKey.Value is { } key && accounts.TryGetValue(key, out var id))
            {
                yield return (id, cell.Score.Value);
            }
        }
    }

    public int CompareTo(ScoreboardModel? other) =>
        other is null ? 1 : TeamComparison.Value - other.TeamComparison.Value;

    public IObservable<Unit> GetSortRequiredObservable() => TeamComparison.Select(_ => Unit.Default);

    private ScoreboardColumnModel<T>? FindColumn<T>(LocalisationKey key) =>
        (ScoreboardColumnModel<T>?)ScoreboardColumns.FirstOrDefault(column => column.LocalisationKey == key);
}
