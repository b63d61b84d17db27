using Engine.Content;

namespace Content.Baking;

/// <summary>Builds an entry on the first thread that asks while the others wait; a circle fails instead of hanging.</summary>
internal sealed class BuildOnce(string name)
{
    private static readonly Dictionary<Thread, BuildOnce> Awaited = [];

    private readonly TaskCompletionSource<object> _result = new();
    private Thread? _builder;

    public object Get(Func<object> build)
    {
        if (_result.Task.IsCompleted)
        {
            return _result.Task.GetAwaiter().GetResult();
        }

        if (Interlocked.CompareExchange(ref _builder, Thread.CurrentThread, null) is null)
        {
            Run(build);
            return _result.Task.GetAwaiter().GetResult();
        }

        return Await();
    }

    private void Run(Func<object> build)
    {
        try
        {
            _result.SetResult(build());
        }
        catch (EntryException ofAnother)
        {
            _result.SetException(ofAnother);
        }
        catch (Exception exception)
        {
            _result.SetException(new EntryException(name, exception));
        }
    }

    private object Await()
    {
        lock (Awaited)
        {
            for (
                var next = this;
                next is { _result.Task.IsCompleted: false };
                next = Awaited.GetValueOrDefault(next._builder!)
            )
            {
                if (next._builder == Thread.CurrentThread)
                {
                    throw new ContentException(
                        $"it needs '{name}', which needs it. One of them should use a Reference."
                    );
                }
            }

            Awaited[Thread.CurrentThread] = this;
        }

        try
        {
            return _result.Task.GetAwaiter().GetResult();
        }
        finally
        {
            lock (Awaited)
            {
                Awaited.Remove(Thread.CurrentThread);
            }
        }
    }
}
