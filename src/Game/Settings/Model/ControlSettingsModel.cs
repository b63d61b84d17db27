/*
 * Holds the on/off control options and the small input curve, which SettingsModel finds by
 * reflection and numbers in the order they are declared.
 */
namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>
/// Each public property without JsonIgnore must be an ISetting, or the cast in SettingsModel.Inject
/// throws.
/// </summary>
public sealed class ControlSettingsModel
{
    public BoolSetting AimAssistEnabled { get; } = new() { NameKey = "AIM_ASSIST" };
    public BoolSetting SprintReloadCancel { get; } = new() { NameKey = "SPRINT_RELOAD_CANCEL" };
    public BoolSetting FastTurn { get; } = new() { NameKey = "FAST_TURN" };
    public BoolSetting InvertLookEnabled { get; } = new() { NameKey = "INVERT_LOOK" };
    public BoolSetting GyroscopeAssist { get; } = new() { NameKey = "GYROSCOPE_ASSIST", NeedsGyroscope = true };
    public EnumSetting ImproveSmallInputV1 { get; } =
        new()
        {
            NameKey = "SMALL_INPUT_SENSITIVITY_CURVE",
            NeedsTouchScreen = true,
            Enumerable = GenericEnumSettings.GeneralSetting.Low,
        };
}
