namespace Engine.Net;

/// <summary>How much of something may happen: so much at once, and so much more in every second.</summary>
internal struct Allowance(double burst, double perSecond)
{
    private double _spent;
    private double _time;

    public bool TrySpend(double amount, double now)
    {
        _spent = Math.Max(0, _spent - (now - _time) * perSecond);
        _time = now;
        if (_spent + amount > burst)
        {
            return false;
        }

        _spent += amount;
        return true;
    }
}
