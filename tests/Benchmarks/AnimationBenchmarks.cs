using Content.Characters;
using Engine.Animation;
using Engine.Rendering;
using Support;

namespace Benchmarks;

internal static class AnimationBenchmarks
{
    private const int Crowd = 34;

    [Benchmark("animation")]
    public static void Run()
    {
        using var test = new TestApplication();
        var mixers = new List<AnimationMixer>();
        for (var i = 0; i < Crowd; i++)
        {
            // Three gaits and two aims at once: the most that a figure mixes between fades.
            var animator = People.RiotOfficer.Value.Instantiate().Require<Animator>();
            animator.Play("Fight", i / (float)Crowd);
            animator.SetFloat("Forward", 2.5f);
            animator.SetFloat("Sideways", 1);
            animator.SetFloat("Aim", 10);
            mixers.Add(animator.SceneObject.Require<AnimationMixer>());
        }

        Figures.Time("animation.evaluate", mixers[0].Evaluate);
        Figures.Time("animation.frame-of-34-figures", () => test.Step());
        foreach (var figure in new[] { Crew.Tavrin, People.Guard, People.RiotOfficer, People.Teller })
        {
            var meshes = figure.Value.GetAllInChildren<Renderer>(includeInactive: true).ConvertAll(MeshOf);
            Figures.Print($"animation.{figure.Name}.triangles", meshes.Sum(mesh => mesh.TriangleCount), "triangles");
            Figures.Print($"animation.{figure.Name}.draws", meshes.Sum(mesh => mesh.SubMeshCount), "calls");
        }
    }

    /// <summary>Bodies and firearms as a match plays them, all running, aiming and firing at once.</summary>
    [Benchmark("character-animation")]
    public static void InAMatch()
    {
        using var test = new TestApplication();
        for (var i = 0; i < 30; i++)
        {
            var mannequin = Mannequin.Create("Drover").Moving(1, 2.5f, i / 30f).Aiming(10, sights: 0.5f, crouch: 0.5f);
            (mannequin.Shot, mannequin.Body.CulledWith) = (0.4f, null);
        }

        Figures.Time("character-animation.frame-of-30", () => test.Step());
    }

    private static Mesh MeshOf(Renderer renderer) =>
        renderer is SkinnedMeshRenderer skinned ? skinned.SharedMesh! : ((MeshRenderer)renderer).Mesh!;
}
