namespace Services;

/// <summary>Ends a call with a documented error. All that the call has changed is taken back.</summary>
public sealed class Refusal(PlayFabErrorCode code, string message) : Exception(message)
{
    public PlayFabErrorCode Code { get; } = code;

    public static Refusal Invalid(string message) => new(PlayFabErrorCode.InvalidParams, message);

    public static Refusal Forbidden(string message) => new(PlayFabErrorCode.NotAuthorized, message);

    /// <summary>The text, if it is there and of a length within the bounds.</summary>
    public static string UnlessText(string? text, string name, int longest, int shortest = 1) =>
        text is not null && text.Length >= shortest && text.Length <= longest
            ? text
            : throw Invalid($"{name} must have {shortest} to {longest} characters.");
}
