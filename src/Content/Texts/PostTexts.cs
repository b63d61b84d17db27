/*
 * Fills a phrase table with the wording of the post screen and of three news items, all of it in
 * the constructor. An entry is a key followed by one string of nine translations separated by
 * bars, in the order English, French, German, Spanish, Portuguese, Russian, Chinese, Japanese,
 * Korean. News items pass a second such string, so that a title and a body share one key. One body
 * quotes the number of safe slots, read from the backend data while the table is being built.
 */
namespace Content.Texts;

/// <summary>The post, and the news that the title begins with.</summary>
internal sealed class PostTexts : PhraseTable
{
    public PostTexts()
    {
        // Position alone tells the languages apart: counting from zero, "Geschenke" is entry 2 and
        // "선물" entry 8. A translation left out would move those after it into the wrong language,
        // and a bar cannot be used as punctuation inside a phrase.
        Add("POST_GIFTS", "Gifts|Cadeaux|Geschenke|Regalos|Presentes|Подарки|礼物|ギフト|선물");
        Add("POST_NEWS", "News|Nouvelles|Neues|Noticias|Notícias|Новости|公告|ニュース|소식");
        // One pattern serves all languages because it holds no words. With a date as the argument,
        // "d" gives the short date form, and the culture used for formatting decides the order of
        // day, month and year.
        Add("POST_DATE", "{0:d}");
        Add(
            "POST_EMPTY",
            "No post. Good news in this trade.|Pas de courrier. Bonne nouvelle, dans ce métier.|Keine Post. In diesem Gewerbe eine gute Nachricht.|Sin correo. Buena noticia en este oficio.|Nada no correio. Boa notícia, neste ramo.|Писем нет. В нашем деле это хорошая новость.|没有来信。干这行，这是好消息。|郵便なし。この稼業では良い知らせだ。|우편 없음. 이 바닥에선 좋은 소식입니다."
        );
        // The wording tells the player that the item is already theirs, so it reads as a plain
        // statement and not as a failure. The key does not begin with POST_ like the ones above,
        // so a search for that prefix will miss it.
        Add(
            "PLAYFABNEWS_CONSUME_ALREADY_CLAIMED",
            "You have this|Déjà récupéré|Das hast du|Ya lo tienes|Você já tem isto|Уже у вас|已领取|受け取り済み|이미 받았습니다"
        );
        // Title and body are split separately, so the third title belongs with the third body and
        // both need all nine languages in the same order. The tone is part of the translation:
        // French and Russian address the player formally, German and Spanish informally, and the
        // other texts here do the same. The body also promises a free first contract and
        // reputation for lost matches, so a change to those rules means editing nine passages.
        Add(
            "NEWS_WELCOME",
            "Welcome to Vornak|Bienvenue dans Vornak|Willkommen bei Vornak|Te damos la bienvenida a Vornak|Boas-vindas a Vornak|Добро пожаловать в Vornak|欢迎来到 Vornak|Vornak へようこそ|Vornak에 오신 것을 환영합니다",
            "Case the place, put on the mask, take what you came for and leave. The first contract is free, so you are never too poor to play. Every match pays reputation, won or lost, and reputation opens new districts, harder contracts and new gear.|Repérez les lieux, mettez le masque, prenez ce que vous êtes venu chercher et partez. Le premier contrat est gratuit : on n’est jamais trop pauvre pour jouer. Chaque partie rapporte de la réputation, gagnée ou perdue, et la réputation ouvre de nouveaux quartiers, des contrats plus durs et du nouvel équipement.|Späh den Ort aus, setz die Maske auf, nimm, wofür du gekommen bist, und geh. Der erste Auftrag kostet nichts, du bist also nie zu arm zum Spielen. Jede Partie bringt Ruf, gewonnen oder verloren, und Ruf öffnet neue Viertel, härtere Aufträge und neue Ausrüstung.|Estudia el lugar, ponte la máscara, llévate lo que viniste a buscar y lárgate. El primer contrato es gratis: nunca serás demasiado pobre para jugar. Cada partida da reputación, ganes o pierdas, y la reputación abre barrios, contratos más duros y equipo nuevo.|Estude o lugar, ponha a máscara, pegue o que veio buscar e vá embora. O primeiro contrato é grátis: ninguém é pobre demais para jogar. Toda partida rende reputação, na vitória ou na derrota, e a reputação abre bairros, contratos mais difíceis e equipamento novo.|Осмотритесь, наденьте маску, возьмите то, за чем пришли, и уходите. Первый контракт бесплатный, так что бедность играть не мешает. Каждый матч приносит репутацию, победа это или поражение, а репутация открывает новые районы, контракты посложнее и новое снаряжение.|踩好点，戴上面具，拿走你要的东西，然后离开。第一份合约免费，所以再穷也能玩。无论输赢，每局都有声望；声望会开放新区域、更难的合约和新装备。|下見をして、マスクをつけ、目当てのものを取って去る。最初の契約は無料なので、金がなくて遊べないことはない。勝っても負けても名声が手に入り、名声が新しい地区、より難しい契約、新しい装備を開く。|장소를 살피고, 마스크를 쓰고, 노린 것을 챙겨 떠나십시오. 첫 계약은 무료이니 돈이 없어 못 하는 일은 없습니다. 이기든 지든 매치마다 명성을 얻고, 명성은 새 지역과 더 어려운 계약, 새 장비를 엽니다."
        );
        // The dollar sign makes C# put the slot count into the body before Add receives it, unlike
        // the numbered placeholders elsewhere, which stay in the text for later formatting. With 4
        // slots the English reads "you have room for 4". No noun follows the number in the
        // European languages, which spares them plural forms. A placeholder meant for later
        // formatting would need doubled braces in this string.
        Add(
            "NEWS_SAFES",
            "Safes and upgrades|Coffres et améliorations|Tresore und Stufen|Cajas fuertes y mejoras|Cofres e melhorias|Сейфы и улучшения|保险箱与升级|金庫と強化|금고와 강화",
            $"A finished heist brings home a safe. Set the drill going before your next match and it is open when you return; you have room for {Safes}. Safes hold copies of gear, and copies and cash buy its levels. Every copy is also sold at the counter, for cash.|Un braquage réussi rapporte un coffre. Lancez la perceuse avant la partie suivante et il sera ouvert à votre retour ; vous avez de la place pour {Safes}. Les coffres contiennent des exemplaires d’équipement ; exemplaires et argent liquide paient ses niveaux. Chaque exemplaire se vend aussi au comptoir, en liquide.|Ein gelungener Raub bringt einen Tresor mit nach Hause. Setz vor der nächsten Partie den Bohrer an, und er ist offen, wenn du zurückkommst; Platz ist für {Safes}. In Tresoren liegen Kopien von Ausrüstung, und Kopien und Bargeld bezahlen ihre Stufen. Jede Kopie gibt es auch am Tresen, gegen Bargeld.|Un golpe terminado trae a casa una caja fuerte. Pon el taladro antes de la próxima partida y estará abierta a tu vuelta; tienes sitio para {Safes}. Las cajas guardan copias de equipo, y con copias y dinero se pagan sus niveles. Cada copia se vende también en el mostrador, en efectivo.|Um golpe concluído traz um cofre para casa. Ligue a furadeira antes da próxima partida e ele estará aberto na volta; há lugar para {Safes}. Os cofres guardam cópias de equipamento, e cópias e dinheiro pagam os níveis. Toda cópia também se vende no balcão, em dinheiro.|Удачное ограбление приносит домой сейф. Запустите дрель перед следующим матчем, и к возвращению он будет открыт; место есть для {Safes}. В сейфах лежат копии снаряжения; копиями и наличными оплачиваются его уровни. Любую копию можно купить и на прилавке, за наличные.|完成一次抢劫就能带回一个保险箱。下一局前装好钻机，回来时它就开了；你有{Safes}个位置。保险箱里是装备副本，副本加现金可以提升装备等级。每种副本也在柜台用现金出售。|強盗を終えると金庫が手に入る。次のマッチの前にドリルを仕掛けておけば、戻る頃には開いている。置けるのは{Safes}つまで。金庫には装備のコピーが入っていて、コピーとキャッシュでレベルを上げられる。どのコピーもカウンターでキャッシュで買える。|강도를 마치면 금고를 하나 가져옵니다. 다음 매치 전에 드릴을 걸어 두면 돌아왔을 때 열려 있습니다. 자리는 {Safes}개입니다. 금고에는 장비 사본이 들어 있고, 사본과 현금으로 장비 레벨을 올립니다. 모든 사본은 카운터에서 현금으로도 팝니다."
        );
        // The forty steps are spelled out as words in most languages and as numerals of the script
        // in Chinese and Japanese, so nothing here follows the season's data. If the number of
        // steps changes, all nine bodies must be edited by hand, unlike the slot count in the
        // entry above.
        Add(
            "NEWS_SEASON",
            "The first season|La première saison|Die erste Saison|La primera temporada|A primeira temporada|Первый сезон|第一赛季|最初のシーズン|첫 시즌",
            "Forty steps of masks, suits and portraits, at your own pace: the season stays open for years. Gold buys looks, and opens a safe without the wait; side jobs pay some every week.|Quarante étapes de masques, de costumes et de portraits, à votre rythme : la saison reste ouverte des années. L’or achète du style et ouvre un coffre sans attendre ; les petits boulots en rapportent chaque semaine.|Vierzig Stufen mit Masken, Anzügen und Porträts, in deinem Tempo: Die Saison bleibt jahrelang offen. Gold kauft Aussehen und öffnet einen Tresor ohne Warten; Nebenjobs bringen jede Woche etwas davon.|Cuarenta pasos de máscaras, trajes y retratos, a tu ritmo: la temporada sigue abierta durante años. El oro compra estilo y abre una caja fuerte sin esperas; los encargos dan un poco cada semana.|Quarenta degraus de máscaras, trajes e retratos, no seu ritmo: a temporada fica aberta por anos. O ouro compra visual e abre um cofre sem espera; os bicos rendem um pouco toda semana.|Сорок ступеней с масками, костюмами и портретами, в вашем темпе: сезон открыт годами. За золото покупается внешний вид, и оно открывает сейф без ожидания; подработка приносит его каждую неделю.|四十级面具、服装和头像，按自己的节奏来：赛季会开放好几年。黄金用来买外观，也能让保险箱立刻打开；支线任务每周都会给一些。|マスク、スーツ、肖像が並ぶ四十段。シーズンは何年も続くので、自分のペースで。ゴールドは見た目を買うほか、金庫を待たずに開けられる。サイドジョブで毎週少し手に入る。|마스크, 의상, 초상화가 담긴 마흔 단계. 시즌은 몇 년간 열려 있으니 천천히 즐기십시오. 골드로는 외형을 사고 금고를 기다리지 않고 열 수 있으며, 부업으로 매주 조금씩 벌 수 있습니다."
        );
    }

    /// <summary>
    /// Read once for each language while the constructor runs, nine times in all. The finished text
    /// keeps the number it was given, so a table that already exists does not follow a later change
    /// of the slot count. Taking it from the backend data keeps the news in step with the value
    /// held there.
    /// </summary>
    private static int Safes => BackendData.Safes.Slots;
}
