namespace Game.Tests.Purchases;

/// <summary>A line to the services on which the first call with a certain text hangs, while others pass it by.</summary>
internal sealed class HeldCall : IDisposable
{
    private static readonly TimeSpan Longest = TimeSpan.FromSeconds(8);

    private readonly ManualResetEventSlim _release = new();
    private readonly LossyLine _line;
    private int _calls;

    public HeldCall(Uri services, string text) =>
        _line = new(
            services,
            call =>
            {
                if (call.Contains(text) && Interlocked.Increment(ref _calls) == 1)
                {
                    _release.Wait(Longest);
                }

                return false;
            }
        );

    public Uri Address => _line.Address;

    public bool HasCome => _calls > 0;

    public void Release() => _release.Set();

    public void Dispose()
    {
        Release();
        _line.Dispose();
    }
}
