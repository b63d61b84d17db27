using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using Legacy.Texts;

namespace Legacy.Arcade;

/// <summary>Gives the text beside it the words of a key.</summary>
public sealed class MenuLabel : Component, ILocalized
{
    [Serialized]
    internal string _key = "";

    public void OnLocalize() => SceneObject.Require<Text>().Value = TextBase.GetRaw(_key);

    protected override void Awake() => OnLocalize();
}
