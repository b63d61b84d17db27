/*
 * Holds the table that gives each placement type its advert placement and its boost category.
 * Lookups by type go through Find, which throws for a type the table lacks, while the lookup by
 * name searches the entries.
 */
using RadazUvodarIderezi.Shared.Inventory;
using static RadazUvodarIderezi.Shared.Utils.IronSourcePlacementConfig;

namespace RadazUvodarIderezi.Scripts.Adverts;

public sealed partial class AdManager
{
    /// <summary>
    /// A new placement type needs an entry here before AdManager can play or check it, because both
    /// ask for its name first.
    /// </summary>
    private static readonly Dictionary<
        PlacementType,
        (IronSourcePlacement Placement, TimedBoostCategory Boost)
    > Places = new()
    {
        [PlacementType.SafeTimer] = (
            new(
                kPlacementName_SafeTimerReductionVideo,
                kPlacementReward_SafeTimerReductionVideo,
                kPlacementAmount_SafeTimerReductionVideo
            ),
            TimedBoostCategory.None
        ),
        [PlacementType.FreeCash] = (
            new(kPlacementName_FreeCashVideo, kPlacementReward_FreeCashVideo, kPlacementAmount_FreeCashVideo),
            TimedBoostCategory.FreeCash
        ),
        [PlacementType.NotSet] = (new("", "", 0), TimedBoostCategory.Disabled),
        [PlacementType.Fake] = (new("fakeAdPlacement", "fakeReward", 0), TimedBoostCategory.None),
    };

    public static IronSourcePlacement GetIronSourcePlacement(PlacementType placement) =>
        Find(placement, "name").Placement;

    /// <summary>
    /// Compares names exactly, case included, and First throws if none matches.
    /// </summary>
    public static IronSourcePlacement GetIronSourcePlacement(string placementName) =>
        Places.Values.First(place => place.Placement.PlacementName == placementName).Placement;

    public static string GetPlacementName(PlacementType placement) => Find(placement, "name").Placement.PlacementName;

    /// <summary>What kind of boost raises the reward.</summary>
    public static TimedBoostCategory GetPlacementTimedBoostCategory(PlacementType placement) =>
        Find(placement, "bonus").Boost;

    /// <summary>
    /// The last argument only words the error: an unknown type asked for its boost fails with "has
    /// no placement bonus associated".
    /// </summary>
    private static (IronSourcePlacement Placement, TimedBoostCategory Boost) Find(
        PlacementType placement,
        string what
    ) =>
        Places.TryGetValue(placement, out var place)
            ? place
            : throw new ArgumentOutOfRangeException(
                nameof(placement),
                $"PlacementType: {placement} has no placement {what} associated"
            );
}
