/*
 * Registers the asset cache of the match, under its own type and the interfaces it implements.
 */
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class MatchInstaller
{
    partial void RegisterAssetManagement(ScopeBuilder builder, Transform scopeTransform) =>
        builder.Register<AssetCache>().AsSelfAndInterfaces();
}
