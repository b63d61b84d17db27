using Engine.Content;
using Engine.Scenes;
using Engine.Tweening;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Fades its rectangle in, from an offset and a scale, each time it becomes active.</summary>
public sealed class Entrance : UiComponent
{
    [Serialized]
    internal CanvasGroup _group = null!;

    [Serialized]
    internal float _delay;

    /// <summary>How far from its place it starts. Where a layout group owns the place, it only fades in.</summary>
    [Serialized]
    internal Vector2 _offset;

    [Serialized]
    internal Vector2 _scale = Vector2.One;

    private Vector2 _applied;
    private Tween? _motion;

    protected override void OnEnable()
    {
        Show(0);
        _motion = Motion.Play(this, Motion.EnterSeconds, Show).SetDelay(_delay);
    }

    protected override void OnDisable() => _motion?.Kill();

    private void Show(float progress)
    {
        _group.Alpha = progress;
        Transform.LocalScale = new Vector3(Vector2.Lerp(_scale, Vector2.One, progress), 1);
        if (SceneObject.Parent?.Get<LayoutGroup>() is null)
        {
            var offset = _offset * (1 - progress);
            RectTransform.AnchoredPosition += offset - _applied;
            _applied = offset;
        }
    }
}
