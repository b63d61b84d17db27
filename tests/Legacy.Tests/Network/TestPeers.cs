/*
 * Runs several applications side by side and joins them by a network in memory, so that tests of
 * sessions need neither sockets nor real time. The constructor starts the server and then the
 * clients; On acts inside one peer, and Pass moves the network and the peers on together. A peer's
 * number is its index in both _applications and _lines.
 */
using System.Net;
using Engine;
using Engine.Net;
using Engine.Time;
using Legacy.Network;

namespace Legacy.Tests.Network;

/// <summary>A server, which is peer 0, and its clients: an application each, on a network inside the process.</summary>
public sealed class TestPeers : IDisposable
{
    private readonly MemoryNetwork _network = new();
    private readonly List<Application> _applications = [];
    private readonly List<MemoryLine> _lines = [];
    private readonly List<string> _failures = [];
    private readonly IPEndPoint _address;
    private readonly Action<MemoryLine, IPEndPoint> _join;

    /// <param name="open">Starts the server's session, in its application.</param>
    /// <param name="join">Starts a client's.</param>
    public TestPeers(Func<MemoryLine, IPEndPoint> open, Action<MemoryLine, IPEndPoint> join, int clients = 2)
    {
        _join = join;
        // The server comes first because joining needs its address. AddPeer has run by the time
        // the delegate reads the first line.
        _address = On(AddPeer(), _ => open(_lines[0]));
        for (var client = 0; client < clients; client++)
        {
            Join();
        }

        Pass(0.1f);
    }

    /// <summary>Lets one more client in, who is there after the next frames.</summary>
    public int Join()
    {
        var peer = AddPeer();
        On(peer, _ => _join(_lines[peer], _address));
        return peer;
    }

    public MemoryLine LineOf(int peer) => _lines[peer];

    public T On<T>(int peer, Func<Session, T> act)
    {
        // Makes the peer's application the current one until the method returns, so that
        // Session.Current is the session of that peer.
        using var visit = _applications[peer].Enter();
        return act(Session.Current);
    }

    public void On(int peer, Action<Session> act)
    {
        using var visit = _applications[peer].Enter();
        act(Session.Current);
    }

    /// <param name="except">A peer whose machine hangs meanwhile.</param>
    public void Pass(float seconds, int? except = null)
    {
        // The small remainder absorbs rounding, which could otherwise add a tick.
        for (var left = seconds; left > 0.001f; left -= TickLoop.Seconds)
        {
            _network.Advance(TickLoop.Seconds);
            for (var peer = 0; peer < _applications.Count; peer++)
            {
                if (peer != except)
                {
                    _applications[peer].Step(TickLoop.Seconds);
                }
            }
        }
    }

    public void Dispose()
    {
        // Goes backwards, so the clients leave before their server.
        for (var peer = _applications.Count - 1; peer >= 0; peer--)
        {
            _applications[peer].Dispose();
        }

        // Checked last, so that failures logged while closing count too. A logged failure fails
        // the test even if its own checks passed.
        _failures.ShouldBeEmpty();
    }

    private int AddPeer()
    {
        var options = new ApplicationOptions { RandomSeed = 1 };
        // Taken before the lists grow; both must grow together, or numbers and lines no longer
        // match.
        var peer = _applications.Count;
        options.Log.Written += line =>
        {
            if (line.IsFailure)
            {
                _failures.Add($"{peer}: {line.Message}");
            }
        };
        _applications.Add(new Application(options));
        _lines.Add(_network.AddLine());
        return peer;
    }
}
