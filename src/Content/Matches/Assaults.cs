using Content.Baking;
using Content.Simulation;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Shared.Progression;
using static RadazUvodarIderezi.Scripts.Match.AvailableSquadTasksAsset;
using static RadazUvodarIderezi.Scripts.Match.PhaseManager;

namespace Content.Matches;

/// <summary>Whom the police send to a loud heist, how many at once, and what the squads are ordered to do.</summary>
[Package("Match")]
internal static class Assaults
{
    private const int Hottest = HeatManager.MAX_HEAT_MILESTONES;

    private static readonly Dictionary<Difficulty, Entry<FormationRosterAsset>> Rosters = Enum.GetValues<Difficulty>()
        .ToDictionary(
            difficulty => difficulty,
            difficulty => new Entry<FormationRosterAsset>(
                () => new() { Formations = [.. FormationsFor(difficulty)] },
                $"Police{difficulty}"
            )
        );

    /// <param name="house">What the names of its moods begin with, if it has moods of its own.</param>
    public static GenericDictionary<Phase, PhaseMusic> MusicOf(string house)
    {
        return new()
        {
            [Phase.None] = Mood("Stealth"),
            [Phase.Staging] = Mood("Anticipation"),
            [Phase.Engaging] = Mood("Assault"),
            [Phase.Regrouping] = Mood("Control"),
        };

        PhaseMusic Mood(string name) => new($"{house}{name}Intro", $"{house}{name}Loop");
    }

    /// <summary>For newcomers: one squad at a time, which comes straight for them.</summary>
    public static LevelConfig WithOneSquad(this LevelConfig level) =>
        level with
        {
            MaxEnemyTicketsAvailable = 4,
            FormationRoster = Rosters[Difficulty.Tutorial].Reference,
            AvailableSquadTasks = Orders(securing: 0),
        };

    /// <summary>All who come hunt the crew, but from Normal on one squad holds what the crew is after.</summary>
    public static LevelConfig WithAssaults(this LevelConfig level) =>
        level with
        {
            MaxEnemyTicketsAvailable = TicketsFor(level.Difficulty),
            FormationRoster = Rosters[level.Difficulty].Reference,
            AvailableSquadTasks = Orders(securing: level.Difficulty > Difficulty.Easy ? 1 : 0),
        };

    /// <summary>About as many officers are after the crew at a time. Three quarters of them are there from the start.</summary>
    private static int TicketsFor(Difficulty difficulty) =>
        difficulty switch
        {
            Difficulty.Easy => 8,
            Difficulty.Normal => 11,
            Difficulty.Hard => 11,
            _ => 14,
        };

    private static IEnumerable<FormationAsset> FormationsFor(Difficulty difficulty)
    {
        if (difficulty == Difficulty.Tutorial)
        {
            yield return Beat(upTo: Hottest);
            yield break;
        }

        var (patrol, riot, plate) = (Police.SquadOfficer, Police.SquadRiotOfficer, Police.SquadPlateOfficer);
        if (difficulty < Difficulty.Hard)
        {
            yield return Beat(upTo: 1);
        }

        yield return Formation("Van", 1, Hottest, cost: 4, riot, patrol, patrol);
        if (difficulty == Difficulty.Easy)
        {
            yield return Formation("Wall", Hottest, Hottest, cost: 7, plate, patrol, patrol);
            yield break;
        }

        yield return Formation("Car", 0, 2, cost: 4, patrol, patrol, patrol, patrol);
        yield return Formation("Riot squad", 2, Hottest, cost: 6, riot, riot, riot);
        if (difficulty == Difficulty.Normal)
        {
            yield return Formation("Wall", Hottest, Hottest, cost: 7, plate, patrol, patrol);
            yield break;
        }

        yield return Formation("Roof", 1, Hottest, cost: 5, Police.SquadMarksman, patrol, patrol);
        yield return Formation("Hammer", Hottest, Hottest, cost: 9, plate, riot, riot);
    }

    private static FormationAsset Beat(int upTo) =>
        Formation("Beat", 0, upTo, cost: 3, Police.SquadConstable, Police.SquadConstable, Police.SquadConstable);

    /// <summary>A squad of fewer than three would leave as soon as it is asked what it wants.</summary>
    private static FormationAsset Formation(
        string name,
        int from,
        int upTo,
        int cost,
        Entry<NetworkObject> leader,
        params Entry<NetworkObject>[] others
    ) =>
        new()
        {
            Name = name,
            Formation = new()
            {
                LeaderTemplate = leader.Value,
                NonLeaderTemplates = [.. others.Select(each => each.Value)],
                MinimumHeatMilestone = from,
                MaximumHeatMilestone = upTo,
                HasSpecialUnit = leader == Police.SquadPlateOfficer || leader == Police.SquadMarksman,
                TicketCost = cost,
            },
        };

    /// <summary>
    /// Nobody watches the doors during an attack: whoever came while all other tasks were taken stood there to its end, and
    /// his tickets were lacking for those who should have followed the fallen.
    /// </summary>
    private static AvailableSquadTasksAsset Orders(int securing) =>
        new()
        {
            MinimumSquadsToFormPerimeter = 0,
            AvailableSquadTasks = new()
            {
                [Phase.Staging] = Of(hunting: 0, securing: 0, retreating: -1),
                [Phase.Engaging] = Of(hunting: -1, securing, retreating: -1, watching: 0),
                [Phase.Regrouping] = Of(hunting: 0, securing: 0, retreating: -1),
            },
        };
}
