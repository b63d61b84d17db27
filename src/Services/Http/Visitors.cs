using System.Net;
using Microsoft.AspNetCore.Connections;

namespace Services.Http;

/// <summary>
/// The open connections. One address may have only its share; when all places are taken, whichever address has most gives
/// up the one that it has left idle for longest, so that a newcomer always finds a place.
/// </summary>
internal sealed class Visitors(int most, int mostOfAnAddress)
{
    private readonly Dictionary<IPAddress, List<Visit>> _visits = [];
    private int _count;

    /// <summary>Null for an address that has its share already.</summary>
    public Visit? Admit(ConnectionContext connection)
    {
        var address = ((IPEndPoint)connection.RemoteEndPoint!).Address;
        lock (_visits)
        {
            if (_visits.GetValueOrDefault(address)?.Count >= mostOfAnAddress)
            {
                return null;
            }

            if (_count >= most)
            {
                var idlest = _visits.Values.MaxBy(visits => visits.Count)!.MinBy(visit => (visit.IsBusy, visit.Since))!;
                Dismiss(idlest);
                idlest.Connection.Abort();
            }

            var visit = new Visit(connection, address);
            if (!_visits.TryGetValue(address, out var own))
            {
                _visits.Add(address, own = []);
            }

            own.Add(visit);
            _count++;
            return visit;
        }
    }

    /// <summary>Its place is free, if it was not before.</summary>
    public void Dismiss(Visit visit)
    {
        lock (_visits)
        {
            if (_visits.TryGetValue(visit.Address, out var own) && own.Remove(visit))
            {
                _count--;
                if (own.Count == 0)
                {
                    _visits.Remove(visit.Address);
                }
            }
        }
    }
}

/// <summary>One connection, and since when it has been busy or idle.</summary>
internal sealed class Visit(ConnectionContext connection, IPAddress address)
{
    public ConnectionContext Connection => connection;
    public IPAddress Address => address;
    public long Since { get; private set; } = Environment.TickCount64;

    /// <summary>Whether a request of its is being answered. A chat is one that lasts.</summary>
    public bool IsBusy
    {
        get;
        set => (field, Since) = (value, Environment.TickCount64);
    }
}
