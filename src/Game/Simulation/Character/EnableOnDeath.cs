using Engine.Content;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>Keeps objects hidden until their character dies.</summary>
public sealed class EnableOnDeath : SimulationBehaviour, IDeathCallback
{
    [Serialized]
    internal List<SceneObject> _enableOnDeath = [];

    [Serialized]
    internal bool _disableOnSpawn = true;

    public void OnDeath() => _enableOnDeath.ForEach(static hidden => hidden.IsActive = true);

    protected override void Spawned()
    {
        if (_disableOnSpawn)
        {
            _enableOnDeath.ForEach(static shown => shown.IsActive = false);
        }
    }
}
