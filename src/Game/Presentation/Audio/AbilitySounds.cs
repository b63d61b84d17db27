using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Lets everybody hear an ability: as it is taken in hand, as it leaves it, and as it begins and ends to work.</summary>
public sealed class AbilitySounds : SimulationBehaviour, IAbility
{
    [Serialized]
    internal SoundBankAsset _handling = null!;

    /// <summary>In the bank of handling.</summary>
    [Serialized, SoundOf(nameof(_handling))]
    internal string _gripSoundName = "";

    /// <inheritdoc cref="_gripSoundName"/>
    [Serialized, SoundOf(nameof(_handling))]
    internal string _releaseSoundName = "";

    /// <summary>What it does while it works; none for what is heard from elsewhere.</summary>
    [Serialized]
    internal SoundBankAsset? _working;

    [Serialized, SoundOf(nameof(_working))]
    internal string _beginSoundName = "";

    [Serialized, SoundOf(nameof(_working))]
    internal string _endSoundName = "";

    [Inject(Optional = true)]
    private SoundManager? _soundManager;

    private IAbility? _ability;
    private bool _isInHand;
    private bool _isReleased;
    private bool _isWorking;

    public AbilityCaster AbilityCaster { get; set; } = null!;

    protected override void Spawned()
    {
        _ability = SceneObject.GetAll<IAbility>().Find(ability => ability is not (AbilitySounds or HandheldAbility));
        (_isInHand, _isReleased, _isWorking) = (false, false, false);
    }

    protected override void Render()
    {
        if (AbilityCaster is null || Runner.Mode == GameMode.Server)
        {
            return;
        }

        PlayAt(ref _isInHand, AbilityCaster.IsInHand, _handling, _gripSoundName);
        PlayAt(ref _isReleased, _isInHand && AbilityCaster.CastProgress > 0, _handling, _releaseSoundName);
        if (_working is not null)
        {
            var isWorking = _ability?.TryGetProgress(out _) == true;
            PlayAt(ref _isWorking, isWorking, _working, _beginSoundName, _endSoundName);
        }
    }

    private void PlayAt(ref bool state, bool current, SoundBankAsset bank, string onRise, string onFall = "")
    {
        if (state == current)
        {
            return;
        }

        state = current;
        if (_soundManager?.TryGetSoundPlayer(bank, current ? onRise : onFall, out var player) == true)
        {
            player.Play3D(AbilityCaster.Transform.Position);
        }
    }
}
