using Engine.Audio;
using Engine.Content;
using Engine.Physics;
using Engine.Rendering;
using Legacy.Characters;
using Legacy.Effects;
using static Legacy.Effects.SoundParticleTable;
using Paint = Engine.Rendering.Material;
using Surface = Legacy.Effects.SoundParticleTable.Material;

namespace Legacy.Arcade.Match;

/// <summary>Shows what a hit does to a surface: particles, a noise and a mark, by a table.</summary>
public sealed class HitEffects : ComponentSingleton<HitEffects>
{
    private const int Tracers = 10;

    [Serialized]
    internal Table _table = null!;

    private readonly List<Tracer> _tracers = [];
    private int _nextTracer;

    /// <summary>By what says so itself, or else by the name of what a collider is made of.</summary>
    public static Surface SurfaceOf(Collider? collider) =>
        collider?.SceneObject.Get<SoundParticleMaterial>()?.GetMaterial
        ?? (Enum.TryParse<Surface>(collider?.Material?.Name, out var surface) ? surface : Surface.Default);

    /// <param name="surface">What is hit.</param>
    /// <param name="damage">By what.</param>
    /// <param name="place">Where.</param>
    /// <param name="away">Looks away from the surface.</param>
    /// <param name="doDecal">Whether a mark stays.</param>
    public void Show(
        Surface surface,
        DestructionDefs.DamageType damage,
        Vector3 place,
        Quaternion away,
        bool doDecal = true
    )
    {
        var item = _table.m_Items.Find(item => item.m_Material == surface) ?? _table.m_Items[0];
        var look =
            item.m_ParticleAndSound.Find(special => special.m_DamageType == damage) ?? item.m_DefaultParticleAndSound;
        look.ParticlePool?.Acquire(place, away)?.Activate();
        if (look.m_Sounds.Count > 0)
        {
            Play(look, Application.Random.Pick(look.m_Sounds), place, 1);
        }

        if (doDecal)
        {
            DecalSystemManager.CreateDecal(surface, place, away, 1);
        }
    }

    /// <summary>Any noise, from a place in the level.</summary>
    public void Play(AudioClip clip, Vector3 place, float volume = 1) =>
        Play(_table.m_Items[0].m_DefaultParticleAndSound, clip, place, volume);

    public void DrawTracer(Vector3 from, Vector3 to)
    {
        var tracer = _tracers[_nextTracer++ % Tracers];
        tracer.Fire(from, to - from, Vector3.Distance(from, to));
    }

    protected override void Awake()
    {
        base.Awake();
        foreach (var item in _table.m_Items)
        {
            foreach (var look in (ParticleAndSound[])[item.m_DefaultParticleAndSound, .. item.m_ParticleAndSound])
            {
                look.ParticlePool = new(2, [.. look.m_Particles], null, this);
                look.AudioSourcePool = look.m_AudioSourceTemplate is { } speaker ? new(2, [speaker], null, this) : null;
            }
        }

        var light = new Paint("Tracer", Shaders.Additive) { Color = new(1, 0.8f, 0.45f) };
        for (var i = 0; i < Tracers; i++)
        {
            _tracers.Add(
                SceneObject
                    .AddChild("Tracer")
                    .Add(
                        new Tracer
                        {
                            Speed = 130,
                            Length = 2.4f,
                            StartWidth = 0.025f,
                            EndWidth = 0.006f,
                            SharedMaterial = light,
                        }
                    )
            );
        }
    }

    private static void Play(ParticleAndSound look, AudioClip clip, Vector3 place, float volume)
    {
        if (look.AudioSourcePool?.Acquire(place, Quaternion.Identity) is { } speaker)
        {
            (speaker.Source.Clip, speaker.Source.Volume) = (clip, volume);
            speaker.Activate();
        }
    }
}
