using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>The objective in the upper left corner, the banner that announces it, and the line of alerts.</summary>
internal static class HudNotifications
{
    private const float LongestText = 900;

    public static void AddTo(HudFrame hud)
    {
        hud.Screen.Sign("HOST_SILENT", new HostSilenceSign());
        var slot = hud.Notifications.AddRect("Banner").Sized(LongestText, 124);
        var banner = slot.Plate("Message", Plates.Rounded).Pinned(Anchor.Center, 1, 112).SceneObject.Inactive();
        var line = banner
            .Plate("Line", Plates.GlowingLine)
            .Spanning(Anchor.BottomLeft, Anchor.BottomRight, new Insets(0, -3, 0, 0));
        var header = banner.Label(default, TextStyle.Caption with { Size = 20 }).Pinned(Anchor.Top, 900, 28, 0, -16);
        header.Aligned(Anchor.Center);
        var alerts = Alerts(hud.Notifications);
        hud.Presenter._notices = [banner.RectTransform, alerts._alertRectTransform];
        slot.Add(
            new NotificationView
            {
                _rectTransform = banner.RectTransform,
                _backgroundImage = banner.Require<Image>(),
                _backgroundDefaultColor = UiColors.Night.WithAlpha(0.8f),
                _backgroundFlashColor = UiColors.Slate.WithAlpha(0.9f),
                _notificationWidthPadding = 128,
                _headerText = header,
                _notificationText = banner
                    .Label(default, TextStyle.Heading with { Size = 46 })
                    .Pinned(Anchor.Bottom, LongestText, 56, 0, 12)
                    .Aligned(Anchor.Center),
                _tintedParts = [line, header.Text],
                _objectivePresenter = Objective(hud.Element(hud.ModePanels, nameof(HUDLayout.ObjectivePanel))),
                _alertView = alerts,
                _assaultPresenter = HudAssault.AddTo(hud),
            }
        );
    }

    private static ObjectivePresenter Objective(SceneObject element)
    {
        // In a small window the police's line begins where it ends.
        var place = element.Row(0).Named("Place").Aligned(Anchor.TopLeft).Pinned(Anchor.TopLeft);
        var panel = place.Column(Space.Hair).Named("Objective").Wide(560, small: 340);
        panel.Plate("Shade", Plates.Halo, UiColors.Night.WithAlpha(0.7f)).Covering(new Insets(-300, -110, -20, -90));
        var heading = panel.Row(Space.Tight).Tall(28);
        var icon = heading.Icon(null, 24, UiColors.Accent);
        heading
            .Label("OBJECTIVE_CAPTION", TextStyle.Caption with { Size = 19, Color = UiColors.Accent })
            .Text.OverScene();
        var description = panel.Label(default, TextStyle.Heading with { Wraps = true });
        description.Text.OverScene();
        var progress = panel.Row().Named("Progress").Tall(32).Inactive();
        var bar = progress.Bar(height: 6).Wide(300, small: 90);
        var amount = progress.Label(default, TextStyle.Number);
        amount.Text.OverScene();
        panel.Add(new CashGrabTask { _stealIcon = Icons.Cash, _deliverIcon = Icons.Safe });
        return panel.Add(
            new ObjectivePresenter
            {
                _panel = panel.Add(new CanvasGroup { Alpha = 0 }),
                _icon = icon,
                _descriptionText = description,
                _progress = progress,
                _progressBar = bar,
                _progressText = amount,
            }
        );
    }

    private static AlertView Alerts(SceneObject column)
    {
        var slot = column.AddRect("Alerts").Sized(900, 44);
        var line = slot.Plate("Alert", Plates.Rounded, UiColors.Night.WithAlpha(0.75f))
            .Pinned(Anchor.Center, 15, 44)
            .SceneObject.Inactive();
        line.RectTransform.Pivot = Anchor.Left;
        line.Add<Mask>();
        return slot.Add(
            new AlertView
            {
                _alertRectTransform = line.RectTransform,
                _alertWidthPadding = 46,
                _alertText = line.Words("", TextStyle.Caption with { Size = 20, Color = UiColors.Text })
                    .Pinned(Anchor.Left, 1200, 44, 18),
                _typingHeadImage = line.Plate("TypingHead", new Shape(), UiColors.Accent)
                    .Pinned(Anchor.Right, 9, 22, -10),
            }
        );
    }
}
