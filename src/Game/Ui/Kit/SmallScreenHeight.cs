using Engine.Content;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Gives the widget beside it another height on small screens.</summary>
public sealed class SmallScreenHeight : SmallScreenComponent
{
    [Serialized]
    internal float _large;

    [Serialized]
    internal float _small;

    protected override void Adapt(bool isSmall)
    {
        var height = isSmall ? _small : _large;
        SceneObject.Require<LayoutElement>().Height = new(height, height, 0);
    }
}
