/*
 * Measures what a networked session costs the host and a client in time, memory and traffic. Run
 * fills a session, plays it until the code is warm, and then measures ordinary play, rewound rays
 * and resimulation in turn; the character controllers get a session of their own. Play is the
 * heart of it: it moves the peers on frame by frame and returns the cost of the host's and first
 * client's steps. The measurements share the session and change it, so their order matters.
 */
using System.Diagnostics;
using Engine.Net;
using Engine.Scenes;
using Engine.Time;
using Support;

namespace Benchmarks.Net;

/// <summary>A host and three clients among thirty patrollers and two hundred props, at 110 ms round trip and 1 % loss.</summary>
internal static class NetBenchmark
{
    /// <summary>
    /// Counted in ticks, which Play takes as frames, since it advances the network by one tick's
    /// time per frame.
    /// </summary>
    private const int Minute = 60 * TickLoop.Rate;
    private const int CrowdSize = 50;

    [Benchmark("net")]
    public static void Run()
    {
        var (patroller, avatar, prop) = (Patroller.Template(), Avatar.Template(), Prop.Template());
        using var session = TestSession.Start(
            3,
            new LinkConditions(Delay: 0.05, Jitter: 0.01, Loss: 0.01),
            patroller,
            avatar,
            prop
        );
        var host = session.Host.Runner;
        session.Peers.ToList().ForEach(peer => host.Spawn(avatar, inputAuthority: peer.Player));
        Enumerable.Range(0, 30).ToList().ForEach(place => host.Spawn(patroller, new Vector3(place, 0, 0)));
        Enumerable.Range(0, 200).ToList().ForEach(place => host.Spawn(prop, new Vector3(place, 0, 5)));

        // The runtime optimises hot code on another thread and in its own time.
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < 3; )
        {
            // Ten simulated seconds at a go. The real time is looked at only between these
            // batches, so warming up may run somewhat past three seconds.
            Play(session, Minute / 6);
        }

        MeasurePlay(session);
        MeasureRays(session);
        // Last on this session, because the crowd it spawns stays and would weigh on the other
        // figures.
        MeasureRepeats(session, avatar);
        MeasureCharacters();
    }

    /// <summary>Thirty-four real character controllers, which walk, turn and pause as guards do.</summary>
    private static void MeasureCharacters()
    {
        var stroller = Stroller.Template();
        using var session = TestSession.Start(
            new()
            {
                Clients = 3,
                Conditions = TestSessionOptions.PoorLine,
                Templates = [stroller],
            }
        );
        // The ground must be there before the strollers are spawned onto it.
        Blockout.Block(-500, -1, -500, 500, 0, 500);
        Enumerable
            .Range(0, 34)
            .ToList()
            .ForEach(place => session.Host.Runner.Spawn(stroller, new Vector3(place * 3, 0, 0)));
        // Two minutes to warm up and settle. The byte count is read afterwards, so the traffic of
        // spawning stays out of it.
        Play(session, 2 * Minute);
        var before = session.Client().Line.BytesSent(Direction.ToClient);
        var (host, client) = Play(session, Minute);
        Figures.Print("characters_server_tick_mean", host.Average(frame => frame.Microseconds), "us");
        Figures.Print("characters_client_tick_mean", client.Average(frame => frame.Microseconds), "us");
        // Both arrays have the same length, so this is the mean over host and client ticks alike.
        Figures.Print("characters_allocation_per_tick", host.Concat(client).Average(frame => frame.Bytes), "bytes");
        Figures.Print(
            "characters_bytes_to_client_per_second",
            (session.Client().Line.BytesSent(Direction.ToClient) - before) / 60.0,
            "bytes"
        );
    }

    private static void MeasurePlay(TestSession session)
    {
        var line = session.Client().Line;
        // The line's counters keep running, so the minute's traffic is the difference between two
        // readings.
        var (down, up, start) = (
            line.BytesSent(Direction.ToClient),
            line.BytesSent(Direction.ToHost),
            Stopwatch.GetTimestamp()
        );
        var (host, client) = Play(session, Minute);
        Figures.Print("minute_of_play_of_4_peers", Stopwatch.GetElapsedTime(start).TotalSeconds, "s");
        Figures.Print("server_tick_mean", host.Average(frame => frame.Microseconds), "us");
        // Sorted from fast to slow, then read 99 hundredths of the way up. With 3,600 frames that
        // is index 3,564, which leaves 35 slower ones.
        Figures.Print(
            "server_tick_p99",
            host.Select(frame => frame.Microseconds).Order().ElementAt(Minute * 99 / 100),
            "us"
        );
        Figures.Print("server_allocation_per_tick", host.Average(frame => frame.Bytes), "bytes");
        Figures.Print("client_tick_mean", client.Average(frame => frame.Microseconds), "us");
        Figures.Print("client_allocation_per_tick", client.Average(frame => frame.Bytes), "bytes");
        Figures.Print("bytes_to_client_per_second", (line.BytesSent(Direction.ToClient) - down) / 60.0, "bytes");
        Figures.Print("bytes_from_client_per_second", (line.BytesSent(Direction.ToHost) - up) / 60.0, "bytes");
    }

    private static void MeasureRays(TestSession session)
    {
        var (hitboxes, hits) = (session.Host.Runner.Hitboxes, new List<LagCompensatedHit>());
        // Read once: the session isn't stepped while rays are timed, so the patroller stays where
        // the ray is aimed.
        var target = session.Host.All<Patroller>()[15].Transform.Position;
        Figures.Time(
            "rewound_ray",
            () =>
            {
                // The list is reused between rays, which keeps its growth out of the timing.
                hits.Clear();
                hitboxes.RaycastAll(
                    target + new Vector3(0, 1, -20),
                    Vector3.UnitZ,
                    100,
                    session.Client().Player,
                    hits,
                    LayerMask.All,
                    HitOptions.SubtickAccuracy | HitOptions.IncludePhysics
                );
            }
        );
    }

    /// <summary>One object is too quick to time, so a client steers a crowd, which the host then shoves in every tick.</summary>
    private static void MeasureRepeats(TestSession session, Avatar avatar)
    {
        var client = session.Client().Runner;
        var crowd = Enumerable
            .Range(0, CrowdSize)
            .Select(_ => session.Host.Runner.Spawn(avatar, inputAuthority: client.LocalPlayer)!)
            .ToList();
        // Only the host moves the crowd, which the client can't foresee. Its prediction then turns
        // out wrong and it has to repeat ticks.
        void Shove() => crowd.ForEach(member => member.Transform.Position += Vector3.UnitZ);
        // Warms up the repeating of ticks too, which calm play hardly reaches.
        Play(session, 2 * Minute, Shove);
        // The same crowd without shoves gives the cost of a client frame to subtract below.
        var foreseen = Play(session, Minute).Client.Average(frame => frame.Microseconds);
        var before = client.TicksRepeated;
        var shoved = Play(session, Minute, Shove).Client;
        var repeats = (client.TicksRepeated - before) / (double)Minute;
        Figures.Print("resimulated_ticks_per_frame", repeats, "ticks");
        // The extra time of a shoved frame, scaled to ten repeated ticks and shared among the
        // crowd. If shoving adds 500 us and 8 ticks are repeated, that is 500 * 10 / 8 / 50 = 12.5
        // us. It needs shoving to have caused repeats, as it divides by them.
        Figures.Print(
            "resimulation_of_10_ticks",
            (shoved.Average(frame => frame.Microseconds) - foreseen) * 10 / repeats / CrowdSize,
            "us/object"
        );
    }

    /// <summary>
    /// Plays the given number of frames. In a frame the meddling comes first, then the peers'
    /// input, then the network's time, and last the steps of the host and the three clients.
    /// Clients 2 and 3 are stepped without being measured, so that they keep up with the rest.
    /// </summary>
    private static (Cost[] Host, Cost[] Client) Play(TestSession session, int frames, Action? meddle = null)
    {
        var (host, client) = (new Cost[frames], new Cost[frames]);
        for (var frame = 0; frame < frames; frame++)
        {
            meddle?.Invoke();
            // Turns the stick round a full circle in about 314 frames, so the avatars keep
            // changing direction.
            var (sin, cos) = MathF.SinCos(frame * 0.02f);
            foreach (var peer in session.Peers)
            {
                peer.Hold(new Vector3(sin, 0, cos));
            }

            session.Network.Advance(TickLoop.Seconds);
            (host[frame], client[frame]) = (Cost.OfFrame(session.Host), Cost.OfFrame(session.Client(1)));
            session.Client(2).Step();
            session.Client(3).Step();
        }

        return (host, client);
    }

    private readonly record struct Cost(double Microseconds, long Bytes)
    {
        public static Cost OfFrame(TestPeer peer)
        {
            // Counts only what this thread allocates; work done on other threads shows in the time
            // at most. The clock is read last, so that the first memory reading isn't timed.
            var (bytes, start) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
            peer.Step();
            // Arguments are evaluated in order, so the time is taken before memory is read again.
            return new Cost(
                Stopwatch.GetElapsedTime(start).TotalMicroseconds,
                GC.GetAllocatedBytesForCurrentThread() - bytes
            );
        }
    }
}
