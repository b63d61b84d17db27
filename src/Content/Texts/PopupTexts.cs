namespace Content.Texts;

internal sealed class PopupTexts : TextTable
{
    public PopupTexts()
    {
        Errors();
        Connection();
        Entry();
        Rebinding();
        DamagedAccount();
    }

    private void Errors()
    {
        Add("QUIT", "Quit", "Quitter", "Beenden", "Salir", "Sair", "Выйти", "退出", "終了", "종료");
        Add(
            "QUIT_TITLE",
            "Call it a night?",
            "On arrête pour ce soir ?",
            "Schluss für heute?",
            "¿Lo dejamos por hoy?",
            "Chega por hoje?",
            "На сегодня всё?",
            "今晚就到这里？",
            "今夜はここまで？",
            "오늘은 여기까지?"
        );
        Add(
            "QUIT_MESSAGE",
            "Do you want to quit the game?",
            "Voulez-vous quitter le jeu ?",
            "Möchtest du das Spiel beenden?",
            "¿Quieres salir del juego?",
            "Quer sair do jogo?",
            "Выйти из игры?",
            "要退出游戏吗？",
            "ゲームを終了しますか？",
            "게임을 종료할까요?"
        );
        Add(
            "SUPPORT",
            "Support",
            "Assistance",
            "Hilfe",
            "Asistencia",
            "Suporte",
            "Поддержка",
            "客服支持",
            "サポート",
            "고객 지원"
        );
        Add(
            "SUPPORT_REPORT_COPIED",
            "A report of the error is on your clipboard. Send it to whoever gave you the game or runs your server.",
            "Un rapport d’erreur est dans le presse-papiers. Envoyez-le à la personne qui vous a fourni le jeu ou qui gère votre serveur.",
            "Ein Fehlerbericht liegt in deiner Zwischenablage. Schick ihn der Person, von der du das Spiel hast oder die deinen Server betreibt.",
            "Se ha copiado un informe del error al portapapeles. Envíaselo a quien te dio el juego o administra tu servidor.",
            "Um relatório do erro foi copiado para a área de transferência. Envie-o a quem forneceu o jogo ou administra seu servidor.",
            "Отчёт об ошибке скопирован в буфер обмена. Отправьте его тому, у кого вы взяли игру, или владельцу сервера.",
            "错误报告已复制到剪贴板。请发送给游戏提供者或服务器管理员。",
            "エラーレポートをクリップボードにコピーしました。ゲームの配布元またはサーバーの管理者に送ってください。",
            "오류 보고서를 클립보드에 복사했습니다. 게임 배포자나 서버 운영자에게 보내 주세요."
        );
        Add(
            "CRITICAL_ERROR_TITLE_RELEASE",
            "Something went wrong",
            "Un problème est survenu",
            "Etwas ist schiefgelaufen",
            "Algo ha salido mal",
            "Algo deu errado",
            "Что-то пошло не так",
            "出现问题",
            "問題が発生しました",
            "문제가 발생했습니다"
        );
        Add(
            "CRITICAL_ERROR_DESCRIPTION_RELEASE",
            "The server gave no proper answer, or the game ran into an error. If it happens again, report it with this session code:\n{0}",
            "Le serveur n’a pas répondu correctement, ou le jeu a rencontré une erreur. Si cela se reproduit, signalez-le avec ce code de session :\n{0}",
            "Der Server hat nicht richtig geantwortet, oder im Spiel ist ein Fehler aufgetreten. Passiert das wieder, melde es mit diesem Sitzungscode:\n{0}",
            "El servidor no ha respondido bien o se ha producido un error en el juego. Si se repite, comunícalo con este código de sesión:\n{0}",
            "O servidor não respondeu direito ou o jogo encontrou um erro. Se acontecer de novo, informe este código de sessão:\n{0}",
            "Сервер не ответил как следует, либо в игре произошла ошибка. Если это повторится, сообщите нам код сеанса:\n{0}",
            "服务器未正常响应，或游戏发生错误。如果再次出现，请附上此会话代码进行反馈：\n{0}",
            "サーバーが正しく応答しなかったか、ゲームでエラーが発生しました。繰り返し起きる場合は、次のセッションコードを添えて報告してください。\n{0}",
            "서버가 제대로 응답하지 않았거나 게임에 오류가 발생했습니다. 문제가 반복되면 다음 세션 코드와 함께 알려 주세요.\n{0}"
        );
        Add(
            "GAME_DAMAGED_TITLE",
            "The game is damaged",
            "Le jeu est endommagé",
            "Das Spiel ist beschädigt",
            "El juego está dañado",
            "O jogo está danificado",
            "Игра повреждена",
            "游戏文件已损坏",
            "ゲームが破損しています",
            "게임이 손상되었습니다"
        );
        Add(
            "GAME_DAMAGED_DESCRIPTION",
            "Files of the game are damaged or missing. Unpack it anew.",
            "Des fichiers du jeu sont endommagés ou manquants. Décompressez-le à nouveau.",
            "Dateien des Spiels sind beschädigt oder fehlen. Entpacke es neu.",
            "Hay archivos del juego dañados o que faltan. Descomprímelo de nuevo.",
            "Há arquivos do jogo danificados ou ausentes. Descompacte-o de novo.",
            "Файлы игры повреждены или отсутствуют. Распакуйте её заново.",
            "部分游戏文件已损坏或缺失。请重新解压游戏。",
            "ゲームのファイルが破損しているか、見つかりません。もう一度解凍してください。",
            "게임 파일이 손상되었거나 없습니다. 압축을 다시 풀어 주세요."
        );
        Add(
            "CHANGED_MEANWHILE",
            "This has changed meanwhile",
            "Cela a changé entre-temps",
            "Das hat sich inzwischen geändert",
            "Esto ha cambiado entretanto",
            "Isso mudou nesse meio-tempo",
            "За это время всё изменилось",
            "情况已经改变",
            "状況が変わりました",
            "그사이 상황이 바뀌었습니다"
        );
        Add(
            "CHANGED_MEANWHILE_DESCRIPTION",
            "It may have been done on another machine. You now see how things stand.",
            "Cela a peut-être été fait sur un autre appareil. Vous voyez maintenant où en sont les choses.",
            "Vielleicht ist es an einem anderen Gerät geschehen. Du siehst jetzt den aktuellen Stand.",
            "Quizá se hizo en otro equipo. Ahora ves cómo están las cosas.",
            "Talvez tenha sido feito em outro aparelho. Agora você vê como as coisas estão.",
            "Возможно, это сделано на другом устройстве. Теперь вы видите, как обстоят дела.",
            "可能已在另一台设备上完成。现在显示的是最新状态。",
            "別の端末で済んでいるのかもしれません。今は最新の状態が表示されています。",
            "다른 기기에서 이미 처리되었을 수 있습니다. 이제 최신 상태가 표시됩니다."
        );
        Add(
            "NO_ANSWER_TITLE",
            "The server does not answer",
            "Le serveur ne répond pas",
            "Der Server antwortet nicht",
            "El servidor no responde",
            "O servidor não responde",
            "Сервер не отвечает",
            "服务器没有响应",
            "サーバーが応答しません",
            "서버가 응답하지 않습니다"
        );
        Add(
            "NO_ANSWER_DESCRIPTION",
            "Check that it is running and that you are connected.",
            "Vérifiez qu’il est en marche et que vous êtes connecté.",
            "Prüfe, ob er läuft und ob du verbunden bist.",
            "Comprueba que esté en marcha y que tengas conexión.",
            "Verifique se ele está ligado e se você tem conexão.",
            "Проверьте, запущен ли он и есть ли подключение.",
            "请确认服务器正在运行且网络已连接。",
            "サーバーが起動しているか、ネットワークに接続されているか確認してください。",
            "서버가 켜져 있는지, 네트워크에 연결되어 있는지 확인하세요."
        );
        Add(
            "SocialAuthenticationException_TITLE",
            "Sign-in failed",
            "Échec de la connexion",
            "Anmeldung fehlgeschlagen",
            "Error al iniciar sesión",
            "Falha ao entrar",
            "Не удалось войти",
            "登录失败",
            "サインインに失敗しました",
            "로그인 실패"
        );
        Add(
            "SocialAuthenticationException_DESC",
            "You could not be signed in with this account.\n{0}",
            "Impossible de vous connecter avec ce compte.\n{0}",
            "Die Anmeldung mit diesem Konto war nicht möglich.\n{0}",
            "No se ha podido iniciar sesión con esta cuenta.\n{0}",
            "Não foi possível entrar com esta conta.\n{0}",
            "Не удалось войти с этим аккаунтом.\n{0}",
            "无法使用此账号登录。\n{0}",
            "このアカウントではサインインできませんでした。\n{0}",
            "이 계정으로 로그인할 수 없습니다.\n{0}"
        );
        Add(
            "DISK_SPACE_WARNING_TITLE",
            "Low disk space",
            "Espace disque insuffisant",
            "Wenig Speicherplatz",
            "Poco espacio en disco",
            "Pouco espaço em disco",
            "Мало места на диске",
            "磁盘空间不足",
            "空き容量が不足しています",
            "디스크 공간 부족"
        );
        Add(
            "DISK_SPACE_WARNING_DESC",
            "There may not be enough room for the download. Keep at least {0} GB free.",
            "La place risque de manquer pour le téléchargement. Gardez au moins {0} Go libres.",
            "Der Platz reicht womöglich nicht für den Download. Halte mindestens {0} GB frei.",
            "Puede que no haya sitio para la descarga. Deja al menos {0} GB libres.",
            "Pode faltar espaço para o download. Mantenha pelo menos {0} GB livres.",
            "Для загрузки может не хватить места. Освободите хотя бы {0} ГБ.",
            "空间可能不足以完成下载。请至少保留 {0} GB 可用空间。",
            "ダウンロードに必要な容量が足りない可能性があります。{0} GB 以上の空きを確保してください。",
            "다운로드할 공간이 부족할 수 있습니다. {0}GB 이상의 여유 공간을 확보하세요."
        );
        Add(
            "DISK_FULL_DESC",
            "The disk is full, so nothing you earn can be kept. Make some room on it before you play on.",
            "Le disque est plein : rien de ce que vous gagnez ne peut être conservé. Libérez de la place avant de continuer.",
            "Der Datenträger ist voll: Was du jetzt verdienst, kann nicht gespeichert werden. Schaffe Platz, bevor du weiterspielst.",
            "El disco está lleno y no se puede guardar nada de lo que ganes. Libera espacio antes de seguir jugando.",
            "O disco está cheio, e nada do que você ganhar pode ser salvo. Libere espaço antes de continuar.",
            "Диск заполнен, и всё, что вы заработаете, не сохранится. Освободите место, прежде чем играть дальше.",
            "磁盘已满，你获得的一切都无法保存。请先清理出空间，再继续游戏。",
            "ディスクがいっぱいで、獲得したものを保存できません。空き容量を確保してから続けてください。",
            "디스크가 가득 차서 획득한 것을 저장할 수 없습니다. 공간을 확보한 뒤 계속하세요."
        );
        Add(
            "VERSION_MISMATCH_TITLE",
            "Versions differ",
            "Versions différentes",
            "Versionen passen nicht zusammen",
            "Las versiones no coinciden",
            "Versões diferentes",
            "Версии не совпадают",
            "版本不一致",
            "バージョンが一致しません",
            "버전이 다릅니다"
        );
        Add(
            "VERSION_MISMATCH_DESCRIPTION",
            "The game and the server need the same version. Update and start again.\n{0}",
            "Le jeu et le serveur doivent avoir la même version. Faites la mise à jour et relancez.\n{0}",
            "Spiel und Server brauchen dieselbe Version. Aktualisiere und starte neu.\n{0}",
            "El juego y el servidor deben tener la misma versión. Actualiza y vuelve a iniciar.\n{0}",
            "O jogo e o servidor precisam da mesma versão. Atualize e inicie de novo.\n{0}",
            "Версии игры и сервера должны совпадать. Обновите игру и запустите её снова.\n{0}",
            "游戏与服务器的版本必须一致。请更新后重新启动。\n{0}",
            "ゲームとサーバーは同じバージョンである必要があります。更新してから起動し直してください。\n{0}",
            "게임과 서버의 버전이 같아야 합니다. 업데이트한 뒤 다시 시작하세요.\n{0}"
        );
    }

    private void Connection()
    {
        Add(
            "MAINTENANCE_MODE_TITLE",
            "Maintenance",
            "Maintenance",
            "Wartung",
            "Mantenimiento",
            "Manutenção",
            "Технические работы",
            "维护",
            "メンテナンス",
            "점검"
        );
        Add(
            "MAINTENANCE_MODE_COMING_SOON",
            "The servers close for maintenance soon: {0:g}",
            "Les serveurs ferment bientôt pour maintenance : {0:g}",
            "Die Server werden bald gewartet: {0:g}",
            "Los servidores cerrarán pronto por mantenimiento: {0:g}",
            "Os servidores entram em manutenção em breve: {0:g}",
            "Скоро начнутся технические работы: {0:g}",
            "服务器即将维护：{0:g}",
            "まもなくサーバーのメンテナンスが始まります：{0:g}",
            "곧 서버 점검이 시작됩니다: {0:g}"
        );
        Add(
            "WAITING_FOR_INTERNET_TITLE",
            "No connection",
            "Aucune connexion",
            "Keine Verbindung",
            "Sin conexión",
            "Sem conexão",
            "Нет соединения",
            "无网络连接",
            "接続がありません",
            "연결 없음"
        );
        Add(
            "WAITING_FOR_INTERNET_DESCRIPTION",
            "Check your network. The game goes on by itself as soon as you are back online.",
            "Vérifiez votre réseau. Le jeu reprendra tout seul dès le retour de la connexion.",
            "Prüfe dein Netzwerk. Das Spiel geht von selbst weiter, sobald du wieder online bist.",
            "Comprueba tu red. El juego continuará en cuanto vuelvas a tener conexión.",
            "Verifique sua rede. O jogo continua sozinho assim que a conexão voltar.",
            "Проверьте сеть. Игра продолжится, как только появится соединение.",
            "请检查网络。恢复连接后游戏将自动继续。",
            "ネットワークを確認してください。接続が戻ると自動的に再開します。",
            "네트워크를 확인하세요. 다시 연결되면 게임이 자동으로 이어집니다."
        );
        Add(
            "WAITING_FOR_INTERNET_MOBILE_DESCRIPTION",
            "Only mobile data is available, which may cost you money. Wait for another network, or go on with it.",
            "Seules les données mobiles sont disponibles, ce qui peut être payant. Attendez un autre réseau ou continuez ainsi.",
            "Es sind nur mobile Daten verfügbar, die Kosten verursachen können. Warte auf ein anderes Netz oder mach damit weiter.",
            "Solo hay datos móviles, que pueden tener un coste. Espera a otra red o continúa con ellos.",
            "Só há dados móveis, que podem ser cobrados. Aguarde outra rede ou continue com eles.",
            "Доступен только мобильный интернет, за него может взиматься плата. Дождитесь другой сети или продолжайте.",
            "当前只有移动数据可用，可能产生费用。请等待其他网络，或继续使用。",
            "モバイルデータ通信のみ利用できます。料金がかかる場合があります。別のネットワークを待つか、このまま続けてください。",
            "모바일 데이터만 사용할 수 있으며 요금이 부과될 수 있습니다. 다른 네트워크를 기다리거나 이대로 계속하세요."
        );
        Add(
            "WAITING_FOR_INTERNET_BUTTON_USE_MOBILE",
            "Use mobile data",
            "Utiliser les données mobiles",
            "Mobile Daten nutzen",
            "Usar datos móviles",
            "Usar dados móveis",
            "Через мобильную сеть",
            "使用移动数据",
            "モバイルデータを使う",
            "모바일 데이터 사용"
        );
    }

    private void Entry()
    {
        Add(
            "INPUT_WARNING_MINAMOUNT",
            "Use at least {0} characters.",
            "Saisissez au moins {0} caractères.",
            "Verwende mindestens {0} Zeichen.",
            "Usa al menos {0} caracteres.",
            "Use pelo menos {0} caracteres.",
            "Минимум символов: {0}.",
            "请至少输入 {0} 个字符。",
            "{0} 文字以上入力してください。",
            "{0}자 이상 입력하세요."
        );
        Add(
            "INPUT_WARNING_SPECIALCHAR",
            "Use only the letters A to Z and digits.",
            "Utilisez uniquement les lettres de A à Z et des chiffres.",
            "Verwende nur die Buchstaben A bis Z und Ziffern.",
            "Usa solo letras de la A a la Z y números.",
            "Use apenas letras de A a Z e números.",
            "Допустимы только латинские буквы и цифры.",
            "只能使用英文字母和数字。",
            "半角英数字のみ使用できます。",
            "영문자와 숫자만 사용할 수 있습니다."
        );
        Add(
            "INPUT_NOTE_CUT",
            "In a match, others see the first {0} characters.",
            "Dans une partie, les autres n’en voient que les {0} premiers caractères.",
            "In der Partie sehen andere die ersten {0} Zeichen.",
            "En la partida, los demás ven los primeros {0} caracteres.",
            "Na partida, os outros veem os primeiros {0} caracteres.",
            "В матче видны первые символы: {0}.",
            "对局中只显示前 {0} 个字符。",
            "マッチでは先頭の {0} 文字が表示されます。",
            "매치에서는 앞의 {0}자만 표시됩니다."
        );
        Add(
            "NEW_TO_THESE_SERVICES",
            "This server doesn’t know you yet, so you start anew here. Your progress elsewhere is kept.",
            "Ce serveur ne vous connaît pas encore : vous repartez de zéro ici. Votre progression ailleurs est conservée.",
            "Dieser Server kennt dich noch nicht, also fängst du hier neu an. Was du anderswo erreicht hast, bleibt dir.",
            "Este servidor aún no te conoce, así que aquí empiezas de cero. Tu progreso en otros sitios se conserva.",
            "Este servidor ainda não conhece você: aqui você começa do zero. Seu progresso em outros lugares continua guardado.",
            "Этот сервер вас ещё не знает, поэтому здесь вы начинаете заново. Ваши успехи на других серверах сохраняются.",
            "这个服务器还不认识你，所以在这里从头开始。你在别处的进度会保留。",
            "このサーバーはまだあなたを知らないため、ここでは最初から始まります。ほかの場所での進行状況は残ります。",
            "이 서버는 아직 당신을 모르므로 여기서는 처음부터 시작합니다. 다른 곳의 진행 상황은 그대로 남습니다."
        );
        Add(
            "CHANGE_DISPLAY_NAME",
            "Change your name",
            "Changer de nom",
            "Namen ändern",
            "Cambiar de nombre",
            "Mudar de nome",
            "Сменить имя",
            "更改名称",
            "名前を変更",
            "이름 변경"
        );
        Add(
            "CHANGE_DISPLAY_NAME_PLACEHOLDER",
            "What the crew calls you",
            "Votre nom dans l’équipe",
            "So nennt dich die Crew",
            "Cómo te llama la banda",
            "Como a equipe chama você",
            "Как вас зовут в банде",
            "队友对你的称呼",
            "仲間からの呼び名",
            "동료들이 부를 이름"
        );
    }

    private void Rebinding()
    {
        Add(
            "REBIND_TITLE",
            "Change control",
            "Modifier la commande",
            "Belegung ändern",
            "Cambiar control",
            "Alterar controle",
            "Изменить назначение",
            "更改按键",
            "割り当てを変更",
            "조작 변경"
        );
        Add(
            "REBIND_NO_GAMEPAD",
            "No gamepad is connected.",
            "Aucune manette n’est connectée.",
            "Es ist kein Controller angeschlossen.",
            "No hay ningún mando conectado.",
            "Nenhum controle conectado.",
            "Геймпад не подключён.",
            "未连接手柄。",
            "コントローラーが接続されていません。",
            "연결된 게임패드가 없습니다."
        );
        Add(
            "REPLACE_ACTION_PROMPT",
            "Press the new button for “{0}”.",
            "Appuyez sur la nouvelle touche pour « {0} ».",
            "Drücke die neue Taste für „{0}“.",
            "Pulsa el nuevo botón para «{0}».",
            "Pressione o novo botão para “{0}”.",
            "Нажмите новую кнопку для действия «{0}».",
            "请按下“{0}”的新按键。",
            "「{0}」に割り当てる新しいボタンを押してください。",
            "‘{0}’에 지정할 새 버튼을 누르세요."
        );
        Add(
            "NOTHING_TO_REPLACE_PROMPT",
            "Press a button for “{0}”.",
            "Appuyez sur une touche pour « {0} ».",
            "Drücke eine Taste für „{0}“.",
            "Pulsa un botón para «{0}».",
            "Pressione um botão para “{0}”.",
            "Нажмите кнопку для действия «{0}».",
            "请按下“{0}”的按键。",
            "「{0}」に割り当てるボタンを押してください。",
            "‘{0}’에 지정할 버튼을 누르세요."
        );
        Add(
            "BUTTON_SET_PROMPT",
            "You chose {0}. Confirm to keep it.",
            "Vous avez choisi {0}. Confirmez pour l’enregistrer.",
            "Du hast {0} gewählt. Bestätige, um es zu übernehmen.",
            "Has elegido {0}. Confirma para guardarlo.",
            "Você escolheu {0}. Confirme para salvar.",
            "Выбрано: {0}. Подтвердите, чтобы сохранить.",
            "已选择 {0}。确认后保存。",
            "{0} を選びました。確定すると保存されます。",
            "{0} 선택됨. 확인하면 저장됩니다."
        );
        Add(
            "CONFLICT_SET_PROMPT",
            "{0} is in use for “{1}”. Confirm to take it from there.",
            "{0} sert déjà à « {1} ». Confirmez pour la réattribuer.",
            "{0} ist schon mit „{1}“ belegt. Bestätige, um die Belegung zu ersetzen.",
            "{0} ya se usa para «{1}». Confirma para reasignarlo.",
            "{0} já é usado para “{1}”. Confirme para reatribuir.",
            "{0} уже используется для действия «{1}». Подтвердите, чтобы переназначить.",
            "{0} 已用于“{1}”。确认后将重新分配。",
            "{0} は「{1}」に使われています。確定すると割り当てを移します。",
            "{0}: 이미 ‘{1}’에 사용 중입니다. 확인하면 다시 지정됩니다."
        );
    }

    private void DamagedAccount()
    {
        Add(
            "ACCOUNT_DAMAGED_TITLE",
            "Your account is damaged",
            "Votre compte est endommagé",
            "Dein Konto ist beschädigt",
            "Tu cuenta está dañada",
            "Sua conta está danificada",
            "Ваш аккаунт повреждён",
            "账号已损坏",
            "アカウントが破損しています",
            "계정이 손상되었습니다"
        );
        Add(
            "ACCOUNT_DAMAGED_COPY",
            "The file with your account can no longer be read. There is a copy from {0}; only what you did after that is lost. The damaged file is kept.",
            "Le fichier de votre compte est devenu illisible. Il en existe une copie du {0} ; seul ce que vous avez fait ensuite est perdu. Le fichier endommagé est conservé.",
            "Die Datei mit deinem Konto ist nicht mehr lesbar. Es gibt eine Kopie vom {0}; nur was danach kam, ist verloren. Die beschädigte Datei bleibt erhalten.",
            "El archivo de tu cuenta ya no se puede leer. Hay una copia del {0}; solo se pierde lo que hiciste después. El archivo dañado se conserva.",
            "O arquivo da sua conta não pode mais ser lido. Há uma cópia de {0}; só se perde o que você fez depois. O arquivo danificado é mantido.",
            "Файл с вашим аккаунтом больше не читается. Есть копия от {0}; потеряно только то, что было после. Повреждённый файл сохранится.",
            "账号文件已无法读取。有一份 {0} 的备份，仅丢失此后的进度。损坏的文件会保留。",
            "アカウントのファイルが読み込めなくなりました。{0} のコピーがあり、失われるのはそれ以降の進行だけです。破損したファイルは残されます。",
            "계정 파일을 더 이상 읽을 수 없습니다. {0}의 사본이 있으며, 그 이후의 진행만 사라집니다. 손상된 파일은 보관됩니다."
        );
        Add(
            "ACCOUNT_DAMAGED_NO_COPY",
            "The file with your account can no longer be read, and there is no copy of it. You can start with a new account. The damaged file is kept.",
            "Le fichier de votre compte est devenu illisible et il n’en existe aucune copie. Vous pouvez commencer avec un nouveau compte. Le fichier endommagé est conservé.",
            "Die Datei mit deinem Konto ist nicht mehr lesbar, und es gibt keine Kopie davon. Du kannst mit einem neuen Konto anfangen. Die beschädigte Datei bleibt erhalten.",
            "El archivo de tu cuenta ya no se puede leer y no hay ninguna copia. Puedes empezar con una cuenta nueva. El archivo dañado se conserva.",
            "O arquivo da sua conta não pode mais ser lido e não há cópia dele. Você pode começar com uma conta nova. O arquivo danificado é mantido.",
            "Файл с вашим аккаунтом больше не читается, и копии нет. Можно начать с нового аккаунта. Повреждённый файл сохранится.",
            "账号文件已无法读取，也没有备份。你可以用新账号重新开始。损坏的文件会保留。",
            "アカウントのファイルが読み込めなくなり、コピーもありません。新しいアカウントで始められます。破損したファイルは残されます。",
            "계정 파일을 더 이상 읽을 수 없고 사본도 없습니다. 새 계정으로 시작할 수 있습니다. 손상된 파일은 보관됩니다."
        );
        Add(
            "ACCOUNT_USE_COPY",
            "Use the copy",
            "Utiliser la copie",
            "Kopie verwenden",
            "Usar la copia",
            "Usar a cópia",
            "Взять копию",
            "使用备份",
            "コピーを使う",
            "사본 사용"
        );
        Add(
            "ACCOUNT_START_ANEW",
            "Start anew",
            "Recommencer",
            "Neu anfangen",
            "Empezar de nuevo",
            "Começar de novo",
            "Начать заново",
            "重新开始",
            "最初から始める",
            "새로 시작"
        );
    }
}
