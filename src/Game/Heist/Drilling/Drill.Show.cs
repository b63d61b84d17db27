using Engine.Audio;
using Engine.Content;
using Engine.Mathematics;
using Engine.Reactive;
using Engine.Rendering;
using Engine.Scenes;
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

    [Serialized]
    internal AudioSource _audioSource = null!;

    [Serialized]
    internal SoundBankAsset _soundBankAsset = null!;

    private Sound _end;

    /// <summary>The loop that follows the sound which is playing, and when.</summary>
    private (Sound Loop, double At)? _next;

    OutlineFacts IOutlineSource.OutlineFacts => _model.Jammed.Value ? OutlineFacts.Jammed : OutlineFacts.None;

    public Model GetModel() => _model;

    protected override void Awake() => (_end, _drillObject.IsActive) = (Find("DrillEnd"), false);

    protected override void Render()
    {
        if (_next is var (loop, at) && Application.Clock.Time >= at)
        {
            _next = null;
            Play(loop, loops: true);
            Spark(IsDrilling);
        }

        if (HasRunDown)
        {
            (_drillObject.IsActive, _model.ProgressFraction.Value) = (false, 1);
        }
        else if (TotalDrillTimeAfterModifiers > 0)
        {
            var left = Math.Max(0, DrillTimeRemaining);
            _model.ProgressFraction.Value = 1 - left / TotalDrillTimeAfterModifiers;
            _drillDisplay.Show((int)left, left / TotalDrillTimeAfterModifiers);
            _bit.LocalRotation = Quaternion.Euler(0, 0, left * BitDegreesPerSecond);
            _glow.Intensity = 0.5f + 0.15f * (MathF.Sin(left * 47) + MathF.Sin(left * 29));
        }
    }

    private void OnPlaced()
    {
        // Who joins late is told of all the changes at once.
        _drillObject.IsActive = !HasRunDown;
        if (IsDrilling)
        {
            Play("DrillStart", thenLoop: "DrillLoop");
        }
    }

    private void OnIsJammedChanged()
    {
        _model.Jammed.Value = IsJammed;
        _drillDisplay.ShowJammed(IsJammed);
        if (IsJammed)
        {
            Play("DrillJamStart", thenLoop: "DrillJamLoop");
        }
        else if (!IsFinished)
        {
            Play("DrillRestart", thenLoop: "DrillLoop");
        }
    }

    private void OnIsFinishedChanged()
    {
        _next = null;
        Spark(false);
        Play(HasRunDown ? default : _end, loops: false);
    }

    private void Play(string first, string thenLoop)
    {
        var sound = Find(first);
        Spark(false);
        Play(sound, loops: false);
        _next = (Find(thenLoop), Application.Clock.Time + sound.Seconds);
    }

    private void Play(Sound sound, bool loops)
    {
        _audioSource.Stop();
        if (sound.Clip is { } clip)
        {
            sound.Config.ApplyTo(_audioSource, clip);
            _audioSource.Loop = loops;
            _audioSource.Play();
        }
    }

    private void Spark(bool sparks)
    {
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

    private Sound Find(string name) =>
        _soundBankAsset.TryFind(name, out var sound) ? new(sound.RuntimeSoundConfig) : default;

    /// <summary>One that the bank lacks is silent and takes no time.</summary>
    private readonly record struct Sound(RuntimeSoundConfig Config)
    {
        public AudioClip? Clip => Config.Variations is [var first, ..] ? first : null;
        public float Seconds => (float)(Clip?.Length ?? 0);
    }

    public sealed class Model
    {
        public ReactiveProperty<bool> Jammed { get; } = new();
        public ReactiveProperty<float> ProgressFraction { get; } = new();
    }
}
