namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Where each element of the HUD stands; stored with the settings.</summary>
public record struct HUDLayout
{
    public HUDLayoutElement PrimaryFireButton;
    public HUDLayoutElement SecondaryFireButton;
    public HUDLayoutElement AimButton;
    public HUDLayoutElement JumpButton;
    public HUDLayoutElement SpecialButton;
    public HUDLayoutElement AbilityButton;
    public HUDLayoutElement ReloadButton;
    public HUDLayoutElement CrouchButton;
    public HUDLayoutElement EffectsWeaponsAmmoPanel;
    public HUDLayoutElement SettingsButton;
    public HUDLayoutElement SkipBleedOutButton;
    public HUDLayoutElement MaskEquipButton;
    public HUDLayoutElement GyroResetAimButton;
    public HUDLayoutElement InteractionButtonsPanel;
    public HUDLayoutElement HitPointPanel;
    public HUDLayoutElement DiagnosticsPanel;
    public HUDLayoutElement ScoreboardPanel;
    public HUDLayoutElement ObjectivePanel;
    public HUDLayoutElement InventoryItemPanel;
    public HUDLayoutElement EffectPanel;
    public HUDLayoutElement KillFeedPanel;
    public HUDLayoutElement AssaultPanel;
    public bool SecondaryFireButtonActive;
}
