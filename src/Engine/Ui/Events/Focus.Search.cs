using Engine.Mathematics;
using Engine.Scenes;

namespace Engine.Ui;

public sealed partial class Focus
{
    private readonly List<Selectable> _candidates = [];

    /// <summary>How far it is to a control in a direction; what lies straight ahead beats what is nearer but aside.</summary>
    private static float Effort(Rect from, Rect to, Direction direction)
    {
        var (along, across) = ((int)direction.Axis, 1 - (int)direction.Axis);
        var offset = to.Center - from.Center;
        var gap = Vector2.Abs(offset) - (from.Size + to.Size) / 2;
        var isAhead =
            offset[along] * direction.Sign > 0 && gap[along] > -Math.Min(from.Size[along], to.Size[along]) / 2;
        return isAhead
            ? gap[along] + 4 * Math.Max(0, gap[across]) + Math.Abs(offset[across]) / 100
            : float.PositiveInfinity;
    }

    /// <summary>Whether it is further aside than up, so that a bar straight above may well be meant instead.</summary>
    private static bool IsAsideOfTheWayUp(Rect from, Rect to, Direction direction) =>
        direction is { Axis: Axis.Vertical, Sign: > 0 }
        && Math.Max(from.Min.X - to.Max.X, to.Min.X - from.Max.X) > Math.Max(0, to.Min.Y - from.Max.Y);

    private Selectable? Neighbour(Selectable from, Direction direction)
    {
        if (from.Neighbour(direction) is { } named && IsInReach(named))
        {
            return named;
        }

        if (!from.FindsNeighbours)
        {
            return null;
        }

        // A list is walked to its end before the focus leaves it, though its next entry may be out of sight; then its
        // screen, before that leaves for a bar that lies over all of them.
        var (list, view) = (from.SceneObject.GetInParents<ScrollView>(), from.SceneObject.GetInParents<UiView>());
        return (list is null ? null : Nearest(from, direction, list, view))
            ?? (view is null ? null : Nearest(from, direction, null, view))
            ?? Nearest(from, direction, null, null);
    }

    private Selectable? Nearest(Selectable from, Direction direction, ScrollView? within, UiView? view)
    {
        var (start, least) = (from.RectTransform.ScreenRect, float.PositiveInfinity);
        Selectable? nearest = null;
        foreach (var control in Controls)
        {
            if (
                control == from
                || !control.IsFocusable
                || (view is not null && !control.SceneObject.IsWithin(view.SceneObject))
            )
            {
                continue;
            }

            var (place, list) = (control.RectTransform.ScreenRect, control.SceneObject.GetInParents<ScrollView>());
            var counts =
                within is not null ? list == within
                : view is not null && IsAsideOfTheWayUp(start, place, direction) ? false
                : list?.Viewport.ScreenRect.Overlaps(place) != false;
            if (counts && Effort(start, place, direction) is var effort && effort < least && IsInReach(control))
            {
                (nearest, least) = (control, effort);
            }
        }

        return nearest;
    }

    /// <summary>What the screen offers as the next step.</summary>
    private Selectable? Default()
    {
        CollectCandidates();
        return _candidates.Find(static control => control.IsDefault);
    }

    /// <param name="near">In pixels, where the focus was. It stays thereabouts if the screen offers no next step.</param>
    private Selectable? First(Vector2? near = null)
    {
        if (TopModal?.FirstSelected is { } named && IsInReach(named))
        {
            return named;
        }

        CollectCandidates();
        return _candidates.Find(static control => control.IsDefault)
            ?? _candidates.MinBy(control =>
                (
                    control.IsCostly,
                    near is { } place ? Vector2.DistanceSquared(control.RectTransform.ScreenRect.Center, place) : 0
                )
            );
    }

    private Selectable? InTabOrder(int step)
    {
        CollectCandidates();
        var index = Selected is null ? -1 : _candidates.IndexOf(Selected);
        return index < 0 ? First() : _candidates[(index + step + _candidates.Count) % _candidates.Count];
    }

    private void CollectCandidates()
    {
        _candidates.Clear();
        foreach (var canvas in _ui.Canvases)
        {
            if (canvas.Root == canvas)
            {
                Collect(canvas.SceneObject);
            }
        }

        void Collect(SceneObject sceneObject)
        {
            if (sceneObject.Get<Selectable>() is { IsFocusable: true } control && IsInReach(control))
            {
                _candidates.Add(control);
            }

            foreach (var child in sceneObject.Children)
            {
                if (child.IsActive)
                {
                    Collect(child);
                }
            }
        }
    }
}
