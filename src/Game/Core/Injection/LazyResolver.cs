using System.Diagnostics.CodeAnalysis;
using System.Reactive.Subjects;
using System.Reactive.Threading.Tasks;
using Engine.Async;
using Engine.Injection;
using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Reaches the services of a state that may not be loaded yet. A state is named by the type of its launcher.</summary>
public sealed class LazyResolver(ILogger logger)
{
    // Subjects and not one shared task, of whose awaiters only the first would resume at once.
    private readonly Dictionary<Type, AsyncSubject<Scope>> _completions = [];
    private readonly Dictionary<Type, Scope> _resolvers = [];

    /// <summary>Those who wait for the state resume before this returns.</summary>
    public void NotifyStateLoaded<TState>(Scope resolver)
    {
        _resolvers[typeof(TState)] = resolver;
        var completion = CompletionOf<TState>();
        if (completion.IsCompleted)
        {
            logger.LogError("{State} was already loaded", typeof(TState));
            return;
        }

        completion.OnNext(resolver);
        completion.OnCompleted();
    }

    /// <summary>From now on a wait is for the next load; so are those that a failed load has left waiting.</summary>
    public void NotifyStateDisposed<TState>()
    {
        if (_resolvers.Remove(typeof(TState)))
        {
            _completions.Remove(typeof(TState));
        }
        else if (!_completions.ContainsKey(typeof(TState)))
        {
            logger.LogError("{State} was never loaded", typeof(TState));
        }
    }

    public async Task<T> ResolveAsync<TState, T>() => (await CompletionOf<TState>().ToTask()).Resolve<T>();

    public void ResolveAsync<TState, T>(Action<T> action)
    {
        Run().Forget();

        async Task Run() => action(await ResolveAsync<TState, T>());
    }

    public bool TryResolve<TState, T>([MaybeNullWhen(false)] out T service)
    {
        var isLoaded = _resolvers.TryGetValue(typeof(TState), out var resolver);
        service = isLoaded ? resolver!.Resolve<T>() : default;
        return isLoaded;
    }

    private AsyncSubject<Scope> CompletionOf<TState>()
    {
        if (!_completions.TryGetValue(typeof(TState), out var completion))
        {
            _completions[typeof(TState)] = completion = new AsyncSubject<Scope>();
        }

        return completion;
    }
}
