using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Rows of numbers, by their names.</summary>
public class StatCollectionPresenter : CollectionPresenter<StatModel, StatPresenter>;

/// <summary>Lines of text come after the numbers.</summary>
public sealed class AbilityStatsCollectionPresenter : StatCollectionPresenter
{
    public override int Compare(StatModel? x, StatModel? y) =>
        (x?.descriptionOnly ?? false).CompareTo(y?.descriptionOnly ?? false);
}
