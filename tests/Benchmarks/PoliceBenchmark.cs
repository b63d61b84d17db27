/*
 * Steps a hosted tutorial match without drawing and times each step on the wall clock. Run places
 * the hero, spawns eight officers near him and calls Measure, then despawns them and calls Measure
 * again on the same match, so the two sets of figures differ mainly by the officers. The crowded
 * measurement has to come first, since the second relies on the officers being gone.
 */
using System.Diagnostics;
using Engine.Content;
using Engine.Net;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using Support;

namespace Benchmarks;

/// <summary>A whole frame of the tutorial's host, headless: with eight officers fighting him in the yard, and alone.</summary>
internal static class PoliceBenchmark
{
    private const int Minute = 60 * TickLoop.Rate;

    [Benchmark("police")]
    public static void Run()
    {
        using var match = TestMatch.Start("Tutorial");
        var host = match.Host;
        // Keeps the hero standing under fire through the warm-up and the measured minute.
        host.Hero.Require<HitPoints>().AddInvulnerability(1e5f);
        host.Hero.Require<CharacterMovement>()._kcc.SetPosition(new(6.5f, 0.2f, 16.9f));

        var spawner = host.Game.Frames.Create("Spawner").Add<TestNPCSpawner>();
        spawner._objectToSpawn = host.Application.Content.Load<NetworkObject>("Characters/Sergeant").Value;
        for (var officer = 0; officer < 8; officer++)
        {
            spawner.Transform.Position = new(11 + officer, 0.2f, 17.3f);
            spawner.SpawnObject();
        }

        Measure(match, "with_8");
        // Counts the warm-up's shots too, and is read while the officers are still there. A zero
        // would mean that no fight was measured.
        Figures.Print(
            "police.rounds_fired",
            host.All<FirearmSimulator>().Sum(each => each.GetModel().ShotsFired.Value),
            "rounds"
        );

        host.Officers.ForEach(officer => host.Runner.Despawn(officer.Object));
        Measure(match, "alone");
    }

    private static void Measure(TestMatch match, string name)
    {
        // The runtime optimises hot code on another thread and in its own time.
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < 8; )
        {
            match.Pass(5);
        }

        // The array is created before the counter is read, so it is not counted. The counter
        // covers this thread only.
        var (times, allocated) = (new double[Minute], GC.GetAllocatedBytesForCurrentThread());
        for (var tick = 0; tick < Minute; tick++)
        {
            var start = Stopwatch.GetTimestamp();
            match.Step();
            times[tick] = Stopwatch.GetElapsedTime(start).TotalMicroseconds;
        }

        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        // Sorted only after the allocation has been read. The percentiles are then plain indices:
        // of 3000 samples, 1500 and 2970.
        Array.Sort(times);
        Figures.Print($"police.{name}.frame_median", times[Minute / 2], "us");
        Figures.Print($"police.{name}.frame_p99", times[Minute * 99 / 100], "us");
        Figures.Print($"police.{name}.allocation_per_frame", allocated / (double)Minute, "bytes");
    }
}
