using Engine;
using Legacy.Data;

namespace Legacy.Items;

/// <summary>Items in the order in which they came, none of them twice.</summary>
public class ItemStorage(string inStorageName)
{
    public List<Item> m_Items { get; } = [];

    public void StoreItem(Item inItem)
    {
        if (m_Items.Contains(inItem))
        {
            Application.Current.Log.Warning("Item storage already contains item!");
        }
        else
        {
            m_Items.Add(inItem);
        }
    }

    public bool RemoveItem(Item? inItem) => inItem is not null && m_Items.Remove(inItem);

    public void Reset() => m_Items.Clear();

    /// <summary>Adds a list of the storage's name to a node.</summary>
    public void Serialize(DataNode inHolder)
    {
        var list = new DataNode(inStorageName, true);
        m_Items.ForEach(item => list.AddNode(item.Serialize()));
        inHolder.AddNode(list);
    }

    /// <summary>Forgets what it held, whatever the node has.</summary>
    public void Deserialize(DataNode inHolder)
    {
        Reset();
        foreach (var node in inHolder.FindNode(inStorageName)?.Nodes ?? [])
        {
            if (ItemFactory.DeserializeItem(node) is { } item)
            {
                StoreItem(item);
            }
            else
            {
                Application.Current.Log.Warning("Deserialization item failure");
            }
        }
    }
}
