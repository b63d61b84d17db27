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
            "The host has left, or cannot be reached.",
            "L’hôte est parti ou injoignable.",
            "Der Host ist gegangen oder nicht zu erreichen.",
            "El anfitrión se ha ido o no responde.",
            "O anfitrião saiu ou não responde.",
            "Хост вышел или недоступен.",
            "房主已离开或无法连接。",
            "ホストが退出したか、接続できません。",
            "호스트가 나갔거나 연결할 수 없습니다."
        );
        Add(
            "HOST_SILENT",
            "The host is not answering…",
            "L’hôte ne répond pas…",
            "Der Host antwortet nicht…",
            "El anfitrión no responde…",
            "O anfitrião não responde…",
            "Хост не отвечает…",
            "房主没有响应…",
            "ホストの応答がありません…",
            "호스트가 응답하지 않습니다…"
        );
        Add(
            "SERVER_SILENT",
            "No answer from the server. Still trying…",
            "Le serveur ne répond pas. Nouvel essai…",
            "Der Server antwortet nicht. Neuer Versuch…",
            "El servidor no responde. Reintentando…",
            "O servidor não responde. Tentando de novo…",
            "Сервер не отвечает. Пробуем снова…",
            "服务器没有响应，正在重试…",
            "サーバーの応答がありません。再試行中…",
            "서버가 응답하지 않습니다. 다시 시도 중…"
        );
        Add(
            "MATCH_NO_WAY_BACK",
            "There is no way back",
            "Impossible d’y retourner",
            "Es gibt kein Zurück",
            "No hay vuelta atrás",
            "Não há como voltar",
            "Вернуться уже нельзя",
            "已经回不去了",
            "もう戻れません",
            "돌아갈 수 없습니다"
        );
        Add(
            "MATCH_GOES_ON_TITLE",
            "Your crew is still in there",
            "Votre équipe est encore dedans",
            "Deine Crew ist noch drin",
            "Tu banda sigue dentro",
            "Sua equipe ainda está lá",
            "Ваша банда ещё на деле",
            "你的团队还在里面",
            "仲間はまだ中にいます",
            "크루가 아직 안에 있습니다"
        );
        Add(
            "MATCH_GOES_ON_DESCRIPTION",
            "The match you dropped out of is still running. Your place is kept.",
            "La partie que vous avez quittée continue. Votre place est gardée.",
            "Die Partie läuft ohne dich weiter. Dein Platz ist noch frei.",
            "La partida que dejaste continúa. Te guardan el sitio.",
            "A partida continua sem você. Seu lugar está guardado.",
            "Матч продолжается без вас. Ваше место свободно.",
            "你掉线的对局仍在继续，你的位置还为你保留着。",
            "抜けてしまったマッチはまだ続いています。あなたの席は空いています。",
            "빠져나온 매치가 계속되고 있습니다. 자리는 그대로 있습니다."
        );
        Add(
            "MATCH_GO_BACK",
            "Go back",
            "Y retourner",
            "Zurück zur Crew",
            "Volver",
            "Voltar",
            "Вернуться",
            "返回对局",
            "戻る",
            "돌아가기"
        );
        Add(
            "MATCH_STAY_OUT",
            "To the menus",
            "Aller au menu",
            "Zum Menü",
            "Ir al menú",
            "Ir ao menu",
            "В меню",
            "前往菜单",
            "メニューへ",
            "메뉴로"
        );
        Add(
            "MATCH_CONTENT_DAMAGED",
            "The game’s files are damaged. Install it again.\nSession: {0}",
            "Les fichiers du jeu sont endommagés. Réinstallez-le.\nSession : {0}",
            "Die Spieldateien sind beschädigt. Installiere das Spiel neu.\nSitzung: {0}",
            "Los archivos del juego están dañados. Vuelve a instalarlo.\nSesión: {0}",
            "Os arquivos do jogo estão danificados. Instale-o de novo.\nSessão: {0}",
            "Файлы игры повреждены. Установите её заново.\nСеанс: {0}",
            "游戏文件已损坏，请重新安装。\n会话：{0}",
            "ゲームのファイルが破損しています。再インストールしてください。\nセッション：{0}",
            "게임 파일이 손상되었습니다. 다시 설치해 주세요.\n세션: {0}"
        );
        Add(
            "MATCH_SEARCH_GOES_ON",
            "The host has left, or cannot be reached. You stay ready for another match.",
            "L’hôte est parti ou injoignable. Vous restez prêt pour une autre partie.",
            "Der Host ist gegangen oder nicht zu erreichen. Du bleibst bereit für eine andere Partie.",
            "El anfitrión se ha ido o no responde. Sigues listo para otra partida.",
            "O anfitrião saiu ou não responde. Você continua pronto para outra partida.",
            "Хост вышел или недоступен. Вы по-прежнему готовы к другому матчу.",
            "房主已离开或无法连接。你仍处于准备状态，可加入另一场对局。",
            "ホストが退出したか、接続できません。別のマッチに向けて準備完了のままです。",
            "호스트가 나갔거나 연결할 수 없습니다. 다른 매치를 위해 준비 상태를 유지합니다."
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
            "MATCH_CONTRACT_LOCKED",
            "Nobody in your crew has unlocked this contract yet. The map shows from which level it opens.",
            "Personne dans votre équipe n’a encore débloqué ce contrat. La carte indique à partir de quel niveau il s’ouvre.",
            "Diesen Auftrag hat in deiner Crew noch niemand freigeschaltet. Die Karte zeigt, ab welcher Stufe es ihn gibt.",
            "Nadie de tu banda ha desbloqueado aún este contrato. El mapa muestra desde qué nivel se abre.",
            "Ninguém da sua equipe desbloqueou este contrato ainda. O mapa mostra a partir de que nível ele abre.",
            "Никто в вашей банде ещё не открыл этот контракт. На карте видно, с какого уровня он доступен.",
            "你的团队中还没有人解锁这份合约。地图上标明了开放等级。",
            "この契約を解除した人がクルーにまだいません。解除されるレベルは地図で確認できます。",
            "크루에 이 계약을 해제한 사람이 아직 없습니다. 열리는 레벨은 지도에 나와 있습니다."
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
