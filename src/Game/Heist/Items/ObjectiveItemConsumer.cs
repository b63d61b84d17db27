using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>An interaction that takes an item and uses it up, such as a card reader's.</summary>
public sealed class ObjectiveItemConsumer
    : Component,
        IInteractionFinishedHandler,
        IVerifyInteractionCanStart,
        IProvideMetaData
{
    [Serialized]
    internal ObjectiveItemType _requiredObjectiveItemType;

    [Serialized]
    internal string _interactionPermittedUseItemText = "Hold interact to use item";

    [Serialized]
    internal string _interactionDeniedNeedItemText = "You do not have the desired item";

    [Serialized]
    internal string _interactionInProgressUseItemText = "Using item";

    public string InteractionInProgressText => _interactionInProgressUseItemText;

    public bool VerifyInteractionCanStart(Interactor interactor, out string textToDisplay)
    {
        var hasIt = interactor.ObjectiveInventory?.TryGetObjectiveItem(_requiredObjectiveItemType, out _) == true;
        textToDisplay = hasIt ? _interactionPermittedUseItemText : _interactionDeniedNeedItemText;
        return hasIt;
    }

    public void OnInteractionFinish(Interactor? interactor) =>
        interactor?.ObjectiveInventory?.UseObjectiveItemOfType(_requiredObjectiveItemType, 1);

    public void GetMetaDataFuncs(Dictionary<MetaDataType, Func<int>> funcs) =>
        funcs.Add(MetaDataType.ObjectiveItemType, () => (int)_requiredObjectiveItemType);
}
