namespace Engine.Desktop;

/// <summary>Why the program cannot run, in words for the player: a wrong command line, no display, no driver.</summary>
public sealed class HostException(string message, Exception? cause = null) : Exception(message, cause);
