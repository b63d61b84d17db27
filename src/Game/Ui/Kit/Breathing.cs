using Engine.Content;
using Engine.Scenes;
using Engine.Tweening;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Fades its group to half and back for as long as it is there.</summary>
public sealed class Breathing : Component
{
    [Serialized]
    internal CanvasGroup _group = null!;

    private Tween? _breath;

    protected override void OnEnable() =>
        _breath = _group.TweenAlpha(0.4f, 0.6f, Ease.InOutSine).SetLoops(Tween.Endless, yoyo: true).SetTarget(this);

    protected override void OnDisable()
    {
        _breath?.Kill();
        _group.Alpha = 1;
    }
}
