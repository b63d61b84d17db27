using System.Reactive;

namespace Engine.Reactive;

/// <summary>A request that one side makes and others observe; refused while it may not be made.</summary>
public class ReactiveCommand<T> : IObservable<T>, IDisposable
{
    private readonly Broadcast<T> _executions = new();
    private readonly ReactiveProperty<bool> _canExecute = new(true);
    private readonly IDisposable? _following;

    public ReactiveCommand(IObservable<bool>? canExecute = null) =>
        _following = canExecute?.Subscribe(allowed => _canExecute.Value = allowed);

    /// <summary>Tells the observers, and whether it was allowed to.</summary>
    public bool Execute(T parameter)
    {
        if (!_canExecute.Value)
        {
            return false;
        }

        _executions.Send(parameter);
        return true;
    }

    public IDisposable Subscribe(IObserver<T> observer) => _executions.Subscribe(observer);

    public void Dispose()
    {
        _following?.Dispose();
        _canExecute.Value = false;
        _canExecute.Dispose();
        _executions.Complete();
    }
}

/// <summary>A command without a parameter.</summary>
public sealed class ReactiveCommand(IObservable<bool>? canExecute = null) : ReactiveCommand<Unit>(canExecute)
{
    public bool Execute() => Execute(Unit.Default);
}
