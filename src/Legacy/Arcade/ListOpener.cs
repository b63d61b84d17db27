using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using Legacy.Ui;

namespace Legacy.Arcade;

/// <summary>Opens a list, or closes it, with the button beside it.</summary>
public sealed class ListOpener : Component
{
    [Serialized]
    internal ComboBox _list = null!;

    protected override void Start() =>
        SceneObject.Require<Button>().Clicks.Subscribe(_ => _list.OnComboBoxClicked()).AddTo(this);
}
