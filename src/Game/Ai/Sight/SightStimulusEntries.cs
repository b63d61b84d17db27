/*
 * Stores for each seer its latest stimulus per target and the time of its last look. AddSeer has
 * to come first: writes for an unknown seer are dropped, and reads give null or -1.
 */
using System.Runtime.InteropServices;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>The latest view that each seer has had of each target. It outlives the seer's registration.</summary>
public sealed class SightStimulusEntries
{
    private readonly Dictionary<Seer, SightData> _data = [];

    /// <summary>
    /// Does nothing for a seer that is already there, so its memory survives a second registration.
    /// </summary>
    public void AddSeer(Seer seer) => _data.TryAdd(seer, new SightData());

    public void RemoveSeer(Seer seer) => _data.Remove(seer);

    public void RemoveTarget(LineOfSightHitSpotRoot root)
    {
        foreach (var data in _data.Values)
        {
            data.TargetSightStimuli.Remove(root);
        }
    }

    public void AddSightStimulus(Seer seer, LineOfSightHitSpotRoot root, in SightStimulus stimulus)
    {
        if (_data.TryGetValue(seer, out var data))
        {
            // Adds or overwrites with a single lookup. The reference is written to at once, before
            // anything else can change the dictionary.
            CollectionsMarshal.GetValueRefOrAddDefault(data.TargetSightStimuli, root, out _) = stimulus;
        }
    }

    public SightStimulus? GetSeerLatestStimulusForTarget(Seer seer, LineOfSightHitSpotRoot root) =>
        _data.TryGetValue(seer, out var data) && data.TargetSightStimuli.TryGetValue(root, out var stimulus)
            ? stimulus
            : null;

    /// <summary>
    /// Hands out the stored dictionary itself, so later looks show in it, and changes made by a
    /// caller reach the store.
    /// </summary>
    public Dictionary<LineOfSightHitSpotRoot, SightStimulus>? GetSeerLatestStimuli(Seer seer) =>
        _data.GetValueOrDefault(seer)?.TargetSightStimuli;

    public void SetLatestSeerTimeStamp(Seer seer, float time)
    {
        if (_data.TryGetValue(seer, out var data))
        {
            data.LastTargetSeenTimeStamp = time;
        }
    }

    /// <summary>When it last looked at anybody; -1 for never.</summary>
    public float GetLatestSeerTimeStamp(Seer seer) =>
        _data.TryGetValue(seer, out var data) ? data.LastTargetSeenTimeStamp : -1;

    private sealed class SightData
    {
        public Dictionary<LineOfSightHitSpotRoot, SightStimulus> TargetSightStimuli { get; } = [];

        /// <summary>
        /// Starts below zero so that SightEngine takes a new seer as due.
        /// </summary>
        public float LastTargetSeenTimeStamp { get; set; } = -1;
    }
}
