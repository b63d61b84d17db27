using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Can be heard again and again, as long as it is on.</summary>
public sealed class StaticNoiseProducer : SimulationBehaviour, IProduceNoise
{
    [Serialized]
    internal float _noiseLevel = 5;

    [Serialized]
    internal bool _isAlerting = true;

    [Serialized]
    internal bool _isImmediateAlert = true;

    [Serialized]
    internal float _frequencyPeriodSeconds = 1;

    private Throttler _throttler;

    public AudioStimulus? LatestAudioStimulusProduced { get; private set; }

    protected override void OnEnable() => _throttler = new(_frequencyPeriodSeconds);

    protected override void Tick()
    {
        if (HasStateAuthority && _throttler.TryTick(Runner.DeltaTime))
        {
            LatestAudioStimulusProduced = new(
                Transform.Position,
                _noiseLevel,
                Runner.SimulationTime,
                _isAlerting,
                _isImmediateAlert
            );
        }
    }
}

/// <summary>Can be heard once.</summary>
public sealed class ProduceNoiseOnTrigger : SimulationBehaviour, IProduceNoise, ITriggerable
{
    [Serialized]
    internal float _noiseLevel = 5;

    [Serialized]
    internal bool _isAlerting = true;

    [Serialized]
    internal bool _isImmediateAlert = true;

    public AudioStimulus? LatestAudioStimulusProduced { get; private set; }

    public void Trigger()
    {
        if (HasStateAuthority)
        {
            LatestAudioStimulusProduced = new(
                Transform.Position,
                _noiseLevel,
                Runner.SimulationTime,
                _isAlerting,
                _isImmediateAlert
            );
        }
    }
}
