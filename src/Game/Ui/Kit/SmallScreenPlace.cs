using Engine.Content;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Puts a widget that no group places elsewhere on small screens.</summary>
public sealed class SmallScreenPlace : SmallScreenComponent
{
    [Serialized]
    internal Vector2 _large;

    [Serialized]
    internal Vector2 _small;

    protected override void Adapt(bool isSmall) =>
        SceneObject.RectTransform.AnchoredPosition = isSmall ? _small : _large;
}
