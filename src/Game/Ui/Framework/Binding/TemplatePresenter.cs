using System.Reactive.Disposables;
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows a copy of the template that it is bound to, stretched over a parent.</summary>
public class TemplatePresenter<TComponent> : ComponentPresenter<TComponent>
    where TComponent : Component
{
    [Serialized]
    internal RectTransform _parentTransform = null!;

    public override IEnumerable<IDisposable> BindInternal(TComponent model)
    {
        var copy = model.Instantiate(_parentTransform.SceneObject);
        copy.SceneObject.RectTransform.SetLocalIdentity();

        // This ends before the copy does, so that it can take out what it has put in.
        var addition = new SingleAssignmentDisposable();
        yield return addition;
        yield return Disposable.Create(copy.SceneObject, Remove);
        addition.Disposable = OnTemplateInstantiated(copy);
    }

    /// <summary>Called for each new instance. The binding disposes the result when it ends.</summary>
    protected virtual IDisposable OnTemplateInstantiated(TComponent instance) => Disposable.Empty;

    private static void Remove(SceneObject copy)
    {
        if (!copy.IsDoomed)
        {
            copy.IsActive = false;
            copy.Destroy();
        }
    }
}
