namespace Content.Texts;

/// <summary>The crew's screen, the map, and the terms of a contract.</summary>
internal sealed class ContractTexts : PhraseTable
{
    public ContractTexts()
    {
        Add("PARTY_READY", "Ready|Prêt|Bereit|Listo|Pronto|Готов|已准备|準備完了|준비 완료");
        Add(
            "PARTY_NOT_READY",
            "Not ready|Pas prêt|Nicht bereit|No está listo|Não pronto|Не готов|未准备|準備中|준비 안 됨"
        );
        Add(
            "PARTY_SHORT_OF_CASH",
            "Short of cash|À court d’argent|Zu wenig Bargeld|Sin efectivo|Sem dinheiro|Не хватает денег|现金不足|現金不足|현금 부족"
        );
        Add("PARTY_LOADS", "Loading|Chargement|Lädt|Cargando|Carregando|Загрузка|加载中|読み込み中|불러오는 중");
        Add(
            "PARTY_ASKED",
            "asked to join the crew|invité dans l’équipe|in die Crew eingeladen|invitado a la banda|convidado para a equipe|приглашён в банду|已邀请入队|クルーに招待中|크루에 초대함"
        );
        Add(
            "PARTY_CHAT_ALONE",
            "Invite somebody to talk.|Invitez quelqu’un pour discuter.|Lade jemanden ein, um zu reden.|Invita a alguien para hablar.|Convide alguém para conversar.|Пригласите кого-нибудь, чтобы поговорить.|邀请别人来聊天。|誰かを招待して話しましょう。|누군가를 초대해 이야기하세요."
        );
        Add(
            "FRIENDS_NOBODY",
            "Nobody here yet. Write a name exactly as its card does.|Personne ici. Écrivez un nom exactement comme sur sa carte.|Noch niemand da. Schreib einen Namen genau wie auf seiner Karte.|Aún no hay nadie. Escribe un nombre tal como está en su tarjeta.|Ninguém aqui ainda. Escreva um nome exatamente como no cartão.|Пока никого. Введите имя точно как на карточке.|这里还没有人。请按名片上的写法输入名字。|まだ誰もいません。カードのとおりに名前を入力してください。|아직 아무도 없습니다. 카드에 적힌 그대로 이름을 쓰세요."
        );
        Add(
            "FRIENDS_NETWORK",
            "You are by yourself. To play with friends on your network, one of you starts ./services, and all start the game with the address that it prints.|Vous êtes seul. Pour jouer avec des amis sur votre réseau, l’un de vous lance ./services, et tous lancent le jeu avec l’adresse affichée.|Du bist für dich. Um mit Freunden im Heimnetz zu spielen, startet einer ./services, und alle starten das Spiel mit der Adresse, die dort steht.|Estás por tu cuenta. Para jugar con amigos en tu red, uno inicia ./services y todos inician el juego con la dirección que aparece.|Você está só. Para jogar com amigos na sua rede, um de vocês inicia ./services e todos iniciam o jogo com o endereço exibido.|Вы играете сами по себе. Чтобы играть с друзьями в своей сети, один запускает ./services, а все запускают игру с показанным адресом.|你现在独自一人。要与同一网络的好友一起玩，请由一人运行 ./services，然后所有人用它显示的地址启动游戏。|今は一人です。同じネットワークのフレンドと遊ぶには、一人が ./services を起動し、全員が表示されたアドレスでゲームを起動します。|지금은 혼자입니다. 같은 네트워크의 친구와 하려면 한 명이 ./services를 실행하고, 모두 거기 나온 주소로 게임을 시작하세요."
        );
        Add(
            "ADD_FRIEND",
            "Add a friend|Ajouter un ami|Freund hinzufügen|Añadir a un amigo|Adicionar um amigo|Добавить друга|添加好友|フレンドを追加|친구 추가"
        );
        Add(
            "FAILED_TO_ADD_FRIEND",
            "The friend could not be added. Try again later.|L’ami n’a pas pu être ajouté. Réessayez plus tard.|Der Freund konnte nicht hinzugefügt werden. Versuch es später wieder.|No se ha podido añadir al amigo. Inténtalo más tarde.|Não foi possível adicionar o amigo. Tente mais tarde.|Не удалось добавить друга. Попробуйте позже.|无法添加好友，请稍后再试。|フレンドを追加できませんでした。後でもう一度お試しください。|친구를 추가하지 못했습니다. 나중에 다시 시도하세요."
        );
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
        Add("PARTY_READY_BUTTON", "Ready|Prêt|Bereit|Listo|Pronto|Готов|准备|準備完了|준비");
        Add("PARTY_NOT_YET", "Not yet|Pas encore|Noch nicht|Todavía no|Ainda não|Ещё нет|稍等|まだ待って|아직");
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
            "The stake is higher than your cash. Easy is free.|La mise dépasse votre argent. Facile est gratuit.|Der Einsatz ist höher als dein Bargeld. Leicht ist frei.|La apuesta supera tu efectivo. Fácil es gratis.|A aposta passa do seu dinheiro. Fácil é grátis.|Ставка больше ваших денег. «Легко» — бесплатно.|赌注超过你的现金。简单难度免费。|賭け金が手持ちを超えています。イージーは無料です。|판돈이 가진 현금보다 많습니다. 쉬움은 무료입니다."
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
        Add("CONTRACT_STAKE", "Stake|Mise|Einsatz|Apuesta|Aposta|Ставка|赌注|賭け金|판돈");
        Add("CONTRACT_PAY", "Pays|Paie|Lohn|Paga|Paga|Плата|报酬|報酬|보수");
        Add(
            "CONTRACT_UNSEEN",
            "Nobody notices|Ni vu ni connu|Unbemerkt|Sin ser vistos|Sem ser visto|Никто не заметил|无人察觉|気づかれずに|들키지 않으면"
        );
        Add(
            "CONTRACT_SAFES_FULL",
            "Four safes wait at home. Open one, or the next stays behind.|Quatre coffres attendent chez vous. Ouvrez-en un, sinon le prochain reste sur place.|Daheim warten vier Tresore. Öffne einen, sonst bleibt der nächste dort.|Te esperan cuatro cajas en casa. Abre una o la próxima se quedará allí.|Quatro cofres esperam em casa. Abra um, ou o próximo fica para trás.|Дома ждут четыре сейфа. Откройте один, иначе следующий останется там.|家里已有四个保险箱。先打开一个，否则下一个带不走。|家に金庫が4つあります。1つ開けないと、次は持ち帰れません。|집에 금고 네 개가 있습니다. 하나를 열지 않으면 다음 것은 두고 옵니다."
        );
        Add("MATCH_CONTRACT_COST", "$ {0:N0}|{0:N0} $|{0:N0} $|$ {0:N0}|$ {0:N0}|{0:N0} $|${0:N0}|${0:N0}|${0:N0}");
        Add(
            "MATCH_CLEANING_COST",
            "$ {0:N0} for each civilian hurt|{0:N0} $ par civil blessé|{0:N0} $ für jeden verletzten Zivilisten|$ {0:N0} por civil herido|$ {0:N0} por civil ferido|{0:N0} $ за раненого гражданского|每伤一名平民${0:N0}|民間人1人につき${0:N0}|민간인 부상 1명당 ${0:N0}"
        );
        Add("MATCH_CONTRACT_PAYOUT", "$ {0:N0}|{0:N0} $|{0:N0} $|$ {0:N0}|$ {0:N0}|{0:N0} $|${0:N0}|${0:N0}|${0:N0}");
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
            "{0} of {1} shares|{0} parts sur {1}|{0} von {1} Anteilen|{0} de {1} partes|{0} de {1} partes|{0} из {1} долей|{0}/{1}份|{1}分の{0}|{1}개 중 {0}개"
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
