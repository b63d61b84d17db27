/*
 * Reports, as readable sentences, what could never be satisfied in a match. FaultsOf gathers the
 * templates that are present whatever is drawn, adds those of one set piece draw at a time, and
 * builds a WiringCheck for each distinct draw. The constructor does the whole check: it collects
 * publishers, tests objectives and listeners through Expect, then matches locks with keys. The
 * cache of WiredTemplates is shared by the draws, while _faults belongs to one, so the same fault
 * can come up many times until FaultsOf drops the repeats.
 */
using Content.Baking;
using Engine.Content;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Content.Heist;

/// <summary>
/// Finds what a match would wait for in vain: events that nothing publishes, publishers that nobody can hear, and locks
/// whose key is nowhere. It looks at every way in which the level's set pieces may be drawn.
/// </summary>
internal sealed class WiringCheck
{
    /// <summary>
    /// Seeds 0 to 63 are tried for each level config, so three configs make 192 draws. A
    /// combination that none of them yields is not looked at; a higher number covers more and takes
    /// longer.
    /// </summary>
    private const int Seeds = 64;

    private readonly List<string> _faults = [];
    private readonly Publisher[] _publishers;

    private WiringCheck(MatchConfig match, List<WiredTemplate> templates)
    {
        // Filled before the checks below, because Expect searches it for each objective and
        // listener.
        _publishers = [.. templates.SelectMany(template => template.Publishers)];
        _faults.AddRange(templates.SelectMany(template => template.Faults));
        foreach (var each in ObjectivesOf(match))
        {
            CheckObjective(each.LevelObjective, each.Config);
        }

        foreach (var listener in templates.SelectMany(template => template.Listeners))
        {
            // With a _teamOwner set, StaticTeam is not consulted and the team stays null. The
            // typed default matters: a bare one would take the type of Id, and so give 0 for a
            // plain number.
            var team = listener._teamOwner is null ? listener.StaticTeam.Id : default(int?);
            Expect($"The listener '{listener.SceneObject}'", listener.GenericGameEventTracker, team);
        }

        var keys = templates.SelectMany(template => template.Keys).Select(key => key._objectiveItemType).ToHashSet();
        _faults.AddRange(
            templates
                .SelectMany(template => template.Locks)
                .Where(used => !keys.Contains(used._requiredObjectiveItemType))
                .Select(used => $"'{used.SceneObject}' asks for a {used._requiredObjectiveItemType}, which is nowhere.")
        );
    }

    /// <param name="templateOf">Finds what the match refers to.</param>
    public static List<string> FaultsOf(
        MatchConfig match,
        SceneObject level,
        Func<AssetReference, SceneObject> templateOf
    )
    {
        var hero = templateOf(match.HeroCharacterTemplate);
        var always = WithAllTheyHold([
            level,
            hero,
            templateOf(match.MatchModeTemplate),
            .. ObjectivesOf(match).Select(each => each.LevelObjective.SceneObject),
        ]);
        var complaints = new Complaints();
        var wired = new Dictionary<SceneObject, WiredTemplate>();
        // DrawsOf sorts each draw by GUID and drops repeats, so the same pieces in another order
        // join to the same text: B, A, B and A, B both give "A B" and are checked once.
        var draws = DrawsOf(match, complaints)
            .DistinctBy(draw => string.Join(' ', draw.Select(reference => reference.AssetGuid)))
            .SelectMany(draw =>
                new WiringCheck(
                    match,
                    [.. always.Union(WithAllTheyHold([.. draw.Select(templateOf)])).Select(Wired)]
                )._faults
            );
        // The draws are lazy and the complaints fill up only while they run, so the draws must
        // come first in the Concat; the other way round, Texts would be read while still empty.
        return [.. draws.Concat(complaints.Texts).Distinct()];

        WiredTemplate Wired(SceneObject template) =>
            wired.TryGetValue(template, out var known) ? known : wired[template] = new WiredTemplate(template, hero);
    }

    private static IEnumerable<LevelConfig.LevelObjectiveConfig> ObjectivesOf(MatchConfig match) =>
        match.LevelConfigAsset.LevelConfigs.SelectMany(terms => terms.LevelObjectives);

    /// <summary>The templates that a match may find itself with, at each of its difficulties.</summary>
    private static IEnumerable<AssetReference[]> DrawsOf(MatchConfig match, ILogger complaints)
    {
        var pieces = SetPieceConfigData.FromJson(match.SetPieceConfigJson.Text);
        return from terms in match.LevelConfigAsset.LevelConfigs
            from seed in Enumerable.Range(0, Seeds)
            select new SetPieceDraw(pieces, seed, terms.Difficulty, complaints)
                .Draw()
                .Select(each => each.Placement.AssetReference)
                .DistinctBy(reference => reference.AssetGuid)
                .OrderBy(reference => reference.AssetGuid, StringComparer.Ordinal)
                .ToArray();
    }

    /// <summary>What a template refers to, such as a drill or an officer, may come into the match.</summary>
    private static HashSet<SceneObject> WithAllTheyHold(SceneObject[] roots)
    {
        var (found, pending) = (new HashSet<SceneObject>(), new Stack<SceneObject>(roots));
        while (pending.TryPop(out var next))
        {
            // Add returns false for a template already seen, which ends the walk where templates
            // refer to each other in a circle.
            if (found.Add(next))
            {
                Editing.LinkedTo(next).OfType<SceneObject>().ToList().ForEach(pending.Push);
            }
        }

        return found;
    }

    private void CheckObjective(LevelObjective objective, LevelObjective.Config config)
    {
        var name = $"The objective '{objective.Name}'";
        // Events are checked only if the objective and its config both have a tracker. Otherwise a
        // LevelObjectiveTimer has to be there, or the objective is a fault.
        if (objective._eventTracker is not null && config.GameEventTrackerTemplate is { } tracker)
        {
            Expect(name, tracker, NetworkTeamId.Heisters.Id);
        }
        else if (objective.SceneObject.Get<LevelObjectiveTimer>() is null)
        {
            _faults.Add($"{name} counts neither events nor seconds.");
        }
    }

    private void Expect(string who, GenericGameEventTracker tracker, int? team)
    {
        var signal = new Signal(
            tracker.GenericGameEventVariant,
            tracker.MetaDataConstraintsBlueprint.IntConstraintBlueprints ?? []
        );
        var output = tracker._outputMetaDataType;
        // One publisher has to meet all three conditions; two that meet them between them do not
        // count.
        if (!Array.Exists(_publishers, each => each.IsHeardBy(team) && each.CanSend(signal) && each.Carries(output)))
        {
            var carrying = output == MetaDataType.None ? "" : $" with {output}";
            _faults.Add(
                $"{who} waits for {signal}{carrying}, which nothing in the level or its characters publishes to its team."
            );
        }
    }

    /// <summary>A bag that runs empty is only a warning in a match.</summary>
    private sealed class Complaints : ILogger
    {
        public HashSet<string> Texts { get; } = [];

        public IDisposable? BeginScope<TState>(TState state)
            where TState : notnull => null;

        /// <summary>
        /// A caller that asks first would otherwise hold back its message, and the fault would be
        /// lost.
        /// </summary>
        public bool IsEnabled(LogLevel logLevel) => true;

        public void Log<TState>(
            LogLevel logLevel,
            EventId eventId,
            TState state,
            Exception? exception,
            Func<TState, Exception?, string> formatter
        ) => Texts.Add(formatter(state, exception));
    }
}
