using Engine.Content;
using Engine.Content.Serialization;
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
    private const int Seeds = 64;

    private readonly List<string> _faults = [];
    private readonly List<Publisher> _publishers = [];

    private WiringCheck(MatchConfig match, IReadOnlyCollection<SceneObject> templates)
    {
        var hero = match.HeroCharacterTemplate.SceneObject;
        All<GenericGameEventInvoker>().ForEach(invoker => Add(invoker, hero));
        foreach (var each in ObjectivesOf(match))
        {
            CheckObjective(each.LevelObjective, each.Config);
        }

        foreach (var listener in All<GenericGameEventListener>())
        {
            var team = listener._teamOwner is null ? listener.StaticTeam.Id : default(int?);
            Expect($"The listener '{listener.SceneObject}'", listener.GenericGameEventTracker, team);
        }

        var keys = All<ObjectiveItem>().Select(item => item._objectiveItemType).ToHashSet();
        _faults.AddRange(
            All<ObjectiveItemConsumer>()
                .Where(used => !keys.Contains(used._requiredObjectiveItemType))
                .Select(used => $"'{used.SceneObject}' asks for a {used._requiredObjectiveItemType}, which is nowhere.")
        );

        List<T> All<T>()
            where T : Component =>
            [.. templates.SelectMany(template => template.GetAllInChildren<T>(includeInactive: true))];
    }

    /// <param name="templateOf">Finds what the match's set pieces refer to.</param>
    public static List<string> FaultsOf(
        MatchConfig match,
        SceneObject level,
        Func<AssetReference, SceneObject> templateOf
    )
    {
        var always = WithAllTheyHold([
            level,
            match.HeroCharacterTemplate.SceneObject,
            match.MatchModeTemplate.SceneObject,
            .. ObjectivesOf(match).Select(each => each.LevelObjective.SceneObject),
        ]);
        var complaints = new Complaints();
        var draws = DrawsOf(match, complaints)
            .DistinctBy(draw => string.Join(' ', draw.Select(reference => reference.AssetGuid)))
            .SelectMany(draw =>
                new WiringCheck(match, [.. always.Union(WithAllTheyHold([.. draw.Select(templateOf)]))])._faults
            );
        return [.. draws.Concat(complaints.Texts).Distinct()];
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
            if (found.Add(next))
            {
                UnitWriter.LinksOf(next).Select(Unit.RootOf).OfType<SceneObject>().ToList().ForEach(pending.Push);
            }
        }

        return found;
    }

    private void Add(GenericGameEventInvoker invoker, SceneObject hero)
    {
        var name = $"The publisher of {invoker.GenericGameEventVariant} on '{invoker.SceneObject}'";
        if (invoker.SceneObject.GetInParents<GameEventRoot>() is not { } root)
        {
            _faults.Add($"{name} has no {nameof(GameEventRoot)} on or above it.");
            return;
        }

        var teams = root
            .SceneObject.Root.GetAllInChildren<StaticTeamOwner>(includeInactive: true)
            .Where(owner => owner._gameEventRoot == root && owner.NetworkTeam.IsValid)
            .Select(owner => owner.TeamId)
            .ToArray();
        if (teams is [] && root.SceneObject.Get<TeamMember>() is null)
        {
            _faults.Add($"{name} is in no team, so nobody hears it: its root needs a {nameof(StaticTeamOwner)}.");
            return;
        }

        try
        {
            _publishers.Add(
                new(
                    invoker.GenericGameEventVariant,
                    root.SceneObject == hero ? null : teams,
                    invoker._metaDataRoot?.GatherFuncs() ?? []
                )
            );
        }
        catch (ArgumentException twice)
        {
            _faults.Add($"{name} has two providers of one kind of metadata: {twice.Message}");
        }
    }

    private void CheckObjective(LevelObjective objective, LevelObjective.Config config)
    {
        var name = $"The objective '{objective.Name}'";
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
        if (!_publishers.Exists(each => each.IsHeardBy(team) && each.CanSend(signal) && each.Carries(output)))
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

        public bool IsEnabled(LogLevel logLevel) => true;

        public void Log<TState>(
            LogLevel logLevel,
            EventId eventId,
            TState state,
            Exception? exception,
            Func<TState, Exception?, string> formatter
        ) => Texts.Add(formatter(state, exception));
    }

    /// <summary>A hero has no <paramref name="Teams"/>: he may be in any.</summary>
    private sealed record Publisher(
        GenericGameEventVariant Variant,
        int[]? Teams,
        Dictionary<MetaDataType, Func<int>> MetaData
    )
    {
        public bool IsHeardBy(int? team) => Teams is null || (team is { } id ? Teams.Contains(id) : Teams is not []);

        public bool CanSend(Signal signal) => signal.Variant == Variant && signal.Constraints.All(CanMeet);

        /// <summary>A stash hands the kind of loot over by itself, with no provider.</summary>
        public bool Carries(MetaDataType type) =>
            type == MetaDataType.None
            || MetaData.ContainsKey(type)
            || (Variant, type) is (GenericGameEventVariant.LootSecured, MetaDataType.LootItemType);

        /// <summary>Only what is fixed when authoring can be compared here.</summary>
        private bool CanMeet(MetaDataIntConstraintBlueprint constraint) =>
            Carries(constraint.MetaDataType)
            && (
                constraint.MetaDataType
                    is not (MetaDataType.Specialization or MetaDataType.Location or MetaDataType.InteractableType)
                || MetaDataConstraints.Holds(
                    MetaData[constraint.MetaDataType](),
                    constraint.Comparison,
                    constraint.ComparisonValue
                )
            );
    }
}
