namespace Content.Texts;

/// <summary>Buying, and all that can come of it.</summary>
internal sealed class PurchaseTexts : PhraseTable
{
    public PurchaseTexts()
    {
        Add(
            "HEADING_STORE_DETAIL",
            "From the store|En boutique|Aus dem Laden|De la tienda|Da loja|Из магазина|商店商品|ショップの商品|상점 상품"
        );
        Add("STORE_PAGES", "Pages|Rayons|Regale|Secciones|Seções|Разделы|页面|棚|진열대");
        Add("STORE_YOURS", "Yours|À vous|Gehört dir|Es tuyo|É seu|Уже ваше|已拥有|所持済み|보유 중");
        Add(
            "STORE_LAST_LEVEL",
            "Last level|Dernier niveau|Letzte Stufe|Último nivel|Último nível|Последний уровень|最高等级|最高レベル|최고 레벨"
        );
        Add(
            "STORE_NOTHING_NEW",
            "Nothing new inside|Rien de neuf dedans|Nichts Neues drin|Nada nuevo dentro|Nada de novo dentro|Внутри ничего нового|里面没有新东西|新しい物は入っていない|새로운 것이 없음"
        );
        Add("STORE_PRICE", "Price|Prix|Preis|Precio|Preço|Цена|价格|値段|가격");
        Add(
            "STORE_SAVING",
            "{0:P0} less than its parts|{0:P0} de moins qu’à l’unité|{0:P0} billiger als einzeln|{0:P0} menos que por separado|{0:P0} menos que as partes|На {0:P0} дешевле, чем порознь|比单买便宜{0:P0}|単品より{0:P0}お得|따로 살 때보다 {0:P0} 저렴"
        );
        Add(
            "STORE_UNTIL",
            "Until {0:d}. Back on {1:d}.|Jusqu’au {0:d}. De retour le {1:d}.|Bis {0:d}. Wieder ab {1:d}.|Hasta el {0:d}. Vuelve el {1:d}.|Até {0:d}. Volta em {1:d}.|До {0:d}. Снова с {1:d}.|{0:d}截止，{1:d}再次上架。|{0:d}まで。{1:d}に再登場。|{0:d}까지. {1:d}에 다시 나옵니다."
        );
        Add(
            "STORE_UNTIL_ONCE",
            "Until {0:d}|Jusqu’au {0:d}|Bis {0:d}|Hasta el {0:d}|Até {0:d}|До {0:d}|{0:d}截止|{0:d}まで|{0:d}까지"
        );
        AddKinds();
        Add("STORE_BUY", "Buy|Acheter|Kaufen|Comprar|Comprar|Купить|购买|買う|구매");
        Add("STORE_CONTENTS", "Inside|Contenu|Inhalt|Contenido|Conteúdo|Внутри|内含|中身|내용물");
        Add(
            "STORE_EMPTY",
            "Nothing here today. The wardrobe is always open.|Rien ici aujourd’hui. La garde-robe est toujours ouverte.|Heute ist hier nichts. Die Garderobe hat immer offen.|Hoy no hay nada aquí. El vestuario siempre está abierto.|Nada por aqui hoje. O guarda-roupa está sempre aberto.|Сегодня здесь пусто. Гардероб открыт всегда.|今天这里什么都没有。衣橱随时开放。|今日はここには何もない。ワードローブはいつでも開いている。|오늘은 아무것도 없습니다. 옷장은 언제나 열려 있습니다."
        );
        Add(
            "LOCAL_STORE_TITLE",
            "This costs nothing|Ceci ne coûte rien|Das kostet nichts|Esto no cuesta nada|Isto não custa nada|Это ничего не стоит|此项不收费|これは無料です|비용이 들지 않습니다"
        );
        Add(
            "LOCAL_STORE_DESCRIPTION",
            "{0} is marked {1}, but no store that takes money is connected. Nothing is charged.|{0} affiche {1}, mais aucune boutique payante n’est reliée. Rien n’est débité.|{0} ist mit {1} ausgezeichnet, doch hier ist kein Laden angeschlossen, der Geld nimmt. Es wird nichts berechnet.|{0} marca {1}, pero no hay conectada ninguna tienda que cobre. No se cobra nada.|{0} está marcado como {1}, mas nenhuma loja que cobre está conectada. Nada será cobrado.|На {0} указано {1}, но магазин, который берёт деньги, не подключён. С вас ничего не спишут.|{0}标价{1}，但未连接任何收费商店，不会扣款。|{0}には{1}とありますが、お金を受け取るストアには接続されていません。請求はありません。|{0}에 {1}이라고 적혀 있지만 돈을 받는 상점은 연결되어 있지 않습니다. 아무것도 청구되지 않습니다."
        );
        Add("LOCAL_STORE_TAKE", "Take it|Prendre|Nehmen|Llévatelo|Pegar|Взять|领取|受け取る|받기");
        Add(
            "INSUFFICIENT_FUNDS_TITLE",
            "Not quite enough|Il en manque un peu|Es fehlt noch etwas|No alcanza del todo|Falta um pouco|Немного не хватает|还差一点|少し足りない|조금 부족합니다"
        );
        Add(
            "INSUFFICIENT_FUNDS_DESCRIPTION",
            "{3} covers it.|{3} suffit.|{3} reicht aus.|Con {3} alcanza.|{3} é suficiente.|Достаточно набора «{3}».|{3}足够支付。|{3}で足ります。|{3}이면 충분합니다."
        );
        Add(
            "INSUFFICIENT_FUNDS_PRICE",
            "{0} costs {1:N0}. You have {2:N0}.|{0} coûte {1:N0}. Vous avez {2:N0}.|{0} kostet {1:N0}. Du hast {2:N0}.|{0} cuesta {1:N0}. Tienes {2:N0}.|{0} custa {1:N0}. Você tem {2:N0}.|{0}: цена {1:N0}. У вас {2:N0}.|{0}需要{1:N0}，你有{2:N0}。|{0}は{1:N0}。所持は{2:N0}。|{0}: 가격 {1:N0}, 보유 {2:N0}."
        );
        Add(
            "PURCHASE_INSUFFICIENT_FUNDS",
            "That costs {0:N0} ({1}), and you have {2:N0}|Cela coûte {0:N0} ({1}), et vous avez {2:N0}|Das kostet {0:N0} {1}, und du hast {2:N0}|Cuesta {0:N0} ({1}) y tienes {2:N0}|Custa {0:N0} ({1}) e você tem {2:N0}|Цена {0:N0} ({1}), а у вас {2:N0}|需要{0:N0}{1}，而你有{2:N0}|{0:N0}{1}必要ですが、所持は{2:N0}です|{1} {0:N0} 필요, 보유량 {2:N0}"
        );
        Add(
            "PURCHASE_INSUFFICIENT_CASH",
            "It costs ${0:N0}, and you have ${2:N0}|Cela coûte {0:N0}\u00A0$, et vous avez {2:N0}\u00A0$|Das kostet {0:N0}\u00A0$, und du hast {2:N0}\u00A0$|Cuesta {0:N0}\u00A0$ y tienes {2:N0}\u00A0$|Custa ${0:N0} e você tem ${2:N0}|Цена {0:N0}\u00A0$, а у вас {2:N0}\u00A0$|需要${0:N0}，而你有${2:N0}|${0:N0}必要ですが、所持は${2:N0}です|${0:N0} 필요, 보유량 ${2:N0}"
        );
        Add(
            "PURCHASE_SUCCESS_TITLE",
            "It is yours|C’est à vous|Es gehört dir|Ya es tuyo|É seu|Теперь это ваше|归你了|手に入れた|이제 당신 것입니다"
        );
        Add("PURCHASE_SUCCESS_DESCRIPTION", "{0}");
        Add(
            "PURCHASE_FAILED_TITLE",
            "Not bought|Achat non effectué|Nicht gekauft|No se ha comprado|Não comprado|Покупка не состоялась|未购买|購入できませんでした|구매하지 못했습니다"
        );
        Add(
            "PURCHASE_FAILED_DESCRIPTION",
            "{0}: {1}. Nothing was charged.|{0} : {1}. Rien n’a été débité.|{0}: {1}. Nichts wurde berechnet.|{0}: {1}. No se ha cobrado nada.|{0}: {1}. Nada foi cobrado.|{0}: {1}. С вас ничего не списано.|{0}：{1}。未扣款。|{0}：{1}。請求はありません。|{0}: {1}. 아무것도 청구되지 않았습니다."
        );
        Add(
            "PURCHASE_UNANSWERED",
            "{0}: no answer came. Your balance shows whether it went through.|{0} : aucune réponse. Votre solde montre si l’achat a abouti.|{0}: Es kam keine Antwort. Dein Guthaben zeigt, ob es geklappt hat.|{0}: no ha habido respuesta. Tu saldo muestra si la compra se completó.|{0}: não houve resposta. O seu saldo mostra se a compra foi concluída.|{0}: ответа не было. Баланс покажет, прошла ли покупка.|{0}：没有收到回应。查看余额即可知道是否购买成功。|{0}：応答がありませんでした。購入できたかどうかは残高で確認できます。|{0}: 응답이 없었습니다. 잔액으로 구매 여부를 확인하세요."
        );
        Add(
            "PURCHASE_DELIVERED_LATER",
            "{0} is paid for and arrives at the next start of the game.|{0} est payé et arrivera au prochain démarrage du jeu.|{0} ist bezahlt und kommt beim nächsten Start des Spiels.|{0} ya está pagado y llegará la próxima vez que abras el juego.|{0} está pago e chega na próxima vez que você abrir o jogo.|{0}: оплачено и придёт при следующем запуске игры.|{0}已付款，下次启动游戏时送达。|{0}は支払い済みです。次回の起動時に届きます。|{0}: 결제가 완료되었으며 다음에 게임을 시작할 때 도착합니다."
        );
        Add(
            "STORE_ONE_COPY",
            "One copy. Copies raise its level.|Un exemplaire. Les exemplaires augmentent son niveau.|Eine Kopie. Kopien heben die Stufe.|Una copia. Las copias suben su nivel.|Uma cópia. As cópias aumentam o nível.|Одна копия. Копии повышают уровень.|一份。集齐可提升等级。|1個。集めるとレベルが上がります。|1개. 모으면 레벨이 오릅니다."
        );
        Add(
            "PURCHASE_FAILED_RETRY_TITLE",
            "Not delivered yet|Pas encore livré|Noch nicht geliefert|Aún no entregado|Ainda não entregue|Ещё не доставлено|尚未送达|まだ届いていません|아직 도착하지 않음"
        );
        Add(
            "PURCHASE_FAILED_RETRY_DESCRIPTION",
            "{0} did not arrive: {1}. Try again?|{0} n’est pas arrivé : {1}. Réessayer ?|{0} kam nicht an: {1}. Noch einmal versuchen?|{0} no ha llegado: {1}. ¿Reintentar?|{0} não chegou: {1}. Tentar de novo?|{0} не доставлено: {1}. Повторить?|{0}未送达：{1}。要重试吗？|{0}が届きません：{1}。もう一度試しますか？|{0} 미도착: {1}. 다시 시도할까요?"
        );
        Add(
            "PURCHASE_DEFERRED",
            "Waiting for approval|En attente d’accord|Wartet auf Freigabe|Pendiente de aprobación|Aguardando aprovação|Ждёт одобрения|等待批准|承認待ち|승인 대기 중"
        );
        Add(
            "PURCHASE_DEFERRED_DESCRIPTION",
            "{0} arrives as soon as the purchase is approved.|{0} arrivera dès que l’achat sera approuvé.|{0} kommt, sobald der Kauf freigegeben ist.|{0} llegará en cuanto se apruebe la compra.|{0} chega assim que a compra for aprovada.|{0} придёт, как только покупку одобрят.|购买获批后，{0}即会送达。|購入が承認されしだい、{0}が届きます。|구매가 승인되는 대로 {0}이(가) 도착합니다."
        );
        Add(
            "PURCHASE_ERROR_VIRTUAL_PURCHASE_REFUND",
            "The shop refused it: {0}|La boutique a refusé : {0}|Der Laden hat abgelehnt: {0}|La tienda lo ha rechazado: {0}|A loja recusou: {0}|Магазин отказал: {0}|商店拒绝：{0}|ショップが断りました：{0}|상점이 거절했습니다: {0}"
        );
        Add("RETRY", "Try again|Réessayer|Noch einmal|Reintentar|Tentar de novo|Ещё раз|重试|もう一度|다시 시도");
        Add(
            "IAP_PRODUCT_UNKNOWN",
            "The shop does not know this|La boutique ne connaît pas cet article|Der Laden kennt das nicht|La tienda no conoce esto|A loja não conhece isto|Магазин этого не знает|商店没有这件商品|ショップにない商品です|상점에 없는 상품입니다"
        );
        AddFailures();
        AddPurposes();
    }

    /// <summary>What a single thing is; lists are headed by other words.</summary>
    private void AddKinds()
    {
        foreach (
            var (kind, name) in new (string, Phrase)[]
            {
                ("Masks", "Mask|Masque|Maske|Máscara|Máscara|Маска|面具|マスク|마스크"),
                ("Suits", "Suit|Costume|Anzug|Traje|Terno|Костюм|西装|スーツ|정장"),
                ("Gloves", "Gloves|Gants|Handschuhe|Guantes|Luvas|Перчатки|手套|手袋|장갑"),
                ("Bags", "Bag|Sac|Tasche|Bolsa|Bolsa|Сумка|包|バッグ|가방"),
                ("Assault", "Rifle|Fusil|Gewehr|Fusil|Fuzil|Автомат|步枪|ライフル|소총"),
                (
                    "Smg",
                    "Submachine gun|Pistolet-mitrailleur|Maschinenpistole|Subfusil|Submetralhadora|Пистолет-пулемёт|冲锋枪|サブマシンガン|기관단총"
                ),
                ("Shotgun", "Shotgun|Fusil à pompe|Flinte|Escopeta|Escopeta|Дробовик|霰弹枪|散弾銃|산탄총"),
                (
                    "Lmg",
                    "Machine gun|Mitrailleuse|Maschinengewehr|Ametralladora|Metralhadora|Пулемёт|机枪|機関銃|기관총"
                ),
                (
                    "Sniper",
                    "Sniper rifle|Fusil de précision|Scharfschützengewehr|Fusil de precisión|Fuzil de precisão|Снайперская винтовка|狙击枪|狙撃銃|저격총"
                ),
                ("Pistol", "Pistol|Pistolet|Pistole|Pistola|Pistola|Пистолет|手枪|拳銃|권총"),
                ("Armour", "Vest|Gilet|Weste|Chaleco|Colete|Жилет|护甲|ベスト|방탄복"),
                ("Throwable", "Throwable|À lancer|Wurfwaffe|Arrojadiza|Arremessável|Метательное|投掷物|投擲物|투척물"),
                ("Heister", "Heister|Braqueur|Ganove|Ladrón|Ladrão|Грабитель|劫匪|メンバー|캐릭터"),
            }
        )
        {
            Add($"STORE_KIND_{kind}", name);
        }
    }

    private void AddFailures()
    {
        Add(
            "PURCHASE_ERROR_PurchasingUnavailable",
            "The shop is closed|La boutique est fermée|Der Laden hat geschlossen|La tienda está cerrada|A loja está fechada|Магазин закрыт|商店已关闭|ショップは閉まっています|상점이 닫혀 있습니다"
        );
        Add(
            "PURCHASE_ERROR_ExistingPurchasePending",
            "It is being bought already|L’achat est déjà en cours|Es wird schon gekauft|Ya se está comprando|Já está sendo comprado|Покупка уже идёт|正在购买中|すでに購入中です|이미 구매 중입니다"
        );
        Add(
            "PURCHASE_ERROR_ProductUnavailable",
            "It is not for sale now|Ce n’est pas en vente actuellement|Es wird gerade nicht verkauft|Ahora no está a la venta|Não está à venda agora|Сейчас не продаётся|目前不出售|今は販売していません|지금은 판매하지 않습니다"
        );
        Add(
            "PURCHASE_ERROR_SignatureInvalid",
            "The receipt is not valid|Le reçu n’est pas valable|Der Beleg ist ungültig|El recibo no es válido|O recibo não é válido|Чек недействителен|收据无效|レシートが無効です|영수증이 유효하지 않습니다"
        );
        Add(
            "PURCHASE_ERROR_UserCancelled",
            "You changed your mind|Vous avez changé d’avis|Du hast es dir anders überlegt|Has cambiado de idea|Você mudou de ideia|Вы передумали|你改变了主意|取り消しました|취소했습니다"
        );
        Add(
            "PURCHASE_ERROR_PaymentDeclined",
            "The payment was declined|Le paiement a été refusé|Die Zahlung wurde abgelehnt|El pago ha sido rechazado|O pagamento foi recusado|Платёж отклонён|付款被拒绝|支払いが拒否されました|결제가 거부되었습니다"
        );
        Add(
            "PURCHASE_ERROR_DuplicateTransaction",
            "It was bought already|C’est déjà acheté|Es wurde schon gekauft|Ya se compró|Já foi comprado|Уже куплено|已经购买过|購入済みです|이미 구매했습니다"
        );
        Add(
            "PURCHASE_ERROR_Unknown",
            "The shop did not answer|La boutique n’a pas répondu|Der Laden hat nicht geantwortet|La tienda no ha respondido|A loja não respondeu|Магазин не ответил|商店没有回应|ショップの応答がありません|상점이 응답하지 않습니다"
        );
    }

    private void AddPurposes()
    {
        Add("PurchaseType_Purchase", "Buy|Achat|Kauf|Compra|Compra|Покупка|购买|購入|구매");
        Add("PurchaseType_Upgrade", "Upgrade|Amélioration|Verbesserung|Mejora|Melhoria|Улучшение|升级|強化|강화");
        Add(
            "PurchaseType_SafeSkipDrill",
            "Finishing the drilling|Finir le perçage|Sofort fertig bohren|Terminar de taladrar|Terminar de perfurar|Досверлить сейчас|立即钻完|即時完了|드릴 바로 끝내기"
        );
        Add(
            "PurchaseType_SafeSkipOpen",
            "Opening it now|Ouvrir maintenant|Sofort öffnen|Abrir ahora|Abrir agora|Открыть сейчас|立即开启|即時開封|지금 열기"
        );
        Add(
            "PurchaseType_ProgressionSkipLevel",
            "Next level|Niveau suivant|Nächste Stufe|Siguiente nivel|Próximo nível|Следующий уровень|下一级|次のレベル|다음 레벨"
        );
        Add(
            "PurchaseType_ProgressionUpgradeTier",
            "Season pass|Passe de saison|Saisonpass|Pase de temporada|Passe de temporada|Сезонный пропуск|赛季通行证|シーズンパス|시즌 패스"
        );
    }
}
