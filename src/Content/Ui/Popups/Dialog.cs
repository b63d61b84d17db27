using Content.Baking;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>The frame of a popup: a panel with a title and a column to fill.</summary>
internal sealed class Dialog
{
    private readonly SceneObject _header;
    private Button? _cross;

    private Dialog(string name, Image backdrop, Func<SceneObject, SceneObject> addBody, Transition transition)
    {
        Root = Containers.Loose(name);
        Root.Add(backdrop);
        Root.Add<SmartInjectionRoot>();
        Body = addBody(Root).Named("Dialog");
        Body.Add(new Image { Sprite = Plates.Dialog, RaycastTarget = true });
        Body.Plate("Accent", Plates.FadeRight, UiColors.Accent)
            .Spanning(Anchor.TopLeft, new Vector2(0.7f, 1), new Insets(22, 0, 0, -3));
        Popup = Root.Add(new Popup { Body = Body.Parent!.RectTransform, Transition = transition });
        _header = Body.Row(20).Named("Header").Tall(56);
    }

    public SceneObject Root { get; }
    public Popup Popup { get; }
    public SceneObject Body { get; }

    /// <summary>
    /// The entry of a popup in the middle of the blurred screen, under the address by which the manager asks for it: the
    /// name of its class.
    /// </summary>
    public static Entry<TPopup> Template<TPopup>(Func<Dialog, TPopup> build, float width = 860)
        where TPopup : Component, IBackgroundablePopup => Entry(name => InTheMiddle(name, width), build);

    /// <summary>As <see cref="Template"/>, but over the sheet of a gear screen, so that the thing in view stays in sight.</summary>
    public static Entry<TPopup> Sheet<TPopup>(Func<Dialog, TPopup> build)
        where TPopup : Component, IBackgroundablePopup => Entry(AtTheRight, build);

    private static Dialog InTheMiddle(string name, float width) =>
        new(
            name,
            new Image { Sprite = Plates.Scrim },
            root =>
            {
                var stage = root.Column().Named("Stage").Covering(Space.Margin).Aligned(Anchor.Center);
                stage.Require<ColumnLayout>().Widths = ChildSizing.Measured;
                return stage.Column(Space.Apart).Wide(width).Padded(48);
            },
            new(0.22f, 0.12f, new(0, -18), 0.97f)
        );

    private static Dialog AtTheRight(string name) =>
        new(
            name,
            new Image { Color = UiColors.Night.WithAlpha(0.3f) },
            root =>
            {
                var stage = root.Columns().Named("Stage").Covering(Sheets.Room);
                stage.Spring();
                return stage.Column(Space.Near).Wide(430, small: 360).Padded(28);
            },
            new(0.22f, 0.12f, new(40, 0))
        );

    private static Entry<TPopup> Entry<TPopup>(Func<string, Dialog> frame, Func<Dialog, TPopup> build)
        where TPopup : Component, IBackgroundablePopup =>
        new(
            () =>
            {
                var dialog = frame(typeof(TPopup).Name);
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
            _cross = cross.Button;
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

    /// <summary>
    /// Where every button pays at once or leads elsewhere: the cross has the focus, also after something has been bought.
    /// </summary>
    public void StartsAtCross()
    {
        _cross!.IsFocusable = true;
        Popup.FirstSelected = _cross;
    }

    /// <summary>For what nobody has asked for: it takes no click that was meant for what it covers.</summary>
    public void ComesUnasked() => Popup.Transition = Popup.Transition with { ShowSeconds = 0.8f };

    /// <summary>The row in which buttons share the width.</summary>
    public SceneObject Buttons()
    {
        var row = Body.Row().Named("Buttons").Padded(new Insets(0, Space.Near, 0, 0));
        row.Require<RowLayout>().Widths = ChildSizing.Expanded;
        return row;
    }
}
