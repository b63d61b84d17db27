namespace RadazUvodarIderezi.Scripts.PlayerSettings;

public sealed class BoolSettingPresenter : SwitchSettingPresenter<BoolSetting>;

public sealed class FireModeInternalSettingBoolPresenter : SwitchSettingPresenter<FireModeInternalBoolSetting>;
