using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>A spot to fight from, which one agent at a time may hold.</summary>
public sealed class Cover : Component
{
    [Serialized]
    internal CoverPose _crouchingCoverPose = new();

    [Serialized]
    internal CoverPose _standingCoverPose = new();

    [Serialized]
    internal Vector3 _coverDirection;

    [Serialized]
    internal List<Cover> _nearCovers = [];

    private AiAgent? _lockedBy;

    /// <summary>Towards where threats are expected. Of any length.</summary>
    public Vector3 CoverDirection => _coverDirection;

    public Vector3 Position => Transform.Position;

    public bool IsLocked => _lockedBy is not null;

    /// <summary>How many of the covers that count this one as their neighbour are locked.</summary>
    public int OccupiedCoversNearBy { get; private set; }

    public bool IsLockedBy(AiAgent? agent) => agent is not null && _lockedBy == agent;

    public void Lock(AiAgent? agent)
    {
        if (agent is null)
        {
            throw new ArgumentException(
                $"{Now} Locking Cover with invalid AiAgent [null] - locked by: {_lockedBy?.Name}|{SceneObject.Path}"
            );
        }

        if (_lockedBy is not null)
        {
            Application.Log.Error(
                $"{Now} Cover is Already Locked by [{Describe(_lockedBy)}] - locking try from: {Describe(agent)}|{SceneObject.Path}",
                this
            );
            return;
        }

        _lockedBy = agent;
        TellNeighbours(1);
    }

    public void Unlock(AiAgent? agent)
    {
        if (agent is null || _lockedBy != agent)
        {
            throw new ArgumentException(
                agent is null
                    ? $"{Now} Unlocking Cover with invalid AiAgent [null] - locked by: {_lockedBy?.Name}|{SceneObject.Path}"
                : _lockedBy is null
                    ? $"{Now} Unlocking not-locked Cover with AiAgent: {Describe(agent)}|{SceneObject.Path}"
                : $"{Now} Unlocking Cover with invalid AiAgent [{Describe(agent)}] - locked by: {Describe(_lockedBy)}|{SceneObject.Path}"
            );
        }

        _lockedBy = null;
        TellNeighbours(-1);
    }

    public List<CoverDefs.RangeWithDistance> GetCrouchingShootRanges(UpDownAngle upDownAngle) =>
        _crouchingCoverPose.ShootRanges[(int)upDownAngle].RangeList;

    public List<CoverDefs.RangeWithDistance> GetStandingShootRanges(UpDownAngle upDownAngle) =>
        _standingCoverPose.ShootRanges[(int)upDownAngle].RangeList;

    private float Now => (float)Application.Clock.Time;

    private static string Describe(AiAgent agent) => $"{agent.Name}|{agent.Transform.Position}";

    private void TellNeighbours(int change)
    {
        foreach (var cover in _nearCovers)
        {
            if (cover.IsAlive())
            {
                cover.OccupiedCoversNearBy += change;
            }
        }
    }
}
