/*
 * Holds one tier of a skill tree branch: its priced skills and the points that open it.
 * SkillTreeAsset searches and reads tiers to place and price a skill.
 */
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed class SkillTreeBranchTier
{
    [Serialized]
    internal List<SkillInfo> _skillList = [];

    [Serialized]
    internal int _pointsRequiredToUnlockTier;

    public IReadOnlyList<SkillInfo> SkillList => _skillList;
    public int PointsRequiredToUnlockTier => _pointsRequiredToUnlockTier;

    /// <summary>
    /// Makes a new list in the order of _skillList. That order feeds the bit positions in saved
    /// loadouts, so moving an entry shifts them.
    /// </summary>
    public List<SkillAsset> GetSkillsInTier() => _skillList.ConvertAll(info => info.SkillAsset);
}

public sealed class SkillInfo
{
    [Serialized]
    internal SkillAsset _skillAsset = null!;

    [Serialized]
    internal int _skillCost;

    [Serialized]
    internal int _acedSkillCost;

    public SkillAsset SkillAsset => _skillAsset;
    public int SkillCost => _skillCost;

    /// <summary>The whole price of the aced skill, not what it costs more.</summary>
    public int AcedSkillCost => _acedSkillCost;
}
