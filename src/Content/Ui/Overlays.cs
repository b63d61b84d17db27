/*
 * Builds two canvases that lie over the menus: a blocker that catches input, and a watermark for
 * developers in the bottom right corner. Each has a fixed sorting order, and the blocker's is
 * derived from that of the popups so that it stays just below them. Both return their presenter,
 * which drives what was built.
 */
using Content.Baking;
using Engine.Mathematics;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>What lies over every screen.</summary>
[Package("Boot")]
internal static class Overlays
{
    /// <summary>Over the menus and under the popups, so that an error can always be answered.</summary>
    private const int BlockerOrder = PopupBasics.SortingOrder - 1;
    private const int WatermarkOrder = 10_000;

    public static Entry<FullScreenBlocker> Blocker { get; } = new(BuildBlocker);

    public static Entry<DeveloperWatermark> Watermark { get; } =
        new(() =>
        {
            var root = Canvas.Create("Watermark", WatermarkOrder).SceneObject;
            var text = root.AddRect("Text")
                .Add(
                    new Text
                    {
                        Font = Fonts.Medium.Value,
                        Alignment = Anchor.BottomRight,
                        Wraps = false,
                    }
                );
            text.RectTransform.Pin(Anchor.BottomRight, new Vector2(300, 16), new Vector2(-8, 4));
            return root.Add<DeveloperWatermark>();
        });

    /// <summary>Unseen while it covers everything; around an opening it dims the rest.</summary>
    private static FullScreenBlocker BuildBlocker()
    {
        var root = Canvas.Create("FullScreenBlocker", BlockerOrder).SceneObject;
        root.Add<CanvasGroup>();
        // Starts switched off, so that building the blocker does not yet make it modal.
        root.Add(new Modal { Enabled = false });
        return root.Add(
            new FullScreenBlocker
            {
                _fullscreenImage = Cover("Whole", Color.Clear),
                _wrapperImages =
                [
                    .. Enumerable.Range(0, 8).Select(_ => Cover("Frame", UiColors.Night.WithAlpha(0.7f))),
                ],
            }
        );

        // Clear or dimmed, the image is a raycast target, so it takes clicks even where nothing is
        // seen.
        Image Cover(string name, Color color) =>
            root.AddRect(name).Add(new Image { Color = color, RaycastTarget = true });
    }
}
