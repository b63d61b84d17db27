/*
 * Carries two 64-bit sets of skill flags and the points used for one item instance, and returns
 * the inventory change.
 */
namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>Sets a character's chosen and aced skills.</summary>
public sealed class SaveSkillsRequest
{
    public string? ItemInstanceId { get; set; }
    public ulong SkillFlags { get; set; }
    public ulong AcedSkillFlags { get; set; }
    public int SkillPointsUsed { get; set; }
}

public sealed class SaveSkillsResult : IInventoryResult
{
    public InventoryUpdate InventoryUpdate { get; set; }
}
