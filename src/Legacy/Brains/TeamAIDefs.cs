namespace Legacy.Brains;

public static class TeamAIDefs
{
    /// <summary>The sides that an agent can belong to.</summary>
    public enum Side
    {
        Team1 = 0,
        Team2 = 1,
        Team1AI = 2,
        Team1SoloAI = 3,
        Team2AI = 4,
        Team2SoloAI = 5,
        Neutral = 6,
        Zombies = 7,
        Soldiers = 8,
        Androids = 9,
        Drones = 10,
    }
}
