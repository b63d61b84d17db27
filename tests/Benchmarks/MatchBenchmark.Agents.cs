/*
 * Fills a level with officers near the players, lets the match warm up and then measures the
 * host's frames and the traffic to one guest over the same seconds. SendOfficers needs the heroes
 * to be in place already, since it chooses the ground by their positions.
 */
using BackendData;
using Engine.Content;
using Engine.Navigation;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using Support;
using static Engine.Time.FramePhase;

namespace Benchmarks;

internal static partial class MatchBenchmark
{
    private const int Officers = 30;

    /// <summary>Thirty officers, who look, listen, choose, find their way and fire, against four players who only stand there.</summary>
    [Benchmark("agents")]
    public static void MeasureAgents()
    {
        using var match = TestMatch.Start(Queues.OrionTeamDeathMatch, players: 4);
        var host = match.Host;
        var timer = match.Mode.SceneObject.Require<MatchTimer>();
        // Put back in each update, so that the match time does not add up over warm-up and
        // measurement.
        host.Application.Loop.On(Update, () => timer.CurrentTime = 0);
        // Done before the officers come, so it covers only who is there by now. Heroes who died
        // would leave the officers with less to do.
        host.All<HitPoints>().ForEach(hero => hero.AddInvulnerability(1e5f));
        host.Do(() => SendOfficers(host));
        WarmUp(() => match.Pass(1));

        var perceptions = host.Scope.Resolve<PerceptionController>();
        var toGuest = match.Player(2).Line;
        // Read after the warm-up and subtracted below, so that only the measured seconds count.
        var sent = toGuest.BytesSent(Direction.ToClient);
        using (var meter = new FrameMeter(host.Application))
        {
            match.Pass(MeasuredSeconds);
            PrintFrames("agents.host", meter);
        }

        Figures.Print(
            "agents.bytes_to_client_per_second",
            (toGuest.BytesSent(Direction.ToClient) - sent) / (double)MeasuredSeconds,
            "bytes"
        );
        // A sum over all firearms, not a rate, which shows that the officers did fight.
        Figures.Print(
            "agents.rounds_fired",
            host.All<FirearmSimulator>().Sum(each => each.GetModel().ShotsFired.Value),
            "rounds"
        );
        Figures.Print("agents.officers_who_see_somebody", host.All<AiAgent>().Count(SeesSomebody), "officers");

        // Judged at one moment, after the last measured frame. An officer counts once, however
        // many he sees.
        bool SeesSomebody(AiAgent agent) =>
            agent.TeamId == NetworkTeamId.Cops
            && host.All<AiAgent>().Exists(other => !other.TeamId.IsNPC && perceptions.IsTargetVisible(other, agent));
    }

    internal static bool SendOfficers(MatchPlayer host)
    {
        var ground = host.Application.Navigation.Graph!.Nodes;
        var (random, heroes) = (host.Application.Random, host.All<HitPoints>());
        var spawner = host.Game.Frames.Create("Spawner").Add<TestNPCSpawner>();
        spawner._objectToSpawn = host.Application.Content.Load<NetworkObject>("Characters/Sergeant").Value;
        // Counts only officers who were placed; a point that does not suit is drawn again. The
        // loop therefore needs a level with ground at the right distance from a hero.
        for (var officers = 0; officers < Officers; )
        {
            var place = ground[random.Range(0, ground.Length)].RandomPoint(random);
            // One hero at a fitting distance is enough: a point 3 from one hero and 10 from
            // another is taken.
            if (heroes.Exists(hero => Vector3.Distance(hero.Transform.Position, place) is > 5 and < 16))
            {
                // Slightly above the ground, so that nobody starts inside it.
                spawner.Transform.Position = place + Vector3.UnitY * 0.1f;
                spawner.SpawnObject();
                officers++;
            }
        }

        return true;
    }
}
