/*
 * Plays visual effects against the clock of a TestApplication. Each test builds scene objects with
 * the component under test, moves time on with Pass for a length of time or Step for single steps,
 * and then reads renderers, lights, particles or bodies. A new TestApplication is made for each
 * test and disposed after it, so the clock and the scene start afresh.
 */
using Engine.Physics;
using Engine.Rendering;
using Legacy.Effects;
using Legacy.Lighting;

namespace Legacy.Tests.Effects;

public sealed class EffectTests : IDisposable
{
    private readonly TestApplication _test = new();

    public void Dispose() => _test.Dispose();

    [Fact]
    public void Sparks_fade_with_their_age()
    {
        var sparks = _test.Create();
        var system = sparks.Add(new ParticleSystem { Settings = { Burst = 3, Lifetime = new(1) } });
        sparks.Add<SetCustomDataOnParticles>();
        _test.Pass(0.5f);
        system.Particles.Length.ShouldBe(3);
        // Half of the one-second lifetime has gone. The tolerance allows for time moving on in
        // steps.
        system.Particles[2].Fade.ShouldBe(0.5f, 0.1);
    }

    [Fact]
    public void A_flip_book_shows_its_pictures_once()
    {
        var screen = _test.Create().Add(new MeshRenderer { SharedMaterial = new Material("Flames") });
        var book = screen.SceneObject.Add<UVTextureAnimator>();
        // A scale of 0.25 shows one cell of a sheet of four by four, and the offset picks the
        // second column and the third row counted from zero.
        _test.Pass(0.27f);
        (screen.Material.TextureScale, screen.Material.TextureOffset).ShouldBe((new(0.25f, 0.25f), new(0.25f, 0.5f)));
        book.IsPlaying.ShouldBeTrue();
        // With this pass 0.87 seconds have gone by, enough for the single run. Activate then
        // starts it again.
        _test.Pass(0.6f);
        book.IsPlaying.ShouldBeFalse();
        book.Activate();
        book.IsPlaying.ShouldBeTrue();
    }

    [Fact]
    public void A_trail_ends_wide_and_invisible()
    {
        var trail = _test.Create().Add(new TrailRenderer { SharedMaterial = new Material("Smoke"), Lifetime = 0.5f });
        // The width is read before TrailStretch is added, because that component changes it.
        var width = trail.EndWidth;
        trail.SceneObject.Add(new TrailStretch { m_EndWidthIncreaseMultiplier = 3 });
        // One second is twice the trail's lifetime, so the stretch has reached its full factor of
        // 3 and the alpha is down to 0.
        _test.Pass(1);
        (trail.Material.Color.A, trail.EndWidth).ShouldBe((0, width * 3));
    }

    [Fact]
    public void A_muzzle_flash_fades_and_survives_being_put_away()
    {
        var weapon = _test.Create();
        var light = weapon.Add<Light>();
        // The flash is never handed this renderer and has to find it on the weapon by itself.
        var flame = weapon.AddChild("Flame").Add<MeshRenderer>();
        var flash = new MuzzleFlash();
        flash.m_MuzzleFlashLights.Add(new() { m_Light = light, m_InitialIntensity = 4 });
        weapon.Add(flash);
        flash.Flash();
        _test.Step(3);
        (flame.Enabled, light.Enabled).ShouldBe((true, true));
        // Strictly between 0 and the starting 4, so the light is already fading but not yet out.
        light.Intensity.ShouldBeInRange(0.1f, 3.9f);

        // Switching the weapon off in the middle of a flash must not leave the flame lit when it
        // returns, nor block the next flash.
        weapon.IsActive = false;
        weapon.IsActive = true;
        flame.Enabled.ShouldBeFalse();
        flash.Flash();
        _test.Step(2);
        flame.Enabled.ShouldBeTrue();
        _test.Pass(0.3f);
        (flame.Enabled, light.Enabled).ShouldBe((false, false));
    }

    [Fact]
    public void An_explosion_throws_what_is_near()
    {
        // Gravity is off, so any velocity a barrel has can come only from the explosion.
        RigidBody Barrel(float x)
        {
            var barrel = _test.Create();
            barrel.Transform.Position = new(x, 0, 0);
            barrel.Add(new BoxCollider { Size = Vector3.One });
            return barrel.Add(new RigidBody { UseGravity = false });
        }

        var (near, far) = (Barrel(2), Barrel(20));
        _test.Step();
        _test.Create().Add(new FX_Force { Radius = 5 });
        // The barrel at 2 lies within the radius of 5 and is pushed away and also upwards, though
        // it stands level with the centre. The one at 20 must not move at all.
        _test.Step();
        (near.Velocity.X > 0, near.Velocity.Y > 0, far.Velocity).ShouldBe((true, true, Vector3.Zero));
    }

    [Fact]
    public void A_strobe_ends_as_it_was_told()
    {
        // Random ranges of 0 make the rhythm exact: one second on, two seconds off.
        var strobe = _test
            .Create()
            .Add(
                new Strobe
                {
                    m_Duration = 3.2f,
                    m_OnRandomRange = 0,
                    m_OffRandomRange = 0,
                }
            );
        _test.Pass(7);
        string.Join(' ', strobe.Actions).ShouldBe("on:0 off:1 on:3 off:4 on:6");
        strobe.DoOneShot();
        strobe.Enabled = false;
        strobe.DoOneShot();
        _test.Pass(0.5f);
        // Five actions were noted before, so the two one-shots, the disabling and the half second
        // may add just one more.
        strobe.Actions.Count.ShouldBe(6);
    }

    private sealed class Strobe : LightVaneEffectStrobe
    {
        public List<string> Actions { get; } = [];

        /// <summary>
        /// Times are rounded to whole seconds, which hides the small delay of the steps.
        /// </summary>
        protected override void DoOnAction() => Actions.Add($"on:{Clock.Time:0}");

        protected override void DoOffAction() => Actions.Add($"off:{Clock.Time:0}");
    }
}
