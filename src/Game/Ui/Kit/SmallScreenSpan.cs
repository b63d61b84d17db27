using Engine.Content;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Makes a widget that no group places narrower or wider on small screens.</summary>
public sealed class SmallScreenSpan : SmallScreenComponent
{
    [Serialized]
    internal float _large;

    [Serialized]
    internal float _small;

    protected override void Adapt(bool isSmall)
    {
        var rect = SceneObject.RectTransform;
        rect.SizeDelta = rect.SizeDelta with { X = isSmall ? _small : _large };
    }
}
