namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>The chat did not take a message, mostly for want of a connection. It will not be sent later.</summary>
public sealed class SendMessageException : Exception;
