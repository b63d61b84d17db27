using Engine.Content;
using Engine.Injection;
using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.Presentation;

// The firearm's bank: its shots, and the handling that its clips call for.
public sealed partial class FirearmRenderer
{
    public const string FireSoundName = "Fire";
    public const string FireSuppressedSoundName = "FireSuppressed";
    public const string DryFireSoundName = "DryFire";

    private readonly Dictionary<string, SoundManager.SoundPlayer> _handlingSoundPlayers = [];

    [Serialized]
    internal PlayAudioAnimationEventReceiver? _playAudioAnimationEventReceiver;

    /// <summary>Of whatever else the hands do while they hold it.</summary>
    [Serialized]
    internal SoundBankAsset? _workSounds;

    [Inject]
    private SoundManager _soundManager = null!;

    [Inject]
    private ILogger _logger = null!;

    private SoundBankAsset? _soundBank;
    private SoundManager.SoundPlayer _fireSoundPlayer = SoundManager.SoundPlayer.Null;
    private SoundManager.SoundPlayer _fireSuppressedSoundPlayer = SoundManager.SoundPlayer.Null;
    private float _lastAnimationEventTime;

    /// <summary>Without a bank it is silent.</summary>
    public void SetSoundBank(SoundBankAsset? soundBank)
    {
        _soundBank = soundBank;
        _handlingSoundPlayers.Clear();
        _fireSoundPlayer = soundBank is null
            ? SoundManager.SoundPlayer.Null
            : _soundManager.GetSoundPlayer(soundBank, FireSoundName);
        _fireSuppressedSoundPlayer =
            soundBank is not null && _soundManager.TryGetSoundPlayer(soundBank, FireSuppressedSoundName, out var quiet)
                ? quiet
                : _fireSoundPlayer;
    }

    private void PlayHandlingSound(string name)
    {
        if (_soundBank is null)
        {
            return;
        }

        if (!_handlingSoundPlayers.TryGetValue(name, out var player))
        {
            if (
                !_soundManager.TryGetSoundPlayer(_soundBank, name, out player)
                && !(_workSounds is not null && _soundManager.TryGetSoundPlayer(_workSounds, name, out player))
            )
            {
                _logger.LogWarning("Unknown sound: {0}", name);
                return;
            }

            _handlingSoundPlayers[name] = player;
        }

        if (_runner.SimulationRenderTime > _lastAnimationEventTime)
        {
            _lastAnimationEventTime = _runner.SimulationRenderTime;
            player.Play3D(Transform.Position);
        }
    }
}
