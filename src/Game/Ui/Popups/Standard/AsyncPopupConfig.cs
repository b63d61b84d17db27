using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

public enum ButtonType
{
    Confirm = 0,
    Cancel = 1,
    Secondary = 2,
    Auth = 3,
}

/// <summary>A choice popup, for callers that know kinds of buttons and not their templates.</summary>
public readonly record struct AsyncPopupConfig(
    ILocaliser TitleLocaliser,
    ILocaliser DescriptionLocaliser,
    (ButtonType Type, LocalisationKey Key)[] ButtonConfigs
);
