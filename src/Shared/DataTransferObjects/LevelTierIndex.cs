namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>Where on a track a reward sits.</summary>
public record struct LevelTierIndex(int LevelIndex, int TierIndex);
