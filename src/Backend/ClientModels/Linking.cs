/*
 * Defines requests that link a device or an outside account to the signed-in player, or unlink it.
 * All answer EmptyResult, so success itself is the only news. No path has a reading verb, so
 * OnlyReads is false for each of them.
 */
namespace Backend.ClientModels;

[Operation("Client/LinkAndroidDeviceID")]
public sealed class LinkAndroidDeviceIDRequest : IRequest<EmptyResult>
{
    public string? AndroidDeviceId { get; set; }
    public string? AndroidDevice { get; set; }
    public bool? ForceLink { get; set; }
}

[Operation("Client/LinkGoogleAccount")]
public sealed class LinkGoogleAccountRequest : IRequest<EmptyResult>
{
    public string? ServerAuthCode { get; set; }
    public bool? ForceLink { get; set; }
}

[Operation("Client/LinkApple")]
public sealed class LinkAppleRequest : IRequest<EmptyResult>
{
    public string? IdentityToken { get; set; }
    public bool? ForceLink { get; set; }
}

/// <summary>
/// Without members it is written as an empty object, so it names no device.
/// </summary>
[Operation("Client/UnlinkAndroidDeviceID")]
public sealed class UnlinkAndroidDeviceIDRequest : IRequest<EmptyResult>;

[Operation("Client/UnlinkIOSDeviceID")]
public sealed class UnlinkIOSDeviceIDRequest : IRequest<EmptyResult>;

[Operation("Client/UnlinkCustomID")]
public sealed class UnlinkCustomIDRequest : IRequest<EmptyResult>;

[Operation("Client/UnlinkGoogleAccount")]
public sealed class UnlinkGoogleAccountRequest : IRequest<EmptyResult>;

[Operation("Client/UnlinkApple")]
public sealed class UnlinkAppleRequest : IRequest<EmptyResult>;
