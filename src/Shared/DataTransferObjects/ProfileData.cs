namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>What others see of a player; stored as the entity object of this name.</summary>
public sealed class ProfileData
{
    public ProfileData() { }

    public ProfileData(string? name, int level, string? currentVersion) =>
        (Name.Value, Level.Value, CurrentVersion.Value) = (name, level, currentVersion);

    public ReactiveProperty<string?> Name { get; } = new();
    public ReactiveProperty<int> Level { get; } = new();
    public ReactiveProperty<string?> CurrentVersion { get; } = new();
    public ReactiveProperty<ShortId> Frame { get; } = new();
    public ReactiveProperty<ShortId> Portrait { get; } = new();
    public ReactiveProperty<ShortId> Background { get; } = new();
}
