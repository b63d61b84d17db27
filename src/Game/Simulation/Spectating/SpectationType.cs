namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Why a player looks through a character.</summary>
public enum SpectationType
{
    /// <summary>The character is the player's own.</summary>
    Default = 0,
    Teammate = 1,
    Killer = 2,
}
