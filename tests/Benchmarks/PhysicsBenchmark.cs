/*
 * Times the physics world under queries, walking characters, and ragdolls with grenades. Run
 * builds the rooms and hills and draws one set of random rays, which the three parts share: as
 * queries, as places to stand, and as directions to throw in. The parts run in order in the same
 * world, so the characters of the second are still there in the third. The timed work puts things
 * back to stored states, so that repeated runs measure much the same.
 */
using Engine;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;
using Engine.Time;
using Support;
using static Support.Blockout;

namespace Benchmarks;

/// <summary>Queries, characters and bodies in 120 rooms with a dozen pieces of furniture each, and hills beside them.</summary>
internal static class PhysicsBenchmark
{
    private const int Samples = 20_000;

    [Benchmark("physics")]
    public static void Run()
    {
        using var game = new TestApplication();
        OfficeBlock.Build(columns: 10, rows: 6, furniture: 1440);
        // The last factor lets the hills sink to nothing at their edge: it is 1 up to x = 35, 0.5
        // at 37.5 and 0 at 40.
        Terrain(
            new Vector3(-40, 0, 0),
            40,
            60,
            (x, z) => 1.2f * MathF.Sin(0.35f * x) * MathF.Cos(0.3f * z) * Math.Min(1, (40 - x) / 5)
        );
        // A fixed seed, so that figures of different runs rest on the same rays.
        var random = new SeededRandom(7);
        var rays = Enumerable
            .Range(0, Samples)
            .Select(_ => new Ray(
                new Vector3(
                    random.Range(-40f, 100),
                    random.Range(0, 2) * OfficeBlock.Storey + 1.6f,
                    random.Range(0f, 60)
                ),
                new Vector3(random.Range(-1f, 1), random.Range(-0.3f, 0.3f), random.Range(-1f, 1)).Normalized
            ))
            .ToArray();

        // Timed alone and before the rest, so that the cost of a first step isn't mixed into later
        // figures.
        Figures.Print("physics.first_step", Figures.Once(() => game.Step()).TotalMilliseconds, "ms");
        TimeQueries(game.Application.Physics, rays);
        TimeCharacters(game.Application.Ticks, rays);
        TimeBodies(game.Application.Ticks, rays);
    }

    private static void TimeQueries(PhysicsWorld physics, Ray[] rays)
    {
        // The buffers are shared by the queries, so no new ones are allocated while timing. With
        // half, the swept capsule is 1.8 tall: 1.1 between its centres and a radius of 0.35 at
        // both ends.
        var (hits, found, half) = (new List<RaycastHit>(), new Collider[64], new Vector3(0, 0.55f, 0));
        Time("ray_of_50_m", ray => physics.Raycast(ray.Origin, ray.Direction, 50, LayerMask.All, out _));
        Time(
            "ray_of_50_m_with_all_hits",
            ray => physics.RaycastAll(ray.Origin, ray.Direction, 50, LayerMask.All, hits)
        );
        Time(
            "capsule_sweep_of_1_m",
            ray =>
                physics.Sweep(
                    Shape.Capsule(ray.Origin - half, ray.Origin + half, 0.35f),
                    ray.Direction,
                    1,
                    LayerMask.All,
                    out _
                )
        );
        Time(
            "sphere_sweep_of_20_m",
            ray => physics.Sweep(Shape.Sphere(ray.Origin, 0.2f), ray.Direction, 20, LayerMask.All, out _)
        );
        Time("sphere_overlap_of_1_m", ray => physics.Overlap(Shape.Sphere(ray.Origin, 1), LayerMask.All, found));

        // One run sends the whole set of rays, and per brings the figure down to a single query.
        void Time(string name, Action<Ray> query) =>
            Figures.Time($"physics.{name}", () => Array.ForEach(rays, query), per: Samples);
    }

    private static void TimeCharacters(TickLoop ticks, Ray[] rays)
    {
        var crowd = rays[..40].Select(ray => Character(FeetUnder(ray), isDriven: false)).ToArray();
        // Kept before anyone walks, for WalkAll to return to.
        var starts = Array.ConvertAll(crowd, character => character.FixedData);
        // Shared by WalkAll, Walk and the replay, which also counts with it, as Walk takes its
        // direction from it.
        var tick = 0;
        Figures.Time("physics.character_tick", WalkAll, per: crowd.Length);
        Figures.Time(
            "physics.step_with_40_characters",
            () =>
            {
                WalkAll();
                ticks.StepPhysics();
            }
        );
        // Every replay begins from this state, so the same 20 ticks are walked again and again.
        var confirmed = crowd[0].FixedData;
        Figures.Time(
            "physics.replay_of_20_ticks",
            () =>
            {
                crowd[0].Restore(confirmed);
                for (tick = 0; tick < 20; tick++)
                {
                    Walk(0);
                }
            }
        );
        // Nobody is walked here, which leaves the bare step with the crowd standing in the world.
        Figures.Time("physics.step_at_rest", ticks.StepPhysics);

        // Back to the start every ten seconds, before they have all walked off the hills.
        void WalkAll()
        {
            tick = (tick + 1) % 600;
            for (var index = 0; index < crowd.Length; index++)
            {
                if (tick == 0)
                {
                    crowd[index].Restore(starts[index]);
                }

                Walk(index);
            }
        }

        void Walk(int index)
        {
            // Whole-number division holds a direction for 90 ticks, then turns it by 2.4 radians.
            // Character 3 walks at 3 * 2.4 = 7.2 radians up to tick 89 and at 9.6 from tick 90.
            // Adding the index sends neighbours different ways.
            var (x, z) = MathF.SinCos((tick / 90 + index) * 2.4f);
            crowd[index].SetInputDirection(new Vector3(x, 0, z));
            crowd[index].Step();
        }
    }

    private static void TimeBodies(TickLoop ticks, Ray[] rays)
    {
        const int Steps = 120;
        var figures = rays[50..55].Select(ray => Mannequin(FeetUnder(ray))).ToArray();
        // The poses of the bones while the figures still stand, for Throw to put them back.
        var bones = figures
            .SelectMany(figure => figure.Bodies.ToArray())
            .Select(bone => (bone.Transform, bone.Transform.LocalPose))
            .ToArray();
        var grenades = rays[100..110].Select(ray => Ball(ray.Origin, 0.05f, mass: 0.4f)).ToArray();
        Figures.Time("physics.step_with_5_ragdolls_and_10_grenades", Throw, per: Steps);

        // Taken away so that the last figure has only the triggers and the fallen figures in it.
        Array.ForEach(grenades, grenade => grenade.SceneObject.DestroyImmediate());
        // Fills a grid of 10 columns, 6 rows and 2 storeys. Room 73 is column 3, row 1 on the
        // upper storey, with its centre at (35, 6, 15). The boxes are smaller than the cells of 10
        // by 4 by 10, so they don't touch one another.
        for (var room = 0; room < 120; room++)
        {
            var center = new Vector3(room % 10 + 0.5f, room / 60 + 0.5f, room / 10 % 6 + 0.5f) * new Vector3(10, 4, 10);
            Box(center, new Vector3(9, 3.6f, 9)).IsTrigger = true;
        }

        Figures.Time("physics.step_with_120_triggers_and_5_ragdolls_at_rest", ticks.StepPhysics);

        // Stands the figures up again before they go limp, and puts the grenades back before they
        // fly, so that a run doesn't start from the heap the last one left. Two grenades share a
        // figure's index: 8 and 9 both give figure 4.
        void Throw()
        {
            Array.ForEach(bones, bone => bone.Transform.LocalPose = bone.LocalPose);
            for (var index = 0; index < grenades.Length; index++)
            {
                figures[index / 2].GoLimp(rays[index / 2].Direction * 3);
                grenades[index].Transform.Position = rays[100 + index].Origin;
                grenades[index].Velocity = rays[index].Direction * 15;
            }

            for (var step = 0; step < Steps; step++)
            {
                ticks.StepPhysics();
            }
        }
    }

    /// <summary>
    /// Looks for ground up to 10 below the ray's origin, and falls back on the origin itself where
    /// there is none.
    /// </summary>
    private static Vector3 FeetUnder(Ray ray) =>
        Application.Current.Physics.Raycast(ray.Origin, -Vector3.UnitY, 10, LayerMask.All, out var hit)
            ? hit.Point
            : ray.Origin;
}
