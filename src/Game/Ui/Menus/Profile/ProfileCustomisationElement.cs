using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>The template of one piece of a player's card. It is named after the item.</summary>
public sealed class ProfileCustomisationElement : Component, IHaveCategory<ProfileCustomisationCategory>, IHaveShortId
{
    [Serialized]
    internal ProfileCustomisationCategory _category;

    /// <summary>Where it holds another piece, as a frame holds the portrait.</summary>
    [Serialized]
    internal Transform? _childElementParent;

    public ProfileCustomisationCategory Category => _category;
    public Transform? ChildElementParent => _childElementParent;
    public ShortId ShortId => Name;
}
