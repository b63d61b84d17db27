namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Makes the boot's recovery quit instead of asking the player.</summary>
public sealed class ForceQuitException(string message) : Exception(message);

/// <summary>Makes the boot's recovery start the game anew, in this process.</summary>
public sealed class ForceRestartException(string message) : Exception(message);

/// <summary>The connection to a running match is lost.</summary>
public sealed class DisconnectedException() : Exception("The host has left, or the line to him is cut.");

public sealed class AuthenticationMismatchException(string expectedEntityId, string receivedEntityId)
    : Exception($"ExpectedEntityId: {expectedEntityId}, ReceivedEntityId: {receivedEntityId}")
{
    public string ExpectedEntityId { get; } = expectedEntityId;
    public string ReceivedEntityId { get; } = receivedEntityId;
}
