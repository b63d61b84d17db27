namespace BackendData;

/// <summary>Where a part of the HUD stands for a new player, on a canvas of 1920 by 1080.</summary>
/// <param name="Corner">Of the canvas, from (0, 0) at the lower left to (1, 1).</param>
/// <param name="Offset">From there to the part's middle.</param>
public readonly record struct HudPlace(string Name, Vector2 Corner, Vector2 Offset, Vector2 Size, float Opacity = 1);

public static class HudPlaces
{
    // csharpier-ignore
    /// <summary>In the order of their stored form.</summary>
    public static IReadOnlyList<HudPlace> All { get; } =
    [
        new("PrimaryFireButton", new(1, 0), new(-230, 430), new(150)),
        new("SecondaryFireButton", new(0, 0), new(150, 560), new(110)),
        new("AimButton", new(1, 0), new(-90, 510), new(104)),
        new("JumpButton", new(1, 0), new(-90, 370), new(104)),
        new("SpecialButton", new(1, 0), new(-510, 98), new(84)),
        new("AbilityButton", new(1, 0), new(-608, 98), new(84)),
        new("ReloadButton", new(1, 0), new(-370, 500), new(96)),
        new("CrouchButton", new(1, 0), new(-370, 370), new(96)),
        new("EffectsWeaponsAmmoPanel", new(1, 0), new(-258, 155), new(420, 230)),
        new("SettingsButton", new(0.5f, 1), new(-318, -68), new(56)),
        new("SkipBleedOutButton", new(0.5f), new(0, -166), new(88)),
        new("MaskEquipButton", new(0.5f, 0), new(0, 168), new(420, 54)),
        new("GyroResetAimButton", new(1, 0), new(-90, 630), new(80)),
        new("InteractionButtonsPanel", new(0.5f), new(0, -88), new(68)),
        new("HitPointPanel", new(0, 0), new(308, 90), new(520, 100)),
        new("DiagnosticsPanel", new(1, 1), new(-168, -24), new(240, 24), Opacity: 0),
        new("ScoreboardPanel", new(0.5f, 1), new(0, -90), new(400, 100)),
        new("ObjectivePanel", new(0, 1), new(268, -115), new(440, 150)),
        new("InventoryItemPanel", new(0, 0), new(308, 198), new(520, 100)),
        new("EffectPanel", new(0, 0), new(660, 58), new(160, 40)),
        new("KillFeedPanel", new(1, 1), new(-268, -145), new(440, 210)),
        new("AssaultPanel", new(0.5f, 1), new(0, -168), new(644, 46)),
    ];
}
