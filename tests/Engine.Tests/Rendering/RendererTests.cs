/*
 * Checks materials, particles, tracers and trails through their public state, without looking at
 * an image. The particle and line tests let the application run for a set time and then compare
 * counts or bounds with numbers worked out from the settings.
 */
using Engine.Mathematics;
using Engine.Rendering;

namespace Engine.Tests.Rendering;

public sealed class RendererTests : IDisposable
{
    private readonly TestApplication _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_renderers_own_material_leaves_the_shared_one_and_its_other_users_alone()
    {
        Material[] shared = [new Material("Paint") { Roughness = 0.3f }];
        var (first, second) = (
            new MeshRenderer { SharedMaterials = shared },
            new MeshRenderer { SharedMaterials = shared }
        );

        // Reading Material gives this renderer its own copy, so the roughness carries over while
        // the new color stays out of the shared material.
        first.Material.Color = Color.Black;

        (first.Material.Color, first.Material.Roughness).ShouldBe((Color.Black, 0.3f));
        second.SharedMaterial!.Color.ShouldBe(Color.White);
    }

    [Fact]
    public void Particles_wait_for_the_delay_come_at_their_rate_and_die_with_those_below()
    {
        var settings = new ParticleSettings
        {
            PlaysOnAwake = false,
            StartDelay = 0.5f,
            Burst = 5,
            Rate = 10,
            Lifetime = new Vector2(2),
            Spread = 0,
        };
        var system = _game.Create().Add(new ParticleSystem { Settings = settings });
        // The object between the two systems has none of its own. Playing the upper system must
        // still reach the lower one through it.
        var child = system
            .SceneObject.AddChild("Plain")
            .AddChild("Below")
            .Add(new ParticleSystem { Settings = settings });

        system.Play();
        _game.Pass(0.4f);
        system.Particles.Length.ShouldBe(0);
        _game.Pass(1.6f);
        // At 2 seconds, 1.5 after the delay, there are 5 from the burst and at most 10 at 10 per
        // second, so emission lasted about one second. None has reached its age of 2 yet.
        child.Particles.Length.ShouldBeInRange(14, 15);
        system.Bounds.Max.Z.ShouldBe(1.55f, 0.1);
        (system.IsEmitting, system.IsPlaying).ShouldBe((false, true));
        // The last particles were born at about 1.5 seconds and die at 3.5, so at 3.6 the system
        // is done.
        _game.Pass(1.6f);

        child.IsPlaying.ShouldBeFalse();
    }

    [Fact]
    public void A_tracer_stays_between_muzzle_and_hit()
    {
        var tracer = _game.Create().Add(new Tracer { StartWidth = 0, EndWidth = 0 });
        var way = Bounds.Empty;

        // The direction is 5 long, but the flight must still end at 1 + 10 = 11. Widths of zero
        // keep the bounds from reaching past the line itself.
        tracer.Fire(Vector3.UnitZ, Vector3.UnitZ * 5, distance: 10);
        _game.StepUntil(
            () =>
            {
                // The bounds are added before the check, so the frame in which the tracer stops
                // counts too.
                way = way.Including(tracer.Bounds);
                return !tracer.IsFlying;
            },
            seconds: 0.4f
        );

        (way.Min.Z, way.Max.Z).ShouldBe((1, 11));
    }

    [Fact]
    public void A_trail_reaches_back_for_its_lifetime()
    {
        var trail = _game.Create().Add(new TrailRenderer { Lifetime = 0.5f });

        for (var frame = 0; frame < 120; frame++)
        {
            trail.Transform.Position += Vector3.UnitX * 0.2f;
            _game.Step();
        }

        // At 60 frames a second, half a second is 30 frames of 0.2 each, which makes 6 of the 24
        // units travelled.
        trail.Bounds.Size.X.ShouldBe(6, 0.3);
    }
}
