/*
 * Marks the pickup as used up once an interaction with it finishes.
 */
namespace RadazUvodarIderezi.Scripts.Heist;

public sealed class DespawnOnInteractionComplete : Pickup, IInteractionFinishedHandler
{
    public void OnInteractionFinish(Interactor? interactor) => IsUsedUp = true;
}
