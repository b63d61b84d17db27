using System.Reactive.Subjects;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>Something that happened in the menus, by name: "GoTo TeamSelect".</summary>
public readonly record struct GameEventMessage(string EventName, SceneObject? Source);

/// <summary>All views that have woken, and the game events that screens send.</summary>
public sealed class ViewRegistry
{
    private readonly List<UiView> _views = [];
    private readonly Subject<GameEventMessage> _messages = new();

    /// <summary>Somebody wants a view that is not there. Whoever can make it does so at once.</summary>
    public event Action<string>? Missed;

    internal event Action<UiView>? Added;

    public IReadOnlyList<UiView> All => _views;

    public IObservable<GameEventMessage> Messages => _messages;

    public UiView? Find(string name) => _views.Find(view => view.ViewName == name);

    /// <summary>The same for one that is about to be used, which may only be made now.</summary>
    public UiView? Demand(string name)
    {
        if (Find(name) is { } view)
        {
            return view;
        }

        Missed?.Invoke(name);
        return Find(name);
    }

    /// <summary>Shows all views of that name, if there are any.</summary>
    public void Show(string name, bool isInstant = false)
    {
        Demand(name);
        Named(name).ForEach(view => view.Show(isInstant));
    }

    public void Hide(string name, bool isInstant = false) => Named(name).ForEach(view => view.Hide(isInstant));

    public void Send(string eventName, SceneObject? source = null) =>
        _messages.OnNext(new GameEventMessage(eventName, source));

    internal void Add(UiView view)
    {
        _views.Add(view);
        Added?.Invoke(view);
    }

    internal void Remove(UiView view) => _views.Remove(view);

    private List<UiView> Named(string name) => _views.FindAll(view => view.ViewName == name);
}
