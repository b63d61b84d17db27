namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Lets work through once in a period of the time that it is fed, and catches up after a gap. Keep it in a field.</summary>
public struct Throttler(float period, float offset = 0)
{
    private float _accumulated = offset;

    public bool TryTick(float dt)
    {
        _accumulated += dt;
        if (!(_accumulated > period))
        {
            return false;
        }

        _accumulated -= period;
        return true;
    }

    public void Reset() => _accumulated = 0;
}
