using System.Diagnostics.CodeAnalysis;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Reactive;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>The tools and keys that a character carries. They are never dropped, only used or handed on.</summary>
public sealed partial class ObjectiveInventory
    : NetworkBehaviour,
        IProvideModelOutput<ObjectiveInventory.Model>,
        ITransitionFromHumanToAi
{
    private readonly Model _model = new();

    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    [Serialized]
    internal ObjectiveItemAsset _objectiveItemAsset = null!;

    [Inject]
    private TeamManager _teamManager = null!;

    [Inject]
    private ILogger _logger = null!;

    [Inject]
    private Locator<IItemAlerts> _alerts = null!;

    [Networked(nameof(OnObjectiveItemLookupChanged), Capacity = 7)]
    public partial NetworkDictionary<ObjectiveItemType, int> ObjectiveItemLookup { get; }

    public Model GetModel() => _model;

    public void AddObjectiveItem(ObjectiveItemType objectiveItemType, int quantity, bool passedBetweenPlayers)
    {
        if (quantity < 1)
        {
            return;
        }

        ObjectiveItemLookup.Change(objectiveItemType, quantity);
        if (HasStateAuthority)
        {
            CreateObjectiveItemAlertRPC(objectiveItemType, quantity, passedBetweenPlayers);
        }
    }

    public bool TryGetObjectiveItem(ObjectiveItemType type, out int count) =>
        ObjectiveItemLookup.TryGetValue(type, out count);

    /// <summary>Answers how many were used, which may be fewer than asked for.</summary>
    public int UseObjectiveItemOfType(ObjectiveItemType type, int quantity)
    {
        if (!TryGetObjectiveItem(type, out var carried))
        {
            throw new KeyNotFoundException($"Could not find {type} for use. This shouldn't happen.");
        }

        ObjectiveItemLookup.Change(type, -quantity);
        return Math.Min(carried, quantity);
    }

    /// <summary>Hands his items to a human of his team; without one, they stay.</summary>
    public void TransferObjectiveItemsToHumanTeammate()
    {
        if (ObjectiveItemLookup.Count == 0)
        {
            return;
        }

        if (!_teamManager.TryGetTeamRoster(_teamOwner.Team, out var roster))
        {
            _logger.LogError("Team roster not found. Objective items could not be transferred.");
            return;
        }

        if (TryGetHumanTeamMember(roster, out var member))
        {
            var receiver = member.SceneObject.Require<ObjectiveInventory>();
            foreach (var (type, quantity) in ObjectiveItemLookup)
            {
                receiver.AddObjectiveItem(type, quantity, passedBetweenPlayers: true);
            }

            ObjectiveItemLookup.Clear();
        }
    }

    /// <summary>The first who lives: the dead of a heist open no more doors.</summary>
    private bool TryGetHumanTeamMember(TeamRoster roster, [NotNullWhen(true)] out TeamMember? member)
    {
        var humans = roster
            .TeamMembers.Where(each =>
                each.SceneObject != SceneObject
                && each.GetModel().CharacterModel?.PlayFabDataModel?.IsRealPlayer.Value == true
            )
            .ToList();
        member = humans.Find(each => each.SceneObject.Get<HitPoints>() is { IsAlive: true }) ?? humans.FirstOrDefault();
        return member is not null;
    }

    public void TransitionFromHumanToAi() => TransferObjectiveItemsToHumanTeammate();

    // One from the pool is told of no change if it comes back empty.
    protected override void Spawned() => OnObjectiveItemLookupChanged();

    [Rpc(nameof(ShowAlert), To = RpcTarget.InputAuthority)]
    private partial void CreateObjectiveItemAlertRPC(
        ObjectiveItemType objectiveItemType,
        int objectiveItemQuantity,
        bool passedBetweenPlayers
    );

    private void ShowAlert(ObjectiveItemType type, int quantity, bool passedBetweenPlayers)
    {
        if (_objectiveItemAsset.TryGetObjectiveItemInfo(type, out var info) && _alerts.TryGetInstance(out var alerts))
        {
            alerts.ShowItemTaken(info, quantity, passedBetweenPlayers);
        }
    }

    private void OnObjectiveItemLookupChanged() =>
        _model.ObjectiveItemEntries.Mirror(
            ObjectiveItemLookup,
            static entry => entry.ObjectiveItemType,
            static (type, quantity) => new(type, quantity)
        );

    public readonly record struct ObjectiveItemEntry(ObjectiveItemType ObjectiveItemType, int Quantity);

    public sealed class Model
    {
        public ReactiveCollection<ObjectiveItemEntry> ObjectiveItemEntries { get; } = [];
    }
}
