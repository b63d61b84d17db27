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

    /// <param name="clients">How many come at once.</param>
    /// <param name="prepare">Runs in each application before its session starts.</param>
    public TestPeers(int clients = 2, Action? prepare = null)
    {
        Prepare = prepare;
        _address = On(AddPeer(), session => session.StartServer(_lines[0]));
        for (var client = 0; client < clients; client++)
        {
            Join();
        }

        Pass(0.1f);
    }

    private Action? Prepare { get; }

    /// <summary>Lets one more client in, who is there after the next frames.</summary>
    public int Join()
    {
        var peer = AddPeer();
        On(peer, session => session.StartClient(_lines[peer], _address));
        return peer;
    }

    public MemoryLine LineOf(int peer) => _lines[peer];

    public T On<T>(int peer, Func<Session, T> act)
    {
        using var visit = _applications[peer].Enter();
        return act(Session.Current);
    }

    public void On(int peer, Action<Session> act)
    {
        using var visit = _applications[peer].Enter();
        act(Session.Current);
    }

    public void Pass(float seconds)
    {
        for (var left = seconds; left > 0.001f; left -= TickLoop.Seconds)
        {
            _network.Advance(TickLoop.Seconds);
            foreach (var application in _applications)
            {
                application.Step(TickLoop.Seconds);
            }
        }
    }

    public void Dispose()
    {
        for (var peer = _applications.Count - 1; peer >= 0; peer--)
        {
            _applications[peer].Dispose();
        }

        _failures.ShouldBeEmpty();
    }

    private int AddPeer()
    {
        var options = new ApplicationOptions { RandomSeed = 1 };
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
        using var visit = _applications[peer].Enter();
        Prepare?.Invoke();
        return peer;
    }
}
