using Engine;
using Engine.Scenes;

namespace Legacy.Online.Signals;

/// <summary>A component that shows something, and leaves it to a mediator to talk to the rest of the program.</summary>
public abstract class View : Component
{
    protected override void Awake() => Application.Facility<MediationBinder>().Mediate(this);
}

/// <summary>Speaks for a view. It is put on the view's object.</summary>
public abstract class Mediator : Component;

/// <summary>Gives each view that wakes its mediator.</summary>
public sealed class MediationBinder
{
    private readonly Dictionary<Type, Func<Mediator>> _mediators = [];

    public void Bind<TView, TMediator>()
        where TView : View
        where TMediator : Mediator, new()
    {
        _mediators[typeof(TView)] = () => new TMediator();
        Application.Current.Scenes.FindAll<TView>().ForEach(Mediate);
    }

    internal void Mediate(View view)
    {
        if (view.SceneObject.Get<Mediator>() is null && _mediators.TryGetValue(view.GetType(), out var create))
        {
            view.SceneObject.Add(create());
        }
    }
}
