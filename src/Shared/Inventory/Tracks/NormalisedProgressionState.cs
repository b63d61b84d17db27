namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>A state whose experience is a fraction of what the level takes.</summary>
public record struct NormalisedProgressionState(int Level, float NormalisedXp)
{
    public override readonly string ToString() => $"Level: {Level}, NormalisedXp: {NormalisedXp}";
}
