using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace Content.Ui;

/// <summary>The screen behind Escape.</summary>
internal static class HudMenu
{
    public static void AddTo(HudFrame hud)
    {
        var root = hud.Presenter.SceneObject.AddRect("MatchMenu");
        var veil = root.Veil();

        var front = root.AddRect("Front");
        var column = front.Column().Named("Choices").Pinned(Anchor.Center, 520).Entering();
        column.Label("MATCH_MENU_TITLE", TextStyle.Title).Aligned(Anchor.Center);
        var note = column.Label(default).Aligned(Anchor.Center);
        column.Gap(Space.Near);
        var resume = column.PrimaryButton("RESUME_MATCH", Icons.Play).Default();
        var settings = column.Button("SETTINGS", Icons.Settings);
        var layout = column.Button("HUD_LAYOUT", Icons.Sliders);
        column.Button("LEAVE_MATCH", Icons.Exit).SceneObject.Add<ExitMatchButton>();
        var hints = front.Row().Named("Hints").Pinned(Anchor.BottomLeft, 0, 44, Space.Margin, 20);

        var page = root.AddRect("Settings");
        var frame = page.Frame("SETTINGS");
        SettingsScreen.AddPages(frame.Body);

        hud.Manager._settingsScreen = root.Add(
            new MatchMenu
            {
                _frontPage = front,
                _settingsPage = page.Inactive(),
                _note = note,
                _resumeButton = resume,
                _resumeHint = hints.BackHint(),
                _settingsButton = settings,
                _layoutButton = layout,
                _hudCustomizer = HudLayoutEditor.AddTo(root, veil.SceneObject, front),
                _backButton = frame.Hints.BackHint(),
            }
        );
        root.Inactive();
    }
}
