using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Shows its object on large screens only, or on small ones only. Nothing else may switch the object.</summary>
public sealed class SmallScreenSwitch : SmallScreenComponent
{
    [Serialized]
    internal bool _isForSmall;

    protected override void Adapt(bool isSmall) => SceneObject.IsActive = isSmall == _isForSmall;
}
