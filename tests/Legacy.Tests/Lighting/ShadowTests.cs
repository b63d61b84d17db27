/*
 * Checks where a ShadowRenderer puts its projector for a target at the origin, and when that
 * projector may be seen. The test lights one room's probe, lets RenderCamera and repeated
 * UpdateShadow calls move the root, and compares its position and direction with the expected
 * ones.
 */
using Engine.Mathematics;
using Engine.Rendering;
using Legacy.Lighting;

namespace Legacy.Tests.Lighting;

public sealed class ShadowTests : IDisposable
{
    private readonly TestApplication _test = new();

    public void Dispose() => _test.Dispose();

    /// <summary>
    /// The offset sideways is three times the light's x: 0.6 gives 1.8. The light's height does not
    /// change that of the shadow's root, and without light it stands straight above the target.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 0, 3)]
    [InlineData(1, 0, 0, 3, 2.997f)]
    [InlineData(0.6f, 0.8f, 0, 1.8f, 2.997f)]
    public void A_shadow_glides_to_the_side_that_the_light_comes_from(float x, float y, float z, float across, float up)
    {
        var level = _test.Create().Add(new LevelLighting { Rooms = [MakeRoom()] });
        if (x + y > 0)
        {
            level.Rooms[0].Probes.Probes[0].AddLight(new(x, y, z), Vector3.One);
        }

        var (target, eye) = (_test.Create().Add<MeshRenderer>(), _test.Create().Add<Camera>());
        var root = _test.Create();
        var shadow = root.Add(
            new ShadowRenderer
            {
                m_Camera = eye,
                m_Projector = root.Add<Projector>(),
                TargetTransform = target.Transform,
                TargetRenderers = [target],
            }
        );
        void Update()
        {
            // The root glides rather than jumps, so it needs many frames to come within 0.01 of
            // its goal.
            for (var i = 0; i < 600; i++)
            {
                _test.Step();
                shadow.UpdateShadow();
            }
        }

        root.Transform.Position = Vector3.Zero;
        // Until RenderCamera has run once, updating must leave the root where it is.
        Update();
        root.Transform.Position.ShouldBe(Vector3.Zero);

        shadow.RenderCamera();
        Update();
        Vector3.Distance(root.Transform.Position, new(across, up, 0)).ShouldBeLessThan(0.01f);
        Vector3.Distance(root.Transform.Forward, Vector3.Normalize(new(-across, -up, 0))).ShouldBeLessThan(0.01f);

        shadow.EnableProjector(false);
        shadow.RenderCamera();
        shadow.m_Projector.Enabled.ShouldBeFalse("Its owner has hidden it.");
        shadow.EnableProjector(true);

        // The owner has just allowed the projector again, so it is the high quality alone that
        // keeps it off.
        shadow.SetShadowQuality(ShadowRenderer.ShadowQuality.High);
        shadow.m_Projector.Enabled.ShouldBeFalse();
    }

    private static Room MakeRoom()
    {
        var box = Bounds.Around(Vector3.Zero, new(20));
        return new() { Bounds = box, Probes = new(box, 1, 1, 1) };
    }
}
