namespace Services.Http;

/// <summary>A number of uses that grows back at a steady rate. Not for several threads at once.</summary>
internal sealed class Allowance(int burst, double perSecond)
{
    private readonly TimeSpan _cost = TimeSpan.FromSeconds(1 / perSecond);
    private DateTimeOffset _wholeAt;

    /// <summary>More than all of it can only be missing because the clock was set back since.</summary>
    public bool IsWhole(DateTimeOffset now) => _wholeAt <= now || _wholeAt - now > _cost * burst;

    public bool TryTake(DateTimeOffset now, long uses = 1)
    {
        var wholeAt = (IsWhole(now) ? now : _wholeAt) + _cost * uses;
        if (wholeAt - now > _cost * burst)
        {
            return false;
        }

        _wholeAt = wholeAt;
        return true;
    }
}
