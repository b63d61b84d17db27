/*
 * OnDeath sends an RPC whose handler, DropHelmet, hides the helmet on the rig and throws a pooled
 * copy in its place. Render gives the copy back after SecondsOut, and Despawned does so if the
 * body goes first. _releaseTime is both deadline and flag: zero means that no helmet is out, and
 * Render then pauses itself until DropHelmet resumes it.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Net;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Sends the helmet flying off whoever dies of a shot to the head, if his rig has one.</summary>
public sealed partial class HelmetDropper : NetworkBehaviour, IDeathCallback
{
    private const float SecondsOut = 5;

    [AutoGet]
    internal CharacterRenderRoot _characterRenderRoot = null!;

    [AutoGet]
    internal DamageReceiver _damageReceiver = null!;

    [Serialized]
    internal Vector3 _additionalHeightVector = new(0, 5, 0);

    [Serialized]
    internal float _headHeight = 1.7f;

    /// <summary>Newton seconds for each metre between him and the shooter.</summary>
    [Serialized]
    internal float _force = 5;

    [Inject]
    private ObjectPoolRoot _objectPoolRoot = null!;

    [Inject]
    private FxFacade _fxFacade = null!;

    private TemplateInstancePool<LocalSpawnableObject>.Releaser _releaser;
    private float _releaseTime;

    void IDeathCallback.OnDeath() => DropHelmetRPC();

    protected override void Despawned() => ReleaseHelmet();

    protected override void Render()
    {
        if (_releaseTime == 0)
        {
            PauseRendering();
        }
        else if (Runner.SimulationRenderTime > _releaseTime)
        {
            ReleaseHelmet();
        }
    }

    [Rpc(nameof(DropHelmet))]
    private partial void DropHelmetRPC();

    private void DropHelmet()
    {
        if (
            !_damageReceiver.HeadShotted
            || _characterRenderRoot.CurrentCharacterRenderer is not { HelmetToDrop: { } template } rig
        )
        {
            return;
        }

        _characterRenderRoot.HelmetDropped = true;
        rig.EnableHelmet(false);
        _fxFacade.PlayBulletImpactMetalFx(Transform.Position, Vector3.UnitY, delay: 0);

        // A helmet still out from an earlier death goes back first: the field holds one releaser,
        // and overwriting it would lose that instance.
        ReleaseHelmet();
        (_releaser, _releaseTime) = (
            _objectPoolRoot.GetPool(template, inject: false).Acquire(),
            Runner.SimulationRenderTime + SecondsOut
        );
        ResumeRendering();
        var helmet = _releaser.Instance;
        helmet.Transform.Pose = Transform.Pose * new Pose(Vector3.UnitY * _headHeight);
        if (helmet.SceneObject.Get<RigidBody>() is { } body)
        {
            // The height vector is scaled as well: (0, 5, 0) times a force of 5 adds 25 newton
            // seconds upwards, whatever the distance of the shooter.
            body.AddImpulse((_characterRenderRoot.Push + _additionalHeightVector) * _force);
            // Read after the impulse, as the spin follows from the velocity. Up crossed with
            // velocity is a level axis at right angles to the flight, so the helmet tumbles
            // forwards, faster the faster it flies sideways; vertical speed adds nothing.
            body.AngularVelocity = Vector3.Cross(Vector3.UnitY, body.Velocity) * 3;
        }
    }

    private void ReleaseHelmet()
    {
        _releaser.Release();
        (_releaser, _releaseTime) = (default, 0);
    }
}
