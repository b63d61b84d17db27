/*
 * Checks that a host and an honest guest stay undisturbed while another peer sends damaged,
 * repeated or excessive packets, and that a guest withstands broken or inflated snapshots. xUnit
 * builds the class anew for every case, so each starts with a fresh two-client session in which
 * client 1 walks and client 2, the enemy, holds still. The constructor also keeps one packet that
 * the enemy really sent, which several tests put back on the line. Attacks go in as raw bytes on
 * the line, as messages through the enemy's own connection, or as snapshots handed straight to a
 * client's mirror.
 */
using Engine.Net;

namespace Engine.Tests.Net;

public sealed class HostilityTests : IDisposable
{
    private readonly TestSession _session;
    private readonly Walker _honest;
    private readonly Walker _enemys;
    /// <summary>
    /// The constant seed gives every run the same lengths and noise, so a failing case can be
    /// repeated.
    /// </summary>
    private readonly Random _random = new(3);
    private byte[] _overheard = [];

    public HostilityTests()
    {
        var template = Walker.Template();
        _session = TestSession.Start(2, new LinkConditions(Delay: 0.02), template);
        _honest = _session.Host.Runner.Spawn(template, inputAuthority: _session.Client(1).Player)!;
        _enemys = _session.Host.Runner.Spawn(template, inputAuthority: Enemy.Player)!;
        _session.Client(1).Hold(new Steering(Vector3.UnitX));
        // The enemy's walker is told to stand still, so any movement of it later shows that a bad
        // input was accepted.
        Enemy.Hold(new Steering(Vector3.Zero));
        Enemy.Line.Carrying += Overhear;
        _session.Pass(1);
        Enemy.Line.Carrying -= Overhear;

        // Three frames last 0.05 s and the line delays by 0.02 s, so the overheard packet has
        // reached the host before a test sends it again.
        _session.Step(3);

        // An honest client would mend its own input in its own tick.
        Enemy.Runner.RemoveBehaviour(Enemy.Twin(_enemys));
    }

    private TestPeer Enemy => _session.Client(2);

    private SessionListing Listing => ((AuthorityPeer)_session.Host.Runner.Peer!).Listing!;

    private string Password => HostIdentity.PasswordFor(Listing.HostKey);

    public void Dispose() => _session.Dispose();

    [Theory]
    [InlineData("Truncated")]
    [InlineData("Oversized")]
    [InlineData("Replayed")]
    [InlineData("Forged")]
    [InlineData("NonFinite")]
    [InlineData("Malformed")]
    public void Bad_packets_change_nothing_disturb_nobody_and_are_logged_once(string offence)
    {
        // The honest walker may have missed ticks while its client was still joining, so only the
        // difference from this count matters.
        var (old, missed) = (_overheard, _honest.TicksWithoutInput);
        // Bytes sent here travel as a message of the enemy's real connection, whereas Forge puts
        // them on the line as they are.
        var sealedWay = Enemy.Runner.Peer!.ConnectionOf(Enemy.Player)!;
        // These four bytes stand in front of a packet in place of its own. "Forged" and "Replayed"
        // differ in nothing else: the one swaps the first four bytes of the old packet, the other
        // keeps them.
        byte[] unusedNumber = [0xFF, 0xFF, 0xFF, 0];
        // Each call of the attack draws afresh: "Truncated" keeps 0 to 19 bytes of the old packet,
        // and the last case sends a first byte of 7, 8 or 9 with 0 to 59 bytes of noise behind it.
        Action attack = offence switch
        {
            "Truncated" => () => Enemy.Line.Forge(Direction.ToHost, old.AsSpan(0, _random.Next(20))),
            "Oversized" => () => Enemy.Line.Forge(Direction.ToHost, [.. unusedNumber, .. new byte[5000]]),
            "Replayed" => () => Enemy.Line.Forge(Direction.ToHost, old),
            "Forged" => () => Enemy.Line.Forge(Direction.ToHost, [.. unusedNumber, .. old.AsSpan(4)]),
            "NonFinite" => () => Enemy.Hold(new Steering(new Vector3(float.NaN, float.PositiveInfinity, 0))),
            _ => () => sealedWay.Send([(byte)_random.Next(7, 10), .. Noise(_random.Next(60))], isReliable: false),
        };

        Repeat(
            120,
            () =>
            {
                attack();
                _session.Step();
            }
        );

        // 120 attacks have to end in a single entry, and its text must contain the case's own
        // word, so the InlineData strings are tied to what the host logs.
        _session.Host.Game.Log.ShouldHaveSingleItem().Message.ShouldContain(offence);
        _enemys.Transform.Position.ShouldBe(Vector3.Zero);
        _honest.TicksWithoutInput.ShouldBe(missed);
    }

    [Fact]
    public void Packets_that_a_network_doubles_are_nobodys_offence()
    {
        // Ten repeats must go unlogged here, while the 120 of the "Replayed" case must be logged.
        Repeat(10, () => Enemy.Line.Forge(Direction.ToHost, _overheard));
        _session.Step();

        _session.Host.Game.Log.ShouldBeEmpty();
    }

    [Fact]
    public void A_flood_costs_the_host_no_memory_and_the_others_no_tick()
    {
        var (old, missed) = (_overheard, _honest.TicksWithoutInput);
        var sealedWay = Enemy.Runner.Peer!.ConnectionOf(Enemy.Player)!;
        var allocated = new List<long>();

        Repeat(
            60,
            () =>
            {
                Repeat(300, () => sealedWay.Send([(byte)MessageKind.Input, .. old], isReliable: false));
                // The network and the peers are advanced by hand instead of through the session's
                // Step, so that the allocation count encloses the host's frame alone.
                _session.Network.Advance(Time.TickLoop.Seconds);
                var before = GC.GetAllocatedBytesForCurrentThread();
                _session.Host.Step();
                allocated.Add(GC.GetAllocatedBytesForCurrentThread() - before);
                _session.Client(1).Step();
                Enemy.Step();
            }
        );

        // The first ten frames are left out as warm-up. Of the other 50, sorted, the element at
        // index 25 must be 0, so at least 26 frames allocated nothing and a few stray allocations
        // are forgiven.
        allocated[10..].Order().ElementAt(25).ShouldBe(0);
        _session.Host.Game.Log.ShouldHaveSingleItem();
        _honest.TicksWithoutInput.ShouldBe(missed);
    }

    [Fact]
    public void One_who_goes_on_holding_his_inputs_back_is_waited_for_no_more()
    {
        var missed = _enemys.TicksWithoutInput;

        for (var frame = 0; frame < 1200; frame++)
        {
            // The line opens for one frame in 15, four times a second, and loses everything in
            // between. Over 1200 frames the host must go on without the enemy's input in more than
            // half of the ticks.
            Enemy.Line.Conditions = new(Delay: 0.02, Loss: frame % 15 == 0 ? 0 : 1);
            _session.Step();
        }

        (_enemys.TicksWithoutInput - missed).ShouldBeGreaterThan(600);
    }

    [Fact]
    public void One_who_floods_the_game_with_reliable_data_is_cut_off()
    {
        Repeat(1000, () => Enemy.Runner.SendReliableDataToServer(new byte[4096]));
        _session.Pass(1);

        // About 4 MB are queued at once, and the host may take in only 10 to 100 of the 1000
        // messages before it ends the connection.
        _session.Host.Heard.Count(news => news.Contains("bytes")).ShouldBeInRange(10, 100);
        _session.Host.Heard[^1].ShouldBe("left 3");
        _session.Host.Game.Log.ShouldHaveSingleItem().Message.ShouldContain("Flooding");
    }

    [Fact]
    public void A_crowd_that_connects_and_says_nothing_is_turned_away_and_forgotten()
    {
        // ToList makes all the connections now and only once; a lazy query would connect again at
        // each check below.
        var crowd = Enumerable
            .Range(0, 1000)
            .Select(_ => (MemoryTransport)_session.Network.AddLine().Connect(Listing.Address, Password))
            .ToList();

        _session.Step();
        // At most 16 of the thousand may hold a link at the same time, and after the 21 silent
        // seconds none may, which leaves room for the real newcomer at the end.
        crowd.Count(stranger => stranger.Links.Count > 0).ShouldBeInRange(1, 16);
        _session.Pass(21);

        crowd.ShouldAllBe(stranger => stranger.Links.Count == 0);
        _session.Host.Game.Log.ShouldHaveSingleItem();
        _session.Join().Runner.IsRunning.ShouldBeTrue();
    }

    [Fact]
    public void One_stranger_who_connects_again_and_again_keeps_no_newcomer_out()
    {
        var stranger = _session.Network.AddLine();

        Repeat(
            100,
            () =>
            {
                stranger.Connect(Listing.Address, Password);
                _session.Step(6);
            }
        );
        // These attempts come without a step in between, so they are still fresh when the newcomer
        // joins.
        Repeat(20, () => stranger.Connect(Listing.Address, Password));

        _session.Join().Runner.IsRunning.ShouldBeTrue();
        _session.Host.Game.Log.ShouldHaveSingleItem().Message.ShouldContain("turned away");
    }

    [Fact]
    public void Whoever_does_not_know_the_session_keeps_nobody_out_with_any_number_of_addresses()
    {
        var strangers = Enumerable.Range(0, 40).Select(_ => _session.Network.AddLine()).ToList();

        Repeat(
            100,
            () =>
            {
                // No password is given, unlike in the two tests above, and here the host must not
                // even write a log entry.
                strangers.ForEach(stranger => stranger.Connect(Listing.Address));
                _session.Step(3);
            }
        );

        _session.Join().Runner.IsRunning.ShouldBeTrue();
        _session.Host.Game.Log.ShouldBeEmpty();
    }

    [Fact]
    public void A_client_drops_a_snapshot_whole_wherever_it_is_cut_and_survives_any_flipped_bit()
    {
        var mirror = ((ClientPeer)Enemy.Runner.Peer!).Mirror;
        var (tick, calls) = (_session.Host.Runner.Tick + 1, new CallQueue());
        // One call with three bytes of arguments puts a call into the snapshot too, so the cuts
        // and flips also strike that part.
        calls.TryAdd(tick, new RemoteCall(_honest.Object.Id, 0, 7), [1, 2, 3]);
        var writer = new SnapshotWriter([.. ((AuthorityPeer)_session.Host.Runner.Peer!).Replicas]);

        // Baseline 0 and the newest applied tick are both tried; Math.Max keeps the two older
        // ticks from going below zero.
        foreach (var baseline in new[] { 0, mirror.Applied.Newest })
        {
            var snapshot = writer
                .Write(
                    tick,
                    new InputEcho(tick, tick - 3),
                    new SnapshotBasis(tick, baseline, Math.Max(0, baseline - 2), Math.Max(0, baseline - 4)),
                    0,
                    calls
                )
                .ToArray();
            // The whole snapshot has to be readable first, or the refusals below would prove
            // nothing.
            mirror.TryRead(snapshot, tick).ShouldBeTrue();
            Enumerable
                .Range(0, snapshot.Length)
                .ShouldAllBe(length => !mirror.TryRead(snapshot.Take(length).ToArray(), tick));
            // Flips one bit at a time: bit 13 is in byte 1 under the mask 1 << 5. The result is
            // ignored, because a flipped value may still be readable; only an exception would fail
            // the test.
            for (var bit = 0; bit < snapshot.Length * 8; bit++)
            {
                mirror.TryRead(
                    [.. snapshot.Select((value, index) => (byte)(index == bit / 8 ? value ^ (1 << bit % 8) : value))],
                    tick
                );
            }

            Repeat(2000, () => mirror.TryRead(Noise(_random.Next(100)), tick));
        }

        var audit = new SnapshotAudit(_session);
        _session.Pass(1);
        audit.Count.ShouldBeGreaterThan(100);
    }

    [Theory]
    [InlineData(0, 1000)]
    [InlineData(1, 0)]
    public void A_host_who_invents_a_thousand_objects_neither_stops_a_guests_game_nor_fills_its_log(
        int excessWords,
        int expected
    )
    {
        var guest = _session.Client(1);
        var mirror = ((ClientPeer)guest.Runner.Peer!).Mirror;
        var (tick, known) = (_session.Host.Runner.Tick + 1, guest.All<Walker>().Count);
        var real = _honest.Object.Replica!;
        // The ids run from 100 to 1099 and the origin is the real walker's. With one excess word
        // the recorded state no longer has the size of the walker it claims to be.
        var invented = Enumerable
            .Range(100, 1000)
            .Select(id => new Replica(new NetworkId((uint)id), real.Origin, real.History.Size + excessWords))
            .ToList();
        invented.ForEach(replica => replica.History.Record(tick, new int[replica.History.Size]));
        var basis = new SnapshotBasis(tick, mirror.Applied.Newest, 0, 0);
        var snapshot = new SnapshotWriter(invented).Write(tick, new(tick, tick - 3), basis, 0, new()).ToArray();

        guest.Do(() =>
        {
            mirror.TryRead(snapshot, tick).ShouldBeTrue();
            mirror.Apply(basis);
        });

        (guest.All<Walker>().Count - known).ShouldBeInRange(0, 500);
        // Right after Apply at most 500 may exist, so creation has to be spread over frames; these
        // 20 frames must bring the rest.
        _session.Step(20);
        (guest.All<Walker>().Count - known).ShouldBe(expected);
        // The argument doubles as the expected count: no error for fitting objects, one for a
        // thousand misfits.
        guest.Game.TakeErrors().Count.ShouldBe(excessWords);
    }

    [Fact]
    public void Nothing_on_the_line_can_be_read()
    {
        var onLine = new List<byte>();
        Enemy.Line.Carrying += (_, packet) => onLine.AddRange(packet);

        Enemy.Runner.SendReliableDataToServer("my secret token"u8);
        _session.Pass(0.2f);

        // The 15 bytes must have arrived, otherwise not finding the word on the line would mean
        // nothing.
        _session.Host.Heard[^1].ShouldBe("15 bytes from 3");
        onLine.ToArray().AsSpan().IndexOf("secret"u8).ShouldBe(-1);
    }

    private static void Repeat(int times, Action act)
    {
        for (var i = 0; i < times; i++)
        {
            act();
        }
    }

    /// <summary>
    /// A span cannot be kept beyond the call, hence the copy. Each packet to the host replaces the
    /// one before, so the latest remains.
    /// </summary>
    private void Overhear(Direction direction, ReadOnlySpan<byte> packet) =>
        _overheard = direction == Direction.ToHost ? packet.ToArray() : _overheard;

    private byte[] Noise(int length)
    {
        var bytes = new byte[length];
        _random.NextBytes(bytes);
        return bytes;
    }
}
