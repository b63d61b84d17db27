namespace Legacy.Online.Signals;

/// <summary>One step of work, made anew each time that its signal is dispatched.</summary>
public abstract class Command
{
    public virtual void Execute() =>
        throw new InvalidOperationException("You must override the Execute method in every Command");
}

/// <summary>Says which command a signal runs.</summary>
public sealed class CommandBinder(InjectionBinder injectionBinder)
{
    /// <summary>Makes the signal a shared one that others can ask for.</summary>
    public T Bind<T>()
        where T : SignalBase, new() => injectionBinder.GetInstance<T>();

    public void Bind<TSignal, TCommand>()
        where TSignal : SignalBase, new()
        where TCommand : Command, new()
    {
        var signal = Bind<TSignal>();
        signal.Listen(payload => injectionBinder.Create<TCommand>(signal.PayloadTypes, payload).Execute());
    }
}
