namespace Legacy.Brains;

public static class TeamAIDefs
{
    private static readonly Side[] Monsters = [Side.Zombies, Side.Soldiers, Side.Androids, Side.Drones];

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

    /// <summary>Monsters are enemies of each other. The players of the first team are theirs only from the other side.</summary>
    public static IReadOnlyList<Side> GetEnemiesOfSide(Side inSide) =>
        inSide switch
        {
            Side.Team1 or Side.Team1AI or Side.Team1SoloAI => [Side.Team2, Side.Team2AI, Side.Team2SoloAI, .. Monsters],
            Side.Team2 or Side.Team2AI or Side.Team2SoloAI => [Side.Team1, Side.Team1AI, Side.Team1SoloAI, .. Monsters],
            Side.Neutral => Monsters,
            _ when Monsters.Contains(inSide) =>
            [
                Side.Team2,
                Side.Team1AI,
                Side.Team1SoloAI,
                Side.Team2AI,
                Side.Team2SoloAI,
                .. Monsters.Where(side => side != inSide),
            ],
            _ => throw new ArgumentOutOfRangeException(nameof(inSide)),
        };

    /// <summary>None for all who fight alone.</summary>
    public static IReadOnlyList<Side> GetFriendliesOfSide(Side inSide) =>
        inSide switch
        {
            Side.Team1 or Side.Team1AI => [Side.Team1, Side.Team1AI],
            Side.Team2 or Side.Team2AI => [Side.Team2, Side.Team2AI],
            _ => [],
        };
}
