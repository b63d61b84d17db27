/*
 * Looks up what is known of an objective item by its kind, with validation filling the gaps.
 */
using System.Diagnostics.CodeAnalysis;
using Engine.Content;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed class ObjectiveItemAsset : DataAsset, IValidated
{
    [Serialized]
    internal GenericDictionary<ObjectiveItemType, ObjectiveItemInfo> _objectiveItemLookup = [];

    [Serialized]
    internal Sprite? _defaultSprite;

    public bool TryGetObjectiveItemInfo(ObjectiveItemType type, [MaybeNullWhen(false)] out ObjectiveItemInfo info) =>
        _objectiveItemLookup.TryGetValue(type, out info);

    /// <summary>
    /// A kind filled in here is found by later lookups, but its info has nothing set except the
    /// default sprite.
    /// </summary>
    public void OnValidate() => _objectiveItemLookup.Complete(() => new ObjectiveItemInfo { Sprite = _defaultSprite });
}
