namespace Content.Texts;

internal sealed class MainMenuTexts : TextTable
{
    public MainMenuTexts()
    {
        Add(
            "CHOOSE_DISPLAY_NAME",
            "Choose your name",
            "Choisissez votre nom",
            "Wähle deinen Namen",
            "Elige tu nombre",
            "Escolha seu nome",
            "Выберите имя",
            "取个名字",
            "名前を決める",
            "이름 정하기"
        );
        Same("MENU_BALANCE", "{0:N0}");
        Add("MENU_CREW", "Crew", "Équipe", "Crew", "Banda", "Equipe", "Банда", "团队", "クルー", "크루");
        Add(
            "MENU_LOADOUT",
            "Loadout",
            "Équipement",
            "Ausrüstung",
            "Equipo",
            "Arsenal",
            "Снаряжение",
            "装备",
            "装備",
            "장비"
        );
        Add("MENU_SAFES", "Safes", "Coffres", "Tresore", "Cajas", "Cofres", "Сейфы", "保险箱", "金庫", "금고");
        Add("MENU_STORE", "Store", "Boutique", "Laden", "Tienda", "Loja", "Магазин", "商店", "ショップ", "상점");
        Add("MENU_PASS", "Pass", "Passe", "Pass", "Pase", "Passe", "Пропуск", "通行证", "パス", "패스");
        Add(
            "MENU_VERSION",
            "Version {0}",
            "Version {0}",
            "Version {0}",
            "Versión {0}",
            "Versão {0}",
            "Версия {0}",
            "版本 {0}",
            "バージョン {0}",
            "버전 {0}"
        );
        Add(
            "MENU_SELECT",
            "Select",
            "Valider",
            "Auswählen",
            "Seleccionar",
            "Selecionar",
            "Выбрать",
            "选择",
            "決定",
            "선택"
        );
        Add(
            "MENU_TARGET",
            "Tonight’s target",
            "La cible de ce soir",
            "Das Ziel heute Nacht",
            "El objetivo de esta noche",
            "O alvo desta noite",
            "Цель на эту ночь",
            "今晚的目标",
            "今夜のターゲット",
            "오늘 밤의 목표"
        );
        Add(
            "MENU_PITCH",
            "Old Orlo lends at forty per cent and keeps other people’s rings in his strongroom. Tonight the crew borrows from him. The bank can wait.",
            "Le vieil Orlo prête à quarante pour cent et garde les bagues des autres dans sa chambre forte. Ce soir, c’est l’équipe qui lui emprunte. La banque attendra.",
            "Der alte Orlo verleiht zu vierzig Prozent und hortet fremde Ringe in seinem Tresorraum. Heute Nacht leiht sich die Crew etwas von ihm. Die Bank kann warten.",
            "El viejo Orlo presta al cuarenta por ciento y guarda anillos ajenos en su cámara acorazada. Esta noche la banda le pide un préstamo. El banco puede esperar.",
            "O velho Orlo empresta a quarenta por cento e guarda os anéis dos outros na caixa-forte. Esta noite é a equipe que pega emprestado. O banco pode esperar.",
            "Старик Орло даёт в долг под сорок процентов и держит чужие кольца в хранилище. Сегодня банда займёт у него. Банк подождёт.",
            "老奥洛放四成利的贷，把别人的戒指锁在自家库房里。今晚轮到我们找他借点钱。银行可以再等等。",
            "オルロ老人は四割の利息で金を貸し、他人の指輪を金庫室に貯め込んでいる。今夜はこっちが借りる番だ。銀行は後回しでいい。",
            "오를로 영감은 4할 이자로 돈을 빌려주고 남의 반지를 금고실에 쌓아 둡니다. 오늘 밤은 우리가 빌릴 차례입니다. 은행은 나중에 가도 됩니다."
        );
        Add("MENU_PLAY", "Play", "Jouer", "Spielen", "Jugar", "Jogar", "Играть", "开始游戏", "プレイ", "플레이");
        Add(
            "SETTINGS",
            "Settings",
            "Paramètres",
            "Einstellungen",
            "Ajustes",
            "Configurações",
            "Настройки",
            "设置",
            "設定",
            "설정"
        );
    }
}
