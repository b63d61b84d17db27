/*
 * Describes squads as data and picks those that suit the current heat. GetHeatSortedFormations
 * drops the invalid assets and sorts the rest by minimum milestone; its result is what
 * GetAvailableFormations expects, since that method stops at the first formation that comes too
 * late.
 */
using Engine.Content;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.Match;

public sealed class FormationAsset : DataAsset
{
    [field: Serialized]
    public Formation Formation { get; init; }

    /// <summary>
    /// A formation left at its defaults fails here, having neither leader nor cost. The milestones
    /// must satisfy 0 &lt;= minimum &lt;= maximum &lt;= 3.
    /// </summary>
    public bool IsValid =>
        Formation is { LeaderTemplate: not null, TicketCost: not 0, MinimumHeatMilestone: >= 0 }
        && Formation.MaximumHeatMilestone <= HeatManager.MAX_HEAT_MILESTONES
        && Formation.MinimumHeatMilestone <= Formation.MaximumHeatMilestone
        && !Formation.NonLeaderTemplates.Contains(null);
}

/// <summary>The formations that may be sent to a level.</summary>
public sealed class FormationRosterAsset : DataAsset
{
    [field: Serialized]
    public FormationAsset[] Formations { get; init; } = [];

    /// <summary>The valid ones. Those that come at the least heat are first.</summary>
    public List<Formation> GetHeatSortedFormations(bool logInvalid)
    {
        // An empty roster throws here, while one with nothing but invalid assets gives an empty
        // list, at which GetAvailableFormations throws.
        if (Formations.Length == 0)
        {
            throw new InvalidOperationException($"FormationRosterAsset {Name} does not have any formations.");
        }

        foreach (var invalid in Formations.Where(asset => logInvalid && !asset.IsValid))
        {
            Engine.Application.Current.Log.Error(
                $"Formation Asset {invalid.Name} has invalid formation. Formation will not be added to spawn pool."
            );
        }

        return
        [
            .. Formations
                .Where(asset => asset.IsValid)
                .Select(asset => asset.Formation)
                .OrderBy(formation => formation.MinimumHeatMilestone),
        ];
    }

    public int GetMinimumTicketCost() => Formations.Min(asset => asset.Formation.TicketCost);

    public static void GetAvailableFormations(
        List<Formation> heatSortedFormations,
        List<Formation> availableFormations,
        int currentHeatMilestone
    )
    {
        if (heatSortedFormations.Count == 0)
        {
            throw new InvalidOperationException("There are no formations to select from");
        }

        // The caller's list is emptied and refilled, so it can be used again for the next choice.
        availableFormations.Clear();
        foreach (var formation in heatSortedFormations)
        {
            // Relies on the sorting: all that follow need at least as much heat.
            if (formation.MinimumHeatMilestone > currentHeatMilestone)
            {
                break;
            }

            // Both ends count: a formation for milestones 1 to 2 is added at 1 and at 2, but not
            // at 3.
            if (formation.MaximumHeatMilestone >= currentHeatMilestone)
            {
                availableFormations.Add(formation);
            }
        }
    }

    /// <summary>Tells whether any was new.</summary>
    public bool AddAllUniqueNpcLoadoutPresets(HashSet<NPCLoadoutPreset> npcLoadoutPresets)
    {
        // UnionWith does not tell what it added, so the counts before and after are compared.
        var before = npcLoadoutPresets.Count;
        // Leaders are included, and templates that yield no preset are dropped by OfType.
        npcLoadoutPresets.UnionWith(
            Formations
                .SelectMany(asset => asset.Formation.NonLeaderTemplates.Prepend(asset.Formation.LeaderTemplate))
                .Select(template => template?.SceneObject.Get<NpcSetPieceInitializer>()?.LoadoutOverride)
                .OfType<NPCLoadoutPreset>()
        );
        return npcLoadoutPresets.Count > before;
    }
}
