/*
 * Defines the tutorial's milestones, all made by Milestone, which uses one id as both the asset's
 * name and the entry's. FirstScene picks from them for the heist, the menus and the end of the
 * tutorial.
 */
using Content.Baking;
using RadazUvodarIderezi.Scripts.Lobby;

namespace Content.App;

/// <summary>A new player's first steps. None of the menus' depends on the heist, so that skipping it blocks nothing.</summary>
[Package("Boot")]
internal static class TutorialMilestones
{
    public static Entry<TutorialMilestoneAsset> Masked { get; } = Milestone("Tutorial_00_Masked", after: null);
    public static Entry<TutorialMilestoneAsset> StrongroomOpened { get; } =
        Milestone("Tutorial_00_StrongroomOpened", after: null);
    /// <summary>
    /// The only one that writes the event for a completed tutorial.
    /// </summary>
    public static Entry<TutorialMilestoneAsset> Heist { get; } =
        Milestone("Tutorial_01_Heist", after: null, endsTutorial: true);
    public static Entry<TutorialMilestoneAsset> ClaimRewards { get; } =
        Milestone("Tutorial_02_ClaimRewards", after: null);
    /// <summary>
    /// Must stay below ClaimRewards: static initialisers run from top to bottom, so above it the
    /// argument would still be null and the dependency would vanish without an error.
    /// </summary>
    public static Entry<TutorialMilestoneAsset> UpgradeRifle { get; } =
        Milestone("Tutorial_03_UpgradeRifle", ClaimRewards);
    public static Entry<TutorialMilestoneAsset> OpenSafe { get; } = Milestone("Tutorial_04_OpenSafe_End", after: null);
    public static Entry<TutorialMilestoneAsset> SeeContracts { get; } =
        Milestone("Tutorial_05_SeeContracts", after: null);

    /// <summary>
    /// A null predecessor gives an empty list of dependencies. The predecessor's value is read only
    /// when this milestone is built, not when it is declared. Each one is saved on completion.
    /// </summary>
    private static Entry<TutorialMilestoneAsset> Milestone(
        string id,
        Entry<TutorialMilestoneAsset>? after,
        bool endsTutorial = false
    ) =>
        new(
            () =>
                new()
                {
                    Name = id,
                    SaveWhenComplete = true,
                    Dependencies = after is null ? [] : [after.Value],
                    WriteCompleteTutorialEvent = endsTutorial,
                },
            id
        );
}
