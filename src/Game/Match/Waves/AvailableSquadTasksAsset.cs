using Engine.Content;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>
/// How many squads may be at each task in a phase of the assault. Below 0 there is no limit. A phase needs one task
/// without, or a squad too many is an error.
/// </summary>
public sealed class AvailableSquadTasksAsset : DataAsset
{
    /// <summary>So many squads watch the doors before any other comes in.</summary>
    [field: Serialized]
    public int MinimumSquadsToFormPerimeter { get; init; } = 2;

    [field: Serialized]
    public GenericDictionary<
        PhaseManager.Phase,
        GenericDictionary<SquadManager.SquadTask, int>
    > AvailableSquadTasks { get; init; } =
        new()
        {
            [PhaseManager.Phase.Staging] = Of(hunting: 0, securing: 0, retreating: 0),
            [PhaseManager.Phase.Engaging] = Of(hunting: 1, securing: 1, retreating: 0),
            [PhaseManager.Phase.Regrouping] = Of(hunting: 0, securing: 0, retreating: -1),
        };

    public static GenericDictionary<SquadManager.SquadTask, int> Of(
        int hunting,
        int securing,
        int retreating,
        int watching = -1
    ) =>
        new()
        {
            [SquadManager.SquadTask.HuntHeister] = hunting,
            [SquadManager.SquadTask.SecureObjective] = securing,
            [SquadManager.SquadTask.Retreat] = retreating,
            [SquadManager.SquadTask.FormPerimeter] = watching,
        };
}
