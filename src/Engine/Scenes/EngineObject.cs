using System.Reactive;
using System.Reactive.Disposables;
using System.Reactive.Linq;

namespace Engine.Scenes;

/// <summary>What can be destroyed while others still refer to it: a scene object, a component, a data asset.</summary>
public abstract class EngineObject
{
    private CompositeDisposable? _belongings;
    private CancellationTokenSource? _destroyed;

    public abstract string Name { get; set; }

    /// <summary>True from the moment that its last callback has run. Prefer <c>IsAlive()</c>, which covers null too.</summary>
    public bool IsDestroyed { get; private set; }

    /// <summary>Cancelled when this is destroyed.</summary>
    public CancellationToken DestroyToken =>
        IsDestroyed ? new CancellationToken(canceled: true) : (_destroyed ??= new CancellationTokenSource()).Token;

    /// <summary>One value when this is destroyed; at once if it has been.</summary>
    public IObservable<Unit> OnDestroyed =>
        Observable.Create<Unit>(observer =>
            DestroyToken.Register(() =>
            {
                observer.OnNext(Unit.Default);
                observer.OnCompleted();
            })
        );

    private protected bool IsBeingDestroyed { get; private set; }

    /// <summary>Destroys this when the frame ends; until then it works as before.</summary>
    public void Destroy() => Application.Current.Scenes.MarkForDestruction(this);

    public void DestroyImmediate()
    {
        if (IsBeingDestroyed)
        {
            return;
        }

        IsBeingDestroyed = true;
        TearDown();
        IsDestroyed = true;
        if (_destroyed is not null)
        {
            Application.Current.Log.Guard(_destroyed.Cancel, this);
        }

        if (_belongings is not null)
        {
            Application.Current.Log.Guard(_belongings.Dispose, this);
        }
    }

    public override string ToString() => $"{Name} ({GetType().Name})";

    internal void Own(IDisposable belonging)
    {
        if (IsDestroyed)
        {
            belonging.Dispose();
            return;
        }

        (_belongings ??= []).Add(belonging);
    }

    private protected virtual void TearDown() { }
}
