using Engine.Scenes;
using Engine.Time;

namespace Engine.Ui;

/// <summary>Shows popups one after another. A popup that is shown directly passes it by.</summary>
public sealed class PopupQueue
{
    private readonly List<Popup> _waiting = [];

    // After the waits and before the transitions: whoever waits for the slot to come free sees it free for a frame.
    public PopupQueue() => Application.Current.Loop.On(FramePhase.LateUpdate, ShowNext);

    /// <summary>The popup whose turn it is. Others may clear or take the slot; it is freed when its popup has hidden.</summary>
    public Popup? Current
    {
        get => field.OrNull();
        set;
    }

    /// <summary>Shows the popup now if nothing is before it, else when its turn comes.</summary>
    public void Enqueue(Popup popup, bool atFront = false)
    {
        Withdraw(popup);
        _waiting.Insert(atFront ? 0 : _waiting.Count, popup);
        if (_waiting[0] == popup)
        {
            ShowNext();
        }
    }

    /// <summary>Brings back a popup that was set aside: now if the screen is free or still its own, else next.</summary>
    public void Restore(Popup popup)
    {
        if (Current == popup)
        {
            popup.Show();
        }
        else if (popup.IsAlive())
        {
            Enqueue(popup, atFront: true);
        }
    }

    internal bool Withdraw(Popup popup) => _waiting.Remove(popup);

    internal void OnHidden(Popup popup) => Current = Current == popup ? null : Current;

    private void ShowNext()
    {
        while (Current is null && _waiting is [var next, ..])
        {
            _waiting.RemoveAt(0);
            Current = next;
            Current?.Show();
        }
    }
}
