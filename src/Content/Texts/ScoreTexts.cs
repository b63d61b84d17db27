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
            "SCOREBOARD_LOOT",
            "${0:N0}K",
            "{0:N0}K $",
            "{0:N0}K $",
            "{0:N0}K $",
            "${0:N0}K",
            "{0:N0}K $",
            "${0:N0}K",
            "${0:N0}K",
            "${0:N0}K"
        );
        Add(
            "SCOREBOARD_HEADER_SECURED",
            "Secured",
            "Rapporté",
            "Gesichert",
            "Asegurado",
            "Garantido",
            "Добыто",
            "带回",
            "確保",
            "확보"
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
        Add("SCOREBOARD_HEADER_RATIO", "K/D", "É/M", "A/T", "B/M", "A/M", "У/С", "KD比", "K/D", "K/D");
        Same("SCOREBOARD_RATIO", "{0:0.00}");
        Add(
            "SCOREBOARD_HEADER_DOWNS",
            "Downed",
            "À terre",
            "Am Boden",
            "Caídas",
            "Quedas",
            "Падения",
            "倒地",
            "ダウン",
            "쓰러짐"
        );
        Add(
            "SCOREBOARD_HEADER_REVIVES",
            "Revived",
            "Relevés",
            "Geholfen",
            "Auxilios",
            "Socorros",
            "Спасения",
            "救援",
            "蘇生",
            "부활"
        );
        Add(
            "SCOREBOARD_HEADER_CIVILIANS",
            "Civilians",
            "Civils",
            "Zivilisten",
            "Civiles",
            "Civis",
            "Мирные",
            "平民",
            "民間人",
            "민간인"
        );
    }
}
