/*
 * Two ways of choosing write to one reactive index: a preset's own button sets it to that button's
 * position, and the previous and next buttons step it around the ring of presets. The highlight
 * only follows the index, so it comes out the same whichever button changed it.
 */
using Engine.Content;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Chooses between the presets, by their buttons and by the two that step on.</summary>
public sealed class SetCurrentLoadoutIndexPresenter : ComponentPresenter<LoadoutPresetsModel>
{
    [Serialized]
    internal Button[] _presetSelectionButtons = [];

    [Serialized]
    internal Button _previous = null!;

    [Serialized]
    internal Button _next = null!;

    public override IEnumerable<IDisposable> BindInternal(LoadoutPresetsModel model)
    {
        var index = model.EquippedLoadoutModelIndex;
        yield return index.Subscribe(Highlight);
        yield return _previous.Clicks.Subscribe(_ => Step(-1));
        yield return _next.Clicks.Subscribe(_ => Step(1));
        foreach (var (i, button) in _presetSelectionButtons.Index())
        {
            yield return button.Clicks.Subscribe(_ => index.Value = i);
        }

        // Adding the count before the remainder is taken keeps the result from going negative: if
        // there were 4 presets, a step back from 0 would give (0 - 1 + 4) % 4 = 3.
        void Step(int by) =>
            index.Value = (index.Value + by + LoadoutPresetsModel.PresetCount) % LoadoutPresetsModel.PresetCount;
    }

    private void Highlight(int chosen)
    {
        foreach (var (i, button) in _presetSelectionButtons.Index())
        {
            button.SceneObject.Require<ControlLook>().IsOn = i == chosen;
            button.SceneObject.Find("Chosen")?.IsActive = i == chosen;
        }
    }
}
