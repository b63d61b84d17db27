using Engine.Content;
using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>A keycard, a charge or a file that lies in the level.</summary>
public sealed partial class ObjectiveItem
    : Pickup,
        IInteractionFinishedHandler,
        IVerifyInteractionCanStart,
        IProvideMetaData
{
    [Serialized]
    internal ObjectiveItemType _objectiveItemType;

    [Serialized]
    internal int _maxThatPlayerCanCarry = 1;

    /// <summary>How many finished interactions it takes; negative for never.</summary>
    [Serialized]
    internal sbyte _maxNumberOfInteractions = 1;

    [Serialized]
    internal string _interactionPermittedPickUpItemText = "Hold interact to pick up item";

    [Serialized]
    internal string _interactionDeniedAtCapacityText = "Can't carry more of item";

    [Serialized]
    internal string _interactionInProgressPickUpItemText = "Picking up item";

    [Networked]
    public partial byte SuccessfulInteractionCount { get; private set; }

    public string InteractionInProgressText => _interactionInProgressPickUpItemText;

    public bool VerifyInteractionCanStart(Interactor interactor, out string textToDisplay)
    {
        var hasRoom =
            interactor.ObjectiveInventory?.ObjectiveItemLookup.GetValueOrDefault(_objectiveItemType)
            < _maxThatPlayerCanCarry;
        textToDisplay = hasRoom ? _interactionPermittedPickUpItemText : _interactionDeniedAtCapacityText;
        return hasRoom;
    }

    public void OnInteractionFinish(Interactor? interactor)
    {
        if (
            interactor?.ObjectiveInventory is { } inventory
            && !IsUsedUp
            && _maxNumberOfInteractions >= 0
            && ++SuccessfulInteractionCount >= _maxNumberOfInteractions
        )
        {
            inventory.AddObjectiveItem(_objectiveItemType, 1, passedBetweenPlayers: false);
            IsUsedUp = true;
        }
    }

    public void GetMetaDataFuncs(Dictionary<MetaDataType, Func<int>> funcs) =>
        funcs.Add(MetaDataType.ObjectiveItemType, () => (int)_objectiveItemType);
}
