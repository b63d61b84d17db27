/*
 * Holds the base numbers of a kind of weapon, which WeaponItem.RecalcData copies before it applies
 * upgrades. DeserializeCustom fills them from a data node and puts a fallback where a key is
 * missing. The slot is not read from the data but derived from the id through WeaponDefs.
 * LoadCustomNames collects the model names that replace those of upgrades on this weapon, and
 * GetUpgradeName chooses between the two.
 */
using Engine;
using Legacy.Data;

namespace Legacy.Items;

/// <summary>The numbers of a weapon as it leaves the shop.</summary>
public sealed class WeaponItemDescription(WeaponDefs.WeaponID inId) : ItemDescription
{
    /// <summary>
    /// Stays at Error with the constructor that takes no arguments, until DeserializeCustom reads
    /// the id.
    /// </summary>
    public WeaponDefs.WeaponID m_ID = inId;
    public WeaponDefs.WeaponSlot m_Category;
    public AmmoBaseType m_AmmoType;
    public short m_MagazineCapacity = 1;
    public short m_MaxAmmoCapacity = 10;
    public float m_ZoomModifier = 1;
    public float m_WeaponStabilizer = 1;
    public float m_AimStabilizer = 1;
    public float m_AccuracyMultiplier = 0.6f;
    public float m_Knockback;
    public float m_StaminaMod = 1;
    /// <summary>
    /// Holds for a description that was never read from data. Once DeserializeCustom runs, a
    /// missing key gives 4 pellets instead of 1, and likewise DamageMin 1 instead of 0, Spread 3
    /// instead of 1 and SpreadIncrease 1 instead of 0. Changing a default here does not change the
    /// one used for data.
    /// </summary>
    public short m_Pellets = 1;
    public float m_DamageMax = 1;
    public float m_DamageMin;
    public float m_FalloffMax = 60;
    public float m_FalloffMin = 10;
    public int m_RPM = 1;
    public float m_ReloadTime = -1;
    public float m_HeadshotMult = 1.5f;
    public float m_DamageIncreasePerLevel = 0.05f;
    public float m_Spread = 1;
    public float m_SpreadIncrease;
    public float m_BotSpread = -1;

    public WeaponItemDescription()
        : this(WeaponDefs.WeaponID.Error) { }

    /// <summary>The models that upgrades have on this weapon only, by the upgrades' GUIDs.</summary>
    public Dictionary<string, string?> m_CustomUpgradeNames { get; } = [];

    public static new WeaponItemDescription Create(string? inGuid, string? inCustomData) =>
        Create<WeaponItemDescription>(inGuid, inCustomData);

    public static new WeaponItemDescription Create(DataNode? inSourceNode) =>
        Create<WeaponItemDescription>(inSourceNode);

    public static WeaponDefs.WeaponID LoadId(DataNode inSourceNode, string? inGuid) =>
        LoadId<WeaponDefs.WeaponID>(inSourceNode, "WeaponID", inGuid, "Cannot parse weapon id from ");

    /// <summary>
    /// Adds to the dictionary it is given and does not clear it. A missing node is fine and leaves
    /// it unchanged; a node that is no list is logged and skipped as a whole.
    /// </summary>
    public static void LoadCustomNames(Dictionary<string, string?> inDict, DataNode? inSourceNode)
    {
        if (inSourceNode is null)
        {
            return;
        }

        if (!inSourceNode.IsList)
        {
            Application.Current.Log.Error("Custom names is not a list!");
            return;
        }

        foreach (var node in inSourceNode)
        {
            if (node.FindValue("Guid") is { Length: > 0 } guid)
            {
                // Add throws on a GUID that is already there, so each may occur once. A missing
                // ModelName is stored as null, and that entry still counts: GetUpgradeName then
                // returns null and does not fall back on the upgrade's own model.
                inDict.Add(guid, node.FindValue("ModelName"));
            }
            else
            {
                // An entry without a GUID is passed over, and the rest of the list is still read.
                Application.Current.Log.Warning("No guid defined for custom name");
            }
        }
    }

    // What is missing from data counts for more than what nobody has described.
    public override void DeserializeCustom(DataNode? inSourceNode)
    {
        // Without a node the values set at construction stay in place.
        if (inSourceNode is null)
        {
            return;
        }

        base.DeserializeCustom(inSourceNode);
        m_ID = LoadId(inSourceNode, m_Guid);
        // Needs m_ID from the line before. Heron, for example, gives Big, while an id of Error
        // gives None.
        m_Category = WeaponDefs.GetWeaponSlot(m_ID);
        m_AmmoType = inSourceNode.FindEnumValue("AmmoType", AmmoBaseType.None);
        // The data holds an int and the field a short, so the number must not go above 32767; the
        // same goes for MaxAmmo and Pellets.
        m_MagazineCapacity = (short)inSourceNode.FindIntValue("Magazine", 1);
        m_AccuracyMultiplier = inSourceNode.FindFloatValue("Accuracy", 0.6f);
        m_MaxAmmoCapacity = (short)inSourceNode.FindIntValue("MaxAmmo", 10);
        m_ZoomModifier = inSourceNode.FindFloatValue("Zoom", 1f);
        m_Pellets = (short)inSourceNode.FindIntValue("Pellets", 4);
        m_DamageMax = inSourceNode.FindFloatValue("DamageMax", 1f);
        m_DamageMin = inSourceNode.FindFloatValue("DamageMin", 1f);
        m_FalloffMin = inSourceNode.FindFloatValue("FalloffMin", 10f);
        m_FalloffMax = inSourceNode.FindFloatValue("FalloffMax", 60f);
        m_RPM = inSourceNode.FindIntValue("RPM", 1);
        m_ReloadTime = inSourceNode.FindFloatValue("ReloadTime", -1f);
        m_HeadshotMult = inSourceNode.FindFloatValue("HeadshotMult", 1.5f);
        m_DamageIncreasePerLevel = inSourceNode.FindFloatValue("DamageIncreasePerLevel", 0.05f);
        m_WeaponStabilizer = inSourceNode.FindFloatValue("WeaponStabilizer", 1f);
        m_AimStabilizer = inSourceNode.FindFloatValue("AimStabilizer", 1f);
        m_Knockback = inSourceNode.FindFloatValue("Knockback", 0f);
        m_StaminaMod = inSourceNode.FindFloatValue("Stamina", 1f);
        m_Spread = inSourceNode.FindFloatValue("Spread", 3f);
        m_SpreadIncrease = inSourceNode.FindFloatValue("SpreadIncrease", 1f);
        m_BotSpread = inSourceNode.FindFloatValue("BotSpread", -1f);
        LoadCustomNames(m_CustomUpgradeNames, inSourceNode.FindNode("CustomUpgrades"));
    }

    /// <summary>The model of an upgrade on this weapon, or null.</summary>
    public string? GetUpgradeName(string? inUpgradeGuid, string? inDefaultModelName) =>
        inUpgradeGuid is not null && m_CustomUpgradeNames.TryGetValue(inUpgradeGuid, out var name) ? name
        : string.IsNullOrEmpty(inDefaultModelName) ? null
        : inDefaultModelName;
}
