using Engine.Time;

namespace Engine.Net;

/// <summary>The peer that decides: runs a tick for every sixtieth of a second, records it, and tells the clients.</summary>
internal sealed partial class AuthorityPeer : Peer
{
    // Frames of exactly one tick must give one tick each, whatever rounding does to the sum.
    private const double Tolerance = 1e-5;

    // By rising id.
    private readonly List<Replica> _replicas = [];
    private readonly Queue<Replica> _tombstones = [];
    private readonly SessionArgs _args;
    private readonly Gateway? _gateway;
    private readonly SnapshotWriter? _writer;
    private double _unspentTicks;
    private uint _lastId;
    private int _recordedTick;

    public AuthorityPeer(NetworkRunner runner, SessionArgs args)
        : base(runner)
    {
        _args = args;
        runner.World.Removing += Bury;
        if (runner.IsSinglePlayer)
        {
            return;
        }

        var identity = new HostIdentity();
        var transport = args.Network.Listen(args.Port, HostIdentity.PasswordFor(identity.PublicKey));
        _gateway = new Gateway(runner.Application, transport, this, identity);
        _writer = new SnapshotWriter(_replicas);
        Listing = new SessionListing(args.SessionName, args.Region, transport.LocalAddress, _gateway.HostKey);
    }

    /// <summary>Null without a socket.</summary>
    public SessionListing? Listing { get; }

    public IReadOnlyList<Replica> Replicas => _replicas;

    public override float Alpha => (float)Math.Clamp(_unspentTicks, 0, 1);

    /// <summary>The tick of the snapshot that will tell of what happens now.</summary>
    private int ComingTick => _recordedTick + 1;

    public override void RunFrame()
    {
        if (!Runner.IsRunning)
        {
            return;
        }

        _unspentTicks += Runner.IsPaused ? 0 : Runner.Application.Clock.DeltaTime / (double)TickLoop.Seconds;
        if (IsTickDue)
        {
            Runner.Schedule.RestorePoses();
        }

        _gateway?.Poll();
        while (IsTickDue)
        {
            _unspentTicks--;
            Runner.RunTick(LocalInputs);
            Record();
            SendSnapshots();
        }

        SeeOffLeavers();
        _gateway?.Flush();
    }

    /// <summary>The first of so many ids in a row.</summary>
    public NetworkId ReserveIds(int count) => new((_lastId += (uint)count) - (uint)count + 1);

    /// <summary>Gives an instance its identity and state; it has not heard of it yet.</summary>
    public void Add(NetworkObject instance, NetworkId id, in Origin origin, PlayerRef inputAuthority)
    {
        // Making an instance may have spawned others, which then have later ids and are in the list already.
        var replica = new Replica(id, origin, instance.Words.Length);
        var index = _replicas.Count;
        while (index > 0 && _replicas[index - 1].Id.Raw > id.Raw)
        {
            index--;
        }

        _replicas.Insert(index, replica);
        Runner.World.Add(instance, replica);
        instance.AssignInputAuthority(inputAuthority);
        Array.ForEach(instance.Poses, static pose => pose.Begin());
    }

    public override void Dispose() => _gateway?.Dispose();

    private bool IsTickDue => _unspentTicks >= 1 - Tolerance && Runner is { IsRunning: true, IsPaused: false };

    private void Record()
    {
        _recordedTick = Runner.Tick;
        var oldestNeeded = _recordedTick - StateHistory.ShortWindow;
        foreach (var guest in _guests)
        {
            oldestNeeded = Math.Min(oldestNeeded, guest.OldestNeededTick);
        }

        foreach (var written in Runner.World.Written)
        {
            written.ForgetWrite();
            written.Replica?.History.ForgetBefore(oldestNeeded);
            written.Replica?.History.Record(_recordedTick, written.Words);
        }

        Runner.World.Written.Clear();
        while (_tombstones.TryPeek(out var dead) && dead.History.NewestTick <= _recordedTick - StateHistory.Window)
        {
            _replicas.Remove(_tombstones.Dequeue());
        }
    }

    private void Bury(NetworkObject instance)
    {
        var replica = instance.Replica!;
        instance.Words[Replica.HeaderWord] |= Replica.GoneBit;
        replica.History.Record(ComingTick, instance.Words);

        // That of a level's object stays for good: whoever joins later has that object, and has to lose it.
        if (replica.Origin.Kind != OriginKind.Scene)
        {
            _tombstones.Enqueue(replica);
        }
    }

    private void SendSnapshots()
    {
        if (_guests.Count == 0 || !Runner.IsRunning)
        {
            return;
        }

        var isReady = Runner.IsReady;
        foreach (var guest in _guests)
        {
            if (!guest.TrySendSnapshot(_writer!, _recordedTick, isReady))
            {
                Runner.ComplainOnce(
                    $"The world needs more than {SnapshotInbox.MostBytes} bytes and cannot be sent.",
                    Runner
                );
            }
        }
    }
}
