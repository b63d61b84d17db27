/*
 * Reads item descriptions from resources or texts, keeps them in a catalogue held by the
 * application, and builds items from saved data. Access goes through Current, which loads weapons,
 * upgrades and armour on first use. Register enters a description by GUID, and the nested Weapons
 * and Armors classes then file it under its own kind's key. DeserializeItem looks the GUID up and
 * picks the class of item to build.
 */
using Engine;
using Legacy.Data;

namespace Legacy.Items;

/// <summary>The catalogue of all that can be owned. Whoever first asks it anything has it read.</summary>
public static partial class ItemFactory
{
    private const string DefaultSkin = "default";

    /// <summary>Every description by its GUID; the first of a GUID stays.</summary>
    public static Dictionary<string, ItemDescription> AllItems => Current.AllItems;

    private static Catalogue Current
    {
        get
        {
            var catalogue = Application.Current.Facility<Catalogue>();
            if (!catalogue.m_Initialized)
            {
                // Set before loading, because the loaders reach the catalogue through Current as
                // well; set afterwards, the first of them would start the loading again without
                // end.
                catalogue.m_Initialized = true;
                // The lists are thrown away; what counts is that each load files its descriptions
                // in the catalogue.
                Weapons.LoadWeapons([]);
                Weapons.LoadUpgrades([]);
                Armors.LoadArmors([]);
            }

            return catalogue;
        }
    }

    /// <summary>Does nothing after the first use of any kind.</summary>
    public static void Initialize() => _ = Current;

    public static void LoadDescriptions<T>(string resourceName, List<T> toList)
        where T : ItemDescription, new() => LoadFrom(() => DataNodeJson.FromJsonResource(resourceName), toList);

    public static void LoadDescriptionsFromJsonString<T>(string inJsonString, List<T> inToList)
        where T : ItemDescription, new() => LoadFrom(() => DataNodeJson.FromJson(inJsonString), inToList);

    public static T LoadDescription<T>(DataNode inNode)
        where T : ItemDescription, new() => Register(ItemDescription.Create<T>(inNode));

    public static T LoadDescription<T>(string inGuid, string? inCustomData)
        where T : ItemDescription, new() => Register(ItemDescription.Create<T>(inGuid, inCustomData));

    /// <summary>An item as the inventory service tells of it; null, with an error, if its kind is unknown.</summary>
    public static Item? DeserializeItem(
        string inItemId,
        string? inItemInstanceId,
        Dictionary<string, string>? inCustomData
    )
    {
        switch (FindDescription(inItemId))
        {
            case null:
                return null;
            case WeaponItemDescription weapon:
                // Level 1 and the default skin are what the weapon starts with before Deserialize
                // is given the custom data.
                var item = new WeaponItem(weapon, 1, inItemInstanceId, DefaultSkin);
                item.Deserialize(inItemInstanceId, inCustomData);
                return item;
            // Null is already handled, so this takes the other descriptions, armour and upgrades
            // included, as plain items.
            case var description:
                return Item.BasicDeserialize(description, inItemInstanceId, inCustomData);
        }
    }

    /// <summary>An item from its tree; null, with an error, if its kind is unknown.</summary>
    public static Item? DeserializeItem(DataNode inNode)
    {
        // The pattern rejects a missing GUID and an empty one alike.
        if (inNode.FindValue("GUID") is not { Length: > 0 } guid)
        {
            Application.Current.Log.Error("Cannot deserialize item, can't find guid type");
            return null;
        }

        switch (FindDescription(guid))
        {
            case null:
                return null;
            case WeaponItemDescription weapon:
                var item = new WeaponItem(weapon, 1, null, DefaultSkin);
                item.Deserialize(inNode);
                return item;
            case var description:
                return Item.BasicDeserialize(description, inNode);
        }
    }

    /// <summary>Empties everything, for good: nothing is read again by itself.</summary>
    public static void ResetData()
    {
        // On an unread catalogue this first access loads it and sets its flag, which is why later
        // uses find it empty and do not load again.
        AllItems.Clear();
        Weapons.ResetWeaponData();
        Armors.ResetArmorData();
    }

    public static void LoadWeaponsFromTxtFile()
    {
        AllItems.Clear();
        Weapons.ResetWeaponData();
        Weapons.LoadWeapons([]);
        Weapons.LoadUpgrades([]);
    }

    public static void LoadArmorsFromTxtFile()
    {
        Armors.ResetArmorData();
        Armors.LoadArmors([]);
    }

    /// <summary>
    /// The reader is passed as a function so that it runs inside the try, where a FormatException
    /// is logged. A bad format and a missing catalogue both end in the error at the bottom; other
    /// exceptions reach the caller.
    /// </summary>
    private static void LoadFrom<T>(Func<DataNode?> read, List<T> descriptions)
        where T : ItemDescription, new()
    {
        try
        {
            if (FindCatalog(read()) is { } catalog)
            {
                // Each entry is registered in AllItems as it is read, so those before a failure
                // stay there.
                descriptions.AddRange(catalog.Nodes.Select(LoadDescription<T>));
                return;
            }
        }
        catch (FormatException exception)
        {
            Application.Current.Log.Exception(exception);
        }

        Application.Current.Log.Error("Item description load FAILED");
    }

    /// <summary>A root with no other member is unwrapped by its reader.</summary>
    private static DataNode? FindCatalog(DataNode? root) => root?.Name == "Catalog" ? root : root?.FindNode("Catalog");

    private static T Register<T>(T description)
        where T : ItemDescription
    {
        // The description is returned even if it was refused here for an empty or taken GUID, so
        // the caller can still file it by its own id.
        if (string.IsNullOrEmpty(description.Guid) || !AllItems.TryAdd(description.Guid, description))
        {
            Application.Current.Log.Error($"Possibly duplicated item GUID {description.Guid}");
        }

        return description;
    }

    private static ItemDescription? FindDescription(string guid)
    {
        if (!AllItems.TryGetValue(guid, out var description))
        {
            Application.Current.Log.Error($"Cannot deserialize item, unknown guid type {guid}");
        }
        else if (description is not WeaponItemDescription && description.GetType() != typeof(ItemDescription))
        {
            // Only a warning, as for armour: the description is still returned and becomes a plain
            // Item.
            Application.Current.Log.Warning($"Unhandled item deserialization type {description.GetType().Name}");
        }

        return description;
    }

    private sealed class Catalogue
    {
        /// <summary>
        /// False until the first use through Current; ResetData leaves it true.
        /// </summary>
        public bool m_Initialized;

        public Dictionary<string, ItemDescription> AllItems { get; } = [];
        public Dictionary<WeaponDefs.WeaponID, WeaponItemDescription> WeaponItems { get; } = [];
        public Dictionary<string, WeaponUpgradeDescription> WeaponUpgrades { get; } = [];
        public Dictionary<ArmorDefs.ArmorID, ArmorItemDescription> ArmorItems { get; } = [];
    }
}
