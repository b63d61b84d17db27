/*
 * Shows markers for hits, headshots and kills, and plays the sounds that go with hits. Hits are
 * polled: Render gets the dealer's latest output, tells a new hit from one already seen, and fades
 * both hit images by one curve. Kills come by the subscription made in BindInternal and fade on
 * their own, untouched by Render.
 */
using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Net;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Confirms hits and kills around the reticle, and by ear.</summary>
public sealed class HitMarkerView : ComponentPresenter<DamageDealer.Model>
{
    [Serialized]
    internal Image _hitImage = null!;

    [Serialized]
    internal Image _headshotHitImage = null!;

    [Serialized]
    internal Image _killImage = null!;

    /// <summary>The marker's opacity, by the seconds since the hit.</summary>
    [Serialized]
    internal Curve _fadeCurve = new();

    [Serialized]
    internal float _killFadeSeconds = 0.7f;

    [Inject]
    private UISounds _uiSounds = null!;

    [Inject]
    private NetworkRunner _runner = null!;

    private RenderDelayer _renderDelayer;
    private float _lastRecordedDamageDealtTime;
    private float _hitDelay;

    // A client hears of its kills by their count alone.
    public override IEnumerable<IDisposable> BindInternal(DamageDealer.Model model)
    {
        _killImage.RenderedAlpha = 0;
        // The first count to arrive is dropped and a 0 is ignored: after 3 and then 4, only the 4
        // shows the marker.
        return [model.NumKills.Skip(1).Where(kills => kills > 0).Subscribe(_ => ShowKill())];
    }

    public void Render(in DamageDealer.SimulationOutput output)
    {
        // The same hit, worked out again in a later frame, may differ by a rounding.
        const float Rounding = 0.002f;
        var now = _runner.SimulationRenderTime;
        // At 10.00 a hit aged 0.05 dates from 9.95; at 10.02 it is aged 0.07 and dates from 9.95
        // again, so it is not new. The age when first seen, 0.05, is kept and taken off below, so
        // that a hit learnt of late still fades from the curve's start.
        if (now - output.TimeSinceDealtDamage > _lastRecordedDamageDealtTime + Rounding)
        {
            (_lastRecordedDamageDealtTime, _hitDelay) = (
                now - output.TimeSinceDealtDamage,
                output.TimeSinceDealtDamage
            );
        }

        _hitImage.Alpha = AlphaAfter(output.TimeSinceDealtDamage - _hitDelay);
        _headshotHitImage.Alpha = AlphaAfter(output.TimeSinceDealtCriticalDamage - _hitDelay);
        for (var index = 0; index < output.DealDamageResults.Count; index++)
        {
            if (output.DealDamageResults[index] is { DamageDealt: > 0 } hit)
            {
                Play(hit, _renderDelayer.GetRenderDelay(hit.SimulationTime, now));
            }
        }
    }

    /// <summary>
    /// Past the curve's end the marker is gone, even if the last value of the curve is above 0.
    /// </summary>
    private float AlphaAfter(float seconds) => seconds > _fadeCurve.EndTime ? 0 : _fadeCurve.Evaluate(seconds);

    private void ShowKill()
    {
        _killImage.RenderedAlpha = 1;
        _killImage.CrossFadeAlpha(0, _killFadeSeconds);
    }

    private void Play(in DealDamageResult hit, float delay)
    {
        // A critical hit sounds twice: this, and then one of the three below, where a break of
        // armour goes before the damage type.
        if (hit.IsCriticalHit)
        {
            _uiSounds.PlayHitMarkerSoundBank("HitMarkerCriticalHit", delay);
        }

        _uiSounds.PlayHitMarkerSoundBank(
            hit.ArmourBreak ? "HitMarkerArmourBreak"
                : hit.DamageType == DamageType.Health ? "HitMarkerHealth"
                : "HitMarkerArmour",
            delay
        );
    }
}
