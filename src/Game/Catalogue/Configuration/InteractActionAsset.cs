/*
 * Looks up the sprite of an interaction, and fills the gaps in its table on validation.
 */
using Engine.Content;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>The icon of each kind of interaction.</summary>
public sealed class InteractActionAsset : DataAsset, IValidated
{
    [Serialized]
    internal GenericDictionary<InteractActionType, Sprite?> _spriteLookup = [];

    [Serialized]
    internal Sprite? _notFoundSprite;

    /// <summary>
    /// A kind that is listed with a null sprite gives null, not the fallback.
    /// </summary>
    public Sprite? GetSprite(InteractActionType type) =>
        _spriteLookup.TryGetValue(type, out var sprite) ? sprite : _notFoundSprite;

    /// <summary>
    /// Filled entries keep the fallback of that moment, even if it is replaced later.
    /// </summary>
    public void OnValidate() => _spriteLookup.Complete(() => _notFoundSprite);
}
