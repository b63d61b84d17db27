using Engine.Content;
using Engine.Net;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Shows some objects and hides others while it is on. Author them as they are while it is off.</summary>
public sealed partial class ObjectiveSceneObject : ObjectiveSwitch
{
    [Serialized]
    internal List<SceneObject> _objectsToEnable = [];

    [Serialized]
    internal List<SceneObject> _objectsToDisable = [];

    [Networked(nameof(OnActiveChanged))]
    public partial bool Active { get; private set; }

    protected override void Switch(bool isOn) => Active = isOn;

    private void OnActiveChanged()
    {
        _objectsToEnable.ForEach(each => each.IsActive = Active);
        _objectsToDisable.ForEach(each => each.IsActive = !Active);
    }
}
