using Engine.Mathematics;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>Gives a control the kit's states and sounds. For whoever builds a new kind of widget.</summary>
internal static class Dressing
{
    private const float RingGap = 6;

    /// <param name="target">Takes the pointer.</param>
    /// <param name="ring">Drawn around the target while the control has the focus.</param>
    public static ControlLook Dress(
        this Selectable control,
        Graphic target,
        Shape? ring = null,
        float sink = 0,
        bool isSilent = false
    )
    {
        var root = control.SceneObject;
        (control.TargetGraphic, control.Colors) = (target, ColorBlock.Untinted);
        if (!isSilent)
        {
            root.Add<ControlSounds>();
        }

        return root.Add(
            new ControlLook
            {
                _group = root.Ensure<CanvasGroup>(),
                _sink = sink,
                _ring = ring is null
                    ? null
                    : target.SceneObject.Plate("Ring", ring, UiColors.Text.WithAlpha(0)).Covering(-RingGap),
            }
        );
    }

    public static ControlLook Tint(this ControlLook look, Graphic part, Color rest, Color hot, Color? on = null)
    {
        part.Color = rest;
        look._tints.Add(
            new()
            {
                Graphic = part,
                Rest = rest,
                Hot = hot,
                On = on,
            }
        );
        return look;
    }

    public static ControlLook TintDisabled(this ControlLook look, Graphic part, Color disabled)
    {
        look._tints.Add(
            new()
            {
                Graphic = part,
                Rest = part.Color,
                Hot = part.Color,
                Disabled = disabled,
            }
        );
        return look;
    }

    /// <summary>Lays a shape over a part, which shows only under the pointer or the focus.</summary>
    public static ControlLook Glint(this ControlLook look, Graphic part, Shape? shape, Color color, Color? on = null) =>
        look.Tint(part.SceneObject.Plate("Glint", shape).Covering(), color.WithAlpha(0), color, on);
}
