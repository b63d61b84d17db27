/*
 * Switches between the shotgun's reticle and the common one as the firearm category changes, and
 * hides the current one while the player aims down sights. The chosen reticle's IReticleSpreader
 * is handed to the ReticleSpreadPresenter, to which Render passes the firearm's output.
 */
using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Chooses the reticle by the firearm in hand, and leaves the aiming to the sights while they are up.</summary>
public sealed class ReticlePresenter : ComponentPresenter<CharacterModel>
{
    [AutoGet]
    internal ReticleSpreadPresenter _reticleSpreadPresenter = null!;

    [Serialized]
    internal SceneObject _baseReticle = null!;

    [Serialized]
    internal SceneObject _shotgunReticle = null!;

    /// <summary>
    /// Null until ChooseCrosshair has run; aiming changes nothing before then.
    /// </summary>
    private SceneObject? _currentReticle;

    public override IEnumerable<IDisposable> BindInternal(CharacterModel model)
    {
        // A character without a loadout gets no reticle from this binding.
        if (model.LoadoutModel is { } loadout)
        {
            yield return loadout.FirearmCategory.Subscribe(ChooseCrosshair);
        }

        yield return model.CharacterStanceModel.AimDownSightsOn.Subscribe(isOn => _currentReticle?.IsActive = !isOn);
    }

    public void Render(in FirearmSimulator.SimulationOutput firearm) =>
        _reticleSpreadPresenter.SetDynamicCrosshairSpread(firearm);

    public void ChooseCrosshair(FirearmCategory category)
    {
        // Both go off first, so that the former firearm's reticle can't stay beside the new one.
        _baseReticle.IsActive = _shotgunReticle.IsActive = false;
        _currentReticle = category == FirearmCategory.Shotgun ? _shotgunReticle : _baseReticle;
        _currentReticle.IsActive = true;
        _reticleSpreadPresenter.SetCurrentCrosshairSpreader(_currentReticle.Get<IReticleSpreader>());
    }
}
