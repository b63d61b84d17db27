using Content.Characters;
using Engine.Animation;
using Engine.Rendering;

namespace Content.Tests.Characters;

public sealed class FarMeshTests
{
    [Fact]
    public void A_runner_who_is_drawn_simply_from_afar_fills_the_same_space_with_a_fifth_of_the_triangles()
    {
        using var test = new TestApplication();
        foreach (var person in People.Officers.Concat(People.Civilians))
        {
            var animator = person.Value.Instantiate().Require<Animator>();
            animator.Play("Move", 0.3f);
            animator.SetFloat("Forward", 4);
            test.Step();
            var body = animator.SceneObject.Find("Body")!.Require<SkinnedMeshRenderer>();
            var (whole, space) = (body.SharedMesh!, body.Bounds);

            // Twenty metres away.
            var simpler = whole;
            while (simpler.FromAfar is { Deviation: < 0.015f } next)
            {
                simpler = next;
            }

            body.SharedMesh = simpler;

            simpler.TriangleCount.ShouldBeLessThan(whole.TriangleCount / 5);
            Vector3.Distance(body.Bounds.Min, space.Min).ShouldBeLessThan(0.08f, person.Name);
            Vector3.Distance(body.Bounds.Max, space.Max).ShouldBeLessThan(0.08f, person.Name);
        }
    }
}
