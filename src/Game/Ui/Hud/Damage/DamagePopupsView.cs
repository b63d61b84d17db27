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

    private ObjectPoolRoot _objectPoolRoot = null!;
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

    // A popup asks for the very HUD that is still being injected when this view is.
    protected override void Start() =>
        PreWarmTemplatePools.PrewarmPool(
            _objectPoolRoot.GetPool(_damagePopupTemplate, inject: true),
            DamagePopup.MaxNumberOfPopupsAtOnce
        );

    [Inject]
    private void Inject(ObjectPoolRoot objectPoolRoot) =>
        (_objectPoolRoot, _damagePopupPool) = (
            objectPoolRoot,
            objectPoolRoot.GetAutoReleasingPool(_damagePopupTemplate, inject: true)
        );

    private DamagePopup Acquire()
    {
        var popup = _damagePopupPool.Acquire().Instance;
        popup.Transform.SetParentWithLocalIdentity(Transform);
        return popup;
    }
}
