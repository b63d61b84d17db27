/*
 * Draws the charge of the automatic trigger. The model's setting switches the display on and off,
 * and each change of the charge fraction then moves and tints the arrows and is passed on to the
 * AutoFireCrosshair. While the setting is off, changes of the charge are ignored.
 */
using Engine.Content;
using Engine.Mathematics;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Closes four arrows and a ring around the reticle until the firearm fires by itself.</summary>
public sealed class AutoFirePresenter : ComponentPresenter<AutoFire.Model>
{
    [AutoGet]
    internal AutoFireCrosshair _crosshair = null!;

    /// <summary>The arrows stand at its edges.</summary>
    [Serialized]
    internal RectTransform _rectTransform = null!;

    [Serialized]
    internal Image[] _arrowImages = [];

    [Serialized]
    internal float _minSpread = 70;

    [Serialized]
    internal float _maxSpread = 100;

    [Serialized]
    internal Color _chargingColor;

    [Serialized]
    internal Color _chargedColor;

    private bool _autoFireEnabled;

    /// <summary>
    /// The setting is subscribed to first, because a charge that arrives while _autoFireEnabled is
    /// false is dropped.
    /// </summary>
    public override IEnumerable<IDisposable> BindInternal(AutoFire.Model model) =>
        [
            model.AutoFireEnabledInSettings.Subscribe(OnAutoFireEnabledChanged),
            model.AutoFireChargeFraction.Subscribe(OnAutoFireChargeFractionChanged),
        ];

    protected override void Awake() => ShowArrows(false);

    private void OnAutoFireEnabledChanged(bool isEnabled)
    {
        _autoFireEnabled = isEnabled;
        _crosshair.SetEnabled(isEnabled);
        // Switching on shows nothing yet; the arrows wait for the next change of the charge.
        if (!isEnabled)
        {
            ShowArrows(false);
        }
    }

    private void OnAutoFireChargeFractionChanged(float fraction)
    {
        if (!_autoFireEnabled)
        {
            return;
        }

        ShowArrows(fraction > AutoFire.Depleted);
        _crosshair.SetAutoFireFraction(fraction);
        // The more charge, the smaller the square: with the default values 0 gives 100, 0.5 gives
        // 85 and 1 gives 70.
        _rectTransform.SizeDelta = new Vector2(float.Lerp(_maxSpread, _minSpread, fraction));
        foreach (var arrow in _arrowImages)
        {
            arrow.Color = fraction > AutoFire.Complete ? _chargedColor : _chargingColor;
        }
    }

    private void ShowArrows(bool isShown)
    {
        foreach (var arrow in _arrowImages)
        {
            arrow.Enabled = isShown;
        }
    }
}
