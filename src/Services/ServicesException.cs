namespace Services;

/// <summary>Why the services cannot start, in words for whoever started them.</summary>
public sealed class ServicesException(string message, Exception? cause = null) : Exception(message, cause);
