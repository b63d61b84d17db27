namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>The support desk, if the global scope has one.</summary>
public interface ISupportLinks
{
    /// <summary>The address of a request with the player's details filled in, or null if there is no desk.</summary>
    string? BuildUrl(string? sessionId, string? subject);
}
