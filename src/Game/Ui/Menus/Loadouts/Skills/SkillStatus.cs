/*
 * Names the states that a skill can be in and presents them through scene objects.
 */
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Loadouts;

public enum SkillStatus
{
    /// <summary>It cannot be taken yet.</summary>
    Locked,
    Unlocked,
    Selected,
    Aced,
}

public sealed class SkillStatusPresenter : StateActivateSceneObjectPresenter<SkillStatus>;
