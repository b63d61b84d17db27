namespace Engine.Content;

/// <summary>Content that cannot be stored, found or read. The message names what is wrong and where.</summary>
public class ContentException(string message, Exception? cause = null) : Exception(message, cause);
