using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using Content.Heist;
using Content.Sounds;
using Engine.Content;
using Engine.Content.Serialization;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Baking;

/// <summary>Finds, while baking, what would otherwise fail in the running game.</summary>
internal sealed class ContentChecks(IReadOnlyCollection<Entry> entries)
{
    private const BindingFlags AnyField = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly ConcurrentDictionary<Type, FieldInfo[]> RequiredFields = new();

    private static readonly ConcurrentDictionary<Type, (FieldInfo Name, SoundOfAttribute Of)[]> SoundNames = new();

    private readonly ILookup<string, Entry> _byGuid = entries.ToLookup(entry => entry.Guid);
    private readonly ConcurrentBag<MatchConfigAsset> _matches = [];

    public IEnumerable<string> FaultsOfNames() =>
        [
            .. _byGuid
                .Where(same => same.Count() > 1)
                .Select(same => $"Several entries have the address '{same.First().Address}'."),
            .. entries
                .Select(entry => entry.Package)
                .Distinct()
                .Where(name => !PackageInfo.IsValidName(name))
                .Select(name => $"The package '{name}' must be named with letters, digits, dots and dashes."),
        ];

    public void Check(UnitSurvey unit, Action<string> report)
    {
        foreach (var value in unit.Objects)
        {
            var type = value.GetType();
            if (type.Assembly == typeof(ContentChecks).Assembly)
            {
                report($"'{unit.Root}' holds a {type}, which belongs to the baker and is unknown to the game.");
            }

            if (value is AssetReference { IsSet: true } reference && !_byGuid.Contains(reference.AssetGuid))
            {
                report($"'{unit.Root}' has the reference {reference}, which names no entry.");
            }

            if (value is MatchConfigAsset match)
            {
                _matches.Add(match);
            }

            foreach (var field in RequiredFields.GetOrAdd(type, FindRequiredFields))
            {
                if (field.GetValue(value) is null)
                {
                    report(
                        $"In '{value as EngineObject ?? unit.Root}': {type.Name}.{field.Name} is not set. "
                            + "Set it, or declare it nullable."
                    );
                }
            }

            foreach (var (name, of) in SoundNames.GetOrAdd(type, FindSoundNames))
            {
                CheckSounds(value, name, of, fault => report($"In '{value as EngineObject ?? unit.Root}': {fault}"));
            }
        }
    }

    /// <summary>Checks the matches among the units. Each needs its whole level, so this waits until all are built.</summary>
    public void CheckMatches(Action<string> report) =>
        Parallel.ForEach(
            _matches,
            match =>
            {
                try
                {
                    CheckWiring(match, report);
                }
                catch (ContentException exception)
                {
                    report(exception.Message);
                }
            }
        );

    private void CheckWiring(MatchConfigAsset match, Action<string> report)
    {
        if (_byGuid[match.MatchConfig.Scene.AssetGuid].FirstOrDefault()?.Root is SceneObject level)
        {
            WiringCheck
                .FaultsOf(match.MatchConfig, level, TemplateOf)
                .ForEach(fault => report($"In '{match.Name}': {fault}"));
        }
    }

    private SceneObject TemplateOf(AssetReference reference) =>
        _byGuid[reference.AssetGuid].FirstOrDefault()?.Root as SceneObject
        ?? throw new ContentException($"A match has the reference {reference}, which names no template.");

    private static void CheckSounds(object value, FieldInfo field, SoundOfAttribute of, Action<string> report)
    {
        var bank = of.Bank is null
            ? ObjectiveSounds.Bank.Value
            : field.DeclaringType!.GetField(of.Bank, AnyField)!.GetValue(value) as SoundBankAsset;
        var names = field.GetValue(value) is IDictionary all ? all.Values : new[] { field.GetValue(value) };
        foreach (var name in names.OfType<string>())
        {
            if (name != "" && bank?.TryFind(name, out _) == false)
            {
                report($"{value.GetType().Name}.{field.Name} names the sound '{name}', which is not in {bank.Name}.");
            }
        }
    }

    private static (FieldInfo Name, SoundOfAttribute Of)[] FindSoundNames(Type type) =>
        [
            .. from field in FieldLayout.StoredFields(type)
            let of = field.GetCustomAttribute<SoundOfAttribute>()
            where of is not null
            select (field, of),
        ];

    /// <summary>The stored references to objects, components and assets that the compiler takes for never null.</summary>
    private static FieldInfo[] FindRequiredFields(Type type)
    {
        var nullability = new NullabilityInfoContext();
        return
        [
            .. FieldLayout
                .StoredFields(type)
                .Where(field => field.FieldType.IsInterface || field.FieldType.IsAssignableTo(typeof(EngineObject)))
                .Where(field => nullability.Create(field).ReadState == NullabilityState.NotNull),
        ];
    }
}
