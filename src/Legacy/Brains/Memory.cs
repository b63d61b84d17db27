/*
 * Gives the agent its identity when the memory is constructed, for the brain to read.
 */
namespace Legacy.Brains;

/// <summary>What an agent knows.</summary>
public abstract class Memory(TeamAIDefs.Side inSide)
{
    public AI_ID AI_ID { get; } = new(inSide);

    public abstract void Initialize();

    public abstract void Release();
}
