using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Rendering;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>A load that somebody has lost. Anybody takes from it what fits, and it goes when it is empty.</summary>
public sealed partial class LootBag
    : Pickup,
        IVerifyInteractionCanStart,
        IInteractionFinishedHandler,
        IOutlineSource,
        ILoot
{
    [AutoGet]
    internal Interactable _interactable = null!;

    [Serialized]
    internal LootItemAsset _lootItemAsset = null!;

    [Serialized]
    internal string _interactionPermittedLootBagText = "Hold interact to loot bag";

    [Serialized]
    internal string _interactionDeniedBagFullText = "Inventory is full";

    [Serialized]
    internal string _interactionInProgressLootBagText = "Looting bag";

    [Inject]
    private AiCashgrabController _aiCashgrabController = null!;

    /// <summary>Takes the colour of the side that has lost the bag, as the local player sees it.</summary>
    [Serialized]
    internal Renderer _meshRenderer = null!;

    [Serialized]
    internal Material _blueTeamMaterial = null!;

    [Serialized]
    internal Material _redTeamMaterial = null!;

    [Inject]
    private SimulationModel _simulationModel = null!;

    private bool? _isOnLocalTeam;

    [Networked(Capacity = 29)]
    public partial NetworkDictionary<LootItemType, int> LootItemLookup { get; }

    [Networked]
    public partial int TotalEncumbrance { get; private set; }

    /// <summary>Whose load it was.</summary>
    [Networked]
    public partial NetworkTeamId Team { get; private set; }

    public bool IsEmpty => LootItemLookup.Count == 0;

    public Interactable Interactable => _interactable;

    public string InteractionInProgressText => _interactionInProgressLootBagText;

    OutlineFacts IOutlineSource.OutlineFacts => OutlineFacts.LootBagActive;

    public bool FitsInto(LootInventory inventory) => !inventory.IsFull;

    public void Initialize(IEnumerable<KeyValuePair<LootItemType, int>> source, NetworkTeamId team)
    {
        Team = team;
        foreach (var (type, quantity) in source)
        {
            Change(type, quantity);
        }
    }

    public bool VerifyInteractionCanStart(Interactor interactor, out string textToDisplay)
    {
        if (interactor.LootInventory is not { IsFull: false } inventory)
        {
            textToDisplay = _interactionDeniedBagFullText;
            return false;
        }

        inventory.EncumbrancePreview = TotalEncumbrance;
        textToDisplay = _interactionPermittedLootBagText;
        return true;
    }

    public void OnInteractionFinish(Interactor? interactor)
    {
        if (interactor?.LootInventory is { } inventory)
        {
            RemoveLootItems(inventory.AddLootItems(LootItemLookup));
        }
    }

    public void RemoveLootItems(List<(LootItemType Type, int Quantity)> taken)
    {
        taken.ForEach(each => Change(each.Type, -each.Quantity));
        if (IsEmpty)
        {
            (_interactable.Enabled, IsUsedUp) = (false, true);
        }
    }

    protected override void Spawned()
    {
        if (HasStateAuthority)
        {
            _aiCashgrabController.AddLootBag(this);
        }
    }

    protected override void Despawned() => _aiCashgrabController.RemoveLootBag(this);

    protected override void PublishOutputs()
    {
        var isOnLocalTeam = _simulationModel.LocalPlayerTeam.Value == Team;
        if (isOnLocalTeam != _isOnLocalTeam)
        {
            _isOnLocalTeam = isOnLocalTeam;
            RendererUtils.RenderTeamColours(_blueTeamMaterial, _redTeamMaterial, _meshRenderer, isOnLocalTeam);
        }
    }

    private void Change(LootItemType type, int by)
    {
        LootItemLookup.Change(type, by);
        TotalEncumbrance += _lootItemAsset.TryGetLootItemInfo(type, out var info) ? by * info.Encumbrance : 0;
    }
}
