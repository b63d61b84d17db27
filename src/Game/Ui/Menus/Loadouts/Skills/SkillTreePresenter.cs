/*
 * Binds the skill screen to one character by building a SkillSelection and sharing it between the
 * cards and the detail view. Each card gets the selection with its own index, and a click on it
 * binds the detail view to the same pair. The detail view's buttons then change the selection,
 * whose streams bring the cards, the points and the reset button up to date, so none of them has
 * to tell the others.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>The skill tree of a heister.</summary>
public sealed class SkillTreePresenter : ComponentPresenter<InventoryInstance>
{
    /// <summary>At least as many as the largest tree has skills, in the order of their bits.</summary>
    [Serialized]
    internal SkillButtonPresenter[] _skillButtons = [];

    [Serialized]
    internal LocaliseText[] _branchTitles = [];

    [Serialized]
    internal SkillDetailPresenter _detail = null!;

    [Serialized]
    internal LocaliseText _remainingSkillPoints = null!;

    [Serialized]
    internal AsyncButton _resetSkillPointsButton = null!;

    /// <summary>Says that the heister is not the player's yet.</summary>
    [Serialized]
    internal SceneObject _lockedImage = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    [Inject]
    private AssetCache<SkillTreeAsset> _trees = null!;

    [Inject]
    private PlayFabInventoryFacade _playFabInventoryFacade = null!;

    [Inject]
    private AsyncPopupUtils _popups = null!;

    public override IEnumerable<IDisposable> BindInternal(InventoryInstance model)
    {
        // An item that is no character, has no skill flags or whose tree is not in the cache binds
        // nothing, and the screen is left as it was.
        if (
            model.Config is not CharacterInventoryConfig config
            || !model.TryGetComponent<SkillFlagsComponent>(out var chosen)
            || !_trees.TryGetAsset(config.SkillTreeId, out var tree)
        )
        {
            yield break;
        }

        var selection = new SkillSelection(model, chosen, tree, _globalModel, _playFabInventoryFacade);
        // Zip ends with the shorter side, so titles beyond the number of branches keep their text.
        foreach (var (title, branch) in _branchTitles.Zip(tree.Branches.Keys))
        {
            title.SetLocalisationKey(branch);
        }

        // Comes before the points and the cards are bound, so that they start from this heister's
        // count. The point properties live in the presets and may still hold that of another.
        yield return selection.SetSkillPoints();
        yield return selection.PointsLeft.Subscribe(points =>
            _remainingSkillPoints.SetLocaliser("REMAINING_SKILLPOINTS".LocaliseFormat(points))
        );
        _lockedImage.IsActive = selection.IsLocked;
        yield return selection.HasAny.Subscribe(hasAny =>
            _resetSkillPointsButton.Button.Button.Interactable = hasAny && !selection.IsLocked
        );
        yield return _resetSkillPointsButton.BindClick(() => Reset(selection));
        // Begins with the first card because the detail view is first bound to skill 0. The click
        // handlers all share this variable, which keeps it at the card whose skill is in detail.
        var inView = _skillButtons[0];
        // Cards beyond the tree's skills are not bound: with 20 cards and 18 skills, the last 2
        // are left out.
        foreach (var (index, button) in _skillButtons.Take(selection.Skills.Count).Index())
        {
            var skill = new SkillStateInfo(selection, index);
            yield return button.Bind(skill);
            yield return button
                .Button.OnClickAsObservable()
                .Subscribe(_ =>
                {
                    inView = button;
                    _detail.Bind(skill);
                });
        }

        // From the card of the skill it is one step to the next.
        yield return _detail.Pressed.Subscribe(_ => Application.Ui.Focus.Selected = inView.Button.Button);
        // Gives the detail view something to show before the first click. The tree needs at least
        // one skill for this.
        yield return _detail.Bind(new SkillStateInfo(selection, 0));
    }

    /// <summary>
    /// Ends without a change if the popup gives false. Otherwise the task lasts until the save is
    /// done, so the reset button's click covers both the question and the saving.
    /// </summary>
    private async Task Reset(SkillSelection selection)
    {
        if (
            await _popups.ShowWarningPopup(
                "SKILLS_RESET_TITLE",
                "SKILLS_RESET_DESCRIPTION".Localise(),
                "SKILLS_RESET",
                "CANCEL"
            )
        )
        {
            await selection.SaveAndResetSkills();
        }
    }
}
