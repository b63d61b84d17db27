/*
 * Presents each new shot with its report, case, impacts and tracer, and the frame with one muzzle
 * flash at most. Render picks out the new shots and passes them to Present, which works out the
 * delays and gives each impact to PlayImpact. Construct has to be injected before that, as it
 * fetches the tracer pool and binds the settings. The delayer and the last flash time carry over
 * from shot to shot, and OnEnable resets them.
 */
using System.Reactive.Disposables;
using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Net;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Presentation;

// What is seen of a shot: flash, case, tracer and impacts.
public sealed partial class FirearmRenderer : IPresenter<SettingsModel>
{
    private const float TracerSpeed = 50;
    private const float MissDistance = 500;
    private const float MissSeconds = 2;

    /// <summary>With one, cases fly when the clips say so, and not with the shot.</summary>
    [Serialized]
    internal PlayFXAnimationEventReceiver? _playFXAnimationEventReceiver;

    [Serialized]
    internal ShellEjector _shellEjector = null!;

    [Serialized]
    internal MuzzleFlash _muzzleFlash = null!;

    [Serialized]
    internal Tracer _bulletTracerTemplate = null!;

    [Serialized]
    internal int _prewarmBulletQuantity = 20;

    [Inject]
    private FxFacade _fxFacade = null!;

    [Inject]
    private NetworkRunner _runner = null!;

    private TemplateInstancePool<Tracer> _tracerPool = null!;
    private RenderDelayer _renderDelayer;
    private float _lastMuzzleFlashTime;
    /// <summary>
    /// False until the bound setting delivers its value. It governs the impacts alone, with their
    /// sounds and holes; flash, case and tracer do not ask for it.
    /// </summary>
    private bool _particlesEnabled;

    public CompositeDisposable? BindingDisposable { get; set; }

    public IEnumerable<IDisposable> BindInternal(SettingsModel model)
    {
        yield return model.GraphicsSettings.ParticleSettings.Value.Subscribe(isOn => _particlesEnabled = isOn);
    }

    /// <summary>Presents the shots that are new in this frame.</summary>
    public void Render(in FirearmSimulator.SimulationOutput output)
    {
        if (output.ShotsFiredThisFrame is not { } shots)
        {
            return;
        }

        var isFlashDue = false;
        for (var i = 0; i < shots.Count; i++)
        {
            if (shots[i] is { IsFromPreviousRenderFrame: false } shot)
            {
                // Shots with the same fire time ask for a flash once. With 2.0 as the last time
                // and two shots at 2.1, the first makes it due and raises the time to 2.1; the
                // second is no later, and the |= keeps the answer. Max keeps the time from running
                // backwards when an older shot comes after a newer one.
                isFlashDue |= shot.Shot.FireTime > _lastMuzzleFlashTime;
                _lastMuzzleFlashTime = Math.Max(_lastMuzzleFlashTime, shot.Shot.FireTime);
                Present(shot, output);
            }
        }

        // The time was moved on above for suppressed shots too, so taking the suppressor off does
        // not bring their flash back.
        if (isFlashDue && !output.IsSuppressed)
        {
            _muzzleFlash.EmitMuzzleFlash();
        }

        if (output.IsDryFired)
        {
            PlayHandlingSound(DryFireSoundName);
        }
    }

    protected override void Awake()
    {
        _playAudioAnimationEventReceiver?.PlayAudioEventCommand.Subscribe(PlayHandlingSound).AddTo(this);
        // With this receiver the clip's event ejects the case, and Present leaves it alone, or
        // each round would drop two.
        _playFXAnimationEventReceiver?.PlayFXEventCommand.Subscribe(time => _shellEjector.EjectShell(time)).AddTo(this);
    }

    // The model may last have been in the hands of somebody whose shots were ahead of this one's.
    protected override void OnEnable() => (_renderDelayer, _lastMuzzleFlashTime) = (default, 0);

    [Inject]
    private void Construct(ObjectPoolRoot objectPoolRoot, SettingsModel settings)
    {
        _tracerPool = objectPoolRoot.GetPool(_bulletTracerTemplate, inject: false);
        PreWarmTemplatePools.PrewarmPool(_tracerPool, _prewarmBulletQuantity);
        this.Bind(settings);
    }

    private void Present(in FiredShot shot, in FirearmSimulator.SimulationOutput output)
    {
        // Told by the tick's time, not the frame's, a round's report begins in the frame that shows its flame.
        var delay = _renderDelayer.GetRenderDelay(shot.Shot.FireTime, _runner.SimulationTime);
        var elapsed = _runner.SimulationRenderTime - shot.Shot.FireTime;

        // Only a round's first bullet asks for a sound, and its pellets share one case.
        if (shot.PlaySound)
        {
            (output.IsSuppressed ? _fireSuppressedSoundPlayer : _fireSoundPlayer).Play3D(shot.ShotOrigin, delay);
            if (_playFXAnimationEventReceiver is null)
            {
                _shellEjector.EjectShell(elapsed);
            }
        }

        var direction = shot.ShotDirection.Normalized;
        // Without a muzzle the start is moved to where the bullet has got to by now: at a velocity
        // of 100 and 0.02 seconds after firing, 2 metres along its path.
        var start = _muzzleTransform?.Position ?? shot.ShotOrigin + direction * output.VisualMuzzleVelocity * elapsed;
        var longest = 0f;
        foreach (var impact in shot.Impacts)
        {
            var distance = Vector3.Distance(start, impact.ImpactPositionWorldSpace);
            longest = Math.Max(longest, distance);
            if (_particlesEnabled)
            {
                // An impact is never heard before its report. At a velocity of 500, with 0.02
                // elapsed and a delay of 0.05, one 50 metres away waits 0.02 + 0.1 = 0.12, but one
                // at 5 metres would get 0.03 and is held to 0.05.
                PlayImpact(impact, direction, Math.Max(delay, elapsed + distance / output.VisualMuzzleVelocity));
            }
        }

        // One tracer serves the whole bullet and flies to its farthest impact. A miss needs a time
        // and distance of its own, since longest is still 0 and the tracer would be due back at
        // once.
        var (tracer, isMiss) = (_tracerPool.Acquire(), shot.Impacts.Count == 0);
        _tracerPool.ScheduleRelease(tracer, isMiss ? MissSeconds : longest / output.VisualMuzzleVelocity);
        tracer.Instance.Speed = TracerSpeed;
        tracer.Instance.Fire(start, direction, isMiss ? MissDistance : longest);
    }

    private void PlayImpact(in FiredShotImpact impact, Vector3 direction, float delay)
    {
        var (point, normal) = (impact.ImpactPositionWorldSpace, impact.ImpactNormalWorldSpace);
        // With a collider, its material chooses the effect and the hole. Without one, the impact
        // counts as flesh and leaves no hole, and below 1 damage it shows nothing.
        if (impact.ImpactCollider is { } collider)
        {
            _fxFacade.PlayBulletImpactFx(collider.Material, point, normal, delay);
            _fxFacade.LeaveBulletHole(collider.Material, point, direction, delay);
        }
        else if (impact.DealtDamage >= 1)
        {
            _fxFacade.PlayBulletImpactFleshFx(point, normal, delay);
        }
    }
}
