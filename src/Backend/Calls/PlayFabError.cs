namespace Backend;

/// <summary>Why a call failed.</summary>
public sealed class PlayFabError
{
    /// <summary>The operation's path, such as "Client/GetUserInventory".</summary>
    public string? ApiEndpoint { get; set; }

    /// <summary>0 if no answer came.</summary>
    public int HttpCode { get; set; }
    public PlayFabErrorCode Error { get; set; }
    public string? ErrorMessage { get; set; }

    /// <summary>What the caller gave along with the request.</summary>
    public object? CustomData { get; set; }

    public string GenerateErrorReport() =>
        ApiEndpoint is null ? $"{Error}: {ErrorMessage}" : $"/{ApiEndpoint}: {Error}: {ErrorMessage}";
}
