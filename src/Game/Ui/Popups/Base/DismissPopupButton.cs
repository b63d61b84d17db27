using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Lets the button beside it do for the pointer what the back key does.</summary>
public sealed class DismissPopupButton : Component
{
    protected override void Awake() =>
        SceneObject.Require<Button>().Clicks.Subscribe(_ => SceneObject.GetInParents<Popup>()?.Hide()).AddTo(this);
}
