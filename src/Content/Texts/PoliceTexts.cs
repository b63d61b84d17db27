namespace Content.Texts;

/// <summary>What officers are called where a player's name would stand. The keys are their characters' ids.</summary>
internal sealed class PoliceTexts : TextTable
{
    public PoliceTexts()
    {
        Add(
            "PatrolOfficer",
            "Patrol officer",
            "Agent de police",
            "Streifenpolizist",
            "Agente de policía",
            "Policial",
            "Патрульный",
            "巡警",
            "巡査",
            "순찰 경관"
        );
        Add(
            "RiotOfficer",
            "Riot officer",
            "Policier antiémeute",
            "Bereitschaftspolizist",
            "Antidisturbios",
            "Policial de choque",
            "Спецназовец",
            "防暴警察",
            "機動隊員",
            "기동대원"
        );
    }
}
