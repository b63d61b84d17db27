using Engine.Async;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace Gallery.Kit;

internal static class SaveEntries
{
    [GalleryEntry(At = 1)]
    public static void PopupDamagedSaves(Stage stage)
    {
        var services = stage.Services();
        stage.ShowScreen(KitEntries.SampleScreen, services);
        DamagedSavesNotice.Show(services.Resolve<AsyncPopupUtils>(), ["LoadoutPresetsModel", "SettingsModel"]).Forget();
    }
}
