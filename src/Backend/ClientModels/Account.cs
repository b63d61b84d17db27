/*
 * Defines requests about the signed-in player's account and their answers. Their paths begin with
 * "Client/" but not "Client/Login", so each goes out with the session ticket. The two whose names
 * begin with Get count as OnlyReads and may be sent again when no answer comes; the others may
 * not.
 */
namespace Backend.ClientModels;

[Operation("Client/GetAccountInfo")]
public sealed class GetAccountInfoRequest : IRequest<GetAccountInfoResult>
{
    public string? PlayFabId { get; set; }
    public string? TitleDisplayName { get; set; }
}

public sealed class GetAccountInfoResult
{
    public UserAccountInfo? AccountInfo { get; set; }
}

[Operation("Client/UpdateUserTitleDisplayName")]
public sealed class UpdateUserTitleDisplayNameRequest : IRequest<UpdateUserTitleDisplayNameResult>
{
    public string? DisplayName { get; set; }
}

public sealed class UpdateUserTitleDisplayNameResult
{
    public string? DisplayName { get; set; }
}

[Operation("Client/AddOrUpdateContactEmail")]
public sealed class AddOrUpdateContactEmailRequest : IRequest<EmptyResult>
{
    public string? EmailAddress { get; set; }
}

[Operation("Client/AndroidDevicePushNotificationRegistration")]
public sealed class AndroidDevicePushNotificationRegistrationRequest : IRequest<EmptyResult>
{
    public string? DeviceToken { get; set; }
    /// <summary>
    /// Null is left out of the JSON by WireJson, whereas false is written.
    /// </summary>
    public bool? SendPushNotificationConfirmation { get; set; }
    public string? ConfirmationMessage { get; set; }
}

[Operation("Client/GetChatAuthenticationToken")]
public sealed class GetChatAuthenticationTokenRequest : IRequest<GetChatAuthenticationTokenResult>
{
    public string? ChatApplicationId { get; set; }
}

public sealed class GetChatAuthenticationTokenResult
{
    /// <summary>
    /// ChatClient.Connect takes this, and ChatLine sends it as the bearer token.
    /// </summary>
    public string? ChatAuthenticationToken { get; set; }
}
