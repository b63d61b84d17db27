using Engine.Content;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>An asset whose name is its short id, under which the asset lookup lists it.</summary>
public abstract class NamedAsset : DataAsset, IHaveShortId
{
    public ShortId ShortId => Name;
}
