using Engine.Async;

namespace Engine.Injection;

public sealed partial class Scope : IDisposable, IAsyncDisposable
{
    private readonly List<Scope> _children = [];
    private readonly List<object> _owned = [];
    private readonly HashSet<object> _endedAsynchronously = new(ReferenceEqualityComparer.Instance);
    private readonly CancellationTokenSource _ending = new();
    private bool _isDisposing;

    /// <summary>
    /// Cancelled when disposal begins, for work that must not go on after the scope. Whoever hears of it finds the
    /// scopes below already cancelled, and so can tell the end of his own from a failure of a service above.
    /// </summary>
    public CancellationToken Ending => _ending.Token;

    /// <summary>True once disposal is over; while it lasts, services can still be resolved.</summary>
    public bool IsDisposed { get; private set; }

    /// <summary>Has something disposed with the scope, before all that the scope has made so far.</summary>
    public void Own(IDisposable belonging)
    {
        if (IsDisposed)
        {
            belonging.Dispose();
            return;
        }

        _owned.Add(belonging);
    }

    /// <summary>
    /// Ends, all at once and each once, the <see cref="IAsyncDisposable"/> services that this very scope registers or has
    /// made. The scope stays. When all are done it throws the first failure.
    /// </summary>
    public Task DisposeServicesAsync()
    {
        var services = ResolveOwn<IAsyncDisposable>().Concat(_owned.OfType<IAsyncDisposable>()).ToList();
        return Task.WhenAll(services.Where(_endedAsynchronously.Add).Select(EndAsync).ToList());
    }

    /// <summary>Awaits the asynchronous ends, children first, then disposes. Failures are logged.</summary>
    public async ValueTask DisposeAsync()
    {
        foreach (var child in Enumerable.Reverse(_children).ToList())
        {
            await child.DisposeAsync();
        }

        try
        {
            await (IsDisposed ? Task.CompletedTask : DisposeServicesAsync());
        }
        catch (Exception exception)
        {
            _application.Log.Exception(exception);
        }

        Dispose();
    }

    /// <summary>Disposes the scopes below, then what this one has made, the youngest first. Failures are logged.</summary>
    public void Dispose()
    {
        if (_isDisposing)
        {
            return;
        }

        _isDisposing = true;
        using var visit = _application.Enter();
        CancelWork();
        foreach (var child in Enumerable.Reverse(_children).ToList())
        {
            child.Dispose();
        }

        while (_owned is [.., var youngest])
        {
            _owned.RemoveAll(owned => ReferenceEquals(owned, youngest));
            End(youngest);
        }

        IsDisposed = true;
        _endedAsynchronously.Clear();
        _parent?._children.Remove(this);
        _instances.Dispose();
    }

    internal void OwnToTheLast(IDisposable belonging) => _owned.Insert(0, belonging);

    private static async Task EndAsync(IAsyncDisposable service) => await service.DisposeAsync();

    private void CancelWork()
    {
        // A token calls back the youngest first, so this runs after it is cancelled and before anybody is told.
        using var below = Ending.Register(() => _children.ToList().ForEach(child => child.CancelWork()));
        _application.Log.Guard(_ending.Cancel);
    }

    private void End(object service)
    {
        if (service is IDisposable disposable)
        {
            _application.Log.Guard(disposable.Dispose);
        }
        else if (_endedAsynchronously.Add(service))
        {
            // Waiting here would stop the frames that it may need.
            EndAsync((IAsyncDisposable)service).Forget();
        }
    }
}
