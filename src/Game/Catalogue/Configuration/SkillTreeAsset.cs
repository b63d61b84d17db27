using Engine.Content;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>The skills of one trade: branches, each a row of tiers.</summary>
public sealed class SkillTreeAsset : NamedAsset
{
    [Serialized]
    internal GenericDictionary<string, SkillTreeBranchTier[]> _branches = [];

    /// <summary>The branches, by the text keys of their names.</summary>
    public GenericDictionary<string, SkillTreeBranchTier[]> Branches => _branches;

    /// <inheritdoc cref="GetSkillList"/>
    public List<SkillAsset> SkillAssetList => GetSkillList();

    /// <summary>A new list, branch by branch and tier by tier. A skill's place in it is its bit in saved loadouts.</summary>
    public List<SkillAsset> GetSkillList() =>
        [.. _branches.list.SelectMany(branch => branch.Value).SelectMany(tier => tier.GetSkillsInTier())];

    public SkillLocationInfo GetSkillLocationInfo(SkillAsset skill)
    {
        foreach (var branch in _branches.list)
        {
            foreach (var (tierIndex, tier) in branch.Value.Index())
            {
                if (tier._skillList.FindIndex(info => info.SkillAsset == skill) is >= 0 and var skillIndex)
                {
                    return new(branch.Key, tierIndex, skillIndex);
                }
            }
        }

        throw new InvalidOperationException($"The skillList does not contain {skill}");
    }

    public SkillCostInfo GetSkillCostInfo(SkillAsset skill)
    {
        var place = GetSkillLocationInfo(skill);
        var tier = _branches[place.BranchName][place.TierIndex];
        var info = tier.SkillList[place.SkillIndex];
        return new(tier.PointsRequiredToUnlockTier, info.SkillCost, info.AcedSkillCost);
    }

    public List<SkillAsset> GetPreviousTierSkills(SkillAsset skill) => SkillsBeside(skill, -1);

    public List<SkillAsset> GetNextTierSkills(SkillAsset skill) => SkillsBeside(skill, 1);

    private List<SkillAsset> SkillsBeside(SkillAsset skill, int step)
    {
        var place = GetSkillLocationInfo(skill);
        return _branches[place.BranchName].ElementAtOrDefault(place.TierIndex + step)?.GetSkillsInTier() ?? [];
    }
}

public readonly record struct SkillLocationInfo(string BranchName, int TierIndex, int SkillIndex);

/// <summary><paramref name="TierCost"/> is what must be spent in the tree before the skill's tier opens.</summary>
public readonly record struct SkillCostInfo(int TierCost, int Cost, int AcedCost);
