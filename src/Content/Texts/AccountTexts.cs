using RadazUvodarIderezi.Scripts.Authentication;

namespace Content.Texts;

/// <summary>Signing in, linking, and deleting the account.</summary>
internal sealed class AccountTexts : TextTable
{
    public AccountTexts()
    {
        var code = ResetPlayerButtonPresenter.kConfirmText.ToUpperInvariant();
        Add(
            "AUTH_SELECT_TITLE",
            "Welcome to the crew",
            "Bienvenue dans l’équipe",
            "Willkommen in der Crew",
            "Te esperábamos en la banda",
            "Boas-vindas à equipe",
            "Добро пожаловать в банду",
            "欢迎入伙",
            "クルーへようこそ",
            "크루에 오신 것을 환영합니다"
        );
        Add(
            "AUTH_SELECT_DESCRIPTION",
            "Guests need no password and get the whole game. Your progress is tied to this device.",
            "En invité, pas de mot de passe et tout le jeu. Votre progression est liée à cet appareil.",
            "Als Gast brauchst du kein Passwort und bekommst das ganze Spiel. Dein Fortschritt ist an dieses Gerät gebunden.",
            "Como invitado no necesitas contraseña y tienes el juego completo. Tu progreso queda ligado a este dispositivo.",
            "Convidados não precisam de senha e têm o jogo completo. Seu progresso fica vinculado a este dispositivo.",
            "Гостю не нужен пароль, и ему доступна вся игра. Прогресс привязан к этому устройству.",
            "游客无需密码即可体验完整游戏。进度将与此设备绑定。",
            "ゲストならパスワードなしですべて遊べます。進行状況はこの端末に紐づけられます。",
            "게스트는 비밀번호 없이 게임 전체를 즐길 수 있습니다. 진행 상황은 이 기기에 연결됩니다."
        );
        Add(
            "AUTH_PLAY_AS_GUEST",
            "Play as guest",
            "Jouer en invité",
            "Als Gast spielen",
            "Jugar como invitado",
            "Jogar como convidado",
            "Играть как гость",
            "以游客身份游玩",
            "ゲストでプレイ",
            "게스트로 플레이"
        );
        Add(
            "AUTH_METHOD_DeviceId",
            "Guest",
            "Invité",
            "Gast",
            "Invitado",
            "Convidado",
            "Гость",
            "游客",
            "ゲスト",
            "게스트"
        );
        Add(
            "AUTH_METHOD_GooglePlayGames",
            "Google Play Games",
            "Google Play Jeux",
            "Google Play Spiele",
            "Google Play Juegos",
            "Google Play Games",
            "Google Play Игры",
            "Google Play 游戏",
            "Google Play ゲーム",
            "Google Play 게임즈"
        );
        Add(
            "AUTH_METHOD_AppleSignIn",
            "Apple account",
            "Compte Apple",
            "Apple Account",
            "Cuenta de Apple",
            "Conta Apple",
            "Аккаунт Apple",
            "Apple 账户",
            "Apple アカウント",
            "Apple 계정"
        );
        Add(
            "AUTHENTICATING",
            "Checking your papers…",
            "Contrôle des papiers…",
            "Papiere werden geprüft…",
            "Revisando tus papeles…",
            "Conferindo seus documentos…",
            "Проверка документов…",
            "正在核验身份…",
            "本人確認中…",
            "신원 확인 중…"
        );
        Add(
            "PLAYFAB_AUTH",
            "Opening your account…",
            "Ouverture du compte…",
            "Konto wird geöffnet…",
            "Abriendo tu cuenta…",
            "Abrindo sua conta…",
            "Вход в аккаунт…",
            "正在打开账号…",
            "アカウントに接続中…",
            "계정에 접속 중…"
        );
        Add(
            "UPDATE_EMAIL",
            "Updating your e-mail address…",
            "Mise à jour de l’adresse e-mail…",
            "E-Mail-Adresse wird aktualisiert…",
            "Actualizando tu correo…",
            "Atualizando seu e-mail…",
            "Обновление адреса почты…",
            "正在更新电子邮箱…",
            "メールアドレスを更新中…",
            "이메일 주소 업데이트 중…"
        );
        Add(
            "CHECKING_ACCOUNT",
            "Looking at the other account…",
            "Examen de l’autre compte…",
            "Anderes Konto wird geprüft…",
            "Consultando la otra cuenta…",
            "Verificando a outra conta…",
            "Проверка другого аккаунта…",
            "正在查看另一个账号…",
            "もう一方のアカウントを確認中…",
            "다른 계정 확인 중…"
        );
        Add(
            "UNEXPECTED_TITLE_PLAYER_TITLE",
            "A different account",
            "Un autre compte",
            "Ein anderes Konto",
            "Una cuenta distinta",
            "Uma conta diferente",
            "Другой аккаунт",
            "账号不同",
            "前回と異なるアカウント",
            "다른 계정"
        );
        Add(
            "UNEXPECTED_TITLE_PLAYER_DESCRIPTION",
            "This is not the account you played with last time. That is normal if you have changed servers. Continue with this one?",
            "Ce n’est pas le compte de votre dernière partie. C’est normal si vous avez changé de serveur. Continuer avec celui-ci ?",
            "Das ist nicht das Konto, mit dem du zuletzt gespielt hast. Nach einem Serverwechsel ist das normal. Mit diesem fortfahren?",
            "No es la cuenta con la que jugaste la última vez. Es normal si has cambiado de servidor. ¿Seguir con esta?",
            "Esta não é a conta que você usou da última vez. Isso é normal se você mudou de servidor. Continuar com ela?",
            "Это не тот аккаунт, с которым вы играли в прошлый раз. Так бывает при смене сервера. Продолжить с ним?",
            "这不是你上次使用的账号。更换服务器后出现此情况属正常现象。要继续使用吗？",
            "前回プレイしたアカウントではありません。サーバーを変更した場合は問題ありません。このまま続けますか？",
            "지난번에 플레이한 계정이 아닙니다. 서버를 바꿨다면 정상입니다. 이 계정으로 계속할까요?"
        );
        Add(
            "MAINTENANCE_MODE_DESCRIPTION",
            "The servers are closed for maintenance. Lie low for a while and try again.",
            "Les serveurs sont en maintenance. Faites profil bas et réessayez un peu plus tard.",
            "Die Server werden gerade gewartet. Tauch kurz unter und versuch es dann noch einmal.",
            "Los servidores están en mantenimiento. Escóndete un rato y vuelve a intentarlo.",
            "Os servidores estão em manutenção. Suma por um tempo e tente de novo.",
            "На серверах идут технические работы. Залягте на дно и попробуйте позже.",
            "服务器正在维护。先避避风头，稍后再试。",
            "サーバーはメンテナンス中です。しばらく身を潜めてから、もう一度お試しください。",
            "서버 점검 중입니다. 잠시 몸을 숨겼다가 다시 시도해 주세요."
        );
        Add(
            "LVL_FORMAT",
            "Level {0}",
            "Niveau {0}",
            "Stufe {0}",
            "Nivel {0}",
            "Nível {0}",
            "Ур. {0}",
            "等级 {0}",
            "レベル {0}",
            "레벨 {0}"
        );
        Add(
            "LOGOUT",
            "Log out",
            "Se déconnecter",
            "Abmelden",
            "Cerrar sesión",
            "Sair da conta",
            "Выйти из аккаунта",
            "退出登录",
            "ログアウト",
            "로그아웃"
        );
        Add(
            "LOGOUT_NOTE",
            "Takes you back to the sign-in. Your progress is kept.",
            "Retour à l’écran de connexion. Votre progression est conservée.",
            "Zurück zur Anmeldung. Dein Fortschritt bleibt erhalten.",
            "Vuelves al inicio de sesión. Tu progreso se conserva.",
            "Volta à tela de login. Seu progresso é mantido.",
            "Возврат к экрану входа. Прогресс сохранится.",
            "返回登录界面，进度会保留。",
            "サインイン画面に戻ります。進行状況は残ります。",
            "로그인 화면으로 돌아갑니다. 진행 상황은 유지됩니다."
        );
        Add("ACCOUNT", "Account", "Compte", "Konto", "Cuenta", "Conta", "Аккаунт", "账号", "アカウント", "계정");
        Add(
            "ACCOUNT_SIGNED_IN_AS",
            "Signed in as",
            "Mode de connexion",
            "Angemeldet als",
            "Tipo de sesión",
            "Tipo de login",
            "Способ входа",
            "登录方式",
            "サインイン方法",
            "로그인 방식"
        );
        Add(
            "ACCOUNT_ID",
            "Player ID",
            "Identifiant de joueur",
            "Spieler-ID",
            "ID de jugador",
            "ID do jogador",
            "ID игрока",
            "玩家 ID",
            "プレイヤーID",
            "플레이어 ID"
        );
        Add(
            "ACCOUNT_ID_NOTE",
            "Quote it when you ask for help.",
            "À indiquer pour toute demande d’aide.",
            "Gib sie an, wenn du Hilfe brauchst.",
            "Indícalo cuando pidas ayuda.",
            "Informe-o ao pedir ajuda.",
            "Укажите его при обращении в поддержку.",
            "寻求帮助时请提供此 ID。",
            "お問い合わせの際にお伝えください。",
            "문의할 때 알려 주세요."
        );
        Add(
            "ACCOUNT_LINKS",
            "Play on other devices",
            "Jouer sur d’autres appareils",
            "Auf anderen Geräten spielen",
            "Jugar en otros dispositivos",
            "Jogar em outros dispositivos",
            "Игра на других устройствах",
            "在其他设备上游玩",
            "他の端末でプレイ",
            "다른 기기에서 플레이"
        );
        Add(
            "ACCOUNT_SERVICE",
            "Elsewhere",
            "Ailleurs",
            "Anderswo",
            "En otros sitios",
            "Em outros lugares",
            "В других местах",
            "其他地方",
            "ほかの場所で",
            "다른 곳에서"
        );
        Add(
            "ACCOUNT_SERVICE_NAME",
            "Feldquist account",
            "Compte Feldquist",
            "Feldquist-Konto",
            "Cuenta de Feldquist",
            "Conta Feldquist",
            "Учётная запись Feldquist",
            "Feldquist 账户",
            "Feldquistアカウント",
            "Feldquist 계정"
        );
        Add(
            "ACCOUNT_SERVICE_NOTE",
            "Your browser opens, and brings you back here.",
            "Votre navigateur s’ouvre, puis vous ramène ici.",
            "Dein Browser öffnet sich und bringt dich hierher zurück.",
            "Se abre tu navegador y te trae de vuelta aquí.",
            "Seu navegador se abre e traz você de volta.",
            "Откроется браузер, а затем вы вернётесь сюда.",
            "浏览器会打开，然后带你回到这里。",
            "ブラウザーが開き、終わるとここに戻ります。",
            "브라우저가 열린 뒤 이곳으로 돌아옵니다."
        );
        Add(
            "ACCOUNT_SERVICE_SIGN_IN",
            "Sign in",
            "Se connecter",
            "Anmelden",
            "Iniciar sesión",
            "Entrar",
            "Войти",
            "登录",
            "サインイン",
            "로그인"
        );
        Add(
            "ACCOUNT_SERVICE_DONE",
            "Signed in",
            "Connecté",
            "Angemeldet",
            "Sesión iniciada",
            "Conectado",
            "Вход выполнен",
            "已登录",
            "サインイン済み",
            "로그인됨"
        );
        Add(
            "ACCOUNT_LEAVING",
            "Leaving",
            "Départ",
            "Aussteigen",
            "Dejarlo",
            "Saída",
            "Выход из дела",
            "退出与删除",
            "ログアウトと削除",
            "로그아웃 및 삭제"
        );
        Add(
            "LINK_STATUS_Unlinked",
            "Link",
            "Associer",
            "Verknüpfen",
            "Vincular",
            "Vincular",
            "Привязать",
            "关联",
            "連携する",
            "연동하기"
        );
        Add(
            "LINK_STATUS_Linked",
            "Linked",
            "Associé",
            "Verknüpft",
            "Vinculada",
            "Vinculada",
            "Привязан",
            "已关联",
            "連携済み",
            "연동됨"
        );
        Add(
            "LINK_STATUS_LinkedWithUnknownCredentials",
            "Linked elsewhere",
            "Associé ailleurs",
            "Anderswo verknüpft",
            "Vinculada en otro lugar",
            "Vinculada em outro lugar",
            "Привязан на другом устройстве",
            "已在别处关联",
            "他の端末で連携済み",
            "다른 곳에서 연동됨"
        );
        Add(
            "LINK_FAILED_TITLE",
            "Not linked",
            "Association impossible",
            "Nicht verknüpft",
            "No se ha vinculado",
            "Não foi possível vincular",
            "Не удалось привязать",
            "关联失败",
            "連携できませんでした",
            "연동 실패"
        );
        Add(
            "LINK_FAILED_DESCRIPTION",
            "The account could not be linked. Please try again later.",
            "Le compte n’a pas pu être associé. Réessayez plus tard.",
            "Das Konto ließ sich nicht verknüpfen. Versuch es später noch einmal.",
            "No se ha podido vincular la cuenta. Inténtalo más tarde.",
            "A conta não pôde ser vinculada. Tente de novo mais tarde.",
            "Аккаунт не привязан. Повторите попытку позже.",
            "无法关联账号，请稍后再试。",
            "アカウントを連携できませんでした。後でもう一度お試しください。",
            "계정을 연동하지 못했습니다. 나중에 다시 시도해 주세요."
        );
        Add(
            "ALREADY_LINKED_TITLE",
            "Already linked",
            "Déjà associé",
            "Bereits verknüpft",
            "Ya vinculada",
            "Já vinculada",
            "Уже привязан",
            "已有关联",
            "連携済みです",
            "이미 연동됨"
        );
        Add(
            "ALREADY_LINKED_DESCRIPTION",
            "Your progress is already linked to another account of this kind. Replace it with this one?",
            "Votre progression est déjà associée à un autre compte de ce type. Le remplacer par celui-ci ?",
            "Dein Fortschritt ist schon mit einem anderen Konto dieser Art verknüpft. Durch dieses ersetzen?",
            "Tu progreso ya está vinculado a otra cuenta de este tipo. ¿Sustituirla por esta?",
            "Seu progresso já está vinculado a outra conta deste tipo. Substituir por esta?",
            "Прогресс уже привязан к другому аккаунту этого типа. Заменить его этим?",
            "你的进度已关联另一个同类账号。要替换为此账号吗？",
            "進行状況は同じ種類の別アカウントと連携済みです。このアカウントに置き換えますか？",
            "진행 상황이 이미 같은 종류의 다른 계정에 연동되어 있습니다. 이 계정으로 바꿀까요?"
        );
        Add(
            "FORCE_LINK",
            "Replace",
            "Remplacer",
            "Ersetzen",
            "Sustituir",
            "Substituir",
            "Заменить",
            "替换",
            "置き換える",
            "바꾸기"
        );
        Add(
            "ACCOUNT_CHOICE_TITLE",
            "Which account stays?",
            "Quel compte garder ?",
            "Welches Konto bleibt?",
            "¿Qué cuenta conservas?",
            "Qual conta fica?",
            "Какой аккаунт оставить?",
            "保留哪个账号？",
            "どちらのアカウントを使いますか？",
            "어느 계정을 사용할까요?"
        );
        Add(
            "ACCOUNT_CHOICE_DESCRIPTION",
            "This sign-in already has progress of its own. The two cannot be merged, and you may lose access to the one you leave.",
            "Cette connexion a déjà sa propre progression. Impossible de les fusionner : vous risquez de perdre l’accès à l’autre compte.",
            "Zu dieser Anmeldung gibt es schon einen Spielstand. Beide lassen sich nicht zusammenführen, und der andere ist danach womöglich unerreichbar.",
            "Este acceso ya tiene su propio progreso. No se pueden combinar y podrías perder el acceso a la cuenta que dejes.",
            "Este login já tem progresso próprio. Não é possível juntar os dois, e você pode perder o acesso ao que deixar.",
            "У этого способа входа уже есть свой прогресс. Объединить их нельзя, а доступ ко второму аккаунту может быть потерян.",
            "此登录方式已有自己的进度。两者无法合并，未选择的账号可能无法再访问。",
            "このサインインには別の進行状況があります。統合はできず、選ばなかった方は使えなくなる場合があります。",
            "이 로그인에는 이미 진행 상황이 있습니다. 둘을 합칠 수 없으며, 선택하지 않은 계정은 이용하지 못할 수 있습니다."
        );
        Add(
            "ACCOUNT_CHOICE_CURRENT",
            "Playing now",
            "Compte actuel",
            "Gerade aktiv",
            "Cuenta actual",
            "Conta atual",
            "Текущий",
            "当前账号",
            "現在のアカウント",
            "현재 계정"
        );
        Add(
            "ACCOUNT_CHOICE_OTHER",
            "Found",
            "Compte trouvé",
            "Gefunden",
            "Cuenta encontrada",
            "Conta encontrada",
            "Найденный",
            "找到的账号",
            "見つかったアカウント",
            "찾은 계정"
        );
        Add(
            "ACCOUNT_CHOICE_KEEP",
            "Keep this one",
            "Garder celui-ci",
            "Dieses behalten",
            "Conservar esta",
            "Ficar com esta",
            "Оставить этот",
            "保留此账号",
            "こちらを使う",
            "이 계정 사용"
        );
        Add(
            "RESET_PLAYER",
            "Delete account",
            "Supprimer le compte",
            "Konto löschen",
            "Eliminar cuenta",
            "Excluir conta",
            "Удалить аккаунт",
            "删除账号",
            "アカウントを削除",
            "계정 삭제"
        );
        Add(
            "RESET_PLAYER_NOTE",
            "Cash, gear and levels are gone for good.",
            "Argent, équipement et niveaux sont perdus à jamais.",
            "Geld, Ausrüstung und Stufen sind für immer weg.",
            "El dinero, el equipo y los niveles se pierden para siempre.",
            "Dinheiro, equipamentos e níveis somem para sempre.",
            "Деньги, снаряжение и уровни пропадут навсегда.",
            "现金、装备和等级将永久消失。",
            "キャッシュ、装備、レベルは完全に失われます。",
            "현금, 장비, 레벨이 영구히 사라집니다."
        );
        Add(
            "RESET_PLAYER_CONFIRMATION_TITLE",
            "Delete your account?",
            "Supprimer votre compte ?",
            "Konto wirklich löschen?",
            "¿Eliminar tu cuenta?",
            "Excluir sua conta?",
            "Удалить аккаунт?",
            "要删除账号吗？",
            "アカウントを削除しますか？",
            "계정을 삭제할까요?"
        );
        Add(
            "RESET_PLAYER_CONFIRMATION_DESCRIPTION",
            $"All your progress will be lost, and nobody can bring it back. To confirm, type the code {code}.",
            $"Toute votre progression sera perdue, sans retour possible. Pour confirmer, saisissez le code {code}.",
            $"Dein gesamter Fortschritt geht unwiderruflich verloren. Gib zur Bestätigung den Code {code} ein.",
            $"Perderás todo tu progreso y nadie podrá recuperarlo. Para confirmar, escribe el código {code}.",
            $"Todo o seu progresso será perdido, sem volta. Para confirmar, digite o código {code}.",
            $"Весь прогресс будет потерян безвозвратно. Для подтверждения введите латиницей код {code}.",
            $"所有进度都将丢失且无法恢复。请输入代码 {code} 以确认。",
            $"すべての進行状況が失われ、元に戻せません。確認のためコード {code} を入力してください。",
            $"모든 진행 상황이 사라지며 되돌릴 수 없습니다. 확인하려면 코드 {code}을 입력하세요."
        );
        Add(
            "RESET_PLAYER_CONFIRMATION_PLACEHOLDER",
            "Code",
            "Code",
            "Code",
            "Código",
            "Código",
            "Код",
            "代码",
            "コード",
            "코드"
        );
        Add(
            "RESET_PLAYER_CONFIRM",
            "Delete",
            "Supprimer",
            "Löschen",
            "Eliminar",
            "Excluir",
            "Удалить",
            "删除",
            "削除",
            "삭제"
        );
        Add(
            "RESET_PLAYER_CANCEL",
            "Keep it",
            "Le garder",
            "Behalten",
            "Conservarla",
            "Manter",
            "Оставить",
            "保留",
            "やめる",
            "유지"
        );
        Add(
            "RESET_PLAYER_SUCCESS_TITLE",
            "Account deleted",
            "Compte supprimé",
            "Konto gelöscht",
            "Cuenta eliminada",
            "Conta excluída",
            "Аккаунт удалён",
            "账号已删除",
            "アカウントを削除しました",
            "계정 삭제 완료"
        );
        Add(
            "RESET_PLAYER_SUCCESS_DESCRIPTION",
            "The game will close now. Next time you start with a clean record.",
            "Le jeu va se fermer. La prochaine fois, votre casier sera vierge.",
            "Das Spiel wird jetzt beendet. Beim nächsten Mal startest du mit weißer Weste.",
            "El juego se cerrará. La próxima vez empezarás sin antecedentes.",
            "O jogo será fechado. Da próxima vez, você começa com a ficha limpa.",
            "Игра сейчас закроется. В следующий раз вы начнёте с чистого листа.",
            "游戏即将关闭。下次启动时你将从头开始。",
            "ゲームを終了します。次回は最初からのスタートです。",
            "게임을 종료합니다. 다음에는 처음부터 시작합니다."
        );
        Add(
            "RESET_PLAYER_SUCCESS_OK",
            "Close the game",
            "Fermer le jeu",
            "Spiel beenden",
            "Cerrar el juego",
            "Fechar o jogo",
            "Закрыть игру",
            "关闭游戏",
            "ゲームを終了",
            "게임 종료"
        );
        Add(
            "RESET_PLAYER_FAILED_TITLE",
            "Account not deleted",
            "Compte non supprimé",
            "Konto nicht gelöscht",
            "Cuenta no eliminada",
            "Conta não excluída",
            "Аккаунт не удалён",
            "账号未删除",
            "削除できませんでした",
            "계정이 삭제되지 않음"
        );
        Add(
            "RESET_PLAYER_FAILED_DESCRIPTION",
            "Something went wrong. Restart the game and try again.",
            "Un problème est survenu. Relancez le jeu et réessayez.",
            "Etwas ist schiefgegangen. Starte das Spiel neu und versuch es noch einmal.",
            "Algo ha fallado. Reinicia el juego e inténtalo de nuevo.",
            "Algo deu errado. Reinicie o jogo e tente de novo.",
            "Что-то пошло не так. Перезапустите игру и повторите попытку.",
            "出现问题，请重启游戏后再试。",
            "問題が発生しました。ゲームを再起動してもう一度お試しください。",
            "문제가 발생했습니다. 게임을 다시 시작한 뒤 시도해 주세요."
        );
        Add(
            "RESET_PLAYER_FAILED_WRONG_INPUT",
            "That was not the code. Nothing has changed.",
            "Ce n’était pas le bon code. Rien n’a changé.",
            "Das war nicht der Code. Es wurde nichts geändert.",
            "Ese no era el código. No ha cambiado nada.",
            "Esse não era o código. Nada foi alterado.",
            "Код неверный. Ничего не изменилось.",
            "代码不正确，未做任何更改。",
            "コードが違います。何も変更されていません。",
            "코드가 올바르지 않습니다. 아무것도 바뀌지 않았습니다."
        );
        Add("RESET_PLAYER_FAILED_OK", "OK", "OK", "OK", "Aceptar", "OK", "ОК", "确定", "OK", "확인");
        Add(
            "OAUTH_RETURN_TO_GAME",
            "You can close this page and return to the game.",
            "Vous pouvez fermer cette page et revenir au jeu.",
            "Du kannst diese Seite schließen und zum Spiel zurückkehren.",
            "Puedes cerrar esta página y volver al juego.",
            "Você pode fechar esta página e voltar ao jogo.",
            "Можно закрыть эту страницу и вернуться в игру.",
            "你可以关闭此页面并返回游戏。",
            "このページを閉じてゲームに戻ってください。",
            "이 페이지를 닫고 게임으로 돌아가세요."
        );
    }
}
