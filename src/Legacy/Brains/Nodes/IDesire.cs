namespace Legacy.Brains.Nodes;

/// <summary>Measures, with each tick, how much an agent wants what it stands for.</summary>
public interface IDesire : INode
{
    /// <summary>Above 0 it can win.</summary>
    int GetDesireAmount();

    void OnDesireWin();

    void OnDesireLost();
}
