using Engine.Injection;
using Engine.Input;
using Engine.Mathematics;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation;

/// <summary>Aims by the turning of the gamepad, if the player wants that.</summary>
public sealed class GyroControl : Component
{
    private SettingsModel _settings = null!;
    private Quaternion _lastRotationInverse = Quaternion.Identity;
    private PitchYaw _turn;

    public bool HasGyro => Gyroscope.IsSupported;

    public bool GyroEnabled => HasGyro && Gyroscope.IsEnabled;

    private Gyroscope Gyroscope => Application.Input.Gyroscope;

    /// <summary>
    /// How far the device was turned in this frame. What is turned while nobody asks, as in a menu, is forgotten.
    /// </summary>
    public PitchYaw GetDeltaPitchYaw() => _turn;

    /// <summary>Takes the way the gamepad is held now as straight ahead.</summary>
    public void Calibrate() => _lastRotationInverse = Quaternion.Inverse(Gyroscope.Attitude);

    public void SetEnabled(bool on)
    {
        Gyroscope.IsEnabled = on;
        Calibrate();
    }

    protected override void Update()
    {
        if (!GyroEnabled)
        {
            _turn = default;
            return;
        }

        var angles = (_lastRotationInverse * Gyroscope.Attitude).EulerAngles;
        var sensitivity = _settings.FloatControlSettings;
        _turn = new PitchYaw(
            -Scalars.DeltaAngle(0, angles.X) * sensitivity.GyroScopeVerticalSensitivity.Value.Value,
            -Scalars.DeltaAngle(0, angles.Y) * sensitivity.GyroScopeHorizontalSensitivity.Value.Value
        );
        Calibrate();
    }

    protected override void OnDestroy() => Gyroscope.IsEnabled = false;

    [Inject]
    private void Inject(SettingsModel settings, ILogger logger)
    {
        _settings = settings;
        settings.ControlSettings.GyroscopeAssist.Value.Subscribe(SetEnabled).AddTo(this);
        logger.LogInformation(HasGyro ? "Device has gyro support" : "Device does not have gyro support");
    }
}
