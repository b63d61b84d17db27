/*
 * Shows one skill in detail and turns its three buttons into calls on the selection: learning and
 * acing go through Take, giving back goes through Revert. What is on offer is worked out anew in
 * Offer whenever the status or the points left change. A press therefore shows its effect by way
 * of the selection's streams, and the click handlers need not touch the buttons themselves.
 */
using System.Reactive;
using System.Reactive.Linq;
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>The skill in view: what it does, and the buttons that take it, ace it or give it back.</summary>
public sealed class SkillDetailPresenter : ComponentPresenter<SkillStateInfo>
{
    [Serialized]
    internal Image _image = null!;

    [Serialized]
    internal LocaliseText _name = null!;

    [Serialized]
    internal LocaliseText _description = null!;

    [Serialized]
    internal AsyncButton _learn = null!;

    [Serialized]
    internal AsyncButton _ace = null!;

    [Serialized]
    internal AsyncButton _revert = null!;

    /// <summary>Says that the skills above come first.</summary>
    [Serialized]
    internal SceneObject _locked = null!;

    /// <summary>A click on any of its buttons, none of which stays for a second one.</summary>
    public IObservable<Unit> Pressed =>
        Observable.Merge(new[] { _learn, _ace, _revert }.Select(button => button.Button.OnClickAsObservable()));

    public override IEnumerable<IDisposable> BindInternal(SkillStateInfo model)
    {
        var (selection, index) = model;
        var (skill, cost) = (model.SkillAsset, model.SkillCostInfo);
        _image.Sprite = skill.Sprite;
        _name.SetLocalisationKey(skill.ShortId.Value);
        _description.SetLocalisationKey(skill.DescriptionKey);
        _learn.Button.SetText("ACTIVATE_SKILL_BUTTON".LocaliseFormat(cost.Cost));
        _ace.Button.SetText("ACE_SKILL_BUTTON".LocaliseFormat(cost.AcedCost));
        yield return _learn.BindClick(() => Heard(selection.Take(index, isAced: false)));
        yield return _ace.BindClick(() => Heard(selection.Take(index, isAced: true)));
        yield return _revert.BindClick(() => selection.Revert(index));
        // Both sources are needed: taking another skill can leave the status of this one as it is
        // and yet use up the points for it.
        yield return selection
            .StatusOf(index)
            .CombineLatest(selection.PointsLeft, (status, left) => (status, left))
            .Subscribe(now => Offer(selection, index, now.status, now.left));
    }

    /// <summary>
    /// The argument is evaluated first, so the selection has already changed when the sound plays,
    /// but the save may still be under way. The task is handed back so that the button gets to wait
    /// for it.
    /// </summary>
    private Task Heard(Task taking)
    {
        Application.UiSounds.Play(UiSound.Claim);
        return taking;
    }

    private void Offer(SkillSelection selection, int index, SkillStatus status, int left)
    {
        var cost = selection.CostOf(index);
        // Learn and ace are both offered from Unlocked alone. A skill that is learned shows
        // neither, so it has to be given back before it can be aced here.
        var isOpen = status == SkillStatus.Unlocked && !selection.IsLocked;
        _locked.IsActive = status == SkillStatus.Locked;
        _learn.SceneObject.IsActive = isOpen;
        // With too few points a button stays in sight but cannot be pressed. With 3 points left, a
        // cost of 2 and an aced cost of 5, learn can be pressed and ace cannot.
        _learn.Button.Button.Interactable = left >= cost.Cost;
        _ace.SceneObject.IsActive = isOpen;
        _ace.Button.Button.Interactable = left >= cost.AcedCost;
        // This hangs on the skills of the next tier, not on this one's status alone. Taking one of
        // those changes the points left, which brings the code here again.
        _revert.SceneObject.IsActive = !selection.IsLocked && selection.CanRevert(index);
    }
}
