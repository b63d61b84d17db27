namespace Backend;

/// <summary>How an awaited call tells what the error callback would have been told.</summary>
public sealed class CallFailedException(PlayFabError error) : Exception(error.GenerateErrorReport())
{
    public PlayFabError Error { get; } = error;
}
