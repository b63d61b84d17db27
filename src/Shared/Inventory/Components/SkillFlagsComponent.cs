namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>A character's skills, one bit for each place in its tree. Make a new one with <see cref="Default"/>.</summary>
[TypeLookup.Tag("Skills")]
public sealed class SkillFlagsComponent : InventoryComponent
{
    [JsonProperty]
    public ReactiveBitArray Skills { get; set; } = null!;

    [JsonProperty]
    public ReactiveBitArray AcedSkills { get; set; } = null!;

    [JsonProperty]
    public int SkillPointsUsed { get; set; }

    public static SkillFlagsComponent Default() => new() { Skills = new(1), AcedSkills = new(1) };
}
