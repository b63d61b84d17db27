using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.DataTransferObjects;

namespace RadazUvodarIderezi.Scripts.Loadouts;

public static class SkillUtils
{
    /// <summary>The points that a selection costs.</summary>
    public static int GetSkillTreeCost(SkillTreeAsset tree, ReactiveBitArray selected, ReactiveBitArray aced) =>
        tree.GetSkillList()
            .Select((skill, i) => (Cost: tree.GetSkillCostInfo(skill), Bit: i))
            .Where(skill => selected.Get(skill.Bit))
            .Sum(skill => aced.Get(skill.Bit) ? skill.Cost.AcedCost : skill.Cost.Cost);

    /// <summary>Whether each branch has at most one skill of a tier, from its first tier on without a gap.</summary>
    public static bool IsUnbroken(SkillTreeAsset tree, ReactiveBitArray selected) =>
        tree.GetSkillList()
            .Where((_, i) => selected.Get(i))
            .Select(tree.GetSkillLocationInfo)
            .GroupBy(place => place.BranchName)
            .All(branch => branch.Select((place, i) => place.TierIndex == i).All(isNext => isNext));
}
