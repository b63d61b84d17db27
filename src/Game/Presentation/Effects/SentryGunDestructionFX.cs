using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>While it is enabled, the gun's head sinks, and then smokes.</summary>
public sealed class SentryGunDestructionFX : Component
{
    [Serialized]
    internal SceneObject _particleFXSceneObject = null!;

    [Serialized]
    internal SceneObject _headSceneObject = null!;

    [Serialized]
    internal float _timeToRotate = 0.6f;

    /// <summary>Euler angles in degrees.</summary>
    [Serialized]
    internal Vector3 _desiredRotation;

    private Quaternion _originalRotation;
    private float _activeTime;

    protected override void OnEnable()
    {
        // One that has been set up again may be shot down again.
        (_activeTime, _originalRotation) = (0, _headSceneObject.Transform.LocalRotation);
        _particleFXSceneObject.IsActive = false;
    }

    protected override void Update()
    {
        _activeTime += Clock.DeltaTime;
        _headSceneObject.Transform.LocalRotation = Quaternion.Slerp(
            _originalRotation,
            Quaternion.Euler(_desiredRotation.X, _desiredRotation.Y, _desiredRotation.Z),
            Math.Min(_activeTime / _timeToRotate, 1)
        );
        _particleFXSceneObject.IsActive = _activeTime > _timeToRotate;
    }

    protected override void OnDisable()
    {
        _particleFXSceneObject.IsActive = false;
        _headSceneObject.Transform.LocalRotation = _originalRotation;
    }
}
