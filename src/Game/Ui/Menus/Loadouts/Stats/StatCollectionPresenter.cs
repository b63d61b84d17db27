/*
 * Sorts stat rows so that descriptions follow numbers.
 */
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Rows of numbers, and then lines of text.</summary>
public sealed class StatCollectionPresenter : CollectionPresenter<StatModel, StatPresenter>
{
    /// <summary>
    /// False sorts before true, and a null row counts as a number. Rows of the same kind keep the
    /// base order.
    /// </summary>
    public override int Compare(StatModel? x, StatModel? y) =>
        (x?.descriptionOnly ?? false).CompareTo(y?.descriptionOnly ?? false) is not 0 and var order
            ? order
            : base.Compare(x, y);
}
