/*
 * Holds the tension and drama of an assault together with its current phase. Bleed-outs, deaths
 * and damage raise drama through RaiseDrama, which stops at 1, and DecreaseDrama lets it sink to 0
 * as time passes. The property setters are public and do not apply these limits.
 */
using Engine;
using Engine.Mathematics;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>How tense and how dramatic an assault is, each from 0 to 1.</summary>
public sealed class WaveStats
{
    public float Tension { get; set; }
    public float Drama { get; set; }
    public WaveDefs.Phase Phase { get; set; }

    /// <summary>When the phase began, in seconds of the application's clock.</summary>
    public float PhaseTimestamp { get; set; }

    public void IncreaseDramaBleedOut() => RaiseDrama(WaveDefs.DramaIncrease_BleedOut);

    public void IncreaseDramaFatal() => RaiseDrama(WaveDefs.DramaIncrease_Fatal);

    /// <summary>What happens far off counts half.</summary>
    public void IncreaseDramaDamage(float damage, float distance)
    {
        var farness = Scalars.Clamp01(distance / WaveDefs.DramaIncrease_DistanceMax);
        var weight = float.Lerp(1, WaveDefs.DramaIncrease_DistanceMultiplierMin, farness);
        // With 46 damage at 30 metres, farness is 0.5 and weight 0.75, so drama rises by 0.75 * 46
        // / 460 = 0.075. Beyond 60 metres the weight stays at 0.5.
        RaiseDrama(weight * WaveDefs.DramaIncrease_DamageMultiplier * damage);
    }

    public void DecreaseDrama(float deltaTime) =>
        Drama = Math.Max(0, Drama - WaveDefs.DramaDecrease_PerSecond * deltaTime);

    public void IncreaseTension(float phaseDuration, float increasePerSecond, float increaseMax)
    {
        if (phaseDuration > 0)
        {
            // The inner limit holds for a single call: 10 seconds at 0.05 would give 0.5, but with
            // a maximum of 0.25 only that is added.
            Tension = Math.Min(1, Tension + Math.Min(increaseMax, phaseDuration * increasePerSecond));
        }
    }

    public void SetPhase(WaveDefs.Phase phase, float timeDelay)
    {
        // Setting the same phase again keeps its timestamp, so repeated calls do not restart the
        // phase.
        if (phase != Phase)
        {
            (Phase, PhaseTimestamp) = (phase, (float)Application.Current.Clock.Time + timeDelay);
        }
    }

    private void RaiseDrama(float by) => Drama = Math.Min(1, Drama + by);
}
