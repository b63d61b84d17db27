/*
 * Fills a lookup table for the settings screen: section headings, option labels, explanatory
 * notes, value formats and language names, each stored under a string key. The constructor does
 * the work, once per instance. Add takes a key and nine texts by position, in the order English,
 * French, German, Spanish, Portuguese, Russian, Simplified Chinese, Japanese, Korean. Same takes
 * one text where the languages need no separate wording. Position alone ties a text to its
 * language, so a swapped pair compiles and shows up only on screen.
 */
namespace Content.Texts;

internal sealed class SettingsScreenTexts : TextTable
{
    /// <summary>
    /// Keys are plain strings that nothing here checks against their users, so renaming one means
    /// changing every place that asks for it. Keys beginning SETTINGS_ are headings, while SETTING_
    /// in the singular marks how a value is written.
    /// </summary>
    public SettingsScreenTexts()
    {
        Add(
            "SETTINGS_PICTURE",
            "Graphics",
            "Graphismes",
            "Grafik",
            "Gráficos",
            "Gráficos",
            "Графика",
            "画面",
            "グラフィック",
            "그래픽"
        );
        Add("SETTINGS_SOUND", "Sound", "Son", "Ton", "Sonido", "Som", "Звук", "声音", "サウンド", "사운드");
        // Chinese and Japanese share the same characters here, as Spanish and Portuguese share a
        // word for graphics above. The repeats are real entries and must stay, because dropping
        // one would shift the later languages by a place.
        Add(
            "SETTINGS_VOLUME",
            "Volume",
            "Volume",
            "Lautstärke",
            "Volumen",
            "Volume",
            "Громкость",
            "音量",
            "音量",
            "음량"
        );
        Add(
            "SETTINGS_AIMING",
            "Aiming",
            "Visée",
            "Zielen",
            "Puntería",
            "Mira",
            "Прицеливание",
            "瞄准",
            "エイム",
            "조준"
        );
        // Handling means the controls, as the German and Russian words show, not how a weapon or
        // vehicle behaves. A new translation should follow that sense.
        Add(
            "SETTINGS_HANDLING",
            "Handling",
            "Maniement",
            "Steuerung",
            "Manejo",
            "Jogabilidade",
            "Управление",
            "操作",
            "操作",
            "조작"
        );
        Add(
            "SETTINGS_KEYBOARD",
            "Keyboard and mouse",
            "Clavier et souris",
            "Tastatur & Maus",
            "Teclado y ratón",
            "Teclado e mouse",
            "Клавиатура",
            "键盘和鼠标",
            "キーボードとマウス",
            "키보드와 마우스"
        );
        Add(
            "SETTINGS_GAMEPAD",
            "Gamepad",
            "Manette",
            "Controller",
            "Mando",
            "Controle",
            "Геймпад",
            "手柄",
            "コントローラー",
            "게임패드"
        );
        Add("SETTINGS_GENERAL", "General", "Général", "Allgemein", "General", "Geral", "Общие", "通用", "一般", "일반");
        // On and Off are the two displayed values of a yes-or-no option, so they must be reworded
        // as a pair. Spanish answers with Sí and No where the others say switched on or off.
        Add("SETTING_TRUE", "On", "Activé", "An", "Sí", "Ligado", "Вкл.", "开", "オン", "켜기");
        Add("SETTING_FALSE", "Off", "Désactivé", "Aus", "No", "Desligado", "Выкл.", "关", "オフ", "끄기");
        // P0 multiplies by 100 and rounds to a whole number, so the caller passes a fraction: 0.75
        // shows as 75 percent, while 75 would show as 7,500 percent.
        Same("SETTING_PERCENTAGE", "{0:P0}");
        // The number is only rounded, not scaled, so it must already be in degrees: 89.6 becomes
        // 90°.
        Same("SETTING_DEGREES", "{0:0}°");
        Add(
            "LICENCES",
            "Licences",
            "Licences",
            "Lizenzen",
            "Licencias",
            "Licenças",
            "Лицензии",
            "许可证",
            "ライセンス",
            "라이선스"
        );
        // Keys ending in _NOTE hold the longer explanation of the entry whose key they extend,
        // here LICENCES. Change the two together so that label and note still agree.
        Add(
            "LICENCES_NOTE",
            "Work by others that this game uses",
            "Le travail sur lequel repose le jeu",
            "Wessen Arbeit in diesem Spiel steckt",
            "El trabajo ajeno que usa el juego",
            "O trabalho de terceiros que o jogo usa",
            "На чьём труде стоит игра",
            "本游戏所用他人成果",
            "このゲームを支える人々の仕事",
            "게임이 기대고 있는 작업들"
        );
        // This is a verb, the action that opens the licences, so translations use a form fit for a
        // button rather than a noun.
        Add("LICENCES_OPEN", "Read", "Lire", "Lesen", "Leer", "Ler", "Читать", "阅读", "読む", "읽기");
        Add("LANGUAGE", "Language", "Langue", "Sprache", "Idioma", "Idioma", "Язык", "语言", "言語", "언어");
        // Each language is named in its own words and script, whatever language is in use, so that
        // someone facing a screen they can't read can still find theirs. That is why these go
        // through Same and must not be translated.
        Same("ENGLISH_KEY", "English");
        Same("FRENCH_KEY", "Français");
        Same("GERMAN_KEY", "Deutsch");
        Same("SPANISH_KEY", "Español");
        Same("PORTUGUESE_KEY", "Português");
        Same("RUSSIAN_KEY", "Русский");
        // The name says Simplified Chinese, which matches the script used in the seventh text of
        // the entries here. Traditional script would need its own wording, not just another name.
        Same("CHINESE_KEY", "简体中文");
        Same("JAPANESE_KEY", "日本語");
        Same("KOREAN_KEY", "한국어");
        // The key is general but the text promises one event, a safe being drilled. If the option
        // comes to cover other notices, all nine texts need rewording.
        Add(
            "NOTIFICATIONS",
            "Notify me when a safe is drilled",
            "Me prévenir quand un coffre est percé",
            "Benachrichtigen, wenn ein Tresor offen ist",
            "Avisar cuando se taladre una caja",
            "Avisar quando um cofre for perfurado",
            "Уведомлять, когда сейф просверлен",
            "保险箱钻开时提醒我",
            "金庫のドリル完了を知らせる",
            "금고 드릴이 끝나면 알림"
        );
        Add(
            "PROFANITY_FILTER",
            "Profanity filter",
            "Filtre de grossièretés",
            "Schimpfwortfilter",
            "Filtro de palabrotas",
            "Filtro de palavrões",
            "Фильтр брани",
            "脏话过滤",
            "不適切な言葉のフィルター",
            "비속어 필터"
        );
        // The note names two places, chat and player names. It has to change if the filter's reach
        // does.
        Add(
            "PROFANITY_FILTER_NOTE",
            "Hides foul language in chat and in names",
            "Masque les grossièretés dans le chat et les noms",
            "Verbirgt Schimpfwörter im Chat und in Namen",
            "Oculta las palabrotas del chat y de los nombres",
            "Oculta palavrões no chat e nos nomes",
            "Скрывает брань в чате и в именах",
            "屏蔽聊天和昵称中的脏话",
            "チャットや名前の不適切な言葉を伏せます",
            "채팅과 이름의 비속어를 가립니다"
        );
        Add(
            "DOWNLOAD_OVER_CELLULAR",
            "Download over mobile data",
            "Télécharger via les données mobiles",
            "Über mobile Daten laden",
            "Descargar con datos móviles",
            "Baixar com dados móveis",
            "Загрузка по мобильной сети",
            "使用移动数据下载",
            "モバイル通信でダウンロード",
            "모바일 데이터로 다운로드"
        );
        // Overall volume shares its word with the General heading in French, Spanish and
        // Portuguese, but Russian uses a feminine form here to agree with its word for volume and
        // a plural there. The two entries therefore can't be merged.
        Add("MASTER_VOLUME", "Overall", "Général", "Gesamt", "General", "Geral", "Общая", "总音量", "全体", "전체");
        Add("SFX_VOLUME", "Effects", "Effets", "Effekte", "Efectos", "Efeitos", "Эффекты", "音效", "効果音", "효과음");
        // Tells the player which sounds the effects slider covers. Menu sounds, music and voices
        // have entries of their own, so they are left out of this list.
        Add(
            "SFX_VOLUME_NOTE",
            "Shots, footsteps and the city",
            "Tirs, pas et bruits de la ville",
            "Schüsse, Schritte und die Stadt",
            "Disparos, pasos y la ciudad",
            "Tiros, passos e a cidade",
            "Выстрелы, шаги и шум города",
            "枪声、脚步声和城市环境音",
            "銃声、足音、街の音",
            "총성, 발소리, 도시의 소리"
        );
        Add("MENU_VOLUME", "Menus", "Menus", "Menüs", "Menús", "Menus", "Меню", "菜单", "メニュー", "메뉴");
        Add("MUSIC_VOLUME", "Music", "Musique", "Musik", "Música", "Música", "Музыка", "音乐", "音楽", "음악");
        Add("DIALOGUE_VOLUME", "Voices", "Voix", "Stimmen", "Voces", "Vozes", "Голоса", "语音", "ボイス", "음성");
    }
}
