using Engine.Content;
using Engine.Injection;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>A delivery zone: whoever of its team walks in leaves his whole load in the stash.</summary>
public sealed class LootItemConsumer : Component
{
    [AutoGet]
    internal StaticTeamOwner _staticTeamOwner = null!;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    protected override void OnTriggerEnter(Collider other)
    {
        if (
            other.SceneObject.GetInParents<LootInventory>() is not { } inventory
            || !inventory.HasValidObject()
            || !inventory.HasStateAuthority
            || inventory.IsEmpty
            || inventory.SceneObject.Get<TeamOwner>()?.Team != _staticTeamOwner.NetworkTeam
            || !_matchModeLocator.TryGetInstance(out var mode)
        )
        {
            return;
        }

        var stash = mode.SceneObject.Require<LootStash>();
        foreach (var (type, quantity) in inventory.LootItemLookup)
        {
            stash.AddLootItem(type, quantity);
        }

        inventory.OnLootSecured();
    }
}
