/*
 * Registers what loads content and boots the game, together with the version and runtime
 * configuration assets. BootstrapScope.Boot later resolves the launcher from here.
 */
using Engine.Content;
using Engine.Injection;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class BootstrapScope
{
    [Serialized]
    internal VersionAsset _versionAsset = null!;

    [Serialized]
    internal RuntimeConfigAsset _runtimeConfigAsset = null!;

    partial void RegisterLoading(ScopeBuilder builder)
    {
        builder.Register<LoadingFacade>();
        builder.Register<ContentPackagesDownloader>().AsInterfaces();
        builder.Register<RuntimeConfigManager>();
        builder.Register<BootstrapLauncher>();
        builder.RegisterDataAsset(_runtimeConfigAsset);
        // The launch URL is handled in a callback because the logger can be resolved only from a
        // built container. It therefore runs after the registration below it too.
        builder.RegisterBuildCallback(scope =>
            PlayFabDeepLinks.HandleLaunchUrl(_runtimeConfigAsset.AppVersion, scope.Resolve<ILogger>())
        );
        builder.RegisterDataAsset(_versionAsset);
    }
}
