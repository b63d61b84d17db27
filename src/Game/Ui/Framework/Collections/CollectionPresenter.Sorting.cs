/*
 * Puts the elements in display order in the parent. ScheduleSort enters the presenter for the UI's
 * next rebuild, which calls Rebuild; that sorts a copy of the elements in the PreLayout stage,
 * before the layout reads the order of the children. PlaceInOrder then hands the parent its new
 * order, and Reset uses it too. The three collections are buffers kept for reuse and are empty
 * between calls.
 */
using System.Runtime.InteropServices;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI;

public abstract partial class CollectionPresenter<TModel, TSubPresenter> : IComparer<TModel>, ICanvasElement
{
    /// <summary>
    /// Enumerations are named separately because they implement only the non-generic IComparable,
    /// though the default comparer can order them.
    /// </summary>
    private static readonly bool HasOwnOrder =
        typeof(TModel).IsEnum || typeof(TModel).IsAssignableTo(typeof(IComparable<TModel>));

    private readonly List<Element> _sorted = [];
    private readonly List<SceneObject> _siblings = [];
    private readonly HashSet<SceneObject> _placed = [];
    private Comparison<Element>? _displayOrder;

    /// <summary>The models' own order, if they have one. Those that compare equal stay in the order of their arrival.</summary>
    public virtual int Compare(TModel? x, TModel? y) =>
        HasOwnOrder ? Comparer<TModel>.Default.Compare(x, y) : (x as IComparable<TModel>)?.CompareTo(y) ?? 0;

    void ICanvasElement.Rebuild(CanvasStage stage)
    {
        if (stage != CanvasStage.PreLayout)
        {
            return;
        }

        _sorted.Clear();
        _sorted.AddRange(_elements.Values);
        _sorted.Sort(_displayOrder ??= DisplayOrder);
        PlaceInOrder(_sorted);
        _sorted.Clear();
    }

    /// <summary>For an order that depends on something other than the models' own signals.</summary>
    protected void ScheduleSort() => Application.Ui.Rebuilds.Add(this);

    /// <summary>
    /// List.Sort is not stable, so the arrival number decides between equals: of arrivals 3 and 7,
    /// 3 comes first.
    /// </summary>
    private int DisplayOrder(Element left, Element right) =>
        Compare(left.Model, right.Model) is not 0 and var order ? order : left.Arrival.CompareTo(right.Arrival);

    /// <summary>The parent's other children follow the elements, in the order that they had.</summary>
    private void PlaceInOrder(List<Element> elements)
    {
        if (elements.Count == 0 || _subPresenterParent.SceneObject is not { IsDoomed: false } parent)
        {
            return;
        }

        foreach (var element in elements)
        {
            // An element that has been moved to another parent is left where it is.
            if (element.Instance.SceneObject.Parent == parent)
            {
                _siblings.Add(element.Instance.SceneObject);
            }
        }

        // Four elements under a parent of five children leave one to add; with equal counts there
        // is nothing to look for.
        if (_siblings.Count < parent.Children.Length)
        {
            AddOtherChildren(parent);
        }

        // The span reads the list's own storage, so _siblings must not change before this returns.
        parent.ReorderChildren(CollectionsMarshal.AsSpan(_siblings));
        _siblings.Clear();
    }

    private void AddOtherChildren(SceneObject parent)
    {
        _placed.UnionWith(_siblings);
        foreach (var child in parent.Children)
        {
            if (!_placed.Contains(child))
            {
                _siblings.Add(child);
            }
        }

        _placed.Clear();
    }
}
