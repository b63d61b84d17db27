/*
 * Makes the outputs of a frame from what the ticks have left behind. PublishOutputs takes the
 * bullets fired since the last frame, works out the recoil at the render time and replaces
 * _simulationOutput; Render replaces _renderOutput and updates the reticle's values in the model.
 * FireRound adds to _firedShots.Current, and TakeShotsOfFrame swaps that buffer, so it must run
 * only once a frame. Bullets hold pooled lists: they are disposed a frame after they were shown,
 * or by ForgetShots on spawning and despawning.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

// What presentation and the HUD are told in each frame.
public sealed partial class FirearmSimulator : IProvideModelOutput<FirearmSimulator.Model>
{
    /// <summary>
    /// A noise level below this counts as suppressed; exactly 0.5 does not.
    /// </summary>
    public const float SuppressedNoiseThreshold = 0.5f;

    private readonly Model _model = new();

    /// <summary>Usual field of view of the camera that draws the firearm, in degrees.</summary>
    [Serialized]
    internal float _standardizedFOV = 75;

    [Inject]
    private SettingsModel _settings = null!;

    /// <summary>
    /// Current gathers the bullets for the coming frame, while Next holds those of the frame that
    /// was last published, which readers may still be using.
    /// </summary>
    private DoubleBuffer<List<FiredShot>> _firedShots = new(new(16), new(16));
    private SimulationOutput _simulationOutput = new() { ShotsFiredThisFrame = [] };
    private RenderOutput _renderOutput;
    private float _lastRenderedFireTime;
    private float _peakRecoilTime;
    /// <summary>
    /// How far ahead of its time the newest round was presented. It is kept until a newer round
    /// comes, so that the time since the shot runs on evenly from frame to frame.
    /// </summary>
    private float _secondsShownEarly;
    /// <summary>
    /// Whether the trigger was held on an empty magazine at the last tick; a click comes only where
    /// this turns from false to true.
    /// </summary>
    private bool _isPulledOnEmpty;
    /// <summary>
    /// Waits here for the next PublishOutputs, however many ticks lie between.
    /// </summary>
    private bool _isDryFired;

    PitchYaw IFirearmHandling.CameraPitchYawOffset => _simulationOutput.CameraPitchYawOffset;
    PitchYaw IFirearmHandling.FirearmPitchYawOffset => _simulationOutput.FirearmPitchYawOffset;

    public Model GetModel() => _model;

    public ref readonly SimulationOutput GetSimulationOutput() => ref _simulationOutput;

    public ref readonly RenderOutput GetRenderOutput() => ref _renderOutput;

    /// <summary>The recoil at a moment, from the rounds since the last frame: for an agent that pulls against it.</summary>
    public bool TryGetPitchYawOffsets(
        float renderTime,
        out PitchYaw linear,
        out PitchYaw spline,
        out float timeSinceLastFireStart
    )
    {
        // Reads the bullets that are still being gathered and doesn't swap the buffer, so it may
        // be called at any tick without taking them from the frame. Without stats all results are
        // zero.
        var hasStats = _statRegistry.TryGetFirearmStats(out var stats);
        (linear, spline, timeSinceLastFireStart) = hasStats
            ? GetPitchYawOffsets(renderTime, _firedShots.Current, stats)
            : default;
        return hasStats;
    }

    protected override void PublishOutputs()
    {
        // With no firearm stats the last output stands, and its bullets stay undisposed because
        // the buffer isn't swapped.
        if (!_statRegistry.TryGetFirearmStats(out var stats))
        {
            return;
        }

        // A proxy is drawn at its interpolated time, behind the simulation, so its recoil has to
        // be read at that time too.
        var (shots, time) = (
            TakeShotsOfFrame(),
            IsProxy ? Runner.InterpolationRenderTime : Runner.SimulationRenderTime
        );
        var (linear, spline, _) = GetPitchYawOffsets(time, shots, stats);
        // The last round began one cooldown before LastFireEndTime. For a firearm that hasn't
        // fired since it was drawn the answer is infinity, so that another's shot doesn't start
        // its animation.
        var sinceFire =
            _firearmOfLastRound is { } fired && fired == _loadout.EquippedFirearmId
                ? time - (LastFireEndTime - stats.FireCooldownDuration)
                : float.PositiveInfinity;
        _simulationOutput = new(
            PitchYaw.Lerp(linear, spline, stats.CameraSplineInterpolationBlend),
            PitchYaw.Lerp(linear, spline, stats.FirearmSplineInterpolationBlend),
            shots,
            GetTimeSinceShown(sinceFire, shots),
            stats.VisualMuzzleVelocity,
            stats.FireCooldownDuration,
            stats.NoiseLevel < SuppressedNoiseThreshold,
            _isDryFired
        );
        // Cleared once it is in the output, so that a click lasts for one frame.
        _isDryFired = false;
    }

    protected override void Render()
    {
        if (!_statRegistry.TryGetFirearmStats(out var stats))
        {
            return;
        }

        var (aim, chosen) = (
            _characterStance.GetRenderOutput().AimDownSightsFraction,
            _settings.GraphicsSettings.FieldOfView.Value.Value
        );
        // Flatness narrows the view as the aim comes up: 75 degrees at a flatness of 3 become 37.5
        // at half aim and 25 at full aim. Max keeps a stat below 1 from widening it.
        var stacked = _standardizedFOV / float.Lerp(1, Math.Max(1, stats.ADSFlatness), aim);
        var offset =
            stats.ADSFlatness > 1
                ? aim * stats.ADSSizeOnScreen * -0.01f / MathF.Tan(float.DegreesToRadians(stacked))
                : 0;
        // The zoom divides the player's chosen field of view: 90 degrees at a multiplier of 1.5
        // give 60 at full aim. The first value stays without zoom.
        _renderOutput = new(
            chosen,
            chosen / float.Lerp(1, Math.Max(1, stats.MainCameraADSZoomMultiplier), aim),
            stacked,
            offset
        );
        _model.KickVelocityRange.Value = stats.GetKickRange(NextFireIndex);
        _model.BulletSpread.Value = stats.BulletSpread;
    }

    protected override void Despawned() => ForgetShots();

    /// <summary>One click for each pull, and for the player alone.</summary>
    private void NoteDryFire(bool isTriggerPulled)
    {
        if (!HasInputAuthority || Runner.IsResimulation)
        {
            return;
        }

        var wasPulled = _isPulledOnEmpty;
        // The cooldown must be over, so the last round in the magazine doesn't click as it leaves.
        // A trigger that is held on from that round clicks once, when its cooldown ends.
        _isPulledOnEmpty =
            isTriggerPulled
            && _loadout.Ammunition.AmmoInMagazine == 0
            && Now >= LastFireEndTime
            && _characterStateMachine.CurrentState is CharacterState.Ready or CharacterState.Reloading;
        _isDryFired |= _isPulledOnEmpty && !wasPulled;
    }

    private static void Release(List<FiredShot> shots)
    {
        foreach (var shot in shots)
        {
            shot.Dispose();
        }

        shots.Clear();
    }

    private void ForgetShots()
    {
        // Both halves of the buffer own pooled lists. The output is replaced as well, since it
        // refers to one of the lists that have just been emptied.
        Release(_firedShots.Current);
        Release(_firedShots.Next);
        _simulationOutput = new() { ShotsFiredThisFrame = [] };
        (_lastRenderedFireTime, _peakRecoilTime, _shotsFiredCounter, _shotsHitCounter) = (0, 0, 0, 0);
    }

    private List<FiredShot> TakeShotsOfFrame()
    {
        // With A and B shown last time and C new, A is disposed, B goes in front of C with its
        // mark, and both are returned. If nothing new was fired, B is carried on alone, frame
        // after frame, so that its recoil can play out.
        var (fresh, shown) = (_firedShots.Current, _firedShots.Next);
        if (shown is [.., var newest])
        {
            fresh.Insert(0, newest with { IsFromPreviousRenderFrame = true });
            // Must come before Release, which would otherwise return the impacts of a bullet that
            // is still listed.
            shown.RemoveAt(shown.Count - 1);
        }

        Release(shown);
        // The list that was just emptied now gathers new bullets, and the returned one rests in
        // Next until the next frame.
        _firedShots.Swap();
        return fresh;
    }

    /// <summary>
    /// Flame and report don't wait for a round's time, which may be two frames away. Whoever moves with them has to have
    /// begun in that same frame.
    /// </summary>
    private float GetTimeSinceShown(float sinceFire, List<FiredShot> shots)
    {
        if (shots is [.., { IsFromPreviousRenderFrame: false }])
        {
            // A new round counts as having run for one frame, or one tick if that is shorter. At
            // frames of 0.016 s, a round due in 0.02 s gets a lead of 0.036 and so answers 0.016;
            // one that is already older than a frame gets no lead.
            _secondsShownEarly = Math.Max(0, Math.Min(Application.Clock.DeltaTime, Runner.DeltaTime) - sinceFire);
        }

        return sinceFire + _secondsShownEarly;
    }

    private (PitchYaw Linear, PitchYaw Spline, float TimeSinceLastFireStart) GetPitchYawOffsets(
        float time,
        List<FiredShot> shots,
        in FirearmStats stats
    )
    {
        // The first round whose recoil is still climbing decides. With a RecoilSpeed of 0.05 and
        // rounds at 10.0 and 10.1, time 10.04 is 0.8 of the way through the first; at 10.07 the
        // first is done, and the second is held at its start.
        foreach (var fired in shots)
        {
            var (shot, age) = (fired.Shot, time - fired.Shot.FireTime);
            if (age >= Math.Min(stats.RecoilSpeed, stats.FireCooldownDuration))
            {
                // A later round counts even before its time, at its start: what settles is the recoil after it.
                continue;
            }

            stats.InterpolateShots(
                _randomCache,
                shot.StartPitchYaw,
                shot.StartPitchYawVelocity,
                shot.EndPitchYaw,
                shot.EndPitchYawVelocity,
                shot.BurstIndex + RecoilIndexOffset,
                Scalars.Clamp01(age / stats.RecoilSpeed),
                out var spline,
                out var linear
            );
            return (linear, spline, age);
        }

        // No round is climbing, so the recoil settles from its peak, and the linear and the spline
        // value are the same.
        var settling = _recoilSimulator.GetReturnToZeroPitchYaw(
            time,
            NextFireIndex,
            _peakRecoilTime,
            GetReturnToZeroStrength(),
            out _
        );
        return (settling, settling, time - (LastFireEndTime - stats.FireCooldownDuration));
    }

    /// <summary>The recoil and the bullets of a frame. The first bullet may be one that is carried over from the last.</summary>
    public readonly record struct SimulationOutput(
        PitchYaw CameraPitchYawOffset,
        PitchYaw FirearmPitchYawOffset,
        IReadOnlyList<FiredShot> ShotsFiredThisFrame,
        float TimeSinceLastFireStart,
        float VisualMuzzleVelocity,
        float FireCooldownDuration,
        bool IsSuppressed,
        bool IsDryFired
    );

    /// <summary>Fields of view in degrees; the offset in metres.</summary>
    public readonly record struct RenderOutput(
        float NonZoomedFOV,
        float MainCameraFOV,
        float StackedCameraFOV,
        float StackedCameraOffset
    );

    /// <summary>The firearm in hand as the reticle shows it, and the tally of bullets.</summary>
    public sealed class Model
    {
        public ReactiveProperty<Vector2> KickVelocityRange { get; } = new();
        public ReactiveProperty<float> BulletSpread { get; } = new();
        public ReactiveProperty<int> ShotsFired { get; } = new();
        public ReactiveProperty<int> ShotsHit { get; } = new();
    }
}
