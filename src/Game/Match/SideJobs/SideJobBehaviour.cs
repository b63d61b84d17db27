using Engine.Content;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Match;
using RadazUvodarIderezi.Shared.Progression;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.SideJobs;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Counts one side job of one player for the length of a match. The tracker on its template says what is counted.</summary>
public sealed partial class SideJobBehaviour : NetworkBehaviour, IHaveShortId, IMatchOutputCalculatedHandler
{
    [AutoGet]
    internal EventTrackerBehaviour _eventTrackerBehaviour = null!;

    /// <summary>The name of the template.</summary>
    public ShortId ShortId => SceneObject.Name;

    /// <summary>The player's title account, and the item that is his side job: by them he finds it again.</summary>
    [Networked(Capacity = 16)]
    public partial string OwnerEntityId { get; internal set; }

    /// <inheritdoc cref="OwnerEntityId"/>
    [Networked(Capacity = 32)]
    public partial string InventoryInstanceId { get; private set; }

    /// <summary>Whether the end of the match has been counted too, so that nothing more will come.</summary>
    [Networked]
    public partial bool IsFinal { get; private set; }

    // What follows is set by the manager before the spawn, and only the authority has it.
    public NetworkId PlayerNetworkId { get; internal set; }
    public CharacterModel? CharacterModel { get; internal set; }
    public MatchConfig MatchConfig { get; internal set; } = null!;
    public MatchMode MatchMode { get; internal set; } = null!;
    public MatchInstanceData MatchInstanceData { get; internal set; }
    public MatchInput MatchInput { get; internal set; } = null!;
    public SideJobConfig SideJobConfig { get; internal set; }
    public InventoryInstance InventoryInstance { get; internal set; } = null!;

    /// <summary>Begins at 0, for that character or for the one that it has.</summary>
    public void StartTracking(NetworkId playerNetworkId)
    {
        if (playerNetworkId.IsValid)
        {
            PlayerNetworkId = playerNetworkId;
        }

        _eventTrackerBehaviour.StartTrackingSideJob(
            PlayerNetworkId,
            MatchConfig,
            MatchMode,
            MatchInstanceData,
            MatchInput
        );
    }

    public void StopTracking() => _eventTrackerBehaviour.StopTracking();

    public int GetProgress() => _eventTrackerBehaviour.CurrentEvents;

    // All handlers are told within one tick, so that the other peers see this together with the last counts.
    void IMatchOutputCalculatedHandler.OnMatchOutputCalculated(MatchOutput matchOutput) => IsFinal = true;

    protected override void Spawned()
    {
        if (!HasStateAuthority)
        {
            return;
        }

        SceneObject.Name = $"SideJob-{SideJobConfig.Id}-{PlayerNetworkId}";
        InventoryInstanceId = InventoryInstance.ItemInstance.ItemInstanceId ?? "";
        AddRestrictions();
        StartTracking(default);
        MatchMode.AddMatchOutputCalculatedHandler(this);
    }

    protected override void Despawned()
    {
        if (HasStateAuthority)
        {
            MatchMode.RemoveMatchOutputCalculatedHandler(this);
        }
    }

    private void AddRestrictions()
    {
        Restrict<DifficultyFilter, Difficulty>(SideJobConfig.Difficulties);
        Restrict<DistrictFilter, District>(SideJobConfig.Districts);
        Restrict<MatchModeCategoryFilter, MatchModeCategory>(SideJobConfig.MatchModeCategories);
        Restrict<MatchConfigFilter, string>(SideJobConfig.MatchConfigShortIds);
        Restrict<CharacterValidator, string>(SideJobConfig.CharacterShortIds);
        Restrict<CharacterCategoryValidator, CharacterCategory>(SideJobConfig.CharacterCategories);
        Restrict<FirearmValidator, string>(SideJobConfig.FirearmShortIds);
        Restrict<FirearmCategoryValidator, FirearmCategory>(SideJobConfig.FirearmCategories);
        Restrict<ThrowableValidator, string>(SideJobConfig.ThrowableShortIds);
    }

    private void Restrict<TRestriction, TValue>(IReadOnlyList<TValue> allowed)
        where TRestriction : Component, new()
    {
        if (allowed.Count > 0)
        {
            SceneObject.Add<TRestriction>();
        }
    }
}
