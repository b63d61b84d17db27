using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Lets a number fly from each hit that the watched character deals.</summary>
public sealed class DamagePopupsView : Component
{
    [Serialized]
    internal DamagePopup _damagePopupTemplate = null!;

    private AutoReleasingPool<DamagePopup> _damagePopupPool = null!;

    public void Render(in DamageDealer.SimulationOutput output, in FirearmSimulator.SimulationOutput firearm)
    {
        for (var index = 0; index < output.DealDamageResults.Count; index++)
        {
            if (output.DealDamageResults[index] is not { ShowDamageNumbers: true } hit)
            {
                continue;
            }

            Acquire().Setup(hit, firearm.FireCooldownDuration);
            if (hit.DamageBlocked > 0)
            {
                Acquire().SetupBlocked(hit, firearm.FireCooldownDuration);
            }
        }
    }

    [Inject]
    private void Inject(ObjectPoolRoot objectPoolRoot) =>
        _damagePopupPool = objectPoolRoot.GetAutoReleasingPool(_damagePopupTemplate, inject: true);

    private DamagePopup Acquire()
    {
        var popup = _damagePopupPool.Acquire().Instance;
        popup.Transform.SetParentWithLocalIdentity(Transform);
        return popup;
    }
}
