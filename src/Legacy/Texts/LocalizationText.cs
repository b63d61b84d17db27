using Engine.Content;

namespace Legacy.Texts;

public sealed class LocalizationText
{
    [Serialized]
    internal string key = "";

    [Serialized]
    internal string value = "";

    /// <summary>Where the editing tools show it.</summary>
    [Serialized]
    internal string associatedTab = "";
}
