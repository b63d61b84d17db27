/*
 * Builds the settings that a new player starts with, as nested anonymous objects whose property
 * names are the keys of the stored form. Choice and Held add the wrappers in which some values are
 * stored. The HUD layouts are worked out from HudPlaces, so a part is moved there and not here.
 */
namespace BackendData;

/// <summary>The settings of a new player at a desk, in their stored form: mouse, keyboard, a monitor an arm's length away.</summary>
public static class DefaultSettings
{
    /// <summary>
    /// Renaming a property changes a stored key, so keep the names letter for letter, and keep each
    /// value's wrapper. Every read builds a new object.
    /// </summary>
    public static object Model =>
        new
        {
            GeneralSettings = new
            {
                NotificationsEnabled = true,
                ProfanityFilterEnabled = true,
                DownloadOverCellularEnabled = false,
                // None yet: the game takes that of the machine.
                LanguageSetting = Choice(-1),
            },
            VolumeControlSettings = new
            {
                MasterVolume = 0.8,
                SfxVolume = 0.8,
                MenuVolume = 0.6,
                MusicVolume = 0.7,
                SpeechVolume = 0.9,
            },
            ControlSettings = new
            {
                AimAssistEnabled = false,
                SprintReloadCancel = true,
                FastTurn = false,
                InvertLookEnabled = false,
                GyroscopeAssist = false,
                ImproveSmallInputV1 = Choice(0),
            },
            ShootModeSettings = new
            {
                AutoFireModeEnabled = Held(false),
                LimitAutoFireDistanceEnabled = Held(false),
                ShootMode = Choice(0),
                AimOptions = Choice(1),
            },
            FloatControlSettings = new
            {
                AimSensitivityNew = 1.0,
                AimDownSightsSensitivity = 0.7,
                GyroScopeVerticalSensitivity = 1.0,
                GyroScopeHorizontalSensitivity = 1.0,
            },
            GraphicsSettings = new
            {
                GraphicsSettingsV2 = Choice(1),
                FpsSettings = Choice(4),
                AntiAliasingSettingV2 = Choice(1),
                AnsiotropicSetting = true,
                RagdollSetting = true,
                ParticleSettings = true,
                FieldOfView = 62.0,
            },
            LayoutSettings = new
            {
                CurrentlySelectedLayout = Choice(1),
                HUDLayout1 = Layout,
                HUDLayout2 = Layout,
                HUDLayout3 = Layout,
            },
        };

    /// <summary>The layout of the HUD alone.</summary>
    public static object HudLayout => HudPlaces.All.ToDictionary(place => place.Name, Element);

    /// <summary>
    /// Read three times by Model, which gives three equal layouts that share no dictionary.
    /// </summary>
    private static object Layout => Held(HudLayout);

    /// <summary>
    /// Choice(4) is stored as an object whose Value is 4.
    /// </summary>
    private static object Choice(int index) => new { Value = index };

    /// <summary>
    /// Two levels deep: Held(false) has a Value that in turn holds Value false and HasValue true,
    /// which tells a set false from one never set.
    /// </summary>
    private static object Held(object value) => new { Value = new { Value = value, HasValue = true } };

    /// <summary>
    /// PrimaryFireButton has the corner (1, 0) and the offset (-230, 430), so on the canvas of 1920
    /// its middle is at (1690, 430). The place's Size is not stored; Scale starts at 1 for each
    /// part. DiagnosticsPanel is stored too, but with opacity 0.
    /// </summary>
    private static object Element(HudPlace place) =>
        new
        {
            AnchoredPosition = new { x = place.Offset.X, y = place.Offset.Y },
            Anchors = new { x = place.Corner.X, y = place.Corner.Y },
            Scale = 1.0,
            place.Opacity,
        };
}
