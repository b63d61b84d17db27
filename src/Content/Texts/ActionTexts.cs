/*
 * Gives the bindable controls their names in nine languages, as rows in the list inherited from
 * TextTable. LanguageFiles finds the class by reflection, runs its constructor and sorts the rows
 * by key together with those of the other tables. The keys then go into one file and the texts of
 * a language into another, and the two are matched by line position. So the order of the calls
 * here does not shape the baked files, but the order of the texts within a call does, since it
 * decides the language.
 */
namespace Content.Texts;

/// <summary>The names of what a key or a button can be bound to.</summary>
internal sealed class ActionTexts : TextTable
{
    /// <summary>
    /// Discover creates the table through Activator.CreateInstance, so this constructor has to stay
    /// public and free of parameters. The texts are plain strings: the compiler notices when one is
    /// left out, but two languages in each other's place pass both the compiler and Checked.
    /// </summary>
    public ActionTexts()
    {
        // One name covers both directions, since X is the whole horizontal axis. Translations are
        // free in how they say so: Russian names the axis, Chinese and Japanese name left and
        // right.
        Add(
            "ACTION_LOOK_X",
            "Look sideways",
            "Regarder sur les côtés",
            "Seitlich umsehen",
            "Mirar a los lados",
            "Olhar para os lados",
            "Обзор по горизонтали",
            "左右视角",
            "視点（左右）",
            "좌우 시점"
        );
        // Y is the vertical here, while in ACTION_MOVE_Y it is forward and back, so the wording of
        // one cannot be carried over to the other.
        Add(
            "ACTION_LOOK_Y",
            "Look up and down",
            "Regarder en haut et en bas",
            "Nach oben und unten sehen",
            "Mirar arriba y abajo",
            "Olhar para cima e para baixo",
            "Обзор по вертикали",
            "上下视角",
            "視点（上下）",
            "상하 시점"
        );
        Add(
            "ACTION_MOVE_X",
            "Move sideways",
            "Pas de côté",
            "Seitwärts bewegen",
            "Moverse de lado",
            "Mover para os lados",
            "Движение вбок",
            "左右移动",
            "移動（左右）",
            "좌우 이동"
        );
        Add(
            "ACTION_MOVE_Y",
            "Move forward and back",
            "Avancer et reculer",
            "Vor und zurück bewegen",
            "Avanzar y retroceder",
            "Avançar e recuar",
            "Движение вперёд и назад",
            "前后移动",
            "移動（前後）",
            "전후 이동"
        );
        // A text is picked by its position. For "ru", Array.IndexOf on Languages gives 5, so
        // ValuesOf writes “Огонь” for this row, on the same line that ACTION_FIRE has in the key
        // file.
        Add("ACTION_FIRE", "Fire", "Tirer", "Schießen", "Disparar", "Atirar", "Огонь", "射击", "射撃", "사격");
        // The Portuguese “Mirar” means to aim, while the Spanish “Mirar” of the look rows means to
        // look. The two columns are not swapped.
        Add("ACTION_AIM", "Aim", "Viser", "Zielen", "Apuntar", "Mirar", "Прицеливание", "瞄准", "照準", "조준");
        Add("ACTION_JUMP", "Jump", "Sauter", "Springen", "Saltar", "Pular", "Прыжок", "跳跃", "ジャンプ", "점프");
        // The French apostrophe is the curved one. FaultOf refuses only the straight double
        // quotation mark, so a straight apostrophe would pass unnoticed and has to be avoided by
        // hand.
        Add(
            "ACTION_CROUCH",
            "Crouch",
            "S’accroupir",
            "Ducken",
            "Agacharse",
            "Agachar",
            "Присесть",
            "蹲下",
            "しゃがむ",
            "앉기"
        );
        Add(
            "ACTION_ABILITY",
            "Ability",
            "Capacité",
            "Fähigkeit",
            "Habilidad",
            "Habilidade",
            "Способность",
            "技能",
            "アビリティ",
            "능력"
        );
        // Spanish and Portuguese share a text here, which is no fault: Checked wants unique keys,
        // not unique texts.
        Add(
            "ACTION_SPECIAL",
            "Special",
            "Spécial",
            "Spezial",
            "Especial",
            "Especial",
            "Особое действие",
            "特殊动作",
            "スペシャル",
            "특수 행동"
        );
        Add(
            "ACTION_RELOAD",
            "Reload",
            "Recharger",
            "Nachladen",
            "Recargar",
            "Recarregar",
            "Перезарядка",
            "换弹",
            "リロード",
            "재장전"
        );
        Add(
            "ACTION_SWITCH_WEAPON",
            "Switch weapon",
            "Changer d’arme",
            "Waffe wechseln",
            "Cambiar de arma",
            "Trocar de arma",
            "Сменить оружие",
            "切换武器",
            "武器の切り替え",
            "무기 교체"
        );
        // The texts speak of a weapon where the key says FIREARM. The digit in the Japanese and
        // Korean is plain text and not a placeholder, which would need braces, so nothing is
        // filled in when the name is shown.
        Add(
            "ACTION_FIRST_FIREARM",
            "First weapon",
            "Première arme",
            "Erste Waffe",
            "Primera arma",
            "Primeira arma",
            "Первое оружие",
            "第一把武器",
            "武器1",
            "무기 1"
        );
        Add(
            "ACTION_SECOND_FIREARM",
            "Second weapon",
            "Deuxième arme",
            "Zweite Waffe",
            "Segunda arma",
            "Segunda arma",
            "Второе оружие",
            "第二把武器",
            "武器2",
            "무기 2"
        );
        Add(
            "ACTION_SPRINT",
            "Sprint",
            "Sprinter",
            "Sprinten",
            "Esprintar",
            "Correr",
            "Бег",
            "冲刺",
            "ダッシュ",
            "질주"
        );
        // The key says SETTINGS, but the player reads “Menu” in every language. Search by the key,
        // not by the word on screen, to find where it is used.
        Add("ACTION_SETTINGS", "Menu", "Menu", "Menü", "Menú", "Menu", "Меню", "菜单", "メニュー", "메뉴");
        // Ordinal sorting puts ACTION_FAST_TURN_LEFT before this key in the baked files, as L
        // comes before R, although the right turn is added first.
        Add(
            "ACTION_FAST_TURN_RIGHT",
            "Quick turn right",
            "Rotation rapide à droite",
            "Schnelldrehung rechts",
            "Giro rápido a la derecha",
            "Giro rápido à direita",
            "Быстрый поворот вправо",
            "快速右转",
            "クイックターン（右）",
            "빠른 우회전"
        );
        Add(
            "ACTION_FAST_TURN_LEFT",
            "Quick turn left",
            "Rotation rapide à gauche",
            "Schnelldrehung links",
            "Giro rápido a la izquierda",
            "Giro rápido à esquerda",
            "Быстрый поворот влево",
            "快速左转",
            "クイックターン（左）",
            "빠른 좌회전"
        );
        Add(
            "ACTION_SCOREBOARD",
            "Scoreboard",
            "Tableau des scores",
            "Punktetafel",
            "Marcador",
            "Placar",
            "Таблица счёта",
            "计分板",
            "スコアボード",
            "점수판"
        );
        // The four interact names differ only in the bracketed direction, so a new verb has to go
        // into all four. Round brackets are ordinary text to the placeholder check, unlike braces.
        // Chinese and Japanese use the full-width form, Korean the narrow one.
        Add(
            "ACTION_INTERACT_UP",
            "Interact (up)",
            "Interagir (haut)",
            "Benutzen (oben)",
            "Interactuar (arriba)",
            "Interagir (cima)",
            "Действие (вверх)",
            "互动（上）",
            "アクション（上）",
            "상호작용(위)"
        );
        Add(
            "ACTION_INTERACT_LEFT",
            "Interact (left)",
            "Interagir (gauche)",
            "Benutzen (links)",
            "Interactuar (izquierda)",
            "Interagir (esquerda)",
            "Действие (влево)",
            "互动（左）",
            "アクション（左）",
            "상호작용(왼쪽)"
        );
        Add(
            "ACTION_INTERACT_RIGHT",
            "Interact (right)",
            "Interagir (droite)",
            "Benutzen (rechts)",
            "Interactuar (derecha)",
            "Interagir (direita)",
            "Действие (вправо)",
            "互动（右）",
            "アクション（右）",
            "상호작용(오른쪽)"
        );
        Add(
            "ACTION_INTERACT_DOWN",
            "Interact (down)",
            "Interagir (bas)",
            "Benutzen (unten)",
            "Interactuar (abajo)",
            "Interagir (baixo)",
            "Действие (вниз)",
            "互动（下）",
            "アクション（下）",
            "상호작용(아래)"
        );
        Add(
            "ACTION_MASK_EQUIP",
            "Put on mask",
            "Mettre le masque",
            "Maske aufsetzen",
            "Ponerse la máscara",
            "Colocar a máscara",
            "Надеть маску",
            "戴上面具",
            "マスクを着ける",
            "마스크 쓰기"
        );
        // The texts tell the player what the action leads to rather than translating the key. The
        // Russian goes its own way and says not to wait for help.
        Add(
            "ACTION_SKIP_BLEED_OUT",
            "Give up when down",
            "Abandonner une fois à terre",
            "Am Boden aufgeben",
            "Rendirse al caer",
            "Desistir quando caído",
            "Не ждать помощи",
            "倒地时放弃",
            "ダウン時にあきらめる",
            "쓰러졌을 때 포기"
        );
        // ACTION_AIM is the beginning of this key, yet the two do not clash, because duplicates
        // are found by comparing whole keys.
        Add(
            "ACTION_AIM_RESET",
            "Centre view",
            "Recentrer la vue",
            "Blick zentrieren",
            "Centrar la vista",
            "Centralizar a visão",
            "Выровнять обзор",
            "重置视角",
            "視点をリセット",
            "시점 초기화"
        );
        // This and the next row repeat ACTION_LOOK_X and ACTION_LOOK_Y with the stick added in
        // brackets. A change of wording there belongs here too, or the same movement gets two
        // names. Japanese puts the stick inside the brackets it already has, after a middle dot.
        Add(
            "ACTION_CONTROLLER_LOOK_X",
            "Look sideways (stick)",
            "Regarder sur les côtés (stick)",
            "Seitlich umsehen (Stick)",
            "Mirar a los lados (palanca)",
            "Olhar para os lados (analógico)",
            "Обзор по горизонтали (стик)",
            "左右视角（摇杆）",
            "視点（左右・スティック）",
            "좌우 시점(스틱)"
        );
        Add(
            "ACTION_CONTROLLER_LOOK_Y",
            "Look up and down (stick)",
            "Regarder en haut et en bas (stick)",
            "Nach oben und unten sehen (Stick)",
            "Mirar arriba y abajo (palanca)",
            "Olhar para cima e para baixo (analógico)",
            "Обзор по вертикали (стик)",
            "上下视角（摇杆）",
            "視点（上下・スティック）",
            "상하 시점(스틱)"
        );
        // French “touche” and German “Taste” can mean a key as well as a button, so the name also
        // suits a keyboard there.
        Add(
            "ACTION_ANY_BUTTON",
            "Any button",
            "N’importe quelle touche",
            "Beliebige Taste",
            "Cualquier botón",
            "Qualquer botão",
            "Любая кнопка",
            "任意键",
            "いずれかのボタン",
            "아무 버튼"
        );
    }
}
