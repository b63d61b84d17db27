using Engine.Content;
using Engine.Net;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Holds the cash of a team, whose members fill it by coming near with a load. All others steal from it.</summary>
public sealed partial class CashGrabSafe
    : NetworkBehaviour,
        IInteractionFinishedHandler,
        IVerifyInteractionCanStart,
        IVerifyInteractionVisibility,
        IProvideMetaData
{
    [AutoGet]
    internal Interactable _interactable = null!;

    /// <summary>What one theft takes out. It handles the same interaction, and fills the thief's bag.</summary>
    [AutoGet]
    internal LootItem _lootItem = null!;

    [AutoGet]
    internal StaticTeamOwner _staticTeamOwner = null!;

    [Serialized]
    internal GenericGameEventInvoker _totalCashValueChangedEventInvoker = null!;

    [Serialized]
    internal string _interactionPermittedLootSafeText = "Hold interact to loot safe";

    [Serialized]
    internal string _interactionDeniedSafeEmptyText = "Safe is empty";

    [Serialized]
    internal string _interactionDeniedBagFullText = "Bag is full";

    [Serialized]
    internal string _interactionInProgressLootSafeText = "Looting safe";

    [Serialized]
    internal Transform _aiAimTransform = null!;

    private readonly Dictionary<Collider, (TeamOwner? Owner, LootInventory? Load)> _agentsNearSafe = [];

    [Networked(nameof(OnTotalCashValueInThousandsChanged))]
    public partial float TotalCashValueInThousands { get; private set; }

    public bool IsEmpty => TotalCashValueInThousands <= 0;
    public Interactable Interactable => _interactable;
    public NetworkTeamId Team => _staticTeamOwner.NetworkTeam;

    /// <summary>Where a bot aims while it steals.</summary>
    public Vector3 AiAimPosition => _aiAimTransform.Position;

    /// <summary>Where bots stand to steal or to deliver.</summary>
    public List<PickupLocation> PickupLocations { get; private set; } = [];

    public string InteractionInProgressText => _interactionInProgressLootSafeText;

    /// <summary>Called on every peer as the play begins; the authority's value counts.</summary>
    public void Initialize(float startingCashValueInThousands)
    {
        TotalCashValueInThousands = startingCashValueInThousands;
        UpdateRenderOutput();
    }

    public bool VerifyInteractionVisible(Interactor interactor) =>
        interactor.TeamOwner.Team is { IsValid: true, IsNPC: false } team && team != Team;

    public bool VerifyInteractionCanStart(Interactor interactor, out string textToDisplay)
    {
        if (IsEmpty || interactor.TeamOwner.Team == Team)
        {
            textToDisplay = IsEmpty ? _interactionDeniedSafeEmptyText : "";
            return false;
        }

        var hasRoom = interactor.LootInventory is { IsFull: false };
        textToDisplay = hasRoom ? _interactionPermittedLootSafeText : _interactionDeniedBagFullText;
        return hasRoom;
    }

    public void OnInteractionFinish(Interactor? interactor) =>
        TotalCashValueInThousands -= _lootItem.CashValueInThousands;

    /// <summary>Counts the whole load, whatever it is, and leaves the bearer with none.</summary>
    public void SecureLoot(LootInventory inventory)
    {
        if (!inventory.IsEmpty)
        {
            TotalCashValueInThousands += inventory.CurrentCashValueInThousands;
            inventory.OnLootSecured();
        }
    }

    /// <param name="agentId">The bot that has reserved it; null asks for one that nobody has.</param>
    /// <param name="forSteal">Whoever delivers shares the first with all others.</param>
    public PickupLocation? GetPickupLocation(NetworkId? agentId, bool forSteal) =>
        forSteal ? PickupLocations.Find(place => place.ReservedAgent == agentId) : PickupLocations[0];

    public void GetMetaDataFuncs(Dictionary<MetaDataType, Func<int>> funcs) =>
        // Rounded, since 1750 may come back from the network as 1749.9999.
        funcs.Add(MetaDataType.TotalLootSecuredAmount, () => (int)MathF.Round(TotalCashValueInThousands) * 1000);

    protected override void Awake() => PickupLocations = SceneObject.GetAllInChildren<PickupLocation>();

    protected override void OnTriggerEnter(Collider other)
    {
        if (this.HasValidObject() && HasStateAuthority)
        {
            _agentsNearSafe[other] = (
                other.SceneObject.GetInParents<TeamOwner>(),
                other.SceneObject.GetInParents<LootInventory>()
            );
        }
    }

    protected override void OnTriggerStay(Collider other)
    {
        if (
            _agentsNearSafe.TryGetValue(other, out var agent)
            && agent is { Owner: { } owner, Load: { } load }
            && owner.HasValidObject()
            && owner.Team == Team
        )
        {
            SecureLoot(load);
        }
    }

    protected override void OnTriggerExit(Collider other) => _agentsNearSafe.Remove(other);

    private void OnTotalCashValueInThousandsChanged()
    {
        _totalCashValueChangedEventInvoker.BuildAndPublish();
        if (TotalCashValueInThousands < Previous.TotalCashValueInThousands)
        {
            WarnOwner();
            if (_lampsLocator.TryGetInstance(out var lamps))
            {
                lamps.Light(Team);
            }
        }
    }
}
