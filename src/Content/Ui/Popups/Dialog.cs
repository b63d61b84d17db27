using Content.Baking;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>The frame of a popup: a panel in the middle of the blurred screen, with a title and a column to fill.</summary>
internal sealed class Dialog
{
    private readonly SceneObject _header;

    private Dialog(string name, float width)
    {
        Root = Containers.Loose(name);
        Root.Add(new Image { Sprite = Plates.Scrim });
        Root.Add<SmartInjectionRoot>();
        var stage = Root.Column().Named("Stage").Covering(Space.Margin).Aligned(Anchor.Center);
        stage.Require<ColumnLayout>().Widths = ChildSizing.Measured;
        Popup = Root.Add(new Popup { Body = stage.RectTransform, Transition = new(0.22f, 0.12f, new(0, -18), 0.97f) });
        Body = stage.Column(Space.Apart).Named("Dialog").Wide(width).Padded(48);
        Body.Add(new Image { Sprite = Plates.Dialog });
        Body.Plate("Accent", Plates.FadeRight, UiColors.Accent)
            .Spanning(Anchor.TopLeft, new Vector2(0.7f, 1), new Insets(22, 0, 0, -3));
        _header = Body.Row(20).Named("Header").Tall(56);
    }

    public SceneObject Root { get; }
    public Popup Popup { get; }
    public SceneObject Body { get; }

    /// <summary>The entry of a popup, under the address by which the manager asks for it: the name of its class.</summary>
    public static Entry<TPopup> Template<TPopup>(Func<Dialog, TPopup> build, float width = 860)
        where TPopup : Component, IBackgroundablePopup =>
        new(
            () =>
            {
                var dialog = new Dialog(typeof(TPopup).Name, width);
                return dialog.Root.Add(build(dialog));
            },
            typeof(TPopup).Name
        )
        {
            Address = typeof(TPopup).Name,
        };

    /// <param name="isDismissible">Whether the back key and a cross end the popup without an output.</param>
    public LocaliseText Title(LocalisationKey key = default, Sprite? icon = null, bool isDismissible = true)
    {
        if (icon is not null)
        {
            _header.Icon(icon, 44, UiColors.Accent);
        }

        var title = _header.Label(key, TextStyle.Heading).Named("Title").Grow();
        Popup.HidesOnBack = isDismissible;
        if (isDismissible)
        {
            var cross = _header.IconButton(Icons.Close, 44).SoundingBack();
            cross.Button.IsFocusable = false;
            cross.SceneObject.Add<DismissPopupButton>();
        }

        return title;
    }

    /// <summary>A text too long for the screen ends in an ellipsis, so that the buttons stay in reach.</summary>
    public LocaliseText Description(LocalisationKey key = default)
    {
        var label = Body.Label(key).Named("Description").Aligned(Anchor.TopLeft);
        label.Text.Overflow = TextOverflow.Ellipsis;
        return label;
    }

    /// <summary>The row in which buttons share the width.</summary>
    public SceneObject Buttons()
    {
        var row = Body.Row().Named("Buttons").Padded(new Insets(0, Space.Near, 0, 0));
        row.Require<RowLayout>().Widths = ChildSizing.Expanded;
        return row;
    }
}
