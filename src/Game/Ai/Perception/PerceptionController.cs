using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>
/// Knows on the authority how aware everybody is of everybody and everything. In each frame awareness grows with what
/// is seen, heard and felt, and fades without.
/// </summary>
public sealed partial class PerceptionController : SimulationBehaviour
{
    private const float UsualFrameRate = 60;

    private readonly List<Perceived> _thePerceivedList = [];
    private readonly List<Perceiver> _perceivers = [];
    private readonly Dictionary<Perceiver, Dictionary<Perceived, PerceptionEntry>> _perceptionsLookup = [];
    private readonly HashSet<Perceiver> _perceiversWithProblems = [];

    [Serialized]
    internal PerceptionConfigAsset _perceptionConfigAsset = null!;

    [Inject]
    private ILogger _logger = null!;

    private SightEngine _sightEngine = null!;

    /// <summary>Living characters, and things that should not lie there.</summary>
    public ReadOnlySpan<Perceived> ThePerceived => CollectionsMarshal.AsSpan(_thePerceivedList);

    private PerceptionConfig Config => _perceptionConfigAsset.PerceptionConfig;

    public void AddPerceiver(Perceiver perceiver)
    {
        if (!_perceptionsLookup.TryAdd(perceiver, []))
        {
            return;
        }

        _perceivers.Add(perceiver);
        perceiver.LastPerceptionTime = Application.Clock.Time;
        if (perceiver.CanSee)
        {
            _sightEngine.RegisterForSightEvents(perceiver.Seer!);
        }
    }

    /// <summary>Forgets all that it knew.</summary>
    public void RemovePerceiver(Perceiver perceiver)
    {
        if (!_perceptionsLookup.Remove(perceiver))
        {
            return;
        }

        _perceivers.Remove(perceiver);
        if (perceiver.Seer is { } seer)
        {
            _sightEngine.UnregisterForSightEvents(seer);
        }
    }

    public void AddPerceived(Perceived target)
    {
        if (!_thePerceivedList.Contains(target))
        {
            _thePerceivedList.Add(target);
            _sightEngine.RegisterPerceived(target);
        }
    }

    public void RemovePerceived(Perceived target)
    {
        _thePerceivedList.Remove(target);
        _sightEngine.UnregisterPerceived(target);
    }

    /// <summary>For one whose body may come back as somebody else: what he has noticed is gone with him.</summary>
    public void Forget(Perceiver perceiver)
    {
        if (TryGetPerceptions(perceiver, out var perceptions))
        {
            perceptions.Clear();
        }

        if (perceiver.Seer is { } seer)
        {
            _sightEngine.Forget(seer);
        }
    }

    /// <summary>Likewise what anybody has noticed of the target.</summary>
    public void Forget(Perceived target)
    {
        foreach (var perceptions in _perceptionsLookup.Values)
        {
            perceptions.Remove(target);
        }

        if (target.LineOfSightHitSpotRoot is { } root)
        {
            _sightEngine.Forget(root);
        }
    }

    public PerceptionEntry? GetMaxAwarenessOfTargets(Perceiver perceiver, IReadOnlyList<Perceived> targets)
    {
        if (!TryGetKnownPerceptions(perceiver, out var perceptions))
        {
            return null;
        }

        PerceptionEntry? most = null;
        for (var index = 0; index < targets.Count; index++)
        {
            if (
                targets[index] is { Object.IsValid: true } target
                && perceptions.TryGetValue(target, out var entry)
                && entry.Awareness > (most?.Awareness ?? 0)
            )
            {
                most = entry;
            }
        }

        return most;
    }

    public PerceptionEntry? GetCurrentPerceptionOfTarget(Perceiver perceiver, Perceived target) =>
        TryGetKnownPerceptions(perceiver, out var perceptions) && target.Object is { IsValid: true }
            ? perceptions.GetValueOrDefault(target)
            : null;

    public bool TryGetPerceptions(
        Perceiver perceiver,
        [NotNullWhen(true)] out Dictionary<Perceived, PerceptionEntry>? perceptions
    ) => _perceptionsLookup.TryGetValue(perceiver, out perceptions);

    /// <summary>When it last noticed the target by each sense.</summary>
    public PerceptionOutput GetPerceptionForTarget(Perceiver perceiver, Perceived target)
    {
        if (!perceiver.IsActiveAndEnabled || !target.IsActiveAndEnabled)
        {
            return PerceptionOutput.None;
        }

        var sound = perceiver.CanHear && target.CanBeHeard ? target.NoiseProducer!.LatestAudioStimulusProduced : null;
        var isHeard =
            sound?.CanBeHeardAtPosition(perceiver.Transform.Position, Config.AudioDetectionMaxDistance) == true;
        return new(
            LastSeenTimestamp: GetView(perceiver, target)?.TimeStamp ?? -1,
            LastHeardTimestamp: isHeard ? sound!.Value.TimeStamp : -1,
            LastFeltTimestamp: Feels(perceiver, target) ? Runner.SimulationTime : -1
        );
    }

    /// <summary>Fills the map with how aware of the target everybody is; of a character, only its opponents who are free to act.</summary>
    public void PopulateAwarenessOfTarget(Perceived target, Dictionary<Perceiver, float> awareness)
    {
        awareness.Clear();
        foreach (var (perceiver, perceptions) in _perceptionsLookup)
        {
            if (
                (target.AiAgent is not { } agent || perceiver.IsOpponentAtLarge(agent.TeamId))
                && perceptions.TryGetValue(target, out var entry)
            )
            {
                awareness[perceiver] = entry.Awareness;
            }
        }
    }

    /// <summary>Adds the living opponents of an agent; none if a player steers it.</summary>
    public void GetMyEnemiesInRange(AiAgent agent, float range, List<DistanceInfo> found)
    {
        if (!agent.IsPlayer && agent.Seer is { } seer)
        {
            _sightEngine.GetMyEnemiesInRange(seer, agent.TeamId, range, found);
        }
    }

    /// <summary>Whether the source has seen the target lately.</summary>
    public bool IsTargetVisible(AiAgent target, AiAgent source) =>
        target.Perceived?.LineOfSightHitSpotRoot is { } root && source.Seer is { } seer && IsTargetVisible(root, seer);

    /// <summary>How the source has seen the target last; null for never.</summary>
    public SightStimulus? GetLastView(AiAgent target, AiAgent source) =>
        target.Perceived?.LineOfSightHitSpotRoot is { } root && source.Seer is { } seer
            ? _sightEngine.GetSeerLatestStimulusForTarget(seer, root)
            : null;

    public bool IsTargetVisible(LineOfSightHitSpotRoot root, Seer seer) =>
        _sightEngine.ForceVisibilityCheck(root, seer);

    protected override void Awake() => _sightEngine = new(Config.SightStimulusValidDuration);

    protected override void Update()
    {
        if (!HasStateAuthority)
        {
            return;
        }

        // In a slow game as many have to look in a second as in a fast one, or nobody is seen for long enough to be noticed.
        var turns = Math.Max(1, (int)MathF.Round(Application.Clock.DeltaTime * UsualFrameRate));
        for (; turns > 0; turns--)
        {
            _sightEngine.UpdateSight(Runner.SimulationTime);
        }

        UpdatePerceptions();
    }

    private bool TryGetKnownPerceptions(
        Perceiver perceiver,
        [NotNullWhen(true)] out Dictionary<Perceived, PerceptionEntry>? perceptions
    )
    {
        var isKnown = TryGetPerceptions(perceiver, out perceptions);
        if (!isKnown && _perceiversWithProblems.Add(perceiver))
        {
            _logger.LogError(
                "Tried to get awareness of {Perceiver} perceiver that does not have entry in perceptionsLookup",
                perceiver.SceneObject.Name
            );
        }

        return isKnown;
    }
}
