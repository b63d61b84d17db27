using Engine.Content;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Has the button beside it open a view of another template, and close it again.</summary>
public sealed class ToggleViewByName : Component
{
    [AutoGet]
    internal Button _button = null!;

    [Serialized]
    internal string _viewName = "";

    protected override void Awake() =>
        _button.Clicks.Subscribe(_ => Application.Views.Demand(_viewName)?.Toggle()).AddTo(this);
}
