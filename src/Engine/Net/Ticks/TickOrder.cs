using System.Reflection;

namespace Engine.Net;

/// <summary>
/// The order of the types of behaviours. It is worked out for whole assemblies, so that it does not depend on what a
/// peer happens to have spawned, and a rule holds even through a type of which there is no instance.
/// </summary>
internal sealed class TickOrder
{
    private readonly HashSet<Assembly> _assemblies = [];
    private readonly Dictionary<Type, BehaviourKind> _kinds = [];

    /// <summary>As declared, and otherwise by name.</summary>
    public static List<Type> Sort(IEnumerable<Type> unsorted)
    {
        var types = unsorted.OrderBy(type => type.FullName, StringComparer.Ordinal).ToList();
        var earlier = types.ToDictionary(type => type, _ => new List<Type>());
        foreach (var type in types)
        {
            earlier[type]
                .AddRange(
                    Matching(type.GetCustomAttributes<TickAfterAttribute>().SelectMany(rule => rule.Types), type)
                );
            foreach (
                var later in Matching(
                    type.GetCustomAttributes<TickBeforeAttribute>().SelectMany(rule => rule.Types),
                    type
                )
            )
            {
                earlier[later].Add(type);
            }
        }

        var (sorted, path) = (new List<Type>(), new List<Type>());
        types.ForEach(Place);
        return sorted;

        IEnumerable<Type> Matching(IEnumerable<Type> named, Type self) =>
            named.SelectMany(name => types.Where(type => type != self && name.IsAssignableFrom(type)));

        void Place(Type type)
        {
            if (path.Contains(type))
            {
                var circle = path.SkipWhile(other => other != type).Append(type).Select(other => other.Name);
                throw new InvalidOperationException(
                    $"The order of ticks runs in a circle: {string.Join(" after ", circle)}."
                );
            }

            if (!sorted.Contains(type))
            {
                path.Add(type);
                earlier[type].ForEach(Place);
                path.Remove(type);
                sorted.Add(type);
            }
        }
    }

    public BehaviourKind KindOf(Type type)
    {
        if (_kinds.TryGetValue(type, out var kind))
        {
            return kind;
        }

        _assemblies.Add(type.Assembly);
        var declared = _assemblies
            .SelectMany(assembly => assembly.GetTypes())
            .Where(other => other.IsSubclassOf(typeof(SimulationBehaviour)) && !other.ContainsGenericParameters);
        foreach (var (rank, sorted) in Sort(declared.Union(_kinds.Keys).Union([type])).Index())
        {
            _kinds.TryAdd(sorted, new BehaviourKind(sorted));
            _kinds[sorted].Rank = rank;
        }

        return _kinds[type];
    }
}
