namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>All about an object that has a say in its outline. What no source sets stays false.</summary>
[Flags]
public enum OutlineFacts
{
    None = 0,
    Focus = 1 << 0,
    Found = 1 << 1,
    BonusLoot = 1 << 2,
    LowVisibilityOnObstructed = 1 << 3,
    ObjectiveEnabled = 1 << 4,
    Jammed = 1 << 5,
    LootBagActive = 1 << 6,
    SafeActive = 1 << 7,
    SafeOfLocalTeam = 1 << 8,
    Dead = 1 << 9,
    IsOnLocalPlayerTeam = 1 << 10,
    IsInvulnerable = 1 << 11,
    Spotted = 1 << 12,
    Civilian = 1 << 13,
}

/// <summary>A component beside an <see cref="OutlineRoot"/> that knows some of the facts, from its render outputs.</summary>
public interface IOutlineSource
{
    OutlineFacts OutlineFacts { get; }
}
