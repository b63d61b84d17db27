using System.Diagnostics.CodeAnalysis;
using System.Reactive.Subjects;
using System.Reactive.Threading.Tasks;
using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>The one <typeparamref name="T"/> of a scope that comes into being while the game runs; it can be awaited.</summary>
public sealed class Locator<T>(ILogger logger)
{
    private readonly AsyncSubject<T> _subject = new();
    private T? _instance;
    private bool _hasValue;

    /// <summary>Those who wait for it resume before this returns.</summary>
    public void SetInstance(T instance)
    {
        if (_hasValue)
        {
            throw new InvalidOperationException($"Only one instance of {typeof(T).FullName} may be used in a Locator");
        }

        logger.LogDebug("Locator<{Type}>.SetInstance()", typeof(T).Name);
        (_instance, _hasValue) = (instance, true);
        _subject.OnNext(instance);
        _subject.OnCompleted();
    }

    public bool TryGetInstance([MaybeNullWhen(false)] out T instance)
    {
        instance = _instance;
        return _hasValue;
    }

    public Task<T> ToTask(CancellationToken cancellation = default) =>
        _hasValue ? Task.FromResult(_instance!) : _subject.ToTask(cancellation);
}
