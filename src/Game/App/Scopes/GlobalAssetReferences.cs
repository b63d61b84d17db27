using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The content that the shell needs before there is an asset lookup.</summary>
public sealed partial class GlobalAssetReferences : DataAsset
{
    [Serialized]
    internal AssetReference<SceneObject> _globalScope = null!;

    [Serialized]
    internal AssetReference<SceneObject> _mainMenusScope = null!;

    [Serialized]
    internal AssetReference<SceneObject> _matchScope = null!;

    [Serialized]
    internal AssetReference<SceneObject> _dedicatedServerScope = null!;

    [Serialized]
    internal AssetReference<LoadingTipDataAsset> _loadingTipsData = null!;

    [Serialized]
    internal TextAsset _builtInLocalisationKeys = null!;

    [Serialized]
    internal List<TextAsset> _builtInLocalisationValues = [];

    public AssetReference<SceneObject> GlobalScope => _globalScope;
    public AssetReference<SceneObject> MainMenusScope => _mainMenusScope;
    public AssetReference<SceneObject> MatchScope => _matchScope;
    public AssetReference<SceneObject> DedicatedServerScope => _dedicatedServerScope;
    public AssetReference<LoadingTipDataAsset> LoadingTipsData => _loadingTipsData;
    public TextAsset BuiltInLocalisationKeys => _builtInLocalisationKeys;
    public IReadOnlyList<TextAsset> BuiltInLocalisationValues => _builtInLocalisationValues;
}
