/*
 * Turns a drill's state into sounds for guards, on the state authority alone and no faster than
 * the throttler allows. Each sound replaces the last, which stays readable with its old time stamp
 * once the drill falls silent.
 */
using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Ai;

public enum DrillAudioEventType
{
    Jammed = 0,
    Drilling = 1,
}

/// <summary>A drill as guards hear it, which is also why they come.</summary>
public sealed class DrillNoiseProducer : SimulationBehaviour, IProduceNoise
{
    [AutoGet]
    internal Drill _drill = null!;

    [Serialized]
    internal GenericDictionary<DrillAudioEventType, float> _noiseLevelLookUp = [];

    [Serialized]
    internal float _secondsBetweenEachAudioStimulus = 0.4f;

    private Throttler _throttler;

    public AudioStimulus? LatestAudioStimulusProduced { get; private set; }

    protected override void Awake() => _throttler = new(_secondsBetweenEachAudioStimulus);

    protected override void OnDisable() => _throttler.Reset();

    protected override void Update()
    {
        // The throttler is asked before the drill's state, so it is ticked while the drill is
        // silent too.
        if (
            HasStateAuthority
            && _throttler.TryTick(Application.Clock.DeltaTime)
            && (_drill.IsJammed || _drill.IsDrilling)
        )
        {
            // Jammed wins if both hold. A kind missing from the table gets level 0.
            var sound = _drill.IsJammed ? DrillAudioEventType.Jammed : DrillAudioEventType.Drilling;
            LatestAudioStimulusProduced = new(
                Transform.Position,
                _noiseLevelLookUp.TryGetValue(sound, out var level) ? level : 0,
                Runner.SimulationTime
            );
        }
    }
}
