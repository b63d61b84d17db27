/*
 * Describes a player's account and the identities linked to it. Each kind of identity has a small
 * object of its own, which is null when the answer holds none, so test the object before reading
 * the id inside. What belongs to the title, such as the display name, is kept apart in
 * UserTitleInfo.
 */
namespace Backend.ClientModels;

/// <summary>An account. Its identities are shown to its owner only.</summary>
public sealed class UserAccountInfo
{
    public string? PlayFabId { get; set; }
    public DateTime Created { get; set; }
    public UserTitleInfo? TitleInfo { get; set; }
    public UserAndroidDeviceInfo? AndroidDeviceInfo { get; set; }
    public UserIosDeviceInfo? IosDeviceInfo { get; set; }
    public UserCustomIdInfo? CustomIdInfo { get; set; }
    public UserGoogleInfo? GoogleInfo { get; set; }
    public UserAppleIdInfo? AppleAccountInfo { get; set; }
}

public sealed class UserTitleInfo
{
    public string? DisplayName { get; set; }
    public EntityKey? TitlePlayerAccount { get; set; }
    /// <summary>
    /// Separate from Created on UserAccountInfo: one dates the account, the other the player's
    /// entry in this title.
    /// </summary>
    public DateTime Created { get; set; }
    public DateTime? LastLogin { get; set; }
}

public sealed class UserAndroidDeviceInfo
{
    public string? AndroidDeviceId { get; set; }
}

public sealed class UserIosDeviceInfo
{
    public string? IosDeviceId { get; set; }
}

public sealed class UserCustomIdInfo
{
    public string? CustomId { get; set; }
}

public sealed class UserGoogleInfo
{
    public string? GoogleId { get; set; }
}

public sealed class UserAppleIdInfo
{
    public string? AppleSubjectId { get; set; }
}
