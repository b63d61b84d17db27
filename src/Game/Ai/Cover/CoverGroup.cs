/*
 * Keeps the covers of a level in groups and finds the nearest free one. A CoverGroup adds itself
 * to its CoverManager when enabled and removes itself when disabled; the manager files it in one
 * of two lists by IsObjective. Squads mark a group through UseCoverGroup and ResetCoverGroup,
 * while single covers carry their own locks, and the two are not linked here. MusterPointManager
 * stands apart and answers the same kind of nearest query for fixed points.
 */
using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Covers of one place, which a squad takes as a whole.</summary>
public sealed class CoverGroup : Component
{
    /// <summary>Whether it guards what the crew is after. Only squads use such covers.</summary>
    [Serialized]
    internal bool _isObjective;

    [Serialized]
    internal Cover[] _covers = [];

    [Serialized]
    internal CoverManager _coverManager = null!;

    private SquadManager.Squad? _squadInUse;

    public bool IsObjective => _isObjective;

    public Cover[] Covers => _covers;

    public bool InUse => _squadInUse is not null;

    /// <summary>The middle of its covers.</summary>
    public Vector3 Centroid { get; private set; }

    /// <summary>
    /// Averages the positions, so covers at x 0, 2 and 7 give 3. It divides by the count and
    /// therefore needs at least one cover.
    /// </summary>
    public static Vector3 CalculateCentroid(IReadOnlyCollection<Cover> covers) =>
        covers.Aggregate(Vector3.Zero, static (sum, cover) => sum + cover.Position) / covers.Count;

    public void UseCoverGroup(SquadManager.Squad squad) => _squadInUse = squad;

    public void ResetCoverGroup() => _squadInUse = null;

    /// <summary>Null if all that suit are locked.</summary>
    public Cover? GetNearestFreeCover(Vector3 position, Predicate<Cover>? suits = null)
    {
        var (nearest, least) = (default(Cover), float.MaxValue);
        foreach (var cover in _covers)
        {
            // The predicate comes last and is asked only about free covers nearer than the best so
            // far; without one, null != false lets the cover pass. On a tie the earlier cover
            // stays.
            if (
                !cover.IsLocked
                && Vector3.DistanceSquared(cover.Position, position) is var distance
                && distance < least
                && suits?.Invoke(cover) != false
            )
            {
                (nearest, least) = (cover, distance);
            }
        }

        return nearest;
    }

    protected override void OnEnable() => _coverManager.AddCoverGroup(this);

    protected override void OnDisable() => _coverManager.RemoveCoverGroup(this);

    /// <summary>
    /// Centroid is zero until this has run, and it doesn't follow covers that move later.
    /// </summary>
    protected override void Start() => Centroid = CalculateCentroid(_covers);
}

/// <summary>All cover groups of a level.</summary>
public sealed class CoverManager : Component
{
    private readonly List<CoverGroup> _objectiveCoverGroups = [];
    private readonly List<CoverGroup> _nonobjectiveCoverGroups = [];

    /// <summary>
    /// Hands out the manager's own list, which changes as groups are enabled or disabled, so don't
    /// do that while looping over it.
    /// </summary>
    public List<CoverGroup> GetCoverGroups(bool isObjective) => GroupsOf(isObjective);

    public void AddCoverGroup(CoverGroup group) => GroupsOf(group.IsObjective).Add(group);

    /// <summary>
    /// Looks in the list that IsObjective names now, so the flag must stay the same from adding to
    /// removing.
    /// </summary>
    public void RemoveCoverGroup(CoverGroup group) => GroupsOf(group.IsObjective).Remove(group);

    /// <summary>Null if squads hold all that suit.</summary>
    public CoverGroup? GetNearestFreeCoverGroup(Vector3 position, bool isObjective, Predicate<CoverGroup>? suits = null)
    {
        var (nearest, least) = (default(CoverGroup), float.MaxValue);
        foreach (var group in GroupsOf(isObjective))
        {
            if (
                !group.InUse
                && Vector3.DistanceSquared(group.Centroid, position) is var distance
                && distance <= least
                && suits?.Invoke(group) != false
            )
            {
                (nearest, least) = (group, distance);
            }
        }

        return nearest;
    }

    private List<CoverGroup> GroupsOf(bool isObjective) =>
        isObjective ? _objectiveCoverGroups : _nonobjectiveCoverGroups;
}

/// <summary>Where those who flee gather, such as alarm buttons.</summary>
public sealed class MusterPointManager : Component
{
    [Serialized]
    internal Transform[] _musterPoints = [];

    public Vector3 GetNearestMusterPoint(Vector3 position)
    {
        var (nearest, least) = (default(Vector3?), float.MaxValue);
        foreach (var point in _musterPoints)
        {
            if (
                point.SceneObject.IsAlive()
                && Vector3.DistanceSquared(point.Position, position) is var distance
                && distance <= least
            )
            {
                (nearest, least) = (point.Position, distance);
            }
        }

        // Nullable, so that a point at the origin differs from none. It is still null if the array
        // is empty or the objects of its points are gone.
        return nearest ?? throw new InvalidOperationException("There are no muster points to select from");
    }
}
