/*
 * Carries the graphics settings over to the engine's window, device and rendering quality. Inject
 * subscribes the setters for anti-aliasing, frame rate and anisotropic filtering, and Dispose ends
 * those three subscriptions. The quality level goes another way: ReactToQualityLevelSettingChanges
 * hands its subscription to the caller, who must dispose it, and each value runs
 * ApplyQualityLevel, which asks CheckGraphicsSetting for the level. That check may wait for the
 * player's answer to a popup, so the level can change well after the setting did.
 */
using System.Reactive.Disposables;
using Engine;
using Engine.Async;
using Engine.Device;
using Engine.Injection;
using Engine.Rendering;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using static RadazUvodarIderezi.Scripts.PlayerSettings.GraphicsEnumSettings;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>Keeps the picture as the graphics settings say, and warns once where the card is too small for them.</summary>
public sealed class GraphicsSetter(GlobalModel globalModel, AsyncPopupUtils popups) : IDisposable
{
    /// <summary>A device with less graphics memory than this, in megabytes, counts as weak.</summary>
    public const int LowGraphicsMemoryConsideration = 2048;
    /// <summary>
    /// A nonzero number under this key in the machine's preferences stops PrefersLowTo from asking
    /// again.
    /// </summary>
    public const string ShownLowEndDevicePopupPrefsKey = "ShownLowEndDevicePopup";

    private readonly Application _application = Application.Current;
    private readonly GraphicsSettingsModel _settings = globalModel.SettingsModel.GraphicsSettings;
    private readonly CompositeDisposable _subscriptions = [];

    [Inject]
    public void Inject()
    {
        _subscriptions.Add(_settings.AntiAliasingSetting.Value.Subscribe(SetAntiAliasingLevel));
        _subscriptions.Add(_settings.FpsSettings.Value.Subscribe(SetFPSLimit));
        _subscriptions.Add(_settings.AnsiotropicSetting.Value.Subscribe(SetAnisotropicLevels));
    }

    /// <summary>Applies the quality level now and at each change, until the result is disposed.</summary>
    public IDisposable ReactToQualityLevelSettingChanges(int minPixelLights) =>
        _settings.GraphicsSettingsV2.Value.Subscribe(_ => ApplyQualityLevel(minPixelLights).Forget());

    /// <summary>The quality level to use, which becomes the setting if it is another.</summary>
    public async Task<int> CheckGraphicsSetting(bool newUser)
    {
        var setting = _settings.GraphicsSettingsV2.Value;
        // A stored number outside Low to High is brought to the nearer end for the engine, but the
        // setting itself keeps it.
        var level = (GraphicSetting)Math.Clamp(setting.Value, (int)GraphicSetting.Low, (int)GraphicSetting.High);
        // Only the fall to Low is written back. Where that changes the setting, subscribers run
        // again, and that second pass ends without a popup because PrefersLowTo returns at once
        // for Low.
        return newUser || await PrefersLowTo(level) ? setting.Value = (int)GraphicSetting.Low : (int)level;
    }

    public void SetFPSLimit(int index)
    {
        var limit = (FpsSetting)index;
        // The index comes from a setting and may match no member; the window and frame rate then
        // stay as they are.
        if (!Enum.IsDefined(limit))
        {
            return;
        }

        // FPSUnlimited alone stops the wait for the display. It has no arm in the switch below, so
        // its target is null, as is that of another defined member without a number there.
        _application.Window.WaitsForDisplay = limit != FpsSetting.FPSUnlimited;
        _application.Device.TargetFrameRate = limit switch
        {
            FpsSetting.FPS30 => 30,
            FpsSetting.FPS45 => 45,
            FpsSetting.FPS60 => 60,
            FpsSetting.FPS90 => 90,
            _ => null,
        };
    }

    public void SetAntiAliasingLevel(int index)
    {
        var quality = _application.Rendering.Quality;
        // An index without an arm assigns the present value to itself, so it changes nothing.
        quality.Multisampling = (AntiAliasingSetting)index switch
        {
            AntiAliasingSetting.Off => 0,
            AntiAliasingSetting.Times2 => 2,
            AntiAliasingSetting.Times4 => 4,
            _ => quality.Multisampling,
        };
    }

    public void SetAnisotropicLevels(bool isOn) => _application.Rendering.Quality.IsAnisotropic = isOn;

    public void Dispose() => _subscriptions.Dispose();

    private async Task ApplyQualityLevel(int pixelLights)
    {
        var quality = _application.Rendering.Quality;
        // The pixel lights wait for this too: while the popup is open, both keep their former
        // values.
        quality.Level = (QualityLevel)await CheckGraphicsSetting(newUser: false);
        quality.PixelLights = pixelLights;
    }

    private async Task<bool> PrefersLowTo(GraphicSetting level)
    {
        var preferences = _application.Preferences;
        // Low leaves nothing lower to offer, and a device that does not report its memory is not
        // asked about. The limit itself still counts as weak: 2048 leads to the question, 2049
        // does not.
        if (
            level == GraphicSetting.Low
            || _application.Device.GraphicsMemoryMegabytes is null or > LowGraphicsMemoryConsideration
            || preferences.GetInt(ShownLowEndDevicePopupPrefsKey) != 0
        )
        {
            return false;
        }

        var question = new AsyncPopupConfig(
            "LOW_END_DEVICE_TITLE".Localise(),
            "LOW_END_DEVICE_DESCRIPTION".Localise(),
            [(ButtonType.Cancel, nameof(GraphicSetting.Low)), (ButtonType.Confirm, level.ToString())]
        );
        if (await popups.ShowChoicePopup(question))
        {
            return true;
        }

        // Stored only when the player keeps the level. After a switch to Low the key stays unset,
        // so choosing a higher level later brings the question back.
        preferences.SetInt(ShownLowEndDevicePopupPrefsKey, 1);
        preferences.Save();
        return false;
    }
}
