using Engine.Content;
using Engine.Device;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>Shows on whose work the game stands, and on which terms.</summary>
public sealed class OpenLicencesButton : Component
{
    [AutoGet]
    internal SmartButton _button = null!;

    protected override void Awake() =>
        _button.OnClickAsObservable().Subscribe(_ => Application.Window.OpenOwnText("Licences")).AddTo(this);
}
