using Engine.Content;
using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Throws spent cases out of a firearm's port, as particles.</summary>
public sealed class ShellEjector : Component
{
    [Serialized]
    internal ParticleSystem _particleSystem = null!;

    [Serialized]
    internal Vector3 _localEjectionVelocity;

    [Serialized]
    internal MeshRenderer? _shellTemplate;

    /// <summary>The least and the most that a case's speed is multiplied by.</summary>
    [Serialized]
    internal Vector2 _emitVelocityRandomRange = Vector2.One;

    /// <summary>The case is as far along its way as it would be so many seconds after the shot.</summary>
    public void EjectShell(float time)
    {
        if (_shellTemplate is null)
        {
            return;
        }

        (_particleSystem.Mesh, _particleSystem.SharedMaterials) = (_shellTemplate.Mesh, _shellTemplate.SharedMaterials);
        var (seconds, gravity) = (Math.Max(0, time), Application.Physics.Gravity);
        var thrown = Vector3.TransformNormal(_localEjectionVelocity, Transform.LocalToWorld);
        _particleSystem.Emit(
            Transform.Position + thrown * seconds + gravity * (seconds * seconds / 2),
            (thrown + gravity * seconds)
                * Application.Rendering.Random.Range(_emitVelocityRandomRange.X, _emitVelocityRandomRange.Y),
            new Vector3(0, float.RadiansToDegrees(MathF.Atan2(Transform.Forward.X, Transform.Forward.Z)), 0)
        );
    }
}
