using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Goes into the pocket: it weighs nothing, and adds to the payout of a crew that wins.</summary>
public sealed class BonusLootItem
    : SimulationBehaviour,
        IInteractionFinishedHandler,
        IVerifyInteractionCanStart,
        IProvideMetaData
{
    /// <summary>What it is worth, in whole units of cash.</summary>
    [Serialized]
    internal int _cashValue;

    [Serialized]
    internal string _interactionPermittedTakeLootText = "Hold interact to loot";

    [Serialized]
    internal string _interactionInProgressTakeLoottext = "Looting";

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    public string InteractionInProgressText => _interactionInProgressTakeLoottext;

    public bool VerifyInteractionCanStart(Interactor interactor, out string textToDisplay)
    {
        textToDisplay = _interactionPermittedTakeLootText;
        return true;
    }

    public void OnInteractionFinish(Interactor? interactor)
    {
        if (_matchModeLocator.TryGetInstance(out var mode))
        {
            mode.SceneObject.Require<LootStash>().SecureBonusLoot(_cashValue);
            interactor?.LootInventory?.CreateBonusLootItemAlertRPC(_cashValue);
        }
    }

    public void GetMetaDataFuncs(Dictionary<MetaDataType, Func<int>> funcs) =>
        funcs.Add(MetaDataType.LootCashValue, () => _cashValue);
}
