using BackendData;

namespace Content.Texts;

/// <summary>The currencies, the stores and the bundles in them.</summary>
internal sealed class StoreTexts : PhraseTable
{
    private static readonly Phrase Cash = "Cash|Argent|Bargeld|Dinero|Dinheiro|Наличные|现金|キャッシュ|현금";
    private static readonly Phrase Gold = "Gold|Or|Gold|Oro|Ouro|Золото|黄金|ゴールド|골드";
    private static readonly Phrase GoldPack =
        "{0} gold|{0} or|{0} Gold|{0} de oro|{0} de ouro|{0} золота|{0} 黄金|{0}ゴールド|{0} 골드";

    public StoreTexts()
    {
        Add("CurrencyCode_CA", Cash);
        Add("CurrencyCode_GO", Gold);
        Add(
            "CurrencyCode_RM",
            "Real money|Argent réel|Echtgeld|Dinero real|Dinheiro real|Реальные деньги|真实货币|リアルマネー|실제 화폐"
        );
        Add("CurrencyCode_XP", "Reputation|Réputation|Ruf|Reputación|Reputação|Репутация|声望|名声|명성");
        Add(
            "CurrencyCode_CP",
            "Season points|Points de saison|Saisonpunkte|Puntos de temporada|Pontos de temporada|Очки сезона|赛季积分|シーズンポイント|시즌 포인트"
        );
        Add(
            "SpecialOfferStore",
            "Offers|Offres|Angebote|Ofertas|Ofertas|Предложения|特惠|オファー|특가",
            "Sets for less than their parts.|Des ensembles moins chers qu’au détail.|Sets, billiger als einzeln.|Conjuntos más baratos que por separado.|Conjuntos mais baratos do que as peças.|Наборы дешевле, чем по отдельности.|成套购买更划算。|セットなら単品より安い。|낱개보다 저렴한 세트."
        );
        Add(
            "DailyDealStore",
            "Counter|Comptoir|Tresen|Mostrador|Balcão|Прилавок|柜台|カウンター|카운터",
            "Copies of any gear, at one price, every day.|Tout l’équipement, au même prix, tous les jours.|Jede Ausrüstung, jeden Tag zum selben Preis.|Copias de cualquier equipo, siempre al mismo precio.|Cópias de qualquer equipamento, sempre pelo mesmo preço.|Копии любого снаряжения — каждый день по одной цене.|任何装备的副本，天天同价。|どの装備も、毎日同じ値段で。|모든 장비를 매일 같은 가격에."
        );
        Add(
            "SafeStore",
            "Safes|Coffres|Tresore|Cajas fuertes|Cofres|Сейфы|保险箱|金庫|금고",
            "For cash only. What can be inside stands on the door.|En liquide seulement. Le contenu est écrit sur la porte.|Nur gegen Bargeld. Was drin sein kann, steht auf der Tür.|Solo en efectivo. Lo que puede haber dentro está en la puerta.|Só em dinheiro. O que pode vir dentro está na porta.|Только за наличные. Что внутри, написано на дверце.|只收现金。里面有什么，门上写着。|キャッシュ専用。中身は扉に書いてある。|현금 전용. 내용물은 문에 적혀 있습니다."
        );
        Add(
            "GoldStore",
            Gold,
            "The same rate in every pack. Prices are only shown, never charged.|Le même taux dans chaque lot. Les prix sont affichés, jamais prélevés.|In jedem Paket derselbe Kurs. Preise werden nur angezeigt, nie abgebucht.|El mismo cambio en todos los paquetes. Los precios solo se muestran, nunca se cobran.|O mesmo câmbio em todos os pacotes. Os preços só são exibidos, nunca cobrados.|Один курс в любом наборе. Цены только показаны, деньги не списываются.|每个礼包比价相同。价格仅供显示，不会扣款。|どのパックもレートは同じ。価格は表示だけで、請求されません。|어느 묶음이든 같은 비율. 가격은 표시만 되며 청구되지 않습니다."
        );
        Add(
            "CashStore",
            Cash,
            "Cash is earned, not sold.|L’argent se gagne, il ne s’achète pas.|Bargeld wird verdient, nicht verkauft.|El dinero se gana, no se vende.|Dinheiro se ganha, não se compra.|Наличные зарабатывают, а не покупают.|现金靠挣，不出售。|キャッシュは稼ぐもの。売り物ではない。|현금은 버는 것이지 파는 것이 아닙니다."
        );
        Add(
            "PromotionalStore",
            "Wardrobe|Garde-robe|Garderobe|Vestuario|Guarda-roupa|Гардероб|衣橱|ワードローブ|옷장",
            "Looks, always here, always at the same price.|Des tenues, toujours là, toujours au même prix.|Outfits, immer da, immer zum selben Preis.|Atuendos, siempre aquí y al mismo precio.|Visuais, sempre aqui, sempre pelo mesmo preço.|Наряды: всегда здесь, всегда по одной цене.|外观常驻，价格不变。|衣装はいつでも、同じ値段で。|언제나 같은 가격의 의상."
        );
        Add(
            Offers.WelcomeKit,
            "Welcome kit|Kit de bienvenue|Willkommenspaket|Kit de bienvenida|Kit de boas-vindas|Набор новичка|新人礼包|ウェルカムキット|환영 키트",
            "Enough copies for the first upgrades of your rifle and your tins. Once, for cash, whenever you like.|De quoi améliorer votre fusil et vos grenades. Une seule fois, en liquide, quand vous voulez.|Genug Kopien für die ersten Stufen von Gewehr und Granaten. Einmal, gegen Bargeld, wann du willst.|Copias para las primeras mejoras de tu fusil y tus granadas. Una vez, en efectivo, cuando quieras.|Cópias para as primeiras melhorias do fuzil e das granadas. Uma vez, em dinheiro, quando quiser.|Копии для первых улучшений автомата и гранат. Один раз, за наличные, когда захотите.|足够步枪和手雷的头几次升级。限购一次，现金支付，随时可买。|ライフルと手榴弾の最初の強化に必要な分。1回限り、キャッシュで、いつでも。|소총과 수류탄의 첫 강화에 필요한 만큼. 한 번만, 현금으로, 언제든지."
        );
        Add(
            "FirstFrost",
            "First frost|Premières gelées|Erster Frost|Primera helada|Primeira geada|Первые заморозки|初霜|初霜|첫서리",
            "For nights when the city is quiet.|Pour les nuits où la ville se tait.|Für Nächte, in denen die Stadt schweigt.|Para las noches en que la ciudad calla.|Para as noites em que a cidade se cala.|Для ночей, когда город молчит.|献给城市寂静的夜晚。|街が静まる夜のために。|도시가 고요한 밤을 위해."
        );
        Add(
            "WetPavement",
            "Wet pavement|Pavé mouillé|Nasses Pflaster|Asfalto mojado|Asfalto molhado|Мокрый асфальт|雨后街面|濡れた舗道|젖은 보도",
            "Neon twice: once above, once below.|Deux fois le néon : en haut et en bas.|Zweimal Neon: oben und unten.|Neón dos veces: arriba y abajo.|Néon em dobro: em cima e embaixo.|Неон дважды: сверху и снизу.|两重霓虹：一在头顶，一在脚下。|ネオンは二度光る。頭上と足元で。|네온은 두 번 빛난다. 위에서, 아래에서."
        );
        Add(
            "LongEvenings",
            "Long evenings|Longues soirées|Lange Abende|Tardes largas|Tardes longas|Долгие вечера|漫长黄昏|長い夕暮れ|긴 저녁",
            "Light enough to see you, late enough not to.|Assez clair pour vous voir, assez tard pour l’oublier.|Hell genug, dich zu sehen, spät genug, es zu lassen.|Hay luz para verte, pero ya nadie mira.|Há luz para ver você, mas ninguém mais olha.|Ещё светло, но уже никто не смотрит.|天还亮着，却没人再看。|まだ明るい。だがもう誰も見ていない。|아직 밝지만 이제 아무도 보지 않는다."
        );
        Add(
            "LeafFall",
            "Leaf fall|Feuilles mortes|Laubfall|Hojas caídas|Folhas caídas|Листопад|落叶时节|落葉|낙엽",
            "Everything goes down sooner or later.|Tout finit par tomber.|Früher oder später fällt alles.|Todo cae tarde o temprano.|Tudo cai, cedo ou tarde.|Рано или поздно падает всё.|万物迟早落下。|遅かれ早かれ、すべては落ちる。|언젠가는 모두 떨어진다."
        );
        foreach (var (id, gold) in Offers.GoldPacks)
        {
            Add(
                id,
                GoldPack.With(Number(gold)),
                "For looks, and for safes without the wait.|Pour le style, et pour ouvrir un coffre sans attendre.|Fürs Aussehen und für Tresore ohne Warten.|Para el estilo y para abrir cajas sin esperas.|Para o visual e para abrir cofres sem espera.|На наряды и на сейфы без ожидания.|用于外观，也能让保险箱立刻打开。|衣装用。金庫を待たずに開けるのにも使える。|의상용. 금고를 기다리지 않고 여는 데도 씁니다."
            );
        }

        Add(
            "MessageInboxAsset",
            "Message|Message|Nachricht|Mensaje|Mensagem|Сообщение|消息|メッセージ|메시지",
            "Something for you.|Quelque chose pour vous.|Etwas für dich.|Algo para ti.|Algo para você.|Кое-что для вас.|有东西给你。|届け物だ。|당신에게 온 것."
        );
    }

    private static Phrase Number(uint number) =>
        number < 1000
            ? $"{number}"
            : ((Phrase)"{0},{1}|{0} {1}|{0}.{1}|{0}.{1}|{0}.{1}|{0} {1}|{0},{1}|{0},{1}|{0},{1}").With(
                $"{number / 1000}",
                $"{number % 1000:000}"
            );
}
