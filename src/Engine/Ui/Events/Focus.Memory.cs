namespace Engine.Ui;

public sealed partial class Focus
{
    /// <summary>Where the player was on screens that he has left, the latest last. Each has one place at most.</summary>
    private readonly List<Selectable> _left = [];

    /// <summary>Whether the back key was the last with which he has gone anywhere.</summary>
    private bool _isGoingBack;

    internal void Forget(Selectable control) => _left.Remove(control);

    private void Remember(Selectable control)
    {
        var view = control.SceneObject.GetInParents<UiView>();
        _left.RemoveAll(other => other.SceneObject.GetInParents<UiView>() == view);
        _left.Add(control);
    }

    /// <summary>
    /// On a screen to which the player has gone back, goes to his place there and forgets what he has left since then. By any
    /// other way he comes for something new, unless the place has only been away for a moment.
    /// </summary>
    private bool ReturnToLeft()
    {
        if (_left.FindLast(IsInReach) is not { } place)
        {
            return false;
        }

        if (!_isGoingBack && (place != _left[^1] || Default() is not null))
        {
            _left.RemoveAll(IsInReach);
            return false;
        }

        Selected = place;
        var index = _left.IndexOf(place);
        _left.RemoveRange(index, _left.Count - index);
        return true;
    }
}
