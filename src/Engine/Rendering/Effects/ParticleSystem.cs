using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace Engine.Rendering;

/// <summary>
/// Sparks, smoke, rain, spent cases. Playing, stopping and clearing reach the systems below it, too. Its transform's scale
/// makes what it emits as much larger, and faster.
/// </summary>
public sealed partial class ParticleSystem : QuadRenderer
{
    private const float EarthGravity = 9.81f;
    private const int FewestAtOnce = 8;

    private Particle[] _particles = [];
    private int _count;
    private float _owed;
    private bool _owesBurst;

    [field: Serialized]
    public ParticleSettings Settings { get; set; } = new();

    /// <summary>If it has one, each particle is this mesh, scaled by its size and in the material's own colour.</summary>
    [field: Serialized]
    public Mesh? Mesh { get; set; }

    public bool IsEmitting { get; private set; }
    public bool IsPlaying => IsEmitting || _count > 0;

    /// <summary>Seconds into this round; below 0 during the start delay.</summary>
    public float Time { get; private set; }
    public Span<Particle> Particles => _particles.AsSpan(0, _count);

    /// <summary>Starts emitting from the beginning; living particles stay.</summary>
    public void Play(bool withChildren = true) =>
        Apply(
            withChildren,
            static system =>
            {
                (system.IsEmitting, system._owesBurst, system._owed) = (true, true, 0);
                system.Time = -system.Settings.StartDelay;
                system.ResumeUpdates();
            }
        );

    /// <summary>Emits no more; living particles live on.</summary>
    public void Stop(bool withChildren = true) => Apply(withChildren, static system => system.IsEmitting = false);

    public void Clear(bool withChildren = true) => Apply(withChildren, static system => system._count = 0);

    /// <summary>Emits some at once, as the settings say.</summary>
    public void Emit(int count)
    {
        var random = Application.Rendering.Random;
        var (space, scale) = (Settings.IsLocal ? Pose.Identity : Transform.Pose, Transform.LossyScale.X);
        var leastAhead = MathF.Cos(float.DegreesToRadians(Settings.Spread));
        for (var i = 0; i < count && _count < Settings.Capacity; i++)
        {
            var ahead = random.Range(leastAhead, 1f);
            var (sine, cosine) = MathF.SinCos(random.Range(0, MathF.Tau));
            var direction = new Vector3(new Vector2(cosine, sine) * MathF.Sqrt(Math.Max(0, 1 - ahead * ahead)), ahead);
            Emit(
                space.TransformPoint(Signed(random) * Settings.Volume * (scale / 2)),
                space.TransformDirection(direction) * (Between(Settings.Speed, random) * scale),
                Settings.Spin > 0 ? Signed(random) * 180 : Vector3.Zero
            );
        }
    }

    /// <summary>Emits one, if there is room, with its place and motion given in the particles' space.</summary>
    public void Emit(Vector3 position, Vector3 velocity, Vector3 rotation = default)
    {
        if (_count >= Settings.Capacity)
        {
            return;
        }

        if (_count == _particles.Length)
        {
            MakeRoom(2 * _count);
        }

        var random = Application.Rendering.Random;
        var lifetime = Math.Max(Between(Settings.Lifetime, random), 1e-3f);
        _particles[_count++] = new Particle
        {
            Position = position,
            Velocity = velocity,
            Rotation = rotation,
            Spin = Signed(random) * Settings.Spin,
            Size = Between(Settings.Size, random) * Transform.LossyScale.X,
            StartLifetime = lifetime,
            RemainingLifetime = lifetime,
        };
        ResumeUpdates();
    }

    /// <summary>Runs this system on by so many seconds, as every frame does.</summary>
    public void Simulate(float seconds)
    {
        var down = Settings.IsLocal ? Transform.InverseTransformDirection(-Vector3.UnitY) : -Vector3.UnitY;
        var pull = down * (EarthGravity * Settings.Gravity * seconds);
        var keptSpeed = MathF.Exp(-Settings.Drag * seconds);
        for (var i = _count - 1; i >= 0; i--)
        {
            ref var particle = ref _particles[i];
            particle.Velocity = particle.Velocity * keptSpeed + pull;
            particle.Position += particle.Velocity * seconds;
            particle.Rotation += particle.Spin * seconds;
            if ((particle.RemainingLifetime -= seconds) <= 0)
            {
                particle = _particles[--_count];
            }
        }

        if (IsEmitting)
        {
            EmitWhatIsDue(seconds);
        }
    }

    protected override void Awake()
    {
        // Room for what it emits by itself, so that it need not grow amid a match.
        MakeRoom(Settings.Burst + (int)(Settings.Rate * Settings.Lifetime.Y));
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (Settings.PlaysOnAwake)
        {
            Play(withChildren: false);
        }
    }

    protected override void LateUpdate()
    {
        if (IsPlaying)
        {
            Simulate(Clock.DeltaTime);
        }
        else
        {
            PauseUpdates();
        }
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        (IsEmitting, _count) = (false, 0);
    }

    private static float Between(Vector2 range, SeededRandom random) => random.Range(range.X, range.Y);

    private static Vector3 Signed(SeededRandom random) =>
        new Vector3(random.Value(), random.Value(), random.Value()) * 2 - Vector3.One;

    private static void ApplyBelow(SceneObject parent, Action<ParticleSystem> change)
    {
        foreach (var child in parent.Children)
        {
            if (child.Get<ParticleSystem>() is { } system)
            {
                change(system);
            }

            ApplyBelow(child, change);
        }
    }

    private void Apply(bool withChildren, Action<ParticleSystem> change)
    {
        change(this);
        if (withChildren)
        {
            ApplyBelow(SceneObject, change);
        }
    }

    private void MakeRoom(int count) =>
        Array.Resize(ref _particles, Math.Min(Settings.Capacity, Math.Max(FewestAtOnce, count)));

    private void EmitWhatIsDue(float seconds)
    {
        var from = Math.Max(Time, 0);
        Time += seconds;
        if (Time < 0)
        {
            return;
        }

        _owed += Settings.Rate * ((Settings.Loops ? Time : Math.Min(Time, Settings.Duration)) - from);
        Emit((int)_owed + (_owesBurst ? Settings.Burst : 0));
        (_owed, _owesBurst) = (_owed % 1, false);

        // After a burst alone there is nothing to wait for.
        if (Time >= Settings.Duration || Settings is { Rate: 0, Loops: false })
        {
            IsEmitting = _owesBurst = Settings.Loops;
            Time = Settings.Loops && Settings.Duration > 0 ? Time % Settings.Duration : 0;
        }
    }
}
