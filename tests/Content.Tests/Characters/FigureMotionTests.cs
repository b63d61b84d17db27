using Content.Characters;
using Content.Firearms;
using Engine.Animation;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;

namespace Content.Tests.Characters;

public sealed class FigureMotionTests : IDisposable
{
    private readonly TestApplication _test = new();

    public void Dispose() => _test.Dispose();

    [Theory]
    [InlineData(0, 1.4f, 0)]
    [InlineData(0, 0.8f, 0)]
    [InlineData(0, 2.8f, 0)]
    [InlineData(0, 4, 0)]
    [InlineData(0, 6, 0)]
    [InlineData(1.4f, 0, 0)]
    [InlineData(-4, 0, 0)]
    [InlineData(1, -1, 0)]
    [InlineData(0, -4, 0)]
    [InlineData(0, 1.6f, 1)]
    public void A_foot_on_the_ground_stays_where_it_is(float sideways, float forward, float crouch)
    {
        var (animator, mixer) = Stand(Figure.Of("Walker"));
        animator.SetFloat("Sideways", sideways);
        animator.SetFloat("Forward", forward);
        animator.SetFloat("Crouch", crouch);
        var velocity = new Vector3(sideways, 0, forward);
        var path = new List<Vector3>();
        for (var frame = 0; frame < 180; frame++)
        {
            _test.Step();
            path.Add(mixer.PoseOf(Bone.Of(Bone.Right, Limb.Toes)).Position + velocity * frame / 60);
        }

        var ground = path.Min(point => point.Y);
        var planted = path.Zip(path[1..])
            .Where(step => Math.Max(step.First.Y, step.Second.Y) < ground + 0.008f)
            .ToList();
        ground.ShouldBe(Anatomy.Toes.Y, 0.03);
        planted
            .Average(step => (step.Second - step.First).Flat.Length() * 60)
            .ShouldBeLessThan(0.15f * velocity.Length());
    }

    [Fact]
    public void The_left_hand_keeps_its_hold_on_every_firearm_while_running_and_aiming()
    {
        foreach (var design in Arsenal.All)
        foreach (var state in (string[])["Move", "Fight"])
        {
            var (animator, mixer) = Stand(Figure.Of("Shooter").Armed(design));
            animator.Play(state);
            animator.SetFloat("Forward", 2.5f);
            animator.SetFloat("Sideways", 1);
            animator.SetFloat("Aim", -30);
            _test.Pass(0.2f);

            var hand = mixer.Transform.TransformPoint(mixer.PoseOf(Bone.Of(Bone.Left, Limb.Hand)).Position);
            var hold = mixer.SceneObject.Find("Firearm")!.Transform.TransformPoint(design.SupportHand.Hand.Position);
            Vector3.Distance(hand, hold).ShouldBeLessThan(0.005f, $"{design.Name} in {state}");
        }
    }

    [Fact]
    public void A_figure_that_is_handed_to_its_ragdoll_falls_in_one_piece()
    {
        Blockout.Floor();
        var (animator, mixer) = Stand(Figure.Of("Victim").WithRagdoll());
        animator.Play("Talk");
        _test.Step();

        mixer.HandOver();
        mixer.SceneObject.GetInChildren<Ragdoll>()!.GoLimp(new Vector3(0, 0, -1));
        _test.Pass(3);

        var (head, hips) = (mixer.PoseOf(Bone.Head).Position, mixer.PoseOf(Bone.Hips).Position);
        head.Y.ShouldBeInRange(0, 0.4f);
        Vector3.Distance(head, hips).ShouldBe(0.6f, 0.06);
    }

    private static (Animator, AnimationMixer) Stand(SceneObject template)
    {
        var figure = template.Instantiate();
        return (figure.Require<Animator>(), figure.Require<AnimationMixer>());
    }
}
