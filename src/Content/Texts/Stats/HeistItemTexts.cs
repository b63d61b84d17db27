/*
 * Names the loot and the carried items of a heist in nine languages. The constructor adds one
 * phrase per key, its languages parted by bars in the order English, French, German, Spanish,
 * Portuguese, Russian, Chinese, Japanese, Korean. LOOT_ keys name what is taken and ITEM_ keys
 * name the other things carried.
 */
namespace Content.Texts;

/// <summary>Loot, and what else is carried in a heist.</summary>
internal sealed class HeistItemTexts : PhraseTable
{
    public HeistItemTexts()
    {
        // The wording for having no loot, so that the empty case has a text to show like any
        // other.
        Add("LOOT_NONE", "Nothing|Rien|Nichts|Nada|Nada|Ничего|无|なし|없음");
        Add("LOOT_CASH", "Cash|Billets|Bargeld|Efectivo|Dinheiro|Наличные|现金|キャッシュ|현금");
        Add("LOOT_JEWELLERY", "Jewellery|Bijoux|Schmuck|Joyas|Joias|Украшения|珠宝|宝飾品|보석");
        Add("LOOT_GOLD", "Bullion|Lingots|Goldbarren|Lingotes|Barras de ouro|Слитки|金条|金塊|금괴");
        Add("LOOT_PAINTING", "Painting|Tableau|Gemälde|Cuadro|Quadro|Картина|名画|絵画|그림");
        Add("LOOT_SERVER", "Server|Serveur|Server|Servidor|Servidor|Сервер|服务器|サーバー|서버");
        Add(
            "LOOT_FILE_BOX",
            "File box|Boîte d’archives|Aktenkarton|Caja de archivos|Caixa de arquivos|Коробка с делами|档案箱|書類箱|서류 상자"
        );
        // Despite its key, this holds a finished name in all nine languages, a plain wooden crate.
        Add("LOOT_TEST", "Crate|Caisse|Kiste|Cajón|Caixote|Ящик|木箱|木箱|나무 상자");
        Add("LOOT_TIARA", "Tiara|Diadème|Diadem|Tiara|Tiara|Диадема|冠冕|ティアラ|티아라");
        Add("LOOT_SCULPTURE", "Sculpture|Sculpture|Skulptur|Escultura|Escultura|Скульптура|雕塑|彫刻|조각상");
        Add(
            "ITEM_KEYCARD",
            "Keycard|Badge|Schlüsselkarte|Tarjeta de acceso|Cartão de acesso|Ключ-карта|门禁卡|カードキー|키카드"
        );
        // The plain card and the manager's card below need names that stay distinct in every
        // language, or a player couldn't tell which one they hold.
        Add(
            "ITEM_KEYCARD_VIP",
            "Manager’s keycard|Badge de direction|Karte der Direktion|Tarjeta de dirección|Cartão da gerência|Карта управляющего|经理门禁卡|支配人のカードキー|지배인 키카드"
        );
        Add(
            "ITEM_CHARGE",
            "Explosive charge|Charge explosive|Sprengladung|Carga explosiva|Carga explosiva|Заряд взрывчатки|炸药|爆薬|폭약"
        );
        Add("ITEM_FILE", "File|Dossier|Akte|Expediente|Dossiê|Досье|档案|書類|서류");
    }
}
