using System.Reactive;
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Has the button beside it click in every frame while it is held.</summary>
public sealed class HoldButton : Component
{
    [AutoGet]
    internal Button _button = null!;

    public bool Pressed => _button.State == ControlState.Pressed;

    public IObservable<Unit> Clicks => _button.Clicks;

    protected override void Update()
    {
        if (Pressed)
        {
            _button.Click();
        }
    }
}
