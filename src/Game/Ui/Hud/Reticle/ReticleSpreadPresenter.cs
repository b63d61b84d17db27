/*
 * Turns the bullet spread, an angle, into a distance on the canvas. The binding keeps the latest
 * angle, and SetDynamicCrosshairSpread widens it by the firing cooldown, projects it and passes it
 * to the spreader last set.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Opens the reticle to where the firearm's widest bullet is seen, and further for a moment with each round.</summary>
public sealed class ReticleSpreadPresenter : ComponentPresenter<FirearmSimulator.Model>
{
    [Serialized]
    internal RectTransform _screen = null!;

    [Serialized]
    internal float _maximumFireSpread = 1.5f;

    [Inject]
    private CameraManager _cameraManager = null!;

    private IReticleSpreader? _reticleSpreader;
    private float _currentSpreadRadius;

    public override IEnumerable<IDisposable> BindInternal(FirearmSimulator.Model model) =>
        [model.BulletSpread.Subscribe(degrees => _currentSpreadRadius = degrees)];

    public void SetCurrentCrosshairSpreader(IReticleSpreader? spreader) => _reticleSpreader = spreader;

    public void SetDynamicCrosshairSpread(in FirearmSimulator.SimulationOutput firearm)
    {
        // Without a cooldown the division below has no meaning, so the reticle keeps its size.
        if (firearm.FireCooldownDuration == 0)
        {
            return;
        }

        var cooled = firearm.TimeSinceLastFireStart / firearm.FireCooldownDuration;
        // Halfway through the cooldown 2 degrees become 2 * 1.25 = 2.5; past its end the factor is
        // 1 again.
        var degrees = _currentSpreadRadius * float.Lerp(1, _maximumFireSpread, cooled > 1 ? 0 : Math.Max(0, cooled));
        // At a field of view of 60, 2 degrees give tan 2 / tan 30, about 0.06 of half the screen;
        // on a canvas 1080 high that is about 33 units.
        var shareOfHalfScreen = float.TanPi(degrees / 180) / float.TanPi(_cameraManager.MainCamera.FieldOfView / 360);
        _reticleSpreader?.UpdateCrosshairSpread(shareOfHalfScreen * _screen.Size.Y / 2);
    }
}
