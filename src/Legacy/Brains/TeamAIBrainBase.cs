namespace Legacy.Brains;

/// <summary>Thinks for all of one side.</summary>
public abstract class TeamAIBrainBase<T_Brain>(TeamAIDefs.Side inSide)
{
    public TeamAIDefs.Side Side { get; set; } = inSide;

    public abstract void Tick(List<T_Brain> inBrains, float inDeltaTime);
}
