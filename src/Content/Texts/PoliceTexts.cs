namespace Content.Texts;

/// <summary>What others are called where a player's name would stand. The keys are the officers' characters' ids.</summary>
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
        Add("CIVILIAN", "Civilian", "Civil", "Zivilist", "Civil", "Civil", "Гражданский", "平民", "民間人", "민간인");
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
        Add(
            "PlateOfficer",
            "Plated officer",
            "Policier blindé",
            "Gepanzerter Polizist",
            "Policía blindado",
            "Policial blindado",
            "Бронированный спецназовец",
            "重甲警察",
            "重装隊員",
            "중장갑 경관"
        );
        Add(
            "RoofMarksman",
            "Marksman",
            "Tireur d’élite",
            "Scharfschütze",
            "Tirador de élite",
            "Atirador de elite",
            "Снайпер",
            "狙击手",
            "狙撃手",
            "저격수"
        );
        Add("Guard", "Guard", "Garde", "Wachmann", "Guardia", "Guarda", "Охранник", "警卫", "警備員", "경비원");
        Add(
            "Bodyguard",
            "Bodyguard",
            "Garde du corps",
            "Leibwächter",
            "Guardaespaldas",
            "Guarda-costas",
            "Телохранитель",
            "保镖",
            "用心棒",
            "경호원"
        );
    }
}
