namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>Pays for all the drilling that a safe still needs, and opens it.</summary>
public sealed class SkipDrillAndOpenSafeRequest : SkipDrillSafeRequest;

public sealed class SkipDrillAndOpenSafeResult : SkipDrillSafeResult
{
    /// <inheritdoc cref="OpenSafeResult.SafeDropResults"/>
    public Dictionary<string, int>? SafeDropResults { get; set; }
}
