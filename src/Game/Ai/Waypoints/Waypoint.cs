using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>A point of the guards' rounds, which one of them at a time may have.</summary>
public sealed class Waypoint : Component
{
    [Flags]
    public enum Type
    {
        /// <summary>Walked through.</summary>
        Knot = 2,

        /// <summary>Stopped and looked from.</summary>
        Stop = 4,
    }

    public const float TimeToBeConsideredRecentVisit = 30;

    [Serialized]
    internal int _subZoneId;

    /// <summary>Where one may go from here.</summary>
    [Serialized]
    internal List<Waypoint> _neighbours = [];

    [Serialized]
    internal List<StopTimings> _stopProbabilities = [];

    /// <summary>Whether triggers may switch it on and off during a match.</summary>
    [Serialized]
    internal bool _isDynamic;

    private readonly List<WaypointPathline> _pathlines = [];
    private StopTimings[] _arrStopProbabilities = [];
    private bool _isActiveForUse = true;
    private AiAgent? _attractedGuardAgent;
    private double _lastTimeGuardWasHere = -1;

    [field: Serialized]
    public Type WaypointType { get; init; }

    public int SubZoneId => _subZoneId;
    public bool IsDynamic => _isDynamic;
    public List<WaypointPathline> Pathlines => _pathlines;
    public AiAgent? AttractedGuardAgent => _attractedGuardAgent;
    public bool AvailableForAI => _isActiveForUse && _attractedGuardAgent is null;
    public bool HasBeenVisited => _lastTimeGuardWasHere >= 0;

    public bool HasBeenVisitedRecently =>
        HasBeenVisited && Application.Clock.Time - _lastTimeGuardWasHere < TimeToBeConsideredRecentVisit;

    public bool HasNoNeighbours => _neighbours.Count == 0;

    /// <summary>Only for dynamic ones.</summary>
    public void ToggleActiveForUse(bool isActive) =>
        _isActiveForUse = _isDynamic
            ? isActive
            : throw new InvalidOperationException($"Attempting to Toggle a non-dynamic waypoint. {Name}");

    /// <summary>Reserves it; false if somebody has.</summary>
    public bool AttractGuardAgent(AiAgent agent)
    {
        if (_attractedGuardAgent is not null)
        {
            return false;
        }

        _attractedGuardAgent = agent;
        return true;
    }

    public void RepulseGuardAgent() => (_attractedGuardAgent, _lastTimeGuardWasHere) = (null, Application.Clock.Time);

    /// <summary>Draws the length of a stop, never the same twice in a row.</summary>
    public StopTimer GetNextStopTiming()
    {
        var timings = _arrStopProbabilities;
        var draw = Application.Random.Value();
        var chosen = Array.FindIndex(timings, each => each.MinProbability < draw && draw < each.MaxProbability);
        if (chosen < 0)
        {
            // The draw fell between two intervals.
            return StopTimer.Short;
        }

        var (length, end) = (timings[chosen].Length, 0f);
        var share = (timings[chosen].MaxProbability - timings[chosen].MinProbability) / 2;
        for (var index = 0; index < timings.Length; index++)
        {
            var width = index == chosen ? 0 : timings[index].MaxProbability - timings[index].MinProbability + share;
            timings[index] = new(timings[index].Length, end, end += width);
        }

        return length;
    }

    /// <summary>Makes a way that was taken half as likely, and the others more so.</summary>
    public void RedistributeProbability(Waypoint chosenDestination)
    {
        if (_pathlines.Count < 2)
        {
            return;
        }

        var half = _pathlines.Find(line => line.End == chosenDestination).ProbabilityChunk / 2;
        for (var index = 0; index < _pathlines.Count; index++)
        {
            var line = _pathlines[index];
            var change = line.End == chosenDestination ? -half : half / (_pathlines.Count - 1);
            _pathlines[index] = line with { ProbabilityChunk = line.ProbabilityChunk + change };
        }
    }

    protected override void Awake()
    {
        _arrStopProbabilities = [.. _stopProbabilities];
        _pathlines.AddRange(_neighbours.Select(end => new WaypointPathline(this, end, 1f / _neighbours.Count)));
    }
}
