/*
 * Fills the card of one skill from a selection and a position in its skill list. Name, picture and
 * costs are written once at binding, as they do not depend on what is chosen. The status is
 * subscribed to and drives the status presenter, the picture's alpha and the way from above. The
 * card itself changes nothing in the selection; its button is exposed for others to listen to.
 */
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>One skill of a selection, by its bit.</summary>
public readonly record struct SkillStateInfo(SkillSelection Selection, int SkillListIndex)
{
    /// <summary>
    /// The index is the position in the list as well as the bit in the flags, so it has to lie
    /// within the selection's skills.
    /// </summary>
    public SkillAsset SkillAsset => Selection.Skills[SkillListIndex];
    public SkillCostInfo SkillCostInfo => Selection.CostOf(SkillListIndex);
}

/// <summary>The card of one skill in its tree.</summary>
public sealed class SkillButtonPresenter : ComponentPresenter<SkillStateInfo>
{
    private const float LockedAlpha = 0.35f;

    [AutoGet]
    internal SmartButton _smartButton = null!;

    [Serialized]
    internal LocaliseText _name = null!;

    [Serialized]
    internal LocaliseText _description = null!;

    [Serialized]
    internal Text _cost = null!;

    [Serialized]
    internal Image _image = null!;

    [Serialized]
    internal SkillStatusPresenter _skillStatusPresenter = null!;

    /// <summary>The way down from the skill above, lit once this one can be taken.</summary>
    [Serialized]
    internal SceneObject? _way;

    /// <summary>How many points its row asks for.</summary>
    [Serialized]
    internal LocaliseText? _tierCost;

    public SmartButton Button => _smartButton;

    public override IEnumerable<IDisposable> BindInternal(SkillStateInfo model)
    {
        var skill = model.SkillAsset;
        _name.SetLocalisationKey(skill.ShortId.Value);
        _description.SetLocalisationKey(skill.DescriptionKey);
        _image.Sprite = skill.Sprite;
        _cost.Value = $"{model.SkillCostInfo.Cost}";
        _tierCost?.SetLocaliser("SKILL_TIER".LocaliseFormat(model.SkillCostInfo.TierCost));
        // The status also hangs on the points spent and on the skills of the tier before, so a
        // card can open or lock again without a click of its own.
        yield return model
            .Selection.StatusOf(model.SkillListIndex)
            .Subscribe(status =>
            {
                _skillStatusPresenter.Bind(status);
                _image.Alpha = status == SkillStatus.Locked ? LockedAlpha : 1;
                _way?.IsActive = status != SkillStatus.Locked;
            });
    }
}
