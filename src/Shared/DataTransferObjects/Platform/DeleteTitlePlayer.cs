namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>Removes the caller's account for good.</summary>
public sealed class DeleteTitlePlayerRequest
{
    public string? PlayFabId { get; set; }
}

public sealed class DeleteTitlePlayerResult
{
    /// <summary>Null on success.</summary>
    public PlayFabError? Error { get; set; }
}
