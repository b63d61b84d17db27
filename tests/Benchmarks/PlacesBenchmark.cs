/*
 * Times the choices of a computer-driven officer in a running tutorial match: a plain path, a path
 * round enemies, a search for cover and a scoring of candidate places. Run spawns the officer and
 * gives its mind a small behaviour tree that does nothing but judge places. The tree's tasks and
 * the benchmark share one PositionQuery through the blackboard. Enemies and candidates are filled
 * in before the timing starts.
 */
using Engine.Behaviours;
using Engine.Content;
using Engine.Mathematics;
using Engine.Navigation;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using Support;
using static Engine.Behaviours.Trees;

namespace Benchmarks;

/// <summary>How long an officer of the tutorial takes to choose where to go, and how.</summary>
internal static class PlacesBenchmark
{
    /// <summary>
    /// Also part of the last figure's name, so changing it starts a new figure.
    /// </summary>
    private const int Candidates = 150;

    [Benchmark("places")]
    public static void Run()
    {
        using var match = TestMatch.Start("Tutorial");
        var (host, random) = (match.Host, new SeededRandom(1));
        var template = host.Application.Content.Load<NetworkObject>("Characters/Sergeant").Value;
        var officer = host.Runner.Spawn(template, new(14, 0.2f, 17), beforeSpawned: SpawningUtils.Initialise)!;
        var (agent, mind) = (officer.SceneObject.Require<AiAgent>(), officer.SceneObject.Require<BehaviourTreeOwner>());
        // The three tasks find their query by this variable, which is why the same one is set on
        // the blackboard below.
        var places = new Variable<PositionQuery>("Places");
        mind.Switch(
            BehaviourTree.Of(
                "Places",
                Repeat(
                    Sequence(
                        new CoveredPlaceForFight { Query = places, MaxEnemyDist = 40f },
                        new DistanceFromEnemies { Query = places, MaxDist = 12 },
                        new AssignBestPos { Query = places }
                    )
                )
            )
        );

        var navigation = host.Application.Navigation;
        var query = new PositionQuery();
        var heisters = new List<AiAgent>();
        mind.Blackboard.Set(places, query);
        match.Pass(2);
        // The hero counted four times, so the work is for four enemies who stand in the same
        // place.
        heisters.AddRange(Enumerable.Repeat(host.Hero.Require<AiAgent>(), 4));
        agent.TeamResources.Enemies.AddRange(heisters);
        // Random points of the navigation graph, each kept with its node. The seed is fixed, so
        // the candidates don't depend on chance.
        query.Initialize([
            .. Enumerable
                .Range(0, Candidates)
                .Select(_ => navigation.Graph!.RandomPoint(random))
                .Select(point => new Position(point.Position, point.Node)),
        ]);

        var (here, there) = (officer.Transform.Position, new Vector3(2, 0.3f, 2));
        Figures.Time("places.path", () => Search(Plain()));
        Figures.Time(
            "places.path_round_4_enemies",
            () => Search(SwatABPath.Construct(here, there, heisters, 10, true))
        );
        Figures.Time("places.cover_search", () => agent.CoverFinder!.SearchForCover(here, heisters));
        // Ticks the tree by hand, which runs the two judging tasks and the choice of the best
        // place without the rest of the match.
        Figures.Time($"places.query_of_{Candidates}", () => mind.Tick(0.2f));

        // Rents and sets up a path inside the timed work, so that figure covers the setup as well
        // as the search.
        NavigationPath Plain()
        {
            var path = navigation.Rent<NavigationPath>();
            path.Setup(here, there);
            return path;
        }

        // Runs the path to its end at once and releases it. Both path figures go through here, so
        // they can be compared.
        void Search(NavigationPath path) => navigation.Run(path).Release();
    }
}
