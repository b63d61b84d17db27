using Engine.Content;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

public sealed class FirearmStatsAsset : NamedAsset, IValidated
{
    [Serialized]
    internal FirearmStats _firearmStats;

    [Serialized]
    internal AttachmentStatsAsset[] _attachmentsStats = [];

    [Serialized]
    internal FirearmStatsPerLevel _firearmStatsPerLevel = new();

    public FirearmStats FirearmStats => _firearmStats;

    /// <summary>An attachment's place here is its bit in the <see cref="AttachmentEquipFlags"/>.</summary>
    public AttachmentStatsAsset[] AttachmentStats => _attachmentsStats;

    public FirearmStatsPerLevel FirearmStatsPerLevel => _firearmStatsPerLevel;

    /// <summary>The entries of levels 0 to this one, as far as there are any.</summary>
    public LevelStats<FirearmStats>[] GetLevelStats(int level) =>
        [.. LevelStatsUtil.UpTo<FirearmStats>(_firearmStatsPerLevel._levelStats, level)];

    public void OnValidate() => LevelStatsUtil.Validate(_firearmStatsPerLevel._levelStats);
}
