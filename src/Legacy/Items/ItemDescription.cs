using Engine;
using Legacy.Data;
using Legacy.Texts;

namespace Legacy.Items;

/// <summary>What all items of one kind share. The catalogue holds it by its GUID.</summary>
public class ItemDescription
{
    protected string? m_Guid;
    protected string? m_NameId;
    protected string? m_DescriptionId;
    protected string? m_InventoryIconId;

    public string? Guid => m_Guid;
    public string LocalizedName => TextBase.Get(m_NameId);
    public string LocalizedDescription => TextBase.Get(m_DescriptionId);
    public string? InventoryIcondID => m_InventoryIconId;

    public static ItemDescription Create(string? inGuid, string? inCustomData) =>
        Create<ItemDescription>(inGuid, inCustomData);

    public static ItemDescription Create(DataNode? inSourceNode) => Create<ItemDescription>(inSourceNode);

    /// <summary>Reads an entry of the catalogue, whose custom data is a tree in a text.</summary>
    public void Deserialize(DataNode? inSourceNode)
    {
        var log = Application.Current.Log;
        if (inSourceNode is null)
        {
            log.Error("Null source node for item description!");
            return;
        }

        m_Guid = inSourceNode.FindValue("ItemId");
        if (string.IsNullOrEmpty(m_Guid))
        {
            log.Error("Null guid for item description!");
        }

        if (inSourceNode.FindValue("CustomData") is { } customData and not "null")
        {
            DeserializeCustom(customData);
        }
    }

    /// <summary>What has been read stays when the rest is damaged.</summary>
    public void DeserializeCustom(string? inCustomData)
    {
        if (string.IsNullOrEmpty(inCustomData))
        {
            return;
        }

        try
        {
            // The reader unwraps an object's only member, which here is one of the description's own.
            var node = DataNodeJson.FromSanitizedJson(inCustomData);
            DeserializeCustom(node?.Name is null ? node : new DataNode(null) { Nodes = { node } });
        }
        catch (Exception exception)
        {
            var log = Application.Current.Log;
            log.Exception(exception);
            log.Error("Customdata json creation failed");
            log.Info(inCustomData);
        }
    }

    public virtual void DeserializeCustom(DataNode? inSourceNode)
    {
        m_NameId = NonEmpty(inSourceNode?.FindValue("Name")) ?? $"Name_{m_Guid}";
        m_DescriptionId = NonEmpty(inSourceNode?.FindValue("Description")) ?? $"Desc_{m_Guid}";
        m_InventoryIconId = inSourceNode?.FindValue("InventoryIcon");
    }

    internal static T Create<T>(string? guid, string? customData)
        where T : ItemDescription, new()
    {
        var description = new T { m_Guid = guid };
        description.DeserializeCustom(customData);
        return description;
    }

    internal static T Create<T>(DataNode? entry)
        where T : ItemDescription, new()
    {
        var description = new T();
        description.Deserialize(entry);
        return description;
    }

    /// <summary>An id by its own member, or else by a GUID that is its name; 0, with an error, if neither is one.</summary>
    private protected static T LoadId<T>(DataNode node, string member, string? guid, string error)
        where T : struct, Enum
    {
        if (
            (node.FindNode(member) is { } child && child.ReadAsEnum<T>(out var id) && !id.Equals(default(T)))
            || Enum.TryParse(guid, out id)
        )
        {
            return id;
        }

        Application.Current.Log.Error(error + guid);
        return default;
    }

    private static string? NonEmpty(string? text) => string.IsNullOrEmpty(text) ? null : text;
}
