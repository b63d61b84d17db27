using Engine.Content;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Shows objects while their character, who has noticed the heist himself, is alive.</summary>
public sealed class EnableOnAlerted : SimulationBehaviour, IAlertedCallback, IDeathCallback
{
    [Serialized]
    internal List<SceneObject> _enableOnAlerted = [];

    [Serialized]
    internal bool _disableOnSpawn = true;

    public void OnAlerted() => Show(true);

    public void OnDeath() => Show(false);

    protected override void Spawned()
    {
        if (_disableOnSpawn)
        {
            Show(false);
        }
    }

    private void Show(bool isShown)
    {
        foreach (var shown in _enableOnAlerted)
        {
            shown.IsActive = isShown;
        }
    }
}
