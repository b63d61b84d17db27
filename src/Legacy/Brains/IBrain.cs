namespace Legacy.Brains;

/// <summary>An agent's brain as the game knows it. The flags are the game's own.</summary>
public interface IBrain
{
    bool IsActive { get; }
    bool IsValid { get; }

    AI_ID GetID();
}
