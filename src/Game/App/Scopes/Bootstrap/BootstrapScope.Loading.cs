using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;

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
        builder.RegisterDataAsset(_versionAsset);
    }
}
