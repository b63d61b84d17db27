namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>A character through whose eyes a player can watch.</summary>
public sealed partial class Spectatable
{
    public sealed class Model;
}
