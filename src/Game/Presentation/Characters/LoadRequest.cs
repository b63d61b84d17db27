using Engine.Async;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Keeps the assets of one part of a loadout current: the newest request wins, and cancels the one before.</summary>
internal sealed class LoadRequest<TBlueprint, TResult>
    where TBlueprint : struct, IEquatable<TBlueprint>
    where TResult : struct
{
    private const int Attempts = 4;
    private const float SecondsBetweenAttempts = 3;

    private CancellationTokenSource? _cancellationTokenSource;
    private TBlueprint _blueprint;
    private TResult? _result;

    /// <summary>Asking again for the same blueprint changes nothing.</summary>
    public void Load(TBlueprint blueprint, Func<TBlueprint, CancellationToken, Task<TResult>> taskFunc)
    {
        if (!blueprint.Equals(_blueprint))
        {
            Clear();
            (_blueprint, _cancellationTokenSource) = (blueprint, new());
            RunLoadTask(blueprint, taskFunc, _cancellationTokenSource.Token).Forget();
        }
    }

    public bool TryGetResult(out TResult result)
    {
        result = _result.GetValueOrDefault();
        return _result.HasValue;
    }

    /// <summary>Cancels and forgets all, so that any blueprint is loaded anew.</summary>
    public void Clear()
    {
        _cancellationTokenSource?.Cancel();
        _cancellationTokenSource?.Dispose();
        (_cancellationTokenSource, _blueprint, _result) = (null, default, null);
    }

    private async Task RunLoadTask(
        TBlueprint blueprint,
        Func<TBlueprint, CancellationToken, Task<TResult>> taskFunc,
        CancellationToken cancellation
    )
    {
        for (var attempt = 1; !cancellation.IsCancellationRequested; attempt++)
        {
            try
            {
                var result = await taskFunc(blueprint, cancellation);
                _result = cancellation.IsCancellationRequested ? _result : result;
                return;
            }
            catch (Exception failure) when (failure is not OperationCanceledException && attempt < Attempts)
            {
                // One dropped download must not leave a character without a body for the whole match.
                Engine.Application.Current.Log.Warning(
                    $"Loading the looks of {blueprint} failed, and is tried again: {failure.Message}"
                );
            }

            await Frame.Delay(TimeSpan.FromSeconds(SecondsBetweenAttempts), cancellation);
        }
    }
}
