namespace Content.Texts;

/// <summary>The steps in which a match loads its sounds and effects.</summary>
internal sealed class MatchSoundTexts : TextTable
{
    public MatchSoundTexts()
    {
        Add(
            "LOAD_UI_SOUNDS",
            "Loading sounds…",
            "Chargement des sons…",
            "Klänge werden geladen…",
            "Cargando sonidos…",
            "Carregando sons…",
            "Загрузка звуков…",
            "正在加载音效…",
            "サウンドを読み込み中…",
            "사운드 불러오는 중…"
        );
        Add(
            "LOAD_HITMARKER_SOUNDS",
            "Loading hit sounds…",
            "Chargement des sons d’impact…",
            "Trefferklänge werden geladen…",
            "Cargando sonidos de impacto…",
            "Carregando sons de acerto…",
            "Загрузка звуков попаданий…",
            "正在加载命中音效…",
            "ヒット音を読み込み中…",
            "명중 효과음 불러오는 중…"
        );
        Add(
            "LOAD_MATCH_SOUNDS",
            "Loading match sounds…",
            "Chargement des sons de la partie…",
            "Klänge der Partie werden geladen…",
            "Cargando sonidos de la partida…",
            "Carregando sons da partida…",
            "Загрузка звуков матча…",
            "正在加载对局音效…",
            "マッチの効果音を読み込み中…",
            "매치 효과음 불러오는 중…"
        );
        Add(
            "LOAD_OBJECTIVE_SOUNDS",
            "Tuning the radio…",
            "Réglage de la radio…",
            "Funk wird eingestellt…",
            "Sintonizando la radio…",
            "Sintonizando o rádio…",
            "Настройка рации…",
            "正在调试无线电…",
            "無線を調整中…",
            "무전기 맞추는 중…"
        );
        Add(
            "LOAD_MUSIC",
            "Loading music…",
            "Chargement de la musique…",
            "Musik wird geladen…",
            "Cargando música…",
            "Carregando música…",
            "Загрузка музыки…",
            "正在加载音乐…",
            "音楽を読み込み中…",
            "음악 불러오는 중…"
        );
        Add(
            "LOAD_PHYSICS_MATERIALS",
            "Loading surfaces",
            "Chargement des surfaces",
            "Oberflächen werden geladen",
            "Cargando superficies",
            "Carregando superfícies",
            "Загрузка поверхностей",
            "正在加载表面材质",
            "表面素材を読み込み中",
            "표면 재질 불러오는 중"
        );
        Add(
            "LOAD_DEFAULT_MATERIAL_CONFIG",
            "Loading the standard surface",
            "Chargement de la surface par défaut",
            "Standardoberfläche wird geladen",
            "Cargando la superficie estándar",
            "Carregando a superfície padrão",
            "Загрузка стандартной поверхности",
            "正在加载默认表面",
            "標準の表面を読み込み中",
            "기본 표면 불러오는 중"
        );
        Add(
            "LOAD_MATERIAL_CONFIG",
            "Loading a surface",
            "Chargement d’une surface",
            "Oberfläche wird geladen",
            "Cargando una superficie",
            "Carregando uma superfície",
            "Загрузка поверхности",
            "正在加载表面",
            "表面を読み込み中",
            "표면 불러오는 중"
        );
        Add(
            "LOAD_SOUNDS",
            "Packing the gear…",
            "Chargement des bruits de pas",
            "Schritte werden geladen",
            "Cargando pisadas",
            "Carregando passos",
            "Загрузка звуков шагов",
            "正在加载脚步声",
            "足音を読み込み中",
            "발소리 불러오는 중"
        );
        Add(
            "LOAD_PARTICLES",
            "Loading effects",
            "Chargement des effets",
            "Effekte werden geladen",
            "Cargando efectos",
            "Carregando efeitos",
            "Загрузка эффектов",
            "正在加载特效",
            "エフェクトを読み込み中",
            "효과 불러오는 중"
        );
    }
}
