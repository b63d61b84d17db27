using Engine.Content;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>Leaves something out while a view of another template is open that shows the same.</summary>
public sealed class HiddenBehindView : Component
{
    [Serialized]
    internal string _viewName = "";

    [Serialized]
    internal SceneObject _hidden = null!;

    private UiView? _view;

    protected override void Update()
    {
        _view = _view.IsAlive() ? _view : Application.Views.Find(_viewName);
        _hidden.IsActive = _view?.IsVisible != true;
    }
}
