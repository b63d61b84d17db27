using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Leaves what a character carried in a bag where he died.</summary>
public sealed class DropLootInventoryOnDeath : SimulationBehaviour, IMatchPlayerDiedHandler
{
    public void HandleDeath(MatchMode.CharacterDiedEvent death)
    {
        if (HasStateAuthority && death.DeadDamageReceiver.HasValidObject())
        {
            death.DeadDamageReceiver.SceneObject.Get<LootInventory>()?.DropInventory();
        }
    }
}
