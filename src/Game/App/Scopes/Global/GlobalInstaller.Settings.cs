/*
 * Registers the services that apply and store the player's settings, and starts them from OnBuild.
 * Resolving a setter is all it takes to start it.
 */
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayerSettings;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class GlobalInstaller
{
    partial void RegisterSettings(ScopeBuilder builder, Transform scopeTransform)
    {
        builder.Register<PushSettingsOnChanged>();
        builder.Register<GraphicsSetter>();
        builder.Register<VolumeSetter>();
        builder.Register<LanguageSetter>();
        builder.Register<ControllerMapStore>();
    }

    partial void StartVolume(Scope resolver) => resolver.Resolve<VolumeSetter>();

    partial void StartPushingSettings(Scope resolver)
    {
        resolver.Resolve<PushSettingsOnChanged>();
        resolver.Resolve<ControllerMapStore>();
        // The setting object is fetched once, but its Value is read at each call. A change made in
        // the settings therefore reaches LoadingFacade without a new assignment.
        var overCellular = resolver.Resolve<SettingsModel>().GeneralSettings.DownloadOverCellularEnabled.Value;
        resolver.Resolve<LoadingFacade>().DownloadOverCellularEnabled = () => overCellular.Value;
    }

    partial void StartLanguage(Scope resolver) => resolver.Resolve<LanguageSetter>();
}
