/*
 * Lays out the settings screen as tabs at the side and a page for each. Build makes the frame with
 * its back hint, lets AddPages add the shared pages, and then appends the account page. The pages
 * hold headings and groups; a group is named after a property of SettingsModel, and its rows come
 * from SettingRows.
 */
using Content.Baking;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.UI;

namespace Content.Ui;

[Package("MainMenus")]
internal static class SettingsScreen
{
    public static Entry<UiView> View { get; } = MenuGraph.Screen("Settings", MenuBackgrounds.Blurred, Build);

    private static void Build(UiView view)
    {
        var frame = view.Body!.SceneObject.Frame("SETTINGS");
        frame.Hints.BackHint().LeadingBack();
        // The account tab is added here and not in AddPages, which keeps it out of the match and
        // puts it last.
        var (tabs, pages) = AddPages(frame.Body);
        tabs.Page(pages, "ACCOUNT", Icons.Person).AccountPage();
    }

    /// <summary>The pages that are also open during a match.</summary>
    public static (TabViewButtons Tabs, SceneObject Pages) AddPages(SceneObject body)
    {
        var columns = body.Columns();
        var (tabs, pages) = (columns.SideTabs(), columns.Panel().Grow().AddRect("Pages").GrowTall());
        // Adds a tab with a scrolling page and returns the object that takes the rows. The gamepad
        // and account pages don't use it and get the bare page.
        SceneObject List(LocalisationKey key, Sprite icon) => tabs.Page(pages, key, icon).ScrollList(Space.Hair).Items;

        var picture = List("SETTINGS_PICTURE", Icons.Display);
        picture.Section("SETTINGS_PICTURE");
        picture.FullScreenRow();
        picture.SettingsGroup(nameof(SettingsModel.GraphicsSettings));

        var sound = List("SETTINGS_SOUND", Icons.Speaker);
        sound.Section("SETTINGS_VOLUME");
        sound.SettingsGroup(nameof(SettingsModel.VolumeControlSettings));

        var aiming = List("SETTINGS_AIMING", Icons.Crosshair);
        aiming.Section("SETTINGS_AIMING");
        // Two groups under one heading: rows appear in the order of these calls, and a heading
        // covers what follows it until the next.
        aiming.SettingsGroup(nameof(SettingsModel.FloatControlSettings));
        aiming.SettingsGroup(nameof(SettingsModel.ShootModeSettings));
        aiming.Section("SETTINGS_HANDLING");
        aiming.SettingsGroup(nameof(SettingsModel.ControlSettings));

        List("SETTINGS_KEYBOARD", Icons.Keyboard).KeyboardPage();
        tabs.Page(pages, "SETTINGS_GAMEPAD", Icons.Gamepad).GamepadPage();

        var general = List("SETTINGS_GENERAL", Icons.Globe);
        general.Section("SETTINGS_GENERAL");
        general.SettingsGroup(nameof(SettingsModel.GeneralSettings));
        general.LicencesRow();

        return (tabs, pages);
    }
}
