/*
 * Describes an upgrade: its model, the slot it belongs in, its effects with their values, and two
 * lists of weapon ids. DeserializeCustom reads these from a data node with the help of
 * ReadUpgrades and ReadWeaponList, which log bad input or pass over it and carry on. WeaponItem
 * uses m_Slot to place the upgrade and m_UpgradeValues to change its numbers.
 */
using Engine;
using Legacy.Data;

namespace Legacy.Items;

/// <summary>Something to fit to a weapon, and what it changes.</summary>
public sealed class WeaponUpgradeDescription : ItemDescription
{
    public string? m_ModelName;
    public WeaponUpgradeSlot m_Slot = WeaponUpgradeSlot.Undefined;

    public Dictionary<WeaponUpgradeEffect, float> m_UpgradeValues { get; } = [];
    public List<WeaponDefs.WeaponID> m_WhiteList { get; } = [];
    public List<WeaponDefs.WeaponID> m_BlackList { get; } = [];

    public static new WeaponUpgradeDescription Create(string? inGuid, string? inCustomData) =>
        Create<WeaponUpgradeDescription>(inGuid, inCustomData);

    public static new WeaponUpgradeDescription Create(DataNode? inSourceNode) =>
        Create<WeaponUpgradeDescription>(inSourceNode);

    public static void ReadUpgrades(Dictionary<WeaponUpgradeEffect, float> inTarget, DataNode? inSourceNode)
    {
        var log = Application.Current.Log;
        foreach (var node in inSourceNode?.Nodes ?? [])
        {
            // The try stands inside the loop, so one bad entry is logged and the next ones are
            // still read.
            try
            {
                // A node without a name becomes an empty string, which Enum.Parse answers with an
                // ArgumentException that is caught below.
                var effect = Enum.Parse<WeaponUpgradeEffect>(node.Name ?? "");
                if (node.ReadAsFloat(out var value))
                {
                    // An effect that occurs twice makes Add throw an ArgumentException, also
                    // caught below, so the first value stays: Damage 1.2 followed by Damage 1.5
                    // leaves 1.2.
                    inTarget.Add(effect, value);
                }
                else
                {
                    log.Error("Can't parse weapon upgrade value");
                }
            }
            catch (Exception exception) when (exception is ArgumentException or OverflowException)
            {
                log.Error("Error while reading weapon upgrades");
                log.Exception(exception);
            }
        }
    }

    public static void ReadWeaponList(List<WeaponDefs.WeaponID> inList, DataNode? inSourceNode)
    {
        // This just logs; the child nodes are read all the same.
        if (inSourceNode is { Count: > 0, IsList: false })
        {
            Application.Current.Log.Error("Not a list for weapons!");
        }

        foreach (var node in inSourceNode?.Nodes ?? [])
        {
            // A node that names no known weapon is left out without a message.
            if (node.ReadAsEnum<WeaponDefs.WeaponID>(out var id))
            {
                inList.Add(id);
            }
        }
    }

    public override void DeserializeCustom(DataNode? inSourceNode)
    {
        if (inSourceNode is null)
        {
            return;
        }

        base.DeserializeCustom(inSourceNode);
        m_ModelName = inSourceNode.FindValue("ModelName");
        m_Slot = inSourceNode.FindEnumValue("WeaponSlot", WeaponUpgradeSlot.Undefined);
        ReadUpgrades(m_UpgradeValues, inSourceNode.FindNode("Upgrades"));
        ReadWeaponList(m_WhiteList, inSourceNode.FindNode("WeaponWhiteList"));
        ReadWeaponList(m_BlackList, inSourceNode.FindNode("WeaponBlackList"));
    }
}
