namespace Engine.Input;

/// <summary>A map as the game ships it.</summary>
public sealed record MapDefinition(InputDevice Device, string Category, string Layout, IReadOnlyList<Binding> Bindings)
{
    /// <summary>Whether the player may change it, and so whether it is stored.</summary>
    public bool IsUserAssignable { get; init; }
}

/// <summary>A game's actions and the maps that it ships. Ids and names mean something within one set only.</summary>
/// <param name="name">Part of the key under which changed maps are stored.</param>
/// <param name="actions">All that there are.</param>
/// <param name="maps">All of them work at once, until one is disabled.</param>
public sealed class ActionSet(string name, IReadOnlyList<InputAction> actions, IReadOnlyList<MapDefinition> maps)
{
    private readonly Dictionary<int, int> _placeById = actions
        .Index()
        .ToDictionary(each => each.Item.Id, each => each.Index);
    private readonly Dictionary<string, int> _idByName = actions.ToDictionary(
        action => action.Name,
        action => action.Id
    );

    public string Name => name;
    public IReadOnlyList<InputAction> Actions => actions;
    public IReadOnlyList<MapDefinition> Maps => maps;

    /// <summary>Whether the mouse works actions only while its cursor is locked; a free cursor belongs to the menus.</summary>
    public bool NeedsLockedCursor { get; init; }

    public InputAction this[int id] => actions[PlaceOf(id)];

    public bool Has(int id) => _placeById.ContainsKey(id);

    public int IdOf(string action) =>
        _idByName.TryGetValue(action, out var id)
            ? id
            : throw new KeyNotFoundException($"{name} has no action '{action}'.");

    internal int PlaceOf(int id) =>
        _placeById.TryGetValue(id, out var place)
            ? place
            : throw new KeyNotFoundException($"{name} has no action {id}.");
}
