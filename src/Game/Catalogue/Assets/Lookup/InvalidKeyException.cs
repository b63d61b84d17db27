namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>The asset lookup has no row for what was asked.</summary>
public sealed class InvalidKeyException(string message) : KeyNotFoundException(message);
