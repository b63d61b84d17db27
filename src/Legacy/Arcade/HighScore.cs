namespace Legacy.Arcade;

/// <summary>An entry of the high-score machine, which writes it by its fields.</summary>
public sealed class HighScore
{
    public string Name = "";
    public int Points;
}
