/*
 * Gives a buff its description, which is empty unless set.
 */
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed class BuffConfig : DataAsset
{
    [field: Serialized]
    public string Description { get; init; } = "";
}
