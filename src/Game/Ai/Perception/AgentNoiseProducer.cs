/*
 * Keeps the newest sound that a character has made, for hearers to read. Steps, landings and shots
 * all go through AudioStimulusProduced, which takes their loudness from the character's or the
 * firearm's stats. Each sound replaces the one before, so a shot hides a step made just earlier.
 * Without character stats nothing is recorded, and the older sound stays.
 */
using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Ai;

public enum AudioEventType
{
    Footstep = 0,
    Land = 1,
    Fire = 2,
}

/// <summary>A character's steps, landings and shots as others hear them. A suppressed shot alarms nobody at once.</summary>
public sealed class AgentNoiseProducer : Component, IProduceNoise, IFootstepNoise, IGunfireNoise
{
    private const float LoudestSuppressedShot = 0.5f;

    [AutoGet]
    internal StatRegistry _statRegistry = null!;

    /// <summary>
    /// Null on a character without an agent, whose shots then cause no fear.
    /// </summary>
    [AutoGet]
    internal AiAgent? _agent;

    public AudioStimulus? LatestAudioStimulusProduced { get; private set; }

    void IFootstepNoise.FootstepProduced(FootStepType stepType, float simulationTime) =>
        AudioStimulusProduced(
            stepType == FootStepType.Land ? AudioEventType.Land : AudioEventType.Footstep,
            simulationTime
        );

    void IGunfireNoise.FireProduced(float simulationTime) => AudioStimulusProduced(AudioEventType.Fire, simulationTime);

    public void AudioStimulusProduced(AudioEventType type, float simulationTime)
    {
        if (!_statRegistry.TryGetCharacterStats(out var stats))
        {
            return;
        }

        var place = Transform.Position;
        LatestAudioStimulusProduced = type switch
        {
            AudioEventType.Footstep => new(place, stats.FootstepNoiseLevel, simulationTime),
            AudioEventType.Land => new(place, stats.LandNoiseLevel, simulationTime),
            _ => ShotFrom(place, simulationTime),
        };
    }

    /// <summary>
    /// A level of 0.5 alerts, but not immediately; one of 0.8 does so at once and, from a player,
    /// also causes fear. Without firearm stats the level is 1 and the sound is not immediate.
    /// </summary>
    private AudioStimulus ShotFrom(Vector3 place, float simulationTime)
    {
        var hasStats = _statRegistry.TryGetFirearmStats(out var firearm);
        var isLoud = hasStats && firearm.NoiseLevel > LoudestSuppressedShot;
        return new(
            place,
            hasStats ? firearm.NoiseLevel : 1,
            simulationTime,
            IsAlertingStimulus: true,
            IsImmediateAlert: isLoud,
            CausesFear: isLoud && _agent is { IsPlayer: true }
        );
    }
}
