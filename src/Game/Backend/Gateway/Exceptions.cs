using Backend;
using Backend.CloudScriptModels;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>A cloud function ran and failed, or refused what it was asked.</summary>
public sealed class CloudFunctionException(string? functionName, FunctionExecutionError error)
    : Exception($"{functionName} failed: {error.Error}: {error.Message}")
{
    public FunctionExecutionError Error { get; } = error;
}

/// <summary>The backend is closed for maintenance; the boot's recovery starts the game anew.</summary>
public sealed class MaintenanceModeException(PlayFabError error) : Exception(error.GenerateErrorReport())
{
    public PlayFabError Error { get; } = error;
}

/// <summary>The sign-in with an outside account failed.</summary>
public class SocialAuthenticationException(string message, Exception? inner = null) : Exception(message, inner);

/// <summary>The player would not replace the identity that the account has.</summary>
public sealed class AccountLinkFailedException : Exception;

/// <summary>A save object that should be there is absent or empty.</summary>
public sealed class MissingEntityObjectException : Exception;
