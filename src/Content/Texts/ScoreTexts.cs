namespace Content.Texts;

/// <summary>The headers of the scoreboard's columns.</summary>
internal sealed class ScoreTexts : TextTable
{
    public ScoreTexts()
    {
        Add(
            "SCOREBOARD_HEADER_KILLS",
            "Kills",
            "Éliminations",
            "Abschüsse",
            "Bajas",
            "Abates",
            "Убийства",
            "击杀",
            "キル",
            "처치"
        );
        Add(
            "SCOREBOARD_HEADER_DEATHS",
            "Deaths",
            "Morts",
            "Tode",
            "Muertes",
            "Mortes",
            "Смерти",
            "死亡",
            "デス",
            "사망"
        );
    }
}
