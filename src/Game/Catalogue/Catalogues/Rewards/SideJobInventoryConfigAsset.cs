/*
 * Gives a side job an id, taken from the asset's name.
 */
using Engine.Content;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed class SideJobInventoryConfigAsset : DataAsset, IHaveShortId
{
    public ShortId ShortId => Name;
}
