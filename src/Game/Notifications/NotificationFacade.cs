using Backend;
using Backend.ClientModels;
using Engine.Async;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.Notifications;

/// <summary>A service that can reach this device while the game does not run.</summary>
public interface IPushTokenSource
{
    /// <summary>The device's address with that service; it may change.</summary>
    event EventHandler<string> TokenReceived;
}

/// <summary>No desktop has such a service, so no token ever comes.</summary>
public sealed class NoPushTokenSource : IPushTokenSource
{
    public event EventHandler<string> TokenReceived
    {
        add { }
        remove { }
    }
}

/// <summary>Tells the backend where a push service reaches the player.</summary>
public sealed class NotificationFacade(PlayFabAsync playFabAsync, ILogger logger, IPushTokenSource source) : IDisposable
{
    public void EnableNotifications()
    {
        logger.LogTrace("Initializing Notifications");
        source.TokenReceived += AndroidTokenReceived;
    }

    public void Dispose() => source.TokenReceived -= AndroidTokenReceived;

    private void AndroidTokenReceived(object? sender, string token)
    {
        // Whoever has the token can send to the device, so the log only says that it came.
        logger.LogTrace("Received android push notification token");
        playFabAsync
            .WrapAsync<AndroidDevicePushNotificationRegistrationRequest, EmptyResult>(
                PlayFabClientAPI.AndroidDevicePushNotificationRegistration,
                new()
                {
                    DeviceToken = token,
                    SendPushNotificationConfirmation = true,
                    ConfirmationMessage = "Push notifications registered successfully",
                }
            )
            .Forget();
    }
}
