using Engine.Content;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows a view at one click and hides it at the next.</summary>
public sealed class ToggleViewButton : Component
{
    [AutoGet]
    internal Button _button = null!;

    [Serialized]
    internal UiView _uiView = null!;

    protected override void Awake() => _button.Clicks.Subscribe(_ => _uiView.Toggle()).AddTo(this);
}
