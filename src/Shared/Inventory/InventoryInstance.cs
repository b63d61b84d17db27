namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>An owned item: its configuration, the backend's record of it, and the components that screens bind to.</summary>
public class InventoryInstance : IHaveComponents, IHaveNotificationPipPath, IPolymorphicModel
{
    /// <summary>The instance id of every placeholder.</summary>
    public const string LockedDummyId = "LockedDummy";

    public InventoryInstance() { }

    public InventoryInstance(InventoryConfig config, ItemInstance itemInstance) =>
        (Config, ItemInstance) = (config, itemInstance);

    public InventoryConfig Config { get; set; } = null!;

    /// <summary>After replacing it, call <see cref="Deserialize"/>.</summary>
    public ItemInstance ItemInstance { get; set; } = null!;

    public virtual ReactiveCollection<InventoryComponent> Components { get; } = [];

    /// <summary>True for the placeholder of an item that the player does not own.</summary>
    public ReactiveProperty<bool> IsLocked { get; } = new();

    /// <summary>How many copies the player holds.</summary>
    public ReactiveProperty<int> RemainingUses { get; } = new();

    /// <summary>The copies beyond the first.</summary>
    public IReadOnlyReactiveProperty<int> Duplicates => RemainingUses.Select(uses => uses - 1).ToDerivedProperty();

    public virtual string NotificationPipPath => $"{Config.NotificationPipPath}.{ItemInstance.ItemInstanceId}";

    public virtual Type GetPolymorphicType() => Config?.GetType() ?? GetType();

    /// <summary>Brings the copies and components up to the backend's record, in place. None is ever removed.</summary>
    public void Deserialize(JsonSerializer serializer, TypeLookup typeLookup, ILogger logger)
    {
        RemainingUses.Value = ItemInstance.RemainingUses ?? 0;
        var stored = ItemInstance.CustomData ?? [];
        foreach (var (tag, json) in stored)
        {
            if (!typeLookup.TryGetType(tag, out var type))
            {
                logger.LogError("Unknown type: {Tag}", tag);
            }
            else if (TryGetComponent(type, out var held))
            {
                serializer.PopulateFromString(json, held);
                held.OnPostDeserialize();
            }
            else
            {
                Add(serializer, type, json);
            }
        }

        foreach (var (tag, json) in Config.DefaultComponents)
        {
            if (stored.ContainsKey(tag) || !typeLookup.TryGetType(tag, out var type))
            {
                continue;
            }

            if (TryGetComponent(type, out var held))
            {
                held.OnPostDeserialize();
            }
            else
            {
                Add(serializer, type, json);
            }
        }
    }

    /// <summary>Writes the copies and every component into the backend's record.</summary>
    public void Serialize(JsonSerializer serializer, ILogger logger)
    {
        ItemInstance.RemainingUses = RemainingUses.Value;
        Serialize(serializer, logger, Components, ItemInstance.CustomData ??= new(Components.Count));
    }

    /// <summary>Replaces what the map holds by the tag and JSON text of each component.</summary>
    public static void Serialize(
        JsonSerializer serializer,
        ILogger logger,
        IEnumerable<InventoryComponent> components,
        IDictionary<string, string> target
    )
    {
        target.Clear();
        foreach (var component in components)
        {
            if (!TypeLookup.TryGetId(component.GetType(), out var tag))
            {
                logger.LogError("Unknown id for type: {Type}", component.GetType().FullName);
                continue;
            }

            target.Add(tag, serializer.SerializeToString(component));
            component.OnPostSerialize();
        }
    }

    public static Dictionary<string, string> Serialize(
        JsonSerializer serializer,
        ILogger logger,
        InventoryComponent[] components
    )
    {
        Dictionary<string, string> customData = [];
        Serialize(serializer, logger, components, customData);
        return customData;
    }

    /// <summary>The component of exactly this kind.</summary>
    public bool TryGetComponent<T>([NotNullWhen(true)] out T? component)
        where T : InventoryComponent
    {
        component = TryGetComponent(typeof(T), out var found) ? (T)found : null;
        return component is not null;
    }

    public bool TryGetComponent(Type type, [NotNullWhen(true)] out InventoryComponent? component)
    {
        for (var i = 0; i < Components.Count; i++)
        {
            component = Components[i];
            if (component.GetType() == type)
            {
                return true;
            }
        }

        component = null;
        return false;
    }

    /// <summary>The component that it holds, or else a new one from the configuration's defaults, which it keeps.</summary>
    public bool TryGetOrCreateComponent<T>(JsonSerializer serializer, [NotNullWhen(true)] out T? component)
        where T : InventoryComponent
    {
        if (TryGetComponent(out component))
        {
            return true;
        }

        if (!TypeLookup.TryGetId(typeof(T), out var tag))
        {
            throw new InvalidOperationException("Component TypeId not found");
        }

        component = Config.DefaultComponents.TryGetValue(tag, out var json)
            ? (T)Add(serializer, typeof(T), json)
            : null;
        return component is not null;
    }

    private InventoryComponent Add(JsonSerializer serializer, Type type, string json)
    {
        var component = (InventoryComponent)serializer.DeserializeFromString(type, json);
        component.Instance = this;
        component.OnPostDeserialize();
        Components.Add(component);
        return component;
    }
}
