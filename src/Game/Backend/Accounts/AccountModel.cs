namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>An account as the player sees it when choosing between two.</summary>
public sealed class AccountModel(PlayerProfileModel playerProfileModel, AuthMethod[] linkedAuthMethods)
{
    public PlayerProfileModel PlayerProfileModel { get; } = playerProfileModel;
    public AuthMethod[] LinkedAuthMethods { get; } = linkedAuthMethods;
}
