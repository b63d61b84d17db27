/*
 * Plays a strength tester that hits itself every few seconds. Strike passes a blow on to two
 * separate springs, one for the needle and one for the sign, and sets off the fireworks for a
 * strong one. Update moves the needle with the frames, while Swing moves the sign with the physics
 * steps. The routine begun in Start delivers the blows.
 */
using Engine.Async;
using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Arcade.Match;
using Legacy.Effects;
using Legacy.Springs.StiffnessAndDumping;

namespace Legacy.Arcade;

/// <summary>A tower on which a needle chases the strength of the last blow, under a sign that every blow sets swinging.</summary>
public sealed class HighStriker : Component
{
    /// <summary>
    /// The needle's travel above its rest at 0.4: a full blow aims at 2.6, below the tower's top at
    /// 3.
    /// </summary>
    private const float Height = 2.2f;
    private const float SecondsBetweenBlows = 2.5f;

    /// <summary>A blow that is worth fireworks.</summary>
    private const float Feat = 0.8f;

    [Serialized]
    internal Transform _needle = null!;

    [Serialized]
    internal Transform _sign = null!;

    [Serialized]
    internal ParticleTrigger _fireworks = null!;

    private readonly Springs.Linear.FloatSpring _score = new(Height, 0, 0, -1);
    /// <summary>
    /// Null until Start, because it needs the sign's transform. OnEnable may subscribe Swing before
    /// that, hence the null checks where it is used.
    /// </summary>
    private AdvancedTransformSpring? _swing;

    [Corner(x: 8.4f, z: 15, yaw: -90)]
    public static void StrengthTester(SceneObject corner)
    {
        corner.AddBox("StrikerTower", new(0, 1.5f, 0), new(0.5f, 3, 0.25f), 0xC03A2E);
        corner.AddBox("StrikerPad", new(0, 0.1f, -0.6f), new(0.6f, 0.2f, 0.6f), 0x2A2E38);
        var needle = corner.AddBox("StrikerNeedle", new(0, 0.4f, -0.15f), new(0.42f, 0.06f, 0.05f), 0xFFD24A, glow: 4);
        // The hinge is the pivot and the sign hangs 0.25 below it. The spring turns the hinge, so
        // the sign swings from above its upper edge and does not spin about its middle.
        var hinge = corner.AddChild("Hinge");
        hinge.Transform.LocalPosition = new(0, 3.7f, -0.1f);
        hinge.AddBox("StrikerSign", new(0, -0.25f, 0), new(0.9f, 0.34f, 0.05f), 0x38D8FF, glow: 1.5f);
        var crown = corner
            .AddBox("StrikerCrown", new(0, 3.12f, 0), new(0.3f, 0.16f, 0.3f), 0xFFD24A, glow: 2)
            .SceneObject;
        crown.Add(new RotationAnimation { m_RotationSpeed = 60 });
        // Does not play on waking; the 40 sparks wait for the ParticleTrigger that is added to the
        // same object below.
        crown.AddParticles(
            Shaders.Additive,
            0xFFC040,
            new()
            {
                Duration = 0.6f,
                PlaysOnAwake = false,
                Burst = 40,
                Spread = 80,
                Lifetime = new(0.4f, 1.1f),
                Speed = new(1, 4),
                Size = new(0.02f, 0.05f),
                Gravity = 0.8f,
            }
        );
        corner.Add(
            new HighStriker
            {
                _needle = needle.Transform,
                _sign = hinge.Transform,
                _fireworks = crown.Add<ParticleTrigger>(),
            }
        );
    }

    /// <summary>Hits the pad with a strength of 0 to 1.</summary>
    public void Strike(float strength)
    {
        // Sets a target, not a place: at a strength of 0.5 the spring heads for 1.1 and the needle
        // for 1.5. The strength is not clamped, so the caller has to keep it within 0 to 1.
        _score.m_TargetValue = strength * Height;
        // Added to whatever motion is left, so a blow can strengthen or brake a sign that is still
        // swinging.
        _swing?.AddVelocity(0, 0, strength * 14);
        if (strength > Feat)
        {
            _fireworks.TriggerParticles();
        }
    }

    protected override void Start()
    {
        // Made before the routine starts, since a blow without this spring would give the sign no
        // push.
        _swing = new(_sign, TransformTypes.Rotation, new SpringParameters(new(0.02f), new(0.015f)));
        StartRoutine(StrikeAgainAndAgain());
    }

    /// <summary>
    /// Paired with OnDisable, so a disabled machine takes no steps and one that is enabled again is
    /// not stepped twice.
    /// </summary>
    protected override void OnEnable() => Application.Ticks.PhysicsStep += Swing;

    protected override void OnDisable() => Application.Ticks.PhysicsStep -= Swing;

    protected override void Update()
    {
        _score.Update(Clock.DeltaTime);
        _needle.LocalPosition = _needle.LocalPosition with { Y = 0.4f + _score.m_ActualValue };
    }

    private void Swing(float seconds) => _swing?.FixedUpdate(seconds);

    private IEnumerable<Wait> StrikeAgainAndAgain()
    {
        while (true)
        {
            // The blow comes before the wait, so the first one needs no 2.5 seconds. If the
            // strengths are evenly spread from 0.2 to 1, about one in four is above Feat.
            Strike(Application.Random.Range(0.2f, 1f));
            yield return Wait.Seconds(SecondsBetweenBlows);
        }
    }
}
