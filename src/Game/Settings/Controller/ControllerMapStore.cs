using Engine;
using Engine.Input;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>Keeps the gamepad's map with the account, and drops it when a gamepad of another model is plugged in.</summary>
public sealed class ControllerMapStore : IGamepadMapStore, IDisposable
{
    private readonly Application _application = Application.Current;
    private readonly InputPlayer _controls = Application.Current.Controls;
    private readonly ControllerMapModel _model;
    private readonly IPushGlobalEntityObjectModels _saves;
    private readonly ILogger _logger;
    private readonly IDisposable _subscription;

    public ControllerMapStore(GlobalModel globalModel, IPushGlobalEntityObjectModels saves, ILogger logger)
    {
        (_model, _saves, _logger) = (globalModel.ControllerMapModel, saves, logger);
        _controls.GamepadStore = this;
        _subscription = _model.Loaded.Subscribe(_ =>
        {
            JsonMap = _model.ControllerMap.Value;
            Load();
        });
    }

    public string? JsonMap { get; private set; }

    /// <summary>Another model has brought the defaults back, and the account does not know yet.</summary>
    public bool ControllerChanged { get; private set; }

    public void Load()
    {
        if (_controls.TryImport(JsonMap))
        {
            return;
        }

        _controls.LoadDefaultMaps(InputDevice.Gamepad);
        if (!string.IsNullOrEmpty(JsonMap))
        {
            _logger.LogWarning("Couldn't change the controller map.");
        }
    }

    public void Save()
    {
        // Without a gamepad the text would name no model, and the player's own would count as another.
        if (!_application.Input.Gamepads.IsEmpty)
        {
            JsonMap = _controls.Export(_controls.GamepadMap);
        }

        ControllerChanged = false;
        _model.SetControllerMap(JsonMap);
        _saves.PushGlobalEntityObjectModels(_model);
    }

    public void SaveIfControllerChanged()
    {
        if (ControllerChanged)
        {
            Save();
        }
    }

    public void OnControllerConnected(Gamepad gamepad)
    {
        // A second device, such as a wheel that is always plugged in, takes nothing from the one that is in use.
        if (string.IsNullOrEmpty(JsonMap) || IsAnyConnectedOf(StoredHardware(JsonMap)))
        {
            return;
        }

        _controls.LoadDefaultMaps(InputDevice.Gamepad);
        (JsonMap, ControllerChanged) = (_controls.Export(_controls.GamepadMap), true);
    }

    public void Dispose()
    {
        _subscription.Dispose();
        _controls.GamepadStore = null;
        _controls.LoadDefaultMaps(InputDevice.Gamepad);
    }

    private bool IsAnyConnectedOf(string? hardware) =>
        _application.Input.Gamepads.ToArray().Any(gamepad => gamepad.HardwareGuid.ToString() == hardware);

    private static string? StoredHardware(string json)
    {
        try
        {
            return JObject.Parse(json)["hardwareGuid"]?.ToString();
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
