namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>The levels completed on a track, and the experience earned inside the next.</summary>
public record struct ProgressionState(int Level, int Xp)
{
    public override readonly string ToString() => $"Level: {Level}, Xp: {Xp}";
}
