using Engine.Content;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>An effect that plays once and goes back to its pool.</summary>
public sealed class PooledParticleSystem : Component, IAutoReleaser<PooledParticleSystem>
{
    /// <summary>Its duration is that of the whole effect, with the systems below it.</summary>
    [Serialized]
    internal ParticleSystem _particleSystem = null!;

    private List<ParticleSystem> _systems = [];
    private double _releaseTime;

    /// <summary>The template of the mark that an impact leaves.</summary>
    [field: Serialized]
    public MeshRenderer? Hole { get; init; }

    public TemplateInstancePool<PooledParticleSystem>.Releaser Releaser { get; set; }

    public void Play(Vector3 position, Quaternion rotation, float delay)
    {
        Transform.Pose = new Pose(position, rotation);
        foreach (var system in _systems)
        {
            system.Settings.StartDelay = delay;
        }

        _particleSystem.Play();
        _releaseTime = Clock.ExactTime + _particleSystem.Settings.Duration + delay;
    }

    protected override void Awake() => _systems = _particleSystem.SceneObject.GetAllInChildren<ParticleSystem>();

    protected override void Update()
    {
        if (Clock.ExactTime > _releaseTime)
        {
            Releaser.Release();
        }
    }
}
