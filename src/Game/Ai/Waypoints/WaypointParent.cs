using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Leaves the waypoints below it out on some difficulties.</summary>
public sealed class WaypointParent : Component
{
    [Serialized]
    internal Difficulty[] _difficultiesBlackList = [];

    public bool IsUsedOn(Difficulty difficulty) => !_difficultiesBlackList.Contains(difficulty);
}
