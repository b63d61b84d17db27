using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Stretches each rectangle that the presenter beside it acquires over its parent.</summary>
public sealed class AssignLocalIdentityToSubPresenters : Component
{
    protected override void Awake() =>
        SceneObject
            .Require<ISubPresenterLifecycle>()
            .OnSubPresenterAcquired.Subscribe(acquired => (acquired as RectTransform)?.SetLocalIdentity())
            .AddTo(this);
}
