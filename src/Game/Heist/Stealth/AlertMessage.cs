using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>What the crew is told when its owner calls the police.</summary>
public sealed class AlertMessage : NetworkBehaviour
{
    public const string DefaultAlertMessage = "ALERT_MESSAGE_DEFAULT";

    /// <summary>A text key.</summary>
    [Serialized]
    internal string _alertMessage = DefaultAlertMessage;

    public LocalisationKey GetAlertMessage() => _alertMessage;
}

/// <summary>Announces that the police are called. The HUD sets it in the match's locator.</summary>
public interface IAlarmBanner
{
    void ShowPoliceAlerted(LocalisationKey message);
}
