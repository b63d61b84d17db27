/*
 * Takes two timings of behaviour trees: a tick of forty running trees, and the making of one more
 * instance from the same definition. Run builds one tree, gives it to forty owners and starts them
 * all before the first timing. The tasks below are its leaves; Choose and Step work together
 * through the "Post" variable.
 */
using Engine.Behaviours;
using Engine.Content;
using Engine.Scenes;
using Support;
using static Engine.Behaviours.Trees;

namespace Benchmarks.Behaviours;

internal static class BehaviourBenchmark
{
    /// <summary>Forty guards who walk a round and wait at its end unless something is near.</summary>
    [Benchmark("behaviours")]
    public static void Run()
    {
        using var test = new TestApplication();
        var post = new Variable<Vector3>("Post");
        var tree = BehaviourTree.Of(
            "Guard",
            Priorities(
                While(new IsNear { _place = new Vector3(30, 0, 30) }, Wait(1)),
                Sequence(
                    new Choose { _place = post },
                    Repeat(new Step { _place = post }, until: Status.Success),
                    Wait(1)
                )
            )
        );
        var guards = Enumerable
            .Range(0, 40)
            .Select(_ => test.Create().Add(new BehaviourTreeOwner { _tree = tree }))
            .ToList();
        guards.ForEach(guard => guard.StartTree());

        Figures.Time("behaviours.tick_of_40_trees", () => guards.ForEach(static guard => guard.Tick(0.2f)));
        Figures.Time("behaviours.tree_instance", () => tree.CreateInstance(guards[0]));
    }

    private sealed class IsNear : ConditionTask<Transform>
    {
        [Serialized]
        internal Parameter<Vector3> _place = new();

        /// <summary>
        /// Choose picks points within 20 of the origin, while this place is about 42 from it, so a
        /// guard at his post fails the check and goes on with his round.
        /// </summary>
        protected override bool Check() => Vector3.Distance(Agent.Position, _place.Value) < 5;
    }

    private sealed class Choose : ActionTask<Transform>
    {
        [Serialized]
        internal Parameter<Vector3> _place = new();

        protected override void Start()
        {
            _place.Value = Agent.Application.Random.InsideUnitSphere() * 20;
            End(success: true);
        }
    }

    private sealed class Step : ActionTask<Transform>
    {
        [Serialized]
        internal Parameter<Vector3> _place = new();

        protected override void Update()
        {
            // A fifth of the remaining way each time: from 20 away it takes 14 updates to come
            // below 1.
            Agent.Position = Vector3.Lerp(Agent.Position, _place.Value, 0.2f);
            End(Vector3.Distance(Agent.Position, _place.Value) < 1);
        }
    }
}
