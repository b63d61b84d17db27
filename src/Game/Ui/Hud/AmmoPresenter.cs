using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>The rounds of one firearm slot. The slot in hand also writes the warning, which all slots share.</summary>
public sealed class AmmoPresenter : ComponentPresenter<Loadout.AmmoModel>
{
    private const int Unlimited = -1;
    private const string LowAmmoText = "LOW_AMMO_TEXT";
    private const string NoAmmoText = "NO_AMMO_TEXT";

    [AutoGet]
    internal FirearmSlotView _slot = null!;

    [Serialized]
    internal Text _ammoInMagazineText = null!;

    [Serialized]
    internal Text _ammoInInventoryText = null!;

    [Serialized]
    internal Text _ammoNotificationText = null!;

    /// <summary>Says where there is more, while the notice is shown.</summary>
    [Serialized]
    internal SceneObject _supplyHint = null!;

    [Serialized]
    internal Color _ammoColour;

    [Serialized]
    internal Color _lowAmmoColour;

    [Serialized]
    internal Color _noAmmoColour;

    /// <summary>The share of a full magazine below which the ammunition counts as low.</summary>
    [Serialized]
    internal float _lowAmmoPercentThreshold;

    [Inject]
    private LocalisationFacade _localisation = null!;

    private AmmoState _currentAmmoState;

    private enum AmmoState
    {
        Invalid = 0,
        Normal = 1,
        Low = 2,
        None = 3,
    }

    public override IEnumerable<IDisposable> BindInternal(Loadout.AmmoModel model) =>
        [
            model.AmmoInMagazine.BindToTextWithPooledString(_ammoInMagazineText),
            model.AmmoInInventory.BindToTextWithPooledString(
                static rounds => rounds == Unlimited ? "∞" : null,
                _ammoInInventoryText
            ),
            model.AmmoInMagazine.Subscribe(_ => UpdateAmmo(model)),
            model.AmmoInInventory.Subscribe(_ => UpdateAmmo(model)),
            model.IsActive.Subscribe(isActive =>
            {
                (_slot.IsInHand, _currentAmmoState) = (isActive, AmmoState.Invalid);
                UpdateAmmo(model);
            }),
        ];

    private void UpdateAmmo(Loadout.AmmoModel model)
    {
        var (magazine, reserve) = (model.AmmoInMagazine.Value, model.AmmoInInventory.Value);
        var state = reserve == Unlimited ? AmmoState.Normal : GetAmmoState(magazine + reserve, model.TotalMaxAmmo);
        _ammoInMagazineText.Color = ColourOf(GetAmmoState(magazine, model.MaxAmmoInMagazine));
        _ammoInInventoryText.Color = reserve == 0 ? _noAmmoColour : ColourOf(state);
        if (!model.IsActive.Value || state == _currentAmmoState)
        {
            return;
        }

        _currentAmmoState = state;
        _ammoNotificationText.Color = ColourOf(state);
        _supplyHint.IsActive = state is AmmoState.Low or AmmoState.None;
        _localisation.Localise(
            _ammoNotificationText,
            state switch
            {
                AmmoState.Low => LowAmmoText.Localise(),
                AmmoState.None => NoAmmoText.Localise(),
                _ => Localiser.Empty,
            }
        );
    }

    private AmmoState GetAmmoState(int ammo, int maxAmmo) =>
        ammo == 0 ? AmmoState.None
        : _lowAmmoPercentThreshold > (float)ammo / maxAmmo ? AmmoState.Low
        : AmmoState.Normal;

    private Color ColourOf(AmmoState state) =>
        state switch
        {
            AmmoState.None => _noAmmoColour,
            AmmoState.Low => _lowAmmoColour,
            _ => _ammoColour,
        };
}
