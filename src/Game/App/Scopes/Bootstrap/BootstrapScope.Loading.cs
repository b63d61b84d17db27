using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class BootstrapScope
{
    [Serialized]
    internal VersionAsset _versionAsset = null!;

    partial void RegisterLoading(ScopeBuilder builder)
    {
        builder.Register<LoadingFacade>();
        builder.Register<ContentPackagesDownloader>().AsInterfaces();
        builder.RegisterDataAsset(_versionAsset);
    }
}
