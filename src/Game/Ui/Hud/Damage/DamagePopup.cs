using Engine.Content;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Tweening;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>A number that leaves the point of a hit and fades: dealt damage rises, blocked damage sinks.</summary>
public sealed class DamagePopup : Component, IAutoReleaser<DamagePopup>, IProvideCanvasVisibilityHint
{
    public const int MaxNumberOfPopupsAtOnce = 15;

    [AutoGet]
    internal ScreenTracker _screenTracker = null!;

    /// <summary>On a child, since the tracker owns the place of the popup itself.</summary>
    [Serialized]
    internal Text _damageText = null!;

    [Serialized]
    internal Color _zeroDamageColor = new(0.5f, 0.5f, 0.5f);

    [Serialized]
    internal Color _blockedDamageColor = new(0.5f, 0.5f, 0.5f);

    [Serialized]
    internal Color _criticalDamageColor;

    [Serialized]
    internal Color _armourDamageColor;

    [Serialized]
    internal Color _healthDamageColor;

    [Serialized]
    internal float _tweenAlphaFadeTime;

    [Serialized]
    internal float _tweenXOffsetPosition;

    [Serialized]
    internal float _tweenXOffsetTime;

    [Serialized]
    internal float _tweenYOffsetPosition;

    [Serialized]
    internal float _tweenYOffsetTime;

    private Vector2 _destination;
    private float _age;
    private float _pace;

    public TemplateInstancePool<DamagePopup>.Releaser Releaser { get; set; }
    public bool ShouldHideCanvas => _age >= _tweenAlphaFadeTime;

    public void Setup(in DealDamageResult result, float fireCooldown) =>
        Launch(result.DamagePosition, result.DamageDealt, ColourOf(result), direction: 1, fireCooldown);

    public void SetupBlocked(in DealDamageResult result, float fireCooldown) =>
        Launch(result.DamagePosition, result.DamageBlocked, _blockedDamageColor, direction: -1, fireCooldown);

    protected override void Update()
    {
        _age += Clock.DeltaTime * _pace;
        Show();
        if (ShouldHideCanvas)
        {
            Releaser.Release();
        }
    }

    private Color ColourOf(in DealDamageResult result) =>
        result switch
        {
            { DamageDealt: < 1 } => _zeroDamageColor,
            { IsCriticalHit: true } => _criticalDamageColor,
            { DamageType: DamageType.Health } => _healthDamageColor,
            _ => _armourDamageColor,
        };

    private void Launch(Vector3 place, int damage, Color colour, int direction, float fireCooldown)
    {
        // The faster a firearm fires, the sooner its numbers make room.
        (_age, _pace) = (
            0,
            fireCooldown > 0 ? Math.Max(1, _tweenAlphaFadeTime / (fireCooldown * MaxNumberOfPopupsAtOnce)) : 1
        );
        _destination = new(
            Application.Rendering.Random.Range(-1f, 1f) * _tweenXOffsetPosition,
            Application.Rendering.Random.Range(0.5f, 1f) * _tweenYOffsetPosition * direction
        );
        _damageText.SetWithPooledString(damage);
        _damageText.Color = colour;
        _screenTracker.TargetPosition = place;
        _screenTracker.Track();
        Show();
    }

    private void Show()
    {
        _damageText.Alpha = 1 - Ease.InCubic.At(_age / _tweenAlphaFadeTime);
        _damageText.RectTransform.AnchoredPosition =
            _destination
            * new Vector2(Ease.OutQuad.At(_age / _tweenXOffsetTime), Ease.OutBack.At(_age / _tweenYOffsetTime));
    }
}
