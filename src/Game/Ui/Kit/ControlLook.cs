using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Tweening;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Blends the looks of the control beside it between rest, hover, press, focus, chosen and disabled.</summary>
public sealed class ControlLook : Component
{
    private const float DisabledAlpha = 0.38f;

    [Serialized]
    internal List<Tint> _tints = [];

    [Serialized]
    internal CanvasGroup _group = null!;

    [Serialized]
    internal Graphic? _ring;

    /// <summary>Crosses its parent from left to right as the control goes on.</summary>
    [Serialized]
    internal RectTransform? _knob;

    /// <summary>How far it sinks when pressed, in canvas units on each side.</summary>
    [Serialized]
    internal float _sink;

    [Serialized]
    internal bool _isOn;

    private Selectable _control = null!;
    private Levels _levels;
    private Tween? _change;

    /// <summary>Shows the control as the chosen one. Beside a toggle, the toggle decides.</summary>
    public bool IsOn
    {
        get => _control is Toggle toggle ? toggle.IsOn : _isOn;
        set
        {
            _isOn = value;
            Follow();
        }
    }

    private Levels Wanted =>
        new(
            Hot: _control.State is ControlState.Normal or ControlState.Disabled ? 0 : 1,
            Pressed: _control.State == ControlState.Pressed ? 1 : 0,
            Focused: _control.State == ControlState.Focused ? 1 : 0,
            On: IsOn ? 1 : 0,
            Disabled: _control.IsInteractable ? 0 : 1
        );

    protected override void Awake()
    {
        _control = SceneObject.Require<Selectable>();
        _control.StateChanged += _ => Follow();
        (_control as Toggle)?.Refreshed += Follow;
        (_control as Button)?.Pressed += Bounce;
    }

    protected override void OnEnable() => Show(Wanted);

    protected override void OnDisable() => _change?.Kill();

    /// <summary>A key has no time between down and up in which the press could be seen.</summary>
    private void Bounce()
    {
        if (_control.State == ControlState.Focused)
        {
            _levels = _levels with { Pressed = 1 };
            Follow();
        }
    }

    private void Follow()
    {
        if (!IsActiveAndEnabled)
        {
            return;
        }

        _change?.Kill();
        var (from, to) = (_levels, Wanted);
        if (from != to)
        {
            _change = Motion.Play(this, Motion.AnswerSeconds, amount => Show(from.Towards(to, amount)));
        }
    }

    private void Show(Levels levels)
    {
        _levels = levels;
        foreach (var tint in _tints)
        {
            var color = Color.Lerp(tint.Rest, tint.Hot, levels.Hot);
            color = Color.Lerp(color, tint.On ?? color, levels.On);
            tint.Graphic.Color = Color.Lerp(color, tint.Disabled ?? color, levels.Disabled);
        }

        _group.Alpha = float.Lerp(1, DisabledAlpha, levels.Disabled);
        _ring?.Alpha = levels.Focused;
        _knob?.AnchorMin = _knob.AnchorMin with { X = levels.On };
        _knob?.AnchorMax = _knob.AnchorMax with { X = levels.On };
        if (_sink > 0)
        {
            var size = Vector2.Max(SceneObject.RectTransform.Size, new Vector2(8 * _sink));
            Transform.LocalScale = new Vector3(1 - 2 * _sink * levels.Pressed / Math.Max(size.X, size.Y));
        }
    }

    /// <summary>The colours of one part: at rest, under pointer or focus, and, if they differ, when chosen or disabled.</summary>
    [Serializable]
    internal sealed class Tint
    {
        public Graphic Graphic = null!;
        public Color Rest;
        public Color Hot;
        public Color? On;
        public Color? Disabled;
    }

    private readonly record struct Levels(float Hot, float Pressed, float Focused, float On, float Disabled)
    {
        public Levels Towards(Levels end, float amount) =>
            new(
                float.Lerp(Hot, end.Hot, amount),
                float.Lerp(Pressed, end.Pressed, amount),
                float.Lerp(Focused, end.Focused, amount),
                float.Lerp(On, end.On, amount),
                float.Lerp(Disabled, end.Disabled, amount)
            );
    }
}
