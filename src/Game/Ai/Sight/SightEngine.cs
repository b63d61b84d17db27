/*
 * Keeps a list of seers and a list of those who can be perceived, and lets the seers that are due
 * look at what stands in their view. UpdateSight queues a seer once its last look is older than
 * the validity time. Look then narrows the targets by volume and casts rays only at what is left.
 * Results go to the stimulus entries, from which the visibility queries answer without a ray. The
 * two methods that fill a caller's list work straight from the perceived and leave the entries
 * alone.
 */
using Engine.Mathematics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>
/// Finds out who sees whom. That takes rays, so only two seers look in each frame; all others are asked for what they
/// saw last.
/// </summary>
public sealed class SightEngine(float stimulusValidityTime)
{
    public const int MaxAgentChecksPerUpdate = 2;

    // A list beside the set: a set cannot be walked while somebody is destroyed by what he sees, and has no order.
    private readonly List<Perceived> _perceived = [];
    private readonly List<Seer> _registeredSeers = [];
    private readonly SightStimulusEntries _stimulusEntries = new();
    /// <summary>
    /// A queue that lasts from frame to frame: whoever is not reached now keeps its place in front
    /// of later comers.
    /// </summary>
    private readonly List<Seer> _seersToUpdate = new(16);
    private readonly List<DistanceInfo> _distanceInfos = new(20);
    /// <summary>
    /// The time of the latest UpdateSight. Stimuli are stamped with it, and their age is measured
    /// against it.
    /// </summary>
    private float _simulationTime;

    public void RegisterPerceived(Perceived target)
    {
        if (!_perceived.Contains(target))
        {
            _perceived.Add(target);
        }
    }

    public void UnregisterPerceived(Perceived target) => _perceived.Remove(target);

    public void RegisterForSightEvents(Seer seer)
    {
        if (!_registeredSeers.Contains(seer))
        {
            _registeredSeers.Add(seer);
            // Keeps what is already stored, so a seer that registers again still has its old
            // stimuli.
            _stimulusEntries.AddSeer(seer);
        }
    }

    /// <summary>
    /// Leaves its stimuli and its place in the queue. UpdateSight drops the queued entry when it
    /// gets there.
    /// </summary>
    public void UnregisterForSightEvents(Seer seer) => _registeredSeers.Remove(seer);

    /// <summary>All that it has seen.</summary>
    public void Forget(Seer seer)
    {
        // The entry goes as a whole and is made anew for a registered seer, since stimuli for a
        // seer without an entry are ignored. Its stamp is then -1 again, which makes it due at the
        // next update.
        _stimulusEntries.RemoveSeer(seer);
        if (_registeredSeers.Contains(seer))
        {
            _stimulusEntries.AddSeer(seer);
        }
    }

    /// <summary>All that anybody has seen of it.</summary>
    public void Forget(LineOfSightHitSpotRoot root) => _stimulusEntries.RemoveTarget(root);

    public SightStimulus? GetSeerLatestStimulusForTarget(Seer seer, LineOfSightHitSpotRoot root) =>
        _stimulusEntries.GetSeerLatestStimulusForTarget(seer, root);

    /// <summary>The latest of all targets; null for a seer that it does not know.</summary>
    public Dictionary<LineOfSightHitSpotRoot, SightStimulus>? GetSeerLatestStimuli(Seer seer) =>
        _stimulusEntries.GetSeerLatestStimuli(seer);

    /// <summary>When it last looked at anybody; -1 for never.</summary>
    public float GetLatestValidStimuliForSeer(Seer seer) => _stimulusEntries.GetLatestSeerTimeStamp(seer);

    public void UpdateSight(float simulationTime)
    {
        _simulationTime = simulationTime;
        foreach (var seer in _registeredSeers)
        {
            var lastLook = _stimulusEntries.GetLatestSeerTimeStamp(seer);
            // With a validity time of 0.5, a look at 10.0 makes the seer due again after 10.5. One
            // that still waits is not queued twice.
            if ((lastLook <= 0 || simulationTime > lastLook + stimulusValidityTime) && !_seersToUpdate.Contains(seer))
            {
                _seersToUpdate.Add(seer);
            }
        }

        // Counts the entries done with, the skipped ones too. If A has unregistered and B and C
        // have not, A uses up the first turn, B looks, and C stays for the next frame.
        var position = 0;
        for (; position < _seersToUpdate.Count; position++)
        {
            var seer = _seersToUpdate[position];
            if (!_registeredSeers.Contains(seer))
            {
                continue;
            }

            if (position >= MaxAgentChecksPerUpdate)
            {
                break;
            }

            Look(seer);
        }

        _seersToUpdate.RemoveRange(0, position);
    }

    /// <summary>Whether it has seen the target lately. Casts no ray.</summary>
    public bool ForceVisibilityCheck(LineOfSightHitSpotRoot root, Seer seer) =>
        _stimulusEntries.GetSeerLatestStimulusForTarget(seer, root) is { Visibility: > 0 } stimulus
        && _simulationTime - stimulus.TimeStamp <= 2 * stimulusValidityTime;

    /// <summary>Adds those in its field of view, behind walls or not.</summary>
    public void GetThePerceivedInsideView(Seer seer, List<DistanceInfo> found, bool onlyAgents = false)
    {
        // The list is added to and not cleared, so whoever reuses one has to clear it first, as
        // Look does.
        if (!seer.IsAlive())
        {
            return;
        }

        var (sensor, origin, forward) = (
            seer.VolumeSensor,
            seer.Transform.Position,
            seer.VolumeSensor.ForwardDirection
        );
        foreach (var target in _perceived)
        {
            // An agent has to be alive, and one without a Status is passed over. A target that has
            // no agent counts unless onlyAgents is set. The last test keeps a seer from finding
            // itself.
            if (
                !target.IsActiveAndEnabled
                || (target.AiAgent is { } agent ? agent.Status is not { IsAlive: true } : onlyAgents)
                || target.SceneObject == seer.SceneObject
            )
            {
                continue;
            }

            var place = target.Transform.Position;
            // Both flags can be set at once: somebody close in front gets 1 | 8 = 9.
            var type =
                (sensor.IsInMainFov(place, forward) ? SensorType.MainFov : SensorType.None)
                | (sensor.IsInsideThreatSense(place, forward) ? SensorType.ThreatSense : SensorType.None);
            if (type != SensorType.None)
            {
                found.Add(Describe(seer, target, place - origin, forward, type));
            }
        }
    }

    /// <summary>Adds the team's living opponents, in view or not.</summary>
    public void GetMyEnemiesInRange(Seer seer, NetworkTeamId team, float range, List<DistanceInfo> found)
    {
        var (origin, forward) = (seer.Transform.Position, seer.VolumeSensor.ForwardDirection);
        foreach (var target in _perceived)
        {
            // Squares are compared, which spares a root: a range of 10 lets in whoever is at most
            // 100 square metres off. As no view is tested, the sensor type stays None.
            if (
                target is { IsActiveAndEnabled: true, AiAgent: { Status.IsAlive: true } agent }
                && agent.Object is { IsValid: true }
                && target.SceneObject != seer.SceneObject
                && team.IsOpponentTeamOf(agent.TeamId)
                && target.Transform.Position - origin is var way
                && way.LengthSquared() <= range * range
            )
            {
                found.Add(Describe(seer, target, way, forward, SensorType.None));
            }
        }
    }

    private static DistanceInfo Describe(Seer seer, Perceived target, Vector3 way, Vector3 forward, SensorType type) =>
        new(seer, target, forward.AngleTo(way), way.LengthSquared(), type);

    private void Look(Seer seer)
    {
        _distanceInfos.Clear();
        GetThePerceivedInsideView(seer, _distanceInfos);
        foreach (var info in _distanceInfos)
        {
            if (info.Perceived is not { CanBeSeen: true, LineOfSightHitSpotRoot: { } root })
            {
                continue;
            }

            var visibility = seer.LineOfSightSensor.GetTargetVisibility(root);
            // A target that is hidden too well leaves its former stimulus in place, which only
            // grows older.
            if (seer.LineOfSightSensor.IsTargetVisible(visibility))
            {
                _stimulusEntries.AddSightStimulus(
                    seer,
                    root,
                    new(root.Transform.Position, visibility, _simulationTime, info)
                );
            }

            // Set once a target has been tested with rays, seen or not. A seer without such a
            // target keeps its old stamp and is queued again at the next update.
            _stimulusEntries.SetLatestSeerTimeStamp(seer, _simulationTime);
        }
    }
}
