/*
 * Turns the drill's networked state into sound, sparks, a display and a model for observers.
 * Render derives whatever follows the countdown from the time left, while OnPlaced,
 * OnIsJammedChanged and OnIsFinishedChanged respond to single changes and choose the sounds. The
 * drill object is hidden in Awake, shown by OnPlaced and hidden again by Render once HasRunDown
 * holds.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Reactive;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Heist;

// How it looks and sounds, on every peer.
public sealed partial class Drill : IProvideModelOutput<Drill.Model>, IOutlineSource
{
    private const float BitDegreesPerSecond = 1300;

    private readonly Model _model = new();

    /// <summary>Shown from the placement until it has run down, when its door is about to swing.</summary>
    [Serialized]
    internal SceneObject _drillObject = null!;

    [Serialized]
    internal Transform _bit = null!;

    [Serialized]
    internal DrillDisplay _drillDisplay = null!;

    [Serialized]
    internal ParticleSystem _particleSystem = null!;

    /// <summary>Lights the door while sparks fly.</summary>
    [Serialized]
    internal Light _glow = null!;

    [AutoGet]
    internal MachineVoice _voice = null!;

    [Inject(Optional = true)]
    private Locator<IPlayerAlerts>? _alertsLocator;

    OutlineFacts IOutlineSource.OutlineFacts => _model.Jammed.Value ? OutlineFacts.Jammed : OutlineFacts.None;

    public Model GetModel() => _model;

    protected override void Awake() => _drillObject.IsActive = false;

    protected override void Render()
    {
        // Both are needed: the voice also loops during a jam, when nothing should spark.
        Spark(IsDrilling && _voice.IsLooping);
        if (HasRunDown)
        {
            (_drillObject.IsActive, _model.ProgressFraction.Value) = (false, 1);
        }
        else if (TotalDrillTimeAfterModifiers > 0)
        {
            // The time left falls below 0 while the drill runs down, so it is held at 0 and
            // progress stays at 1. With 30 of 120 seconds left, progress is 0.75.
            var left = Math.Max(0, DrillTimeRemaining);
            _model.ProgressFraction.Value = 1 - left / TotalDrillTimeAfterModifiers;
            _drillDisplay.Show((int)left, left / TotalDrillTimeAfterModifiers);
            // The angle comes from the time left, not from a stored one, so the bit stands still
            // during a jam, when that time is frozen.
            _bit.LocalRotation = Quaternion.Euler(0, 0, left * BitDegreesPerSecond);
            // The two sines add up to between -2 and 2, which keeps the intensity between 0.2 and
            // 0.8.
            _glow.Intensity = 0.5f + 0.15f * (MathF.Sin(left * 47) + MathF.Sin(left * 29));
        }
    }

    private void OnPlaced()
    {
        // Who joins late is told of all the changes at once.
        _drillObject.IsActive = !HasRunDown;
        // A drill that is already jammed or finished when its placement becomes known must not
        // sound as if it were starting.
        if (IsDrilling)
        {
            _voice.Play("DrillStart", thenLoop: "DrillLoop");
        }
    }

    private void OnIsJammedChanged()
    {
        _model.Jammed.Value = IsJammed;
        _drillDisplay.ShowJammed(IsJammed);
        if (IsJammed)
        {
            _voice.Play("DrillJamStart", thenLoop: "DrillJamLoop");
        }
        else if (!IsFinished)
        {
            // Reached when a jam ends; a finished drill must not take up its loop again.
            _voice.Play("DrillRestart", thenLoop: "DrillLoop");
        }
    }

    private void OnIsFinishedChanged()
    {
        // If the run-down is already over when this change arrives, the end sound and the alert
        // are skipped.
        if (HasRunDown)
        {
            _voice.Stop();
        }
        else
        {
            _voice.Play("DrillEnd");
            // The locator is optional, and comparing with true treats a missing one like one
            // without an instance.
            if (_alertsLocator?.TryGetInstance(out var alerts) == true)
            {
                alerts.CreateDrillDoneAlert();
            }
        }
    }

    private void Spark(bool sparks)
    {
        // The light's own state serves as the memory of the last call, so the particles are
        // started or stopped only on a change and not at every Render.
        if (sparks == _glow.Enabled)
        {
            return;
        }

        _glow.Enabled = sparks;
        if (sparks)
        {
            _particleSystem.Play();
        }
        else
        {
            _particleSystem.Stop();
        }
    }

    public sealed class Model
    {
        public ReactiveProperty<bool> Jammed { get; } = new();
        public ReactiveProperty<float> ProgressFraction { get; } = new();
    }
}
