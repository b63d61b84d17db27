using Engine.Content;
using Engine.Mathematics;
using Engine.Time;

namespace Engine.Ui;

/// <summary>What a rectangle shows. An object has at most one.</summary>
public abstract class Graphic : UiComponent, IAnimated
{
    private Fade _fade;
    private Color _renderedColor = Color.White;

    /// <summary>Multiplied into what it shows.</summary>
    [field: Serialized]
    public Color Color
    {
        get;
        set => SetLook(ref field, value);
    } = Color.White;

    /// <summary>Whether it stops the pointer, seen or not. A control's target graphic does so by itself.</summary>
    [field: Serialized]
    public bool RaycastTarget
    {
        get;
        set => SetLook(ref field, value);
    }

    /// <summary>Shows only outside the nearest mask instead of inside.</summary>
    [field: Serialized]
    public bool IsCutOut
    {
        get;
        set => SetLook(ref field, value);
    }

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>A second colour on top of the first, for fades and the states of controls. Setting it ends a fade.</summary>
    public Color RenderedColor
    {
        get => _renderedColor;
        set
        {
            _fade = default;
            SetLook(ref _renderedColor, value);
        }
    }

    public float RenderedAlpha
    {
        get => RenderedColor.A;
        set => RenderedColor = RenderedColor.WithAlpha(value);
    }

    /// <summary>Goes up whenever its looks change.</summary>
    internal int Revision { get; private set; }

    /// <summary>Its place in the painter's last list.</summary>
    internal int PaintSlot { get; set; }

    /// <summary>All that it may paint on, in its own space.</summary>
    internal virtual Rect Extent => RectTransform.Rect;

    /// <summary>Takes <see cref="RenderedAlpha"/> to a value, in place of any fade under way.</summary>
    public void CrossFadeAlpha(float alpha, float seconds, bool isUnscaled = true) =>
        CrossFadeColor(RenderedColor.WithAlpha(alpha), seconds, isUnscaled);

    public void CrossFadeColor(Color color, float seconds, bool isUnscaled = true)
    {
        if (seconds <= 0 || !IsActiveAndEnabled)
        {
            RenderedColor = color;
            return;
        }

        _fade = new Fade(RenderedColor, color, seconds, isUnscaled, Elapsed: 0);
        Ui.Animate(this);
    }

    public override void Repaint()
    {
        Revision++;
        base.Repaint();
    }

    bool IAnimated.Advance(Clock clock)
    {
        if (_fade.Seconds == 0 || IsDestroyed)
        {
            return false;
        }

        _fade.Elapsed += _fade.IsUnscaled ? clock.UnscaledDeltaTime : clock.DeltaTime;
        SetLook(ref _renderedColor, Color.Lerp(_fade.From, _fade.To, Math.Min(1, _fade.Elapsed / _fade.Seconds)));
        return _fade.Elapsed < _fade.Seconds;
    }

    private record struct Fade(Color From, Color To, float Seconds, bool IsUnscaled, float Elapsed);
}
