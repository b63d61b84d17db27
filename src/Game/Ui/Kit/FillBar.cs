using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Tweening;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>A share from 0 to 1 as a bar, which can also show what a change would gain or lose.</summary>
public sealed class FillBar : Component
{
    [Serialized]
    internal Image _fill = null!;

    [Serialized]
    internal Image _difference = null!;

    private Tween? _glide;

    /// <summary>How full the bar is. Setting it skips the animation.</summary>
    public float Value
    {
        get => _fill.RectTransform.AnchorMax.X;
        set => Compare(value, value);
    }

    public Color Color
    {
        get => _fill.Color;
        set => _fill.Color = value;
    }

    public void GlideTo(float value)
    {
        var from = Value;
        Value = from;
        _glide = Motion.Play(this, Motion.EnterSeconds, amount => Cover(_fill, 0, float.Lerp(from, value, amount)));
    }

    /// <summary>Shows the stretch between the two in the colour of gain or of loss.</summary>
    public void Compare(float before, float after)
    {
        _glide?.Kill();
        Cover(_fill, 0, Math.Min(before, after));
        Cover(_difference, Math.Min(before, after), Math.Max(before, after));
        _difference.Color = after > before ? UiColors.Good : UiColors.Danger;
    }

    private static void Cover(Image part, float from, float to)
    {
        part.RectTransform.AnchorMin = new Vector2(Share(from), 0);
        part.RectTransform.AnchorMax = new Vector2(Share(to), 1);
        part.Enabled = Share(to) > Share(from);
    }

    private static float Share(float value) => float.IsNaN(value) ? 0 : Scalars.Clamp01(value);
}
