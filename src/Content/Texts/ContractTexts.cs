namespace Content.Texts;

/// <summary>The crew's screen, the map, and the terms of a contract.</summary>
internal sealed class ContractTexts : PhraseTable
{
    public ContractTexts()
    {
        Add(
            "MAP_NEXT_DISTRICT",
            "{0:N0} more reputation opens {1}.|Prochain quartier : {1}, encore {0:N0} de réputation.|Nächstes Viertel: {1}, noch {0:N0} Ruf.|Próximo barrio: {1}, faltan {0:N0} de reputación.|Próximo bairro: {1}, faltam {0:N0} de reputação.|Следующий район: {1}, ещё {0:N0} репутации.|再获得{0:N0}声望即可解锁{1}。|名声があと{0:N0}で{1}が開放。|명성 {0:N0}만 더 얻으면 {1} 개방."
        );
        Add(
            "MAP_DISTRICT_WAITS",
            "{0} waits for you: claim your rewards.|{0} vous attend : récupérez vos récompenses.|{0} wartet auf dich: Hol deine Belohnungen ab.|{0} te espera: recoge tus recompensas.|{0} espera por você: resgate suas recompensas.|{0} ждёт вас: заберите награды.|{0}已可解锁：请领取奖励。|{0}が開放可能：報酬を受け取ってください。|{0} 개방 가능: 보상을 받으세요."
        );
        Add("PARTY_READY", "Ready|Prêt|Bereit|Listo|Pronto|Готов|已准备|準備完了|준비 완료");
        Add(
            "PARTY_NOT_READY",
            "Not ready|Pas prêt|Nicht bereit|No está listo|Não pronto|Не готов|未准备|準備中|준비 안 됨"
        );
        Add(
            "PARTY_SHORT_OF_CASH",
            "Short of cash|À court d’argent|Zu wenig Bargeld|Sin efectivo|Sem dinheiro|Не хватает денег|现金不足|キャッシュ不足|현금 부족"
        );
        Add("PARTY_LOADS", "Loading|Chargement|Lädt|Cargando|Carregando|Загрузка|加载中|読み込み中|불러오는 중");
        Add(
            "PARTY_INVITE",
            "Invite a friend|Inviter un ami|Freund einladen|Invitar a un amigo|Convidar um amigo|Пригласить друга|邀请好友|フレンドを招待|친구 초대"
        );
        Add(
            "PARTY_FRIENDS",
            "Friends and chat|Amis et discussion|Freunde und Chat|Amigos y chat|Amigos e chat|Друзья и чат|好友与聊天|フレンドとチャット|친구와 채팅"
        );
        Add(
            "PARTY_LEAVE",
            "Leave the crew|Quitter l’équipe|Crew verlassen|Dejar la banda|Sair da equipe|Покинуть банду|离开团队|クルーを抜ける|크루 나가기"
        );
        Add(
            "PARTY_LEAVE_TITLE",
            "Leave the crew?|Quitter l’équipe ?|Crew verlassen?|¿Dejar la banda?|Sair da equipe?|Покинуть банду?|要离开团队吗？|クルーを抜けますか？|크루에서 나갈까요?"
        );
        Add(
            "PARTY_LEAVE_DESCRIPTION",
            "The others stay together. To come back you need an invitation.|Les autres restent ensemble. Pour revenir, il faudra une invitation.|Die anderen bleiben zusammen. Zurück kommst du nur mit einer Einladung.|Los demás siguen juntos. Para volver necesitarás una invitación.|Os outros continuam juntos. Para voltar, você precisará de um convite.|Остальные останутся вместе. Вернуться можно только по приглашению.|其他人会继续在一起。要回来需要再次受邀。|ほかのメンバーは残ります。戻るには招待が必要です。|다른 사람들은 함께 남습니다. 돌아오려면 초대가 필요합니다."
        );
        Add("PARTY_READY_BUTTON", "Ready|Prêt|Bereit|Listo|Pronto|Готов|准备|準備完了|준비");
        Add(
            "PARTY_NOT_YET",
            "Not yet|Pas encore|Noch nicht|Todavía no|Ainda não|Ещё нет|稍等|準備を取り消す|준비 취소"
        );
        Add(
            "PARTY_WAITS",
            "Waiting for the others|En attente des autres|Warte auf die anderen|Esperando a los demás|Esperando os outros|Ждём остальных|等待其他人|他のメンバーを待っています|다른 사람을 기다리는 중"
        );
        Add("PARTY_STOP", "Stop|Arrêter|Anhalten|Detener|Parar|Стоп|停止|中止|중지");
        Add(
            "PARTY_LOOKS",
            "Looking for a crew. After a while it starts with whoever is there.|Recherche d’une équipe. Au bout d’un moment, on part avec ceux qui sont là.|Suche eine Crew. Nach einer Weile geht es mit denen los, die da sind.|Buscando banda. Al rato se empieza con quien haya.|Procurando equipe. Depois de um tempo, começa com quem estiver.|Ищем банду. Немного погодя начнём с теми, кто есть.|正在寻找队友，稍后将与在场的人开始。|クルーを探しています。しばらくすると、いるメンバーで始まります。|크루를 찾는 중입니다. 잠시 후 있는 사람끼리 시작합니다."
        );
        Add(
            "PARTY_DOWNLOADING",
            "Getting what this contract needs|Préparation du contrat|Der Auftrag wird geladen|Preparando el contrato|Preparando o contrato|Загружаем контракт|正在下载合约内容|契約の内容をダウンロード中|계약에 필요한 것을 받는 중"
        );
        Add(
            "PARTY_TOO_DEAR",
            "The stake is higher than your cash. Easy is free.|La mise dépasse votre argent. Facile est gratuit.|Der Einsatz ist höher als dein Bargeld. Leicht kostet nichts.|La apuesta supera tu efectivo. Fácil es gratis.|A aposta é maior que o seu dinheiro. Fácil é grátis.|Ставка больше ваших денег. «Легко» — бесплатно.|赌注超过你的现金。简单难度免费。|賭け金が手持ちを超えています。イージーは無料です。|판돈이 가진 현금보다 많습니다. 쉬움은 무료입니다."
        );
        Add(
            "PARTY_OTHER_CONTRACT",
            "Other contract|Autre contrat|Anderer Auftrag|Otro contrato|Outro contrato|Другой контракт|其他合约|別の契約|다른 계약"
        );
        Add("CONTRACTS", "Contracts|Contrats|Aufträge|Contratos|Contratos|Контракты|合约|契約|계약");
        Add(
            "CONTRACT_TAKE",
            "Take the contract|Prendre le contrat|Auftrag annehmen|Aceptar el contrato|Aceitar o contrato|Взять контракт|接下合约|契約を受ける|계약 받기"
        );
        Add(
            "CONTRACT_LEADER_CHOOSES",
            "The leader chooses|Le chef choisit|Der Anführer wählt|Elige el líder|O líder escolhe|Выбирает лидер|由队长选择|リーダーが選びます|리더가 고릅니다"
        );
        Add("CONTRACT_STAKE", "Stake|Mise|Einsatz|Apuesta|Aposta|Ставка|赌注|賭け金|판돈");
        Add("CONTRACT_PAY", "Pays|Paie|Lohn|Paga|Paga|Выплата|报酬|報酬|보수");
        Add(
            "CONTRACT_PRIZE",
            "The winners get|Aux vainqueurs|Für die Sieger|Para los ganadores|Para os vencedores|Победителям|胜者可得|勝者の取り分|승자의 몫"
        );
        Add(
            "CONTRACT_UNSEEN",
            "Nobody notices|Ni vu ni connu|Unbemerkt|Sin ser vistos|Sem ser visto|Никто не заметил|无人察觉|気づかれずに|들키지 않으면"
        );
        Add(
            "CONTRACT_SAFES_FULL",
            "Four safes wait at home. Open one, or the next stays behind.|Quatre coffres attendent chez vous. Ouvrez-en un, sinon le prochain reste sur place.|Daheim warten vier Tresore. Öffne einen, sonst bleibt der nächste dort.|Te esperan cuatro cajas en casa. Abre una o la próxima se quedará allí.|Quatro cofres esperam em casa. Abra um, ou o próximo fica para trás.|Дома ждут четыре сейфа. Откройте один, иначе следующий останется там.|家里已有四个保险箱。先打开一个，否则下一个带不走。|家に金庫が4つあります。1つ開けないと、次は持ち帰れません。|집에 금고 네 개가 있습니다. 하나를 열지 않으면 다음 것은 두고 옵니다."
        );
        Add(
            "MATCH_CONTRACT_COST",
            "{0:$#,0;−$#,0}|{0:#,0\u00A0$;−#,0\u00A0$}|{0:#,0\u00A0$;−#,0\u00A0$}|{0:#,0\u00A0$;−#,0\u00A0$}|{0:$#,0;−$#,0}|{0:#,0\u00A0$;−#,0\u00A0$}|{0:$#,0;−$#,0}|{0:$#,0;−$#,0}|{0:$#,0;−$#,0}"
        );
        Add(
            "MATCH_CLEANING_COST",
            "−${0:N0} for each civilian hurt|−{0:N0}\u00A0$ par civil blessé|−{0:N0}\u00A0$ für jeden verletzten Zivilisten|−{0:N0}\u00A0$ por civil herido|−${0:N0} por civil ferido|−{0:N0}\u00A0$ за раненого гражданского|每伤一名平民 −${0:N0}|民間人1人につき−${0:N0}|민간인 부상 1명당 −${0:N0}"
        );
        Add(
            "MATCH_CONTRACT_PAYOUT",
            "{0:$#,0;−$#,0}|{0:#,0\u00A0$;−#,0\u00A0$}|{0:#,0\u00A0$;−#,0\u00A0$}|{0:#,0\u00A0$;−#,0\u00A0$}|{0:$#,0;−$#,0}|{0:#,0\u00A0$;−#,0\u00A0$}|{0:$#,0;−$#,0}|{0:$#,0;−$#,0}|{0:$#,0;−$#,0}"
        );
        Add(
            "MATCH_VORNAK_AMOUNT",
            "{0:$#,0;−$#,0}|{0:#,0\u00A0$;−#,0\u00A0$}|{0:#,0\u00A0$;−#,0\u00A0$}|{0:#,0\u00A0$;−#,0\u00A0$}|{0:$#,0;−$#,0}|{0:#,0\u00A0$;−#,0\u00A0$}|{0:$#,0;−$#,0}|{0:$#,0;−$#,0}|{0:$#,0;−$#,0}"
        );
        Add(
            "CONTRACT_LEFT",
            "Left after the stake|Reste après la mise|Lohn minus Einsatz|Queda tras la apuesta|Sobra após a aposta|За вычетом ставки|报酬减去赌注|報酬から賭け金を引いた額|판돈을 뺀 보수"
        );
        Add("LEVEL_SHORT", "Lv {0}|Niv. {0}|Stufe {0}|Niv. {0}|Nív. {0}|Ур. {0}|{0}级|Lv {0}|Lv {0}");
        Add(
            "MAP_MOVE",
            "Drag to move,|Glisser pour déplacer,|Ziehen zum Bewegen,|Arrastra para mover,|Arraste para mover,|Тянуть — двигать,|拖动移动，|ドラッグで移動、|드래그로 이동,"
        );
        Add(
            "MAP_ZOOM",
            "wheel to zoom|molette pour zoomer|Mausrad zum Zoomen|rueda para acercar|roda para aproximar|колесо — масштаб|滚轮缩放|ホイールで拡大縮小|휠로 확대/축소"
        );
        Add("MATCH_CONTRACT_FREE", "Free|Gratuit|Gratis|Gratis|Grátis|Бесплатно|免费|無料|무료");
        Add(
            "MATCH_STEALTH_BONUS_PERCENT",
            "+ {0:P0}|+ {0:P0}|+ {0:P0}|+ {0:P0}|+ {0:P0}|+ {0:P0}|+{0:P0}|+{0:P0}|+{0:P0}"
        );
        Add(
            "MATCH_SAFE_REWARD_TITLE",
            "A safe to take home|Un coffre à emporter|Ein Tresor für daheim|Una caja para llevarte a casa|Um cofre para levar|Сейф с собой домой|可带回一个保险箱|持ち帰れる金庫|집에 가져갈 금고"
        );
        Add(
            "PVP_SAFE_REWARD_PROGRESS",
            "Your trophy safe has {0} of {1} shares|Votre coffre trophée a {0} parts sur {1}|Dein Trophäentresor hat {0} von {1} Anteilen|Tu caja de trofeos tiene {0} de {1} partes|Seu cofre de troféus tem {0} de {1} partes|В вашем трофейном сейфе {0} из {1} долей|你的战利品保险箱已有 {0}/{1} 份|あなたの戦利品金庫：{1}分の{0}|내 전리품 금고: {1}개 중 {0}개"
        );
        Add(
            "DIFFICULTY_LOCKED_DESCRIPTION",
            "From level {0}|À partir du niveau {0}|Ab Stufe {0}|Desde el nivel {0}|A partir do nível {0}|С уровня {0}|{0}级开放|レベル{0}から|레벨 {0}부터"
        );
        Add("COMING_SOON", "Not yet|Pas encore|Noch nicht|Todavía no|Ainda não|Пока нет|暂未开放|まだ|아직");
        Add(
            "UNAVAILABLE",
            "Not open yet|Pas encore ouvert|Noch nicht offen|Aún no está abierto|Ainda não abriu|Ещё закрыто|尚未开放|まだ開いていません|아직 열리지 않음"
        );
    }
}
