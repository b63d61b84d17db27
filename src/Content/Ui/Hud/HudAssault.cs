/*
 * Builds the assault panel: a badge with an icon, a message panel beside it, a thin progress bar
 * below the message and a siren with a count at the right. AddTo lays these out in one row and
 * passes them, with the sprites and colours for the different modes, to an AssaultPresenter, which
 * it returns. Messages have two forms, a pair of lines in a masked ticker and one standing line,
 * and the presenter receives both. The widths and offsets hang together through Height and Start,
 * so a change to either moves several parts.
 */
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>How far the police are, at the top of the screen.</summary>
internal static class HudAssault
{
    /// <summary>Of the longest sentence in most languages, so that it can be read at one glance as it runs by.</summary>
    private const float Width = 560;

    /// <summary>On small screens, where the names of who fell reach further to the middle.</summary>
    private const float SmallWidth = 380;
    private const float Height = 38;
    /// <summary>
    /// Where the message begins: the badge sits 20 in and is 38 wide, which ends at 58, and 6 more
    /// are left as a gap, so 64.
    /// </summary>
    private const float Start = Height + 26;

    public static AssaultPresenter AddTo(HudFrame hud)
    {
        var element = hud.Element(hud.ModePanels, nameof(HUDLayout.AssaultPanel));
        var row = element.AddRect("Row").Pinned(Anchor.Left, Start + Width, Height);
        // The row spans 624 on large screens and 444 on small ones; Start is added to both because
        // the widths count the message alone.
        row.Add(new SmallScreenSpan { _large = Start + Width, _small = Start + SmallWidth });
        var badge = row.Plate("Badge", Plates.Rounded, UiColors.Night.WithAlpha(0.88f))
            .Pinned(Anchor.Left, Height, Height, 20)
            .SceneObject;
        // Lies over the badge and fills vertically from an amount of 0, so nothing of it is seen
        // until the presenter raises the amount.
        var pause = badge.Plate("Pause", Plates.Rounded, UiColors.Accent.WithAlpha(0.35f)).Covering();
        (pause.FillMethod, pause.FillAmount) = (FillMethod.Vertical, 0);
        var icon = badge.Icon(Icons.Eye, 26, UiColors.Text).Pinned(Anchor.Center, 26, 26);
        // Just 1 wide at first. The presenter gets its rectangle as _messagePanelRectTransform.
        var panel = row.Plate("Message", Plates.Rounded, UiColors.Night.WithAlpha(0.76f))
            .Pinned(Anchor.Left, 1, Height, Start);
        // Cuts off what lies outside the panel, without which the long scrolling lines would run
        // across the screen.
        panel.SceneObject.Add<Mask>();
        var ticker = panel.SceneObject.AddRect("Ticker").Pinned(Anchor.Left, 1, Height);
        // Two equal lines, handed over as A and B, so that one can follow the other while the text
        // scrolls.
        var (first, second) = (Line(ticker), Line(ticker));
        var standing = panel.SceneObject.Label(default, Style).Aligned(Anchor.Center);
        standing.Covering(new Insets(10, 0));
        // Tied to the row's lower edge, starting where the message does; the inset of -3 makes it
        // 3 high.
        var bar = row.Plate("Heat", Plates.Rounded, Color.White.WithAlpha(0.16f))
            .Spanning(Anchor.BottomLeft, Anchor.BottomRight, new Insets(Start, -3, 0, 0));
        var fill = bar.SceneObject.Plate("Fill", new Shape(), UiColors.Text).Covering();

        // Comes with the first heavier officers. Until then nobody could know what is counted.
        var strength = row.AddRect("Strength").Pinned(Anchor.Right, 88, Height, 100);
        var siren = strength.Icon(Icons.Siren, 22, UiColors.Text).Pinned(Anchor.Left, 22, 22);
        // Begins at 28, which is 6 past the siren of 22, and its width of 60 ends at the 88 of its
        // parent.
        var count = strength.Words("", HudLook.Figures(24)).OverScene().Pinned(Anchor.Left, 60, Height, 28);
        // The parts in _tintedParts are those that take a common colour; a new text or icon that
        // should change with them has to be listed there as well.
        return element.Add(
            new AssaultPresenter
            {
                _messagePanelRectTransform = panel.RectTransform,
                _scrollParentRectTransform = ticker.Require<RectTransform>(),
                _scrollingMessageTextA = first,
                _scrollingMessageTextB = second,
                _stationaryMessageText = standing,
                _heatMilestoneText = count,
                _heatMilestoneCanvasGroup = strength.Add(new CanvasGroup { Alpha = 0 }),
                _messageIconCanvasGroup = badge.Add<CanvasGroup>(),
                _scrollingMessageCanvasGroup = ticker.Add<CanvasGroup>(),
                _messageBackgroundImage = panel,
                _messageIconImage = icon,
                _pauseFillImage = pause,
                _progressBarFillImage = fill,
                _progressBar = bar.SceneObject,
                _tintedParts = [first.Text, second.Text, standing.Text, icon, fill, siren, count],
                _casingModeSprite = Icons.Eye,
                _stealthModeSprite = Icons.Mask,
                _policeNotifiedSprite = Icons.Siren,
                _activeAssaultSprite = Icons.Crosshair,
                _fallbackSprite = Icons.Shield,
                _scrollSpeed = 160,
                _defaultColor = UiColors.Text,

                // Not the usual red, which cannot be read on the panel's own.
                _activeAssaultColor = Color.Hex(0xFFA099),
                _defaultBackgroundColor = UiColors.Night.WithAlpha(0.76f),
                _defaultFlashBackgroundColor = UiColors.Slate.WithAlpha(0.9f),
                _activeAssaultFlashBackgroundColor = Color.Hex(0x5A1614, 0.9f),
            }
        );
    }

    private static TextStyle Style => TextStyle.Caption with { Size = 22, Spacing = 0.04f, Color = UiColors.Text };

    /// <summary>
    /// The line is 4000 wide, far more than the panel, so that a long sentence stays on one line;
    /// the mask hides the rest.
    /// </summary>
    private static LocaliseText Line(SceneObject ticker)
    {
        var line = ticker.Label(default, Style);
        line.Pinned(Anchor.Left, 4000, Height);
        return line;
    }
}
