using System.Net;

namespace Services.Http;

/// <summary>Lets each address do <paramref name="burst"/> things at once, and after that so many a second.</summary>
internal sealed class RateLimit(TimeProvider time, int burst, double perSecond)
{
    private readonly Dictionary<IPAddress, Allowance> _allowances = [];
    private int _sweepAt = 1024;

    public bool TryTake(IPAddress address, long uses = 1)
    {
        var now = time.GetUtcNow();
        lock (_allowances)
        {
            if (_allowances.Count >= _sweepAt)
            {
                foreach (var (idle, _) in _allowances.Where(entry => entry.Value.IsWhole(now)).ToList())
                {
                    _allowances.Remove(idle);
                }

                _sweepAt = Math.Max(1024, 2 * _allowances.Count);
            }

            var allowance = _allowances.GetValueOrDefault(address, new Allowance(burst, perSecond));
            _allowances[address] = allowance;
            return allowance.TryTake(now, uses);
        }
    }
}
