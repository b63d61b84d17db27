using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>Makes the damage that an object deals the doing of whoever has used it.</summary>
public sealed class SetDamageDealerProxyOnInteract : Component, IInteractionFinishedHandler
{
    [AutoGet]
    internal DamageDealerProxy _damageDealerProxy = null!;

    public void OnInteractionFinish(Interactor? interactor)
    {
        if (interactor?.SceneObject.Get<DamageDealer>() is { } dealer)
        {
            _damageDealerProxy.DamageDealer = dealer;
        }
    }
}
