using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.Match;

public interface IScoreboardColumnModel : IComparable<IScoreboardColumnModel>
{
    /// <summary>The text key of the column's header.</summary>
    LocalisationKey LocalisationKey { get; }
    int SortOrder { get; }
}

/// <summary>A column of counts (<see cref="int"/>) or of ratios (<see cref="float"/>).</summary>
public sealed class ScoreboardColumnModel<T>(LocalisationKey headerKey, int sortOrder) : IScoreboardColumnModel
{
    public LocalisationKey HeaderKey => headerKey;
    public LocalisationKey LocalisationKey => headerKey;
    public int SortOrder => sortOrder;

    /// <summary>A cell for each row, up to the last that has a score.</summary>
    public ReactiveCollection<ScoreboardCell<T>> Scores { get; } = [];

    public ReactiveProperty<T> GetScoreProperty(int row)
    {
        while (Scores.Count <= row)
        {
            Scores.Add(new(Scores.Count));
        }

        return Scores[row].Score;
    }

    public int CompareTo(IScoreboardColumnModel? other) => other is null ? 1 : sortOrder.CompareTo(other.SortOrder);
}

public sealed class ScoreboardCell<T>(int index) : IComparable<ScoreboardCell<T>>
{
    /// <summary>The index of the cell's row.</summary>
    public int Index => index;
    public ReactiveProperty<T> Score { get; } = new();

    public int CompareTo(ScoreboardCell<T>? other) => other is null ? 1 : index.CompareTo(other.Index);
}
