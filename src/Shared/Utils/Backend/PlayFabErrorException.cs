namespace RadazUvodarIderezi.Shared.Utils;

/// <summary>The backend refused a call, or could not be reached.</summary>
public sealed class PlayFabErrorException(PlayFabError error) : Exception(error.GenerateErrorReport())
{
    public PlayFabError Error { get; } = error;
}
