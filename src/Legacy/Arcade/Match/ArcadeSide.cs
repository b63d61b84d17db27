using Legacy.Brains;
using static Legacy.Characters.PlayerDefs;

namespace Legacy.Arcade.Match;

public enum ArcadeSide
{
    None,
    Heisters,
    Enforcers,
}

public static class ArcadeSides
{
    public static ArcadeSide SideOf(this PlayerCharacter character) =>
        character switch
        {
            PlayerCharacter.Unknown => ArcadeSide.None,
            < PlayerCharacter.Harrick => ArcadeSide.Heisters,
            _ => ArcadeSide.Enforcers,
        };

    public static ArcadeSide Other(this ArcadeSide side) =>
        side == ArcadeSide.Heisters ? ArcadeSide.Enforcers : ArcadeSide.Heisters;

    /// <summary>The side as brains know it.</summary>
    public static TeamAIDefs.Side Team(this ArcadeSide side) =>
        side switch
        {
            ArcadeSide.Heisters => TeamAIDefs.Side.Team1,
            ArcadeSide.Enforcers => TeamAIDefs.Side.Team2,
            _ => TeamAIDefs.Side.Neutral,
        };
}
