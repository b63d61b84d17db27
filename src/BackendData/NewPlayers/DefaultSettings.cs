namespace BackendData;

/// <summary>The settings of a new player at a desk, in their stored form: mouse, keyboard, a monitor an arm's length away.</summary>
public static class DefaultSettings
{
    /// <summary>Each panel's corner, and its distance from there on a canvas of 1920 by 1080.</summary>
    private static readonly (string Name, Vector2 Corner, Vector2 Offset)[] Panels =
    [
        ("EffectsWeaponsAmmoPanel", new(1, 0), new(-230, 100)),
        ("InteractionButtonsPanel", new(0.5f, 0.5f), new(150, -170)),
        ("HitPointPanel", new(0, 0), new(250, 90)),
        ("DiagnosticsPanel", new(1, 1), new(-120, -24)),
        ("ScoreboardPanel", new(0.5f, 0.5f), new(0, 0)),
        ("ObjectivePanel", new(0, 1), new(220, -110)),
        ("InventoryItemPanel", new(1, 0), new(-470, 80)),
        ("EffectPanel", new(0, 0), new(250, 190)),
        ("KillFeedPanel", new(1, 1), new(-230, -110)),
        ("AssaultPanel", new(0.5f, 1), new(0, -70)),
    ];

    private const string TouchButtons =
        "PrimaryFire SecondaryFire Aim Jump Special Ability Reload Crouch Settings SkipBleedOut MaskEquip GyroResetAim";

    public static object Model =>
        new
        {
            GeneralSettings = new
            {
                NotificationsEnabled = false,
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
            // An empty layout would shrink every panel to nothing, so all three slots hold a whole one.
            LayoutSettings = new
            {
                CurrentlySelectedLayout = Choice(1),
                HUDLayout1 = Layout,
                HUDLayout2 = Layout,
                HUDLayout3 = Layout,
            },
        };

    private static object Layout =>
        Held(
            TouchButtons
                .Split(' ')
                .Select(button => ($"{button}Button", Element(new(0.5f), Vector2.Zero, opacity: 0)))
                .Concat(Panels.Select(panel => (panel.Name, Element(panel.Corner, panel.Offset, opacity: 1))))
                .ToDictionary()
        );

    private static object Choice(int index) => new { Value = index };

    private static object Held(object value) => new { Value = new { Value = value, HasValue = true } };

    private static object Element(Vector2 corner, Vector2 offset, float opacity) =>
        new
        {
            AnchoredPosition = new { x = offset.X, y = offset.Y },
            Anchors = new { x = corner.X, y = corner.Y },
            Scale = 1.0,
            Opacity = opacity,
        };
}
