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
            "Safe since 1928, says the sign. Walk it from the street to the vault, watch the guards and try your guns. Nobody will stop you tonight.",
            "Inviolée depuis 1928, dit l’enseigne. Visitez-la de la rue à la chambre forte, observez les gardes et essayez vos armes. Ce soir, personne ne vous arrêtera.",
            "Sicher seit 1928, steht über der Tür. Sieh dich von der Straße bis zum Tresor um, beobachte die Wachen und probier deine Waffen aus. Heute hält dich niemand auf.",
            "Seguro desde 1928, dice el letrero. Recórrelo de la calle a la cámara acorazada, observa a los guardias y prueba tus armas. Esta noche nadie te detendrá.",
            "Seguro desde 1928, diz a placa. Vá da rua até o cofre, observe os guardas e teste suas armas. Esta noite ninguém vai impedir você.",
            "«Надёжно с 1928 года», — гласит вывеска. Пройдите от улицы до хранилища, присмотритесь к охране и опробуйте оружие. Сегодня вас никто не остановит.",
            "招牌上写着：自1928年起万无一失。从街头一路走到金库，摸清警卫的动向，顺便试试枪。今晚没人会拦你。",
            "看板いわく「1928年から安全第一」。通りから金庫室まで歩き、警備の動きを探り、銃を試そう。今夜は誰にも止められない。",
            "간판에는 1928년부터 안전했다고 적혀 있습니다. 거리에서 금고까지 걸으며 경비를 살피고 총도 시험해 보세요. 오늘 밤은 아무도 막지 않습니다."
        );
        Add(
            "MENU_WALK",
            "Case the bank",
            "Repérer les lieux",
            "Bank auskundschaften",
            "Reconocer el banco",
            "Sondar o banco",
            "Разведать банк",
            "去银行踩点",
            "銀行を下見する",
            "은행 답사하기"
        );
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
        Add("WALK_MOVE", "Move", "Se déplacer", "Bewegen", "Moverse", "Mover", "Идти", "移动", "移動", "이동");
        Add("WALK_LEAVE", "Menu", "Menu", "Menü", "Menú", "Menu", "Меню", "菜单", "メニュー", "메뉴");
        Add(
            "LOAD_BACKDROP",
            "Driving to the bank",
            "En route vers la banque",
            "Fahrt zur Bank",
            "De camino al banco",
            "A caminho do banco",
            "Едем к банку",
            "正在前往银行",
            "銀行へ移動中",
            "은행으로 이동 중"
        );
    }
}
