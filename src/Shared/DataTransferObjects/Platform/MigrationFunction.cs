namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>An operator's request to bring an account's stored items up to date.</summary>
public sealed class MigrationFunctionRequest : ISecureRequest
{
    public string? DeveloperSecretKey { get; set; }
}

public sealed class MigrationFunctionResult;
