/*
 * Stores the fighting behaviour of one kind of opponent as a record inside an asset. The record's
 * properties are init-only, so code that wants a variant has to make a copy by a with expression.
 * Numbers that are not set are 0, and permissions that are not set are false.
 */
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed class AiConfigAsset : DataAsset
{
    [field: Serialized]
    public AiConfig AiConfig { get; init; } = new();
}

/// <summary>How one kind of opponent fights, in metres and seconds.</summary>
[Serializable]
public sealed record AiConfig
{
    public float MaxEngagementRange { get; init; }
    public float TimeToShootAfterBeingShot { get; init; }
    public float TimeToShootAfterSpotting { get; init; }
    public float Accuracy { get; init; }
    public float FirstShotAccuracy { get; init; }
    public float TimeToIdentifyNewCover { get; init; }
    public float ChangeCoverFrequency { get; init; }
    public FlankingLevel FlankingLevel { get; init; }
    public BurstShooting BurstShooting { get; init; }
    public bool WillLeavePathToInvestigate { get; init; }
    public bool CanLeaveSubZone { get; init; }
    public bool CanLeaveSubZoneViaWaypointPaths { get; init; }
}

/// <summary>
/// Zero is also the default, so a config that sets no level leaves the choice to the behaviour
/// tree.
/// </summary>
public enum FlankingLevel
{
    UseBehaviourTreeDefaultValues = 0,
    Naive = 1,
    SwatPath = 2,
    FullFlank = 3,
    SprintFlank = 4,
}

/// <summary>
/// As with FlankingLevel, an unset value is 0 and falls to the behaviour tree.
/// </summary>
public enum BurstShooting
{
    UseBehaviourTreeDefaultValues = 0,
    Single = 1,
    Short = 2,
    Long = 3,
}
