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
