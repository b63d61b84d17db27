/*
 * Measures what a busy networked session costs: time and allocation per tick, bytes on one
 * client's line, and the price of repeating ticks. Run fills one arena, lets it play until the
 * code is warm, then takes three measurements on that same session, each going on from where the
 * last one stopped. MeasureCalmerPlay has to come last, because it stops ten puppets and never
 * sets them roaming again.
 */
using System.Diagnostics;
using Engine.Net;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using Support;

namespace Benchmarks;

/// <summary>Four players on a poor line among thirty characters, all roaming and firing between pillars and up stairs.</summary>
internal static class CharacterBenchmark
{
    /// <summary>
    /// Counted in ticks. The byte figures are divided by 60 seconds, so they hold only for loops of
    /// exactly this length.
    /// </summary>
    private const int Minute = 60 * TickLoop.Rate;

    [Benchmark("characters")]
    public static void Run()
    {
        using var arena = new Arena(
            new TestSessionOptions { Clients = 3, Conditions = TestSessionOptions.PoorLine },
            new Puppet(),
            Endless()
        );
        var session = arena.Session;
        Populate(arena);

        // The runtime optimises hot code on another thread and in its own time.
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < 4; )
        {
            // The loop is bounded by real time, so how far the session has come when measuring
            // begins differs between machines.
            session.Pass(5);
        }

        MeasurePlay(session);
        MeasureRepeats(session);
        MeasureCalmerPlay(session);
    }

    /// <summary>Nobody runs dry or dies, so the last tick is as busy as the first.</summary>
    private static FixedLoadout Endless()
    {
        var loadout = new FixedLoadout { HitPoints = new HitPointStats { MaxHealth = int.MaxValue / 2 } };
        loadout.Firearm = loadout.Firearm with { InventorySize = -1 };
        return loadout;
    }

    private static void Populate(Arena arena)
    {
        var session = arena.Session;
        foreach (var peer in session.Peers)
        {
            peer.Do(BuildHall);
        }

        // The first four places go to the peers. From the fifth on ElementAtOrDefault gives null,
        // which makes the thirty characters without a player. Place 9, for example, stands at x =
        // 3 * 6 - 16 = 2 and z = 1 * 6 - 16 = -10.
        for (var place = 0; place < 34; place++)
        {
            arena.Spawn(
                session.Peers.ElementAtOrDefault(place),
                new Vector3(place % 6 * 6 - 16, 0, place / 6 * 6 - 16)
            );
        }

        session.Pass(2);
        session.Peers.SelectMany(peer => peer.All<Puppet>()).ToList().ForEach(puppet => puppet.Roams = true);
    }

    private static void BuildHall()
    {
        foreach (var side in (int[])[-20, 20])
        {
            Blockout.Block(side - 0.5f, 0, -20, side + 0.5f, 9, 20);
            Blockout.Block(-20, 0, side - 0.5f, 20, 9, side + 0.5f);
            Blockout.Stairs(new Vector3(side * 0.9f, 0, 0), count: 12, rise: 0.17f, tread: 0.28f);
        }

        for (var pillar = 0; pillar < 25; pillar++)
        {
            // Pillars start at -13 and characters at -16, both 6 apart, so each character appears
            // 3 metres to the side of the pillars and not inside one.
            Blockout.Box(new Vector3(pillar % 5 * 6 - 13, 2, pillar / 5 * 6 - 13), new Vector3(0.8f, 4, 0.8f));
        }
    }

    private static void MeasurePlay(TestSession session)
    {
        var line = session.Client().Line;
        // The line's counters run on from the start of the session, so only differences from these
        // values belong to this minute.
        var (down, up) = (line.BytesSent(Direction.ToClient), line.BytesSent(Direction.ToHost));
        var times = session.Peers.Select(_ => new double[Minute]).ToArray();
        var bytes = new long[times.Length];
        for (var tick = 0; tick < Minute; tick++)
        {
            // Done outside the timed part, so that the network's own work is charged to no peer.
            session.Network.Advance(TickLoop.Seconds);
            for (var peer = 0; peer < times.Length; peer++)
            {
                // The counter covers this thread alone; what a peer allocates on other threads
                // does not appear in the figures.
                var (allocated, start) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
                session.Peers[peer].Step();
                times[peer][tick] = Stopwatch.GetElapsedTime(start).TotalMicroseconds;
                bytes[peer] += GC.GetAllocatedBytesForCurrentThread() - allocated;
            }
        }

        Figures.Print("server_tick_mean", times[0].Average(), "us");
        Figures.Print("server_tick_median", Median(times[0]), "us");
        // Of 3600 ticks this takes index 3564, which leaves the 35 slowest above it.
        Figures.Print("server_tick_p99", times[0].Order().ElementAt(Minute * 99 / 100), "us");
        Figures.Print("server_allocation_per_tick", bytes[0] / (double)Minute, "bytes");
        Figures.Print("client_tick_median", Median(times[1]), "us");
        Figures.Print("client_allocation_per_tick", bytes[1] / (double)Minute, "bytes");
        Figures.Print("bytes_to_client_per_second", (line.BytesSent(Direction.ToClient) - down) / 60.0, "bytes");
        Figures.Print("bytes_from_client_per_second", (line.BytesSent(Direction.ToHost) - up) / 60.0, "bytes");
    }

    /// <summary>Ten of the thirty stand still, as guards at their posts and hostages do.</summary>
    private static void MeasureCalmerPlay(TestSession session)
    {
        // Only characters run by the AI are stopped, so the players' own traffic stays as it was
        // in MeasurePlay and the two byte figures can be compared.
        session.Host.All<Puppet>().Where(one => one.IsAiEnabled).Take(10).ToList().ForEach(one => one.Roams = false);
        var line = session.Client().Line;
        var before = line.BytesSent(Direction.ToClient);
        session.Step(Minute);
        Figures.Print(
            "bytes_to_client_per_second_with_10_still",
            (line.BytesSent(Direction.ToClient) - before) / 60.0,
            "bytes"
        );
    }

    /// <summary>The host nudges a client's character now and then; a frame with repeats is set against one without.</summary>
    private static void MeasureRepeats(TestSession session)
    {
        var client = session.Client();
        var nudged = session
            .Host.All<CharacterMovement>()
            .First(one => one.Object.InputAuthority == client.Player)
            ._kcc;
        var frames = new List<(double Microseconds, int Repeats)>();
        for (var tick = 0; tick < 2 * Minute; tick++)
        {
            if (tick % 10 == 0)
            {
                // Only the host moves the character, by a centimetre, so the client's prediction
                // no longer agrees with the host and it has to repeat ticks.
                nudged.SetPosition(nudged.FixedData.Position + Vector3.UnitX * 0.01f);
            }

            session.Network.Advance(TickLoop.Seconds);
            // The client steps last and by itself, so that the time taken below is his alone.
            session.Peers.Except([client]).ToList().ForEach(peer => peer.Step());
            var before = client.Runner.TicksRepeated;
            frames.Add((Figures.Once(client.Step).TotalMicroseconds, client.Runner.TicksRepeated - before));
        }

        // The cost of a repeated tick is what a frame takes beyond a plain one, divided by its
        // repeats. With a plain median of 200 us, a frame of 1000 us with 8 repeats gives 100 us a
        // tick, printed as 1000 for ten. Both kinds of frame must occur, or Median throws.
        var plain = Median(frames.Where(frame => frame.Repeats == 0).Select(frame => frame.Microseconds));
        var repeat = Median(
            frames.Where(frame => frame.Repeats > 0).Select(frame => (frame.Microseconds - plain) / frame.Repeats)
        );
        Figures.Print("resimulation_of_10_ticks", 10 * repeat, "us");
    }

    /// <summary>
    /// Takes the upper of the two middle values when the count is even, and throws on an empty
    /// sequence.
    /// </summary>
    private static double Median(IEnumerable<double> values)
    {
        var sorted = values.Order().ToList();
        return sorted[sorted.Count / 2];
    }
}
