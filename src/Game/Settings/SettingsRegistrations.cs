/*
 * Registers the services that apply and save settings, then wires them up once the scope exists.
 */
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

public static class SettingsRegistrations
{
    public static void RegisterSettings(this ScopeBuilder builder)
    {
        builder.Register<PushSettingsOnChanged>();
        builder.Register<GraphicsSetter>();
        builder.Register<VolumeSetter>();
        builder.Register<LanguageSetter>();
        builder.Register<ControllerMapStore>();
    }

    /// <summary>From now on changes are saved, and downloads obey the player's wish.</summary>
    public static void StartKeepingSettings(this Scope scope)
    {
        scope.Resolve<PushSettingsOnChanged>();
        // Resolved for what its constructor does: it becomes the gamepad's store and listens for
        // loaded maps.
        scope.Resolve<ControllerMapStore>();
        var overCellular = scope.Resolve<SettingsModel>().GeneralSettings.DownloadOverCellularEnabled.Value;
        // The delegate reads the setting at each call, so a later change counts without wiring it
        // again.
        scope.Resolve<LoadingFacade>().DownloadOverCellularEnabled = () => overCellular.Value;
    }
}
