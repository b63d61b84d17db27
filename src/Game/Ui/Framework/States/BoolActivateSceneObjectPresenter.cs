using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows one object for true and another for false, and leaves them so when it is unbound.</summary>
public sealed class BoolActivateSceneObjectPresenter : ComponentPresenter<bool>
{
    [Serialized]
    internal SceneObject? _trueParent;

    [Serialized]
    internal SceneObject? _falseParent;

    /// <summary>Sets the object that is shown for false, from the next binding on.</summary>
    public void SetFalseParent(SceneObject? falseParent) => _falseParent = falseParent;

    public override IEnumerable<IDisposable> BindInternal(bool model)
    {
        _trueParent.OrNull()?.IsActive = model;
        _falseParent.OrNull()?.IsActive = !model;
        return [];
    }
}
