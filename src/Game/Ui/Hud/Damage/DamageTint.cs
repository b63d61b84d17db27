using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Tweening;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>One blink in the colour of a hit, after which it returns to its pool.</summary>
public sealed class DamageTint : Component, IAutoReleaser<DamageTint>
{
    [AutoGet]
    internal Image _tintImage = null!;

    [Serialized]
    internal float _minLargeHealthHitDamage = 100;

    [Serialized]
    internal Color _armourHitColor;

    [Serialized]
    internal Color _healthHitColor;

    [Serialized]
    internal Color _largeHealthHitColor;

    [Serialized]
    internal float _standardHitFlashSeconds = 0.2f;

    [Serialized]
    internal float _largeHealthHitFlashSeconds = 0.6f;

    private float _seconds;
    private float _progress;

    public TemplateInstancePool<DamageTint>.Releaser Releaser { get; set; }

    public void TweenBlink(in DealDamageResult result)
    {
        var hurts = result.DamageType == DamageType.Health;
        _tintImage.Color =
            !hurts ? _armourHitColor
            : result.DamageDealt >= _minLargeHealthHitDamage ? _largeHealthHitColor
            : _healthHitColor;
        _seconds =
            hurts && result.DamageDealt > _minLargeHealthHitDamage
                ? _largeHealthHitFlashSeconds
                : _standardHitFlashSeconds;
        _tintImage.RenderedAlpha = _progress = 0;
    }

    protected override void Update()
    {
        _progress += Clock.DeltaTime / _seconds;
        _tintImage.RenderedAlpha = Ease.OutQuad.At(1 - Math.Abs(2 * _progress - 1));
        if (_progress >= 1)
        {
            Releaser.Release();
        }
    }
}
