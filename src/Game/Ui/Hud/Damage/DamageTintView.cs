using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Blinks the edge of the screen once for each hit taken.</summary>
public sealed class DamageTintView : Component
{
    /// <summary>As many as blink at once under fire.</summary>
    private const int WarmTints = 6;

    [Serialized]
    internal DamageTint _damageTintTemplate = null!;

    private AutoReleasingPool<DamageTint> _damageTintPool = null!;

    public void Render(in DamageReceiver.SimulationOutput output)
    {
        for (var index = 0; index < output.DealDamageResultsThisFrame.Count; index++)
        {
            var tint = _damageTintPool.Acquire().Instance;
            tint.SceneObject.RectTransform.SetParentWithLocalIdentity(Transform);
            tint.TweenBlink(output.DealDamageResultsThisFrame[index]);
        }
    }

    [Inject]
    private void Inject(ObjectPoolRoot objectPoolRoot)
    {
        _damageTintPool = objectPoolRoot.GetAutoReleasingPool(_damageTintTemplate, inject: false);
        PreWarmTemplatePools.PrewarmPool(objectPoolRoot.GetPool(_damageTintTemplate, inject: false), WarmTints);
    }
}
