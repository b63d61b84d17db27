using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>What a screen of the menus fills below the top bar.</summary>
/// <param name="Body">A column that takes all the height.</param>
/// <param name="Hints">The row of key hints along the lower edge: back, then at most three more.</param>
internal sealed record HubFrame(SceneObject Body, SceneObject Hints);

/// <summary>The panel at the right of a screen: what the thing in view is, and what can be done with it.</summary>
/// <param name="Head">A column without padding, for a picture that reaches the edges.</param>
/// <param name="Middle">A column that scrolls when there is no room.</param>
/// <param name="Buttons">A column whose buttons never move.</param>
internal sealed record SheetFrame(SceneObject Head, SceneObject Middle, SceneObject Buttons);

/// <summary>A picture of where something happens, with its names.</summary>
internal sealed record PlaceHead(Image Picture, LocaliseText House, LocaliseText District, LocaliseText Name);

/// <summary>What the screens of the menus have in common.</summary>
internal static class Sheets
{
    /// <summary>What a hub leaves around its body, for the top bar and the hints.</summary>
    public static readonly Insets Room = new(Space.Margin, 124, Space.Margin, 82);

    extension(SceneObject parent)
    {
        public HubFrame Hub()
        {
            var hints = parent.Row(Space.Wide).Named("Hints");
            hints.Spanning(Anchor.BottomLeft, Anchor.BottomRight, new Insets(Space.Margin, -58, Space.Margin, 18));
            return new(parent.Column(Space.Apart).Named("Body").Covering(Room), hints);
        }

        public SheetFrame Sheet(float width = 500, float small = 440)
        {
            var sheet = parent.Panel("Sheet", padding: 0).Wide(width, small);
            sheet.Require<ColumnLayout>().Spacing = 0;
            var head = sheet.Column(0).Named("Head");
            var body = sheet.Column(Space.Near).Padded(new Insets(28, 22, 28, 28)).GrowTall();
            var middle = body.ScrollList(12);
            middle.Viewport.Fill();
            middle.Bar!.Spanning(Anchor.BottomRight, Anchor.TopRight, new Insets(8, 0, -14, 0));
            var veil = middle.SceneObject.Plate("Veil", Plates.FadeUp, Color.Hex(0x0A111C));
            middle.SceneObject.Add(
                new MoreBelow
                {
                    _list = middle,
                    _veil = veil.Spanning(Anchor.BottomLeft, Anchor.BottomRight, new Insets(-4, -36, -4, -12)),
                }
            );
            return new(head, middle.Items, body.Column(12).Named("Buttons"));
        }

        /// <summary>A picture of a house, its name and district, and what happens there, for the head of a sheet.</summary>
        public PlaceHead Place(Sprite? picture = null)
        {
            var art = parent.AddRect("Place").Tall(210);
            var cover = art.Cover(picture, corners: new(-20, 2, 0, 0));
            art.Plate("Shade", Plates.FadeUp, UiColors.Night.WithAlpha(0.92f)).Covering(2);
            var title = art.Column(0).Covering(new Insets(28, 0, 28, 8)).Aligned(Anchor.BottomLeft);
            var place = title.Row(Space.Near).Named("Place");
            return new(
                cover,
                place.Label(default, TextStyle.Caption with { Color = UiColors.Gold }),
                place.Label(default, TextStyle.Caption),
                title.Label(default, TextStyle.Title with { Size = 54 })
            );
        }

        /// <summary>A picture that fills its parent and is cut at its edges.</summary>
        public Image Cover(Sprite? picture = null, float aspect = 16 / 9f, Corners? corners = null)
        {
            var window = parent
                .Plate("Window", new Shape { Corners = corners ?? 4 }, UiColors.Slate)
                .Covering(2)
                .SceneObject;
            window.Add(new Mask());
            var image = window.Plate("Cover", picture);
            image.SceneObject.Add(new AspectRatioFitter { Mode = AspectMode.CoverParent, AspectRatio = aspect });
            return image;
        }

        /// <summary>A picture that keeps its shape and takes the height that is left.</summary>
        public Image Picture(Sprite? picture = null, Color? color = null)
        {
            var image = parent.Plate("Picture", picture, color);
            image.PreserveAspect = true;
            return image.GrowTall();
        }
    }
}
