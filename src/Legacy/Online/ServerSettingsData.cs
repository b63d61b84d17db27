namespace Legacy.Online;

public static class ServerSettingsData
{
    public static List<MapSelectionData> MapRotationNames { get; } =
    [
        new("Playground4", "HUD_ENTER_BANK"),
        new("Playground2", "HUD_ENTER_BANK"),
        new("Playground3", "HUD_ENTER_STORES"),
    ];
}
