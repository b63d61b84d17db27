namespace Content.Texts;

internal sealed class MatchFailureTexts : TextTable
{
    public MatchFailureTexts()
    {
        Add(
            "DISCONNECTED_TITLE",
            "Connection lost",
            "Connexion perdue",
            "Verbindung verloren",
            "Conexión perdida",
            "Conexão perdida",
            "Связь потеряна",
            "连接已断开",
            "接続が切れました",
            "연결 끊김"
        );
        Add(
            "DISCONNECTED_DESCRIPTION",
            "The connection to the match was lost. You are going back to the main menu.",
            "La connexion à la partie a été perdue. Vous allez revenir au menu principal.",
            "Die Verbindung zur Partie ist abgebrochen. Es geht zurück ins Hauptmenü.",
            "Se ha perdido la conexión con la partida. Volverás al menú principal.",
            "A conexão com a partida caiu. Você voltará ao menu principal.",
            "Соединение с матчем прервано. Вы вернётесь в главное меню.",
            "与对局的连接已断开，即将返回主菜单。",
            "マッチとの接続が切れました。メインメニューに戻ります。",
            "매치와의 연결이 끊어졌습니다. 메인 메뉴로 돌아갑니다."
        );
        Add(
            "MATCH_LAUNCH_FAILURE_TITLE",
            "The match did not start",
            "La partie n’a pas démarré",
            "Partie nicht gestartet",
            "La partida no ha empezado",
            "A partida não começou",
            "Матч не запустился",
            "对局未能开始",
            "マッチを開始できません",
            "매치를 시작하지 못했습니다"
        );
        Add(
            "MATCH_LAUNCH_FAILURE_DESCRIPTION",
            "Something went wrong on the way in. Please try again.\nSession: {0}",
            "Un problème est survenu au lancement. Veuillez réessayer.\nSession : {0}",
            "Beim Start ist etwas schiefgegangen. Bitte versuch es noch einmal.\nSitzung: {0}",
            "Algo ha fallado al entrar. Inténtalo de nuevo.\nSesión: {0}",
            "Algo deu errado ao entrar. Tente novamente.\nSessão: {0}",
            "При запуске что-то пошло не так. Попробуйте ещё раз.\nСеанс: {0}",
            "进入对局时出了问题，请重试。\n会话：{0}",
            "開始中に問題が発生しました。もう一度お試しください。\nセッション：{0}",
            "입장 중 문제가 발생했습니다. 다시 시도해 주세요.\n세션: {0}"
        );
        Add(
            "MATCH_AWAIT_FAILURE_TITLE",
            "The match broke off",
            "Partie interrompue",
            "Partie abgebrochen",
            "Partida interrumpida",
            "Partida interrompida",
            "Матч прерван",
            "对局已中断",
            "マッチが中断されました",
            "매치가 중단되었습니다"
        );
        Add(
            "MATCH_AWAIT_FAILURE_DESCRIPTION",
            "The match could not be played to its end. You are going back to the main menu.\nSession: {0}",
            "La partie n’a pas pu aller à son terme. Vous allez revenir au menu principal.\nSession : {0}",
            "Die Partie ließ sich nicht zu Ende spielen. Es geht zurück ins Hauptmenü.\nSitzung: {0}",
            "No se ha podido terminar la partida. Volverás al menú principal.\nSesión: {0}",
            "Não foi possível concluir a partida. Você voltará ao menu principal.\nSessão: {0}",
            "Матч не удалось завершить. Вы вернётесь в главное меню.\nСеанс: {0}",
            "对局无法继续，即将返回主菜单。\n会话：{0}",
            "マッチを最後まで続けられませんでした。メインメニューに戻ります。\nセッション：{0}",
            "매치를 끝까지 진행하지 못했습니다. 메인 메뉴로 돌아갑니다.\n세션: {0}"
        );
    }
}
