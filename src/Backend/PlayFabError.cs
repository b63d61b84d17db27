/*
 * Holds what is known of a failed call and puts its code and message into one line.
 */
namespace Backend;

/// <summary>Why a call failed.</summary>
public sealed class PlayFabError
{
    public int HttpCode { get; set; }
    public PlayFabErrorCode Error { get; set; }
    public string? ErrorMessage { get; set; }

    /// <summary>
    /// Gives, for example, "WrongPrice: Too low". A code with no name in the enum shows as its
    /// number, and a null message leaves nothing after the colon.
    /// </summary>
    public string GenerateErrorReport() => $"{Error}: {ErrorMessage}";
}
