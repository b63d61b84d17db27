using System.Net;

namespace Engine.Net;

/// <summary>
/// How many may connect: each address so many, so that one stranger keeps nobody out, and all together no more than there
/// is time for handshakes.
/// </summary>
internal sealed class Newcomers
{
    private const int MostAddresses = 1024;

    private readonly Dictionary<IPAddress, Allowance> _each = [];
    private Allowance _all = new(burst: 16, perSecond: 4);

    public bool TryAdmit(IPAddress address, double now)
    {
        if (_each.Count >= MostAddresses)
        {
            // Strangers with so many addresses are held back by what all have in common.
            _each.Clear();
        }

        var own = _each.GetValueOrDefault(address, new Allowance(burst: 8, perSecond: 0.5));
        var isAdmitted = own.TrySpend(1, now);
        _each[address] = own;
        return isAdmitted && _all.TrySpend(1, now);
    }
}
