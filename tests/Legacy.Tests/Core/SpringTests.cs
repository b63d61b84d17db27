/*
 * Checks the linear springs, which move at a fixed speed and stop on the target, and the damped
 * AdvancedTransformSpring, which writes to a Transform. Only the latter needs a TestApplication,
 * as its Transform belongs to a scene object.
 */
using Legacy.Springs.StiffnessAndDumping;

namespace Legacy.Tests.Core;

public sealed class SpringTests
{
    [Fact]
    public void A_linear_spring_lands_on_its_target_and_tells_of_long_ways_only()
    {
        List<float> heard = [];
        var spring = new Springs.Linear.FloatSpring(2, 1, 0, 0.25f);
        spring.OnValueChanged += value => heard.Add(MathF.Round(value, 3));

        // Each update moves 2 * 0.1 = 0.2. The first move is told, then only those at least 0.25
        // from the last one told: 0.4 is skipped, 0.6 told, 0.8 skipped, 1 told. The updates after
        // that change nothing.
        for (var step = 0; step < 8; step++)
        {
            spring.Update(0.1f);
        }

        spring.m_ActualValue.ShouldBe(1);
        heard.ShouldBe([0.2f, 0.6f, 1]);

        spring.Reset();
        (spring.m_ActualValue, spring.m_TargetValue, heard[^1]).ShouldBe((0, 0, 0));
    }

    [Fact]
    public void A_vector_goes_straight_to_its_target_and_stays_there()
    {
        var spring = new Springs.Linear.VectorSpring(5, new(0, 0, 10), default, -1);
        spring.Update(0.1f);
        spring.m_ActualValue.Z.ShouldBe(0.5f, 1e-5);
        // With the first update, 31 steps of 0.5 would cover 15.5, so the exact 10 shows that it
        // does not overshoot.
        for (var step = 0; step < 30; step++)
        {
            spring.Update(0.1f);
        }

        spring.m_ActualValue.ShouldBe(new(0, 0, 10));
    }

    [Fact]
    public void A_damped_spring_swings_and_comes_to_rest()
    {
        using var test = new TestApplication();
        var sign = test.Create("Sign").Transform;
        var spring = new AdvancedTransformSpring(
            sign,
            TransformTypes.Position,
            new SpringParameters(new(0.5f), new(0.75f))
        )
        {
            m_TargetValue = Vector3.One,
        };

        spring.FixedUpdate(0.02f);
        sign.LocalPosition.X.ShouldBe(0.125f, 1e-6);
        for (var step = 0; step < 200; step++)
        {
            spring.FixedUpdate(0.02f);
        }

        sign.LocalPosition.ShouldBe(Vector3.One);
        // This spring is driven by FixedUpdate only.
        Should.Throw<NotImplementedException>(() => spring.Update(1));
    }
}
