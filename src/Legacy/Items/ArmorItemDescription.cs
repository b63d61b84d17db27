/*
 * Describes one kind of armour, read from the custom data of its catalogue entry. The Create
 * methods lead through the base class to DeserializeCustom, which reads the shared texts first and
 * then the armour's own values.
 */
using Legacy.Data;

namespace Legacy.Items;

public sealed class ArmorItemDescription(ArmorDefs.ArmorID inId) : ItemDescription
{
    public ArmorDefs.ArmorID m_ID = inId;
    public float m_Speed;
    public float m_ArmorMax;
    public float m_LevelUpgradeMultiplier;
    public string m_Asset = "";

    public ArmorItemDescription()
        : this(ArmorDefs.ArmorID.Error) { }

    public static new ArmorItemDescription Create(string? inGuid, string? inCustomData) =>
        Create<ArmorItemDescription>(inGuid, inCustomData);

    public static new ArmorItemDescription Create(DataNode? inSourceNode) => Create<ArmorItemDescription>(inSourceNode);

    public static ArmorDefs.ArmorID LoadId(DataNode inSourceNode, string? inGuid) =>
        LoadId<ArmorDefs.ArmorID>(inSourceNode, "ArmorID", inGuid, "Cannot parse armor id from ");

    public override void DeserializeCustom(DataNode? inSourceNode)
    {
        base.DeserializeCustom(inSourceNode);
        if (inSourceNode is null)
        {
            // Without a node the id and the numbers stay as constructed, so the defaults of 1, 100
            // and 1.05 below count only for members missing from a real node.
            return;
        }

        m_ID = LoadId(inSourceNode, m_Guid);
        m_Speed = inSourceNode.FindFloatValue("Speed", 1f);
        m_ArmorMax = inSourceNode.FindFloatValue("ArmorMax", 100f);
        m_LevelUpgradeMultiplier = inSourceNode.FindFloatValue("LevelUpgradeMultiplier", 1.05f);
        // Without an Asset node the id's name is used, such as "Scale"; a node with no content
        // gives an empty text.
        m_Asset = inSourceNode.FindNode("Asset") is { } asset ? asset.Content ?? "" : m_ID.ToString();
    }
}
