/*
 * Draws a turned and filled arc from a StealthIndicator output and plays the sounds that go with
 * it. Render, called from outside, updates the picture and records two flags; Update reads them
 * and takes the sounds from start to loop to end, or to the alert. One pooled AudioSource,
 * acquired in Start, plays them all, so each new sound cuts off the one before. The three progress
 * flags remember which sounds have been begun, so that none is begun again on every frame.
 */
using Engine.Audio;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>An arc towards whoever is most aware of the watched character, which fills as he grows sure. It can be heard.</summary>
public sealed class StealthIndicatorView : Component
{
    private const float Unnoticed = 0.01f;

    [Serialized]
    internal AudioSource _audioSourceTemplate = null!;

    [Serialized]
    internal Image _imageBackground = null!;

    [Serialized]
    internal Image _imageFillerTop = null!;

    [Serialized]
    internal Image _imageFillerBottom = null!;

    /// <summary>The arc is to the right of its pivot.</summary>
    [Serialized]
    internal RectTransform _stealthPanel = null!;

    [Serialized]
    internal SoundBankAsset _soundBankAsset = null!;

    [Inject]
    private ObjectPoolRoot _objectPoolRoot = null!;

    [Inject]
    private CameraManager _cameraManager = null!;

    private AudioSource? _audioSource;
    private SoundConfig _suspicionStartSound;
    private SoundConfig _suspicionLoopSound;
    private SoundConfig _suspicionEndSound;
    private SoundConfig _alertedSound;

    // What was last shown.
    private bool _isSuspicious;
    private bool _isAlerted;

    // How far the sounds have come.
    private bool _suspicionStarted;
    private bool _loopStarted;
    private bool _alertStarted;

    public void Render(in StealthIndicator.RenderOutput output)
    {
        // The level has to be above 0.01, and an alert counts only together with it: an alerted
        // output at level 0 hides the arc and clears both flags.
        _isSuspicious = output.AwarenessLevel > Unnoticed;
        _isAlerted = _isSuspicious && output.Alerted;
        _stealthPanel.SceneObject.IsActive = _isSuspicious;
        if (!_isSuspicious)
        {
            return;
        }

        _imageFillerTop.FillAmount = _imageFillerBottom.FillAmount = output.AwarenessLevel;
        // The unturned arc lies to the right, which is angle 0, so the angle can be used as the
        // turn about Z without an offset.
        var turn = Quaternion.CreateFromAxisAngle(
            Vector3.UnitZ,
            float.DegreesToRadians(GetXZIndicatorAngle(output.AgentLocation))
        );
        if (_stealthPanel.LocalRotation != turn)
        {
            _stealthPanel.LocalRotation = turn;
        }
    }

    /// <summary>Degrees from the right, anticlockwise: 90 is ahead.</summary>
    public float GetXZIndicatorAngle(Vector3 place)
    {
        // Height plays no part, as only X and Z of the camera's space are used. A place at (0,
        // 1.5, 4) gives 90, one at (3, 0, 0) gives 0 and one straight behind gives -90.
        var seen = _cameraManager.MainCamera.Transform.InverseTransformPoint(place);
        return float.RadiansToDegrees(MathF.Atan2(seen.Z, seen.X));
    }

    protected override void Start()
    {
        _stealthPanel.SceneObject.IsActive = false;
        _audioSource = _objectPoolRoot.GetPool(_audioSourceTemplate, inject: false).Acquire().Instance;
        _soundBankAsset.TryFind("SuspicionStart", out _suspicionStartSound);
        _soundBankAsset.TryFind("SuspicionLoop", out _suspicionLoopSound);
        _soundBankAsset.TryFind("SuspicionEnd", out _suspicionEndSound);
        _soundBankAsset.TryFind("Alerted", out _alertedSound);
    }

    /// <summary>Once the heist is loud, nobody has to be warned any more.</summary>
    protected override void OnDisable()
    {
        // The source is still null if the component is disabled before Start has run.
        _audioSource?.Stop();
        ResetSoundState();
    }

    protected override void Update()
    {
        // An alert takes precedence over any stage of suspicion and cuts off its sound, the loop
        // included.
        if (_isAlerted)
        {
            if (!_alertStarted)
            {
                _alertStarted = true;
                PlaySound(_alertedSound, loop: false);
            }
        }
        else if (_alertStarted)
        {
            // When the alert is over, its sound may finish before the flags are cleared. Only then
            // can suspicion begin again, with its start sound; no end sound follows an alert.
            if (!_audioSource!.IsPlaying)
            {
                ResetSoundState();
            }
        }
        else if (_suspicionStarted)
        {
            GoOnSuspecting();
        }
        else if (_isSuspicious)
        {
            _suspicionStarted = true;
            PlaySound(_suspicionStartSound, loop: false);
        }
    }

    private void GoOnSuspecting()
    {
        if (!_isSuspicious)
        {
            // Cleared before the end sound plays, so fresh suspicion can interrupt that sound with
            // a new start.
            ResetSoundState();
            PlaySound(_suspicionEndSound, loop: false);
        }
        else if (!_loopStarted && !_audioSource!.IsPlaying)
        {
            _loopStarted = true;
            PlaySound(_suspicionLoopSound, loop: true);
        }
    }

    private void ResetSoundState() => _suspicionStarted = _loopStarted = _alertStarted = false;

    private void PlaySound(in SoundConfig sound, bool loop)
    {
        // Stops even if the new sound has no variation to offer. IsPlaying is then false, so a
        // missing start sound lets the loop begin on the next Update.
        _audioSource!.Stop();
        if (sound.RuntimeSoundConfig.TryGetRandomVariation(out var clip))
        {
            _audioSource.Loop = loop;
            sound.RuntimeSoundConfig.ApplyTo(_audioSource, clip);
            _audioSource.Play();
        }
    }
}
