using System.Reactive;
using System.Reactive.Subjects;
using Engine.Content;

namespace Engine.Ui;

public sealed class Button : Selectable
{
    private readonly Subject<Unit> _clicks = new();

    /// <summary>The player has pressed it, by whatever device. Comes before the click; <see cref="Click"/> does not raise it.</summary>
    public event Action? Pressed;

    public IObservable<Unit> Clicks => _clicks;

    /// <summary>If set, each click sends the game event of this name; see <see cref="ViewRegistry.Send"/>.</summary>
    [field: Serialized]
    public string? GameEvent { get; set; }

    /// <summary>Does what a click does, interactable or not.</summary>
    public void Click()
    {
        _clicks.OnNext(Unit.Default);
        if (GameEvent is not null)
        {
            Application.Views.Send(GameEvent, SceneObject);
        }
    }

    protected override void OnClick()
    {
        Pressed?.Invoke();
        Click();
    }
}
