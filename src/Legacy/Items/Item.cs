/*
 * Ties one owned thing to its shared description and to an instance id. The BasicDeserialize
 * methods construct the item and then call the virtual Deserialize, from custom data or from a
 * tree; Serialize writes the tree that the latter reads. Subclasses can add their own state by
 * overriding these.
 */
using Engine;
using Legacy.Data;

namespace Legacy.Items;

/// <summary>One thing that somebody owns.</summary>
public class Item
{
    private readonly ItemDescription? m_Description;

    public Item(ItemDescription? inDescription, string? inInstanceId)
    {
        (m_Description, InstanceId) = (inDescription, inInstanceId);
        if (inDescription is null)
        {
            // The item is still made; its Description and DescriptionGuid are then null.
            Application.Current.Log.Error("NULL DESCRIPTIOn!!!");
        }
    }

    public ItemDescription? Description => m_Description;
    public string? DescriptionGuid => m_Description?.Guid;

    /// <summary>Empty for what was made here and not by the inventory service.</summary>
    public string? InstanceId { get; set; }

    public static Item BasicDeserialize(
        ItemDescription inDescription,
        string? inInstanceId,
        Dictionary<string, string>? inCustomData
    )
    {
        var item = new Item(inDescription, inInstanceId);
        item.Deserialize(inInstanceId, inCustomData);
        return item;
    }

    public static Item BasicDeserialize(ItemDescription inDescription, DataNode inNode)
    {
        var item = new Item(inDescription, null);
        item.Deserialize(inNode);
        return item;
    }

    public virtual DataNode Serialize()
    {
        // The node is named after the runtime type, so a subclass gets its own name; ItemFactory
        // goes by the GUID, not by this name, when it reads a node back.
        var node = new DataNode(GetType().Name);
        node.AddString("GUID", DescriptionGuid);
        if (string.IsNullOrEmpty(InstanceId))
        {
            Application.Current.Log.Warning("Item doesn't have instance ID!");
        }
        else
        {
            node.AddString("InstanceId", InstanceId);
        }

        return node;
    }

    public virtual void Deserialize(DataNode inNode)
    {
        // Overwrites the id even when the node has none.
        InstanceId = inNode.FindValue("InstanceId");
        if (string.IsNullOrEmpty(InstanceId))
        {
            Application.Current.Log.Error("No instance Id defined in JSON for item!");
        }
    }

    /// <summary>
    /// The custom data is ignored here; an override can use it.
    /// </summary>
    public virtual void Deserialize(string? inInstanceId, Dictionary<string, string>? inCustomData) =>
        InstanceId = inInstanceId;
}
