using System.Reactive;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>A model whose place in a sorted list can change while it is shown.</summary>
public interface IHaveSortObservable
{
    IObservable<Unit> GetSortRequiredObservable();
}
