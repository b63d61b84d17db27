using Engine.Async;
using Engine.Scenes;
using Engine.Ui;

namespace Legacy.Ui;

/// <summary>Gives its control the focus a moment after it has appeared.</summary>
public sealed class SetDefaultObject : Component
{
    private const float SecondsToAppear = 1;

    protected override void OnEnable() => StartRoutine(SelectLater());

    private IEnumerable<Wait> SelectLater()
    {
        yield return Wait.Seconds(SecondsToAppear);
        SceneObject.Get<Selectable>()?.Select();
    }
}
