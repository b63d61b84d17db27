using Engine.Content;
using Engine.Scenes;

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

    public AssetReference<SceneObject> GlobalScope => _globalScope;
    public AssetReference<SceneObject> MainMenusScope => _mainMenusScope;
    public AssetReference<SceneObject> MatchScope => _matchScope;
}
