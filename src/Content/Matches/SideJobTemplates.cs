/*
 * Builds a networked template for each thing that a side job can count. The entries differ only in
 * the tracker type they give to Counting, which puts tracker, event counter and job on one object.
 * Each object is named after its property, so renaming a property renames the template's object as
 * well.
 */
using Content.Baking;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Match;

namespace Content.Matches;

/// <summary>What the side jobs count. Their definitions name these by their short ids.</summary>
[Package("Match")]
internal static class SideJobTemplates
{
    public static Entry<SideJobBehaviour> CompleteMatchJob { get; } =
        new(() => Counting<CompleteMatchEventTracker>(nameof(CompleteMatchJob)));

    public static Entry<SideJobBehaviour> WinMatchJob { get; } =
        new(() => Counting<WinMatchEventTracker>(nameof(WinMatchJob)));

    public static Entry<SideJobBehaviour> KillJob { get; } = new(() => Counting<KillEventTracker>(nameof(KillJob)));

    public static Entry<SideJobBehaviour> HeadshotKillJob { get; } =
        new(() => Counting<HeadshotKillEventTracker>(nameof(HeadshotKillJob)));

    public static Entry<SideJobBehaviour> DealDamageJob { get; } =
        new(() => Counting<DealDamageEventTracker>(nameof(DealDamageJob)));

    /// <summary>
    /// Uses the same tracker as the scoreboard's Secured column, so a change to what that tracker
    /// counts shows in both.
    /// </summary>
    public static Entry<SideJobBehaviour> SecureLootJob { get; } =
        new(() => Counting<SecureObjectiveLootEventTracker>(nameof(SecureLootJob)));

    public static Entry<SideJobBehaviour> ReviveJob { get; } =
        new(() => Counting<ReviveEventTracker>(nameof(ReviveJob)));

    public static Entry<SideJobBehaviour> SpotJob { get; } = new(() => Counting<SpotEventTracker>(nameof(SpotJob)));

    public static Entry<SideJobBehaviour> ClassAbilityJob { get; } =
        new(() => Counting<ClassAbilityCastEventTracker>(nameof(ClassAbilityJob)));

    public static Entry<SideJobBehaviour> ThrowableJob { get; } =
        new(() => Counting<ThrowableAbilityCastEventTracker>(nameof(ThrowableJob)));

    public static Entry<SideJobBehaviour> DoorJob { get; } =
        new(() => Counting<DoorOpenedEventTracker>(nameof(DoorJob)));

    public static Entry<SideJobBehaviour> HitJob { get; } = new(() => Counting<ShotsHitEventTracker>(nameof(HitJob)));

    /// <summary>
    /// The constraints let Add create the tracker and ensure that it provides events to count.
    /// </summary>
    private static SideJobBehaviour Counting<TTracker>(string name)
        where TTracker : Component, IProvideTrackerEvents, new()
    {
        var job = new SceneObject(name).Add<NetworkObject>().SceneObject;
        // A job has a single tracker, which can therefore sit on the job's own object;
        // ScoreTemplates gives each tracker a child, as a ratio needs two.
        job.Add<TTracker>();
        job.Add<EventTrackerBehaviour>();
        return job.Add<SideJobBehaviour>();
    }
}
