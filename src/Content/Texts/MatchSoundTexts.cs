namespace Content.Texts;

/// <summary>The steps in which a match loads its sounds.</summary>
internal sealed class MatchSoundTexts : TextTable
{
    public MatchSoundTexts()
    {
        Add(
            "LOAD_UI_SOUNDS",
            "Loading sounds",
            "Chargement des sons",
            "Klänge werden geladen",
            "Cargando sonidos",
            "Carregando sons",
            "Загрузка звуков",
            "正在加载音效",
            "サウンドを読み込み中",
            "사운드 불러오는 중"
        );
        Add(
            "LOAD_HITMARKER_SOUNDS",
            "Loading hit sounds",
            "Chargement des sons d’impact",
            "Trefferklänge werden geladen",
            "Cargando sonidos de impacto",
            "Carregando sons de acerto",
            "Загрузка звуков попаданий",
            "正在加载命中音效",
            "ヒット音を読み込み中",
            "명중 효과음 불러오는 중"
        );
        Add(
            "LOAD_MATCH_SOUNDS",
            "Loading match sounds",
            "Chargement des sons de la partie",
            "Klänge der Partie werden geladen",
            "Cargando sonidos de la partida",
            "Carregando sons da partida",
            "Загрузка звуков матча",
            "正在加载对局音效",
            "マッチの効果音を読み込み中",
            "매치 효과음 불러오는 중"
        );
        Add(
            "LOAD_OBJECTIVE_SOUNDS",
            "Tuning the radio",
            "Réglage de la radio",
            "Funk wird eingestellt",
            "Sintonizando la radio",
            "Sintonizando o rádio",
            "Настройка рации",
            "正在调试无线电",
            "無線を調整中",
            "무전기 맞추는 중"
        );
        Add(
            "LOAD_MUSIC",
            "Loading music",
            "Chargement de la musique",
            "Musik wird geladen",
            "Cargando música",
            "Carregando música",
            "Загрузка музыки",
            "正在加载音乐",
            "音楽を読み込み中",
            "음악 불러오는 중"
        );
    }
}
