namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>True for auto-fire, false for the advanced mode.</summary>
public sealed class FireModeSetting : Setting<bool>;

/// <summary>A switch that belongs to one of the fire modes.</summary>
public sealed class FireModeInternalBoolSetting : SwitchSetting;
