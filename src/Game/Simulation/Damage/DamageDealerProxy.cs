using Engine.Content;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>Lets a thrown or deployed object deal damage in a character's name.</summary>
public sealed partial class DamageDealerProxy : NetworkBehaviour
{
    /// <summary>The dealer that it stands for until it is told of another.</summary>
    [AutoGet]
    internal DamageDealer? _damageDealer;

    private Spawned<DamageDealer> _known;

    [Networked(nameof(FindDealer))]
    public partial NetworkId DamageDealerNetworkId { get; set; }

    /// <summary>The dealer that it stands for; null once he has left. Setting it tells no other peer.</summary>
    public DamageDealer? DamageDealer
    {
        get => _known.Value;
        set => _known = new(value);
    }

    /// <summary>Hands its dealer to every proxy of an object that is being spawned.</summary>
    public void Propagate(SceneObject instance)
    {
        foreach (var proxy in instance.GetAllInChildren<DamageDealerProxy>(includeInactive: true))
        {
            proxy.DamageDealerNetworkId = DamageDealer?.Object.Id ?? default;
        }
    }

    protected override void Spawned() => DamageDealer = _damageDealer;

    private void FindDealer() => DamageDealer = Runner.FindBehaviour<DamageDealer>(DamageDealerNetworkId);
}
