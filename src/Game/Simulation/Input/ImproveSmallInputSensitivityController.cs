using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using static RadazUvodarIderezi.Scripts.PlayerSettings.GenericEnumSettings;
using static RadazUvodarIderezi.Scripts.Simulation.InputActionId.CustomController.PlayerController0;

namespace RadazUvodarIderezi.Scripts.Simulation;

/// <summary>Gives the on-screen look pad the response curve that the player has chosen.</summary>
public sealed class ImproveSmallInputSensitivityController : Component
{
    /// <summary>By how much a swipe counts, for the degrees that it would turn the view by in one frame.</summary>
    [Serialized]
    internal GenericDictionary<GeneralSetting, Curve> _sensitivityCurves = new();

    [Inject]
    private SettingsModel _settings = null!;

    protected override void Start() =>
        _settings.ControlSettings.ImproveSmallInputV1.Value.Subscribe(SwitchSensitivityCurve).AddTo(this);

    private void SwitchSensitivityCurve(int value)
    {
        _sensitivityCurves.TryGetValue((GeneralSetting)value, out var curve);
        Application.Controls.OnScreen.SetSensitivity(Axis.LookX, curve);
        Application.Controls.OnScreen.SetSensitivity(Axis.LookY, curve);
    }
}
