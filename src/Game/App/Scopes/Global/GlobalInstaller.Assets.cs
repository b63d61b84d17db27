/*
 * Registers the serialized AssetLookup as a data asset, which makes it available for injection,
 * together with the factory for metadata constraints. Install calls this step after the sign-in
 * has been registered.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class GlobalInstaller
{
    [Serialized]
    internal AssetLookup _assetLookup = null!;

    partial void RegisterAssets(ScopeBuilder builder, Transform scopeTransform)
    {
        builder.RegisterDataAsset(_assetLookup);
        builder.Register<MetaDataConstraintsFactory>();
    }
}
