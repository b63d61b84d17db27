using Engine.Content;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Gives the widget beside it another width on small screens.</summary>
public sealed class SmallScreenWidth : SmallScreenComponent
{
    [Serialized]
    internal float _large;

    [Serialized]
    internal float _small;

    protected override void Adapt(bool isSmall)
    {
        var width = isSmall ? _small : _large;
        SceneObject.Require<LayoutElement>().Width = new(width, width, 0);
    }
}
