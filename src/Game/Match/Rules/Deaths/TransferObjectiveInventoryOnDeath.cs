using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Keys do not die with their bearer: a human of his team gets them.</summary>
public sealed class TransferObjectiveInventoryOnDeath : SimulationBehaviour, IMatchPlayerDiedHandler
{
    public void HandleDeath(MatchMode.CharacterDiedEvent death)
    {
        if (HasStateAuthority && death.DeadDamageReceiver.HasValidObject())
        {
            death.DeadDamageReceiver.SceneObject.Get<ObjectiveInventory>()?.TransferObjectiveItemsToHumanTeammate();
        }
    }
}
