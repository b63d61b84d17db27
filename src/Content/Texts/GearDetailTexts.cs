/*
 * Fills a table with gear captions in nine languages: English, French, German, Spanish,
 * Portuguese, Russian, Chinese, Japanese and Korean, in that order within one string, parted by
 * bars. The constructor adds the fixed captions first, then walks the catalogue of looks and gives
 * masks and suits a line telling where they come from. SourceOf picks that line, and Rewards
 * searches a progression track for it. A mask or suit without a source makes the constructor
 * throw, so the table can't be built until catalogue, store and tracks agree.
 */
using BackendData;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;

namespace Content.Texts;

/// <summary>What the gear screens tell of a thing besides its name and numbers.</summary>
internal sealed class GearDetailTexts : PhraseTable
{
    /// <summary>
    /// {0} takes the wearer's name, filled in by SourceOf. Russian and Korean set the name before a
    /// colon, so no gendered verb or particle has to fit it.
    /// </summary>
    private static readonly Phrase FromTheStart =
        "{0} has worn this from the start.|{0} le porte depuis toujours.|{0} trägt das von Anfang an.|{0} lo lleva desde siempre.|{0} usa isto desde sempre.|{0}: с самого начала.|{0}一开始就有。|{0}が最初から身につけている。|{0}: 처음부터 착용.";

    private static readonly Phrase FromTheStore =
        "From the wardrobe in the store.|De la garde-robe de la boutique.|Aus der Garderobe im Laden.|Del vestuario de la tienda.|Do guarda-roupa da loja.|Из гардероба в магазине.|来自商店的衣橱。|ショップのワードローブから。|상점의 옷장에서.";

    private static readonly Phrase FromTheSeason =
        "A reward of the season.|Une récompense de la saison.|Eine Belohnung der Saison.|Una recompensa de la temporada.|Uma recompensa da temporada.|Награда сезона.|赛季奖励。|シーズンの報酬。|시즌 보상.";

    private static readonly Phrase FromReputation =
        "A reward for reputation.|Une récompense de réputation.|Eine Belohnung für Ruf.|Una recompensa por reputación.|Uma recompensa por reputação.|Награда за репутацию.|声望奖励。|名声の報酬。|명성 보상.";

    public GearDetailTexts()
    {
        // The _ONE keys name a single weapon, while GearTexts holds the plural for the same
        // category: Assault rifle here, Rifles there.
        Add(
            $"{FirearmCategory.Assault}_ONE",
            "Assault rifle|Fusil d’assaut|Sturmgewehr|Fusil de asalto|Fuzil de assalto|Автомат|突击步枪|アサルトライフル|돌격소총"
        );
        Add(
            $"{FirearmCategory.Smg}_ONE",
            "Submachine gun|Pistolet-mitrailleur|Maschinenpistole|Subfusil|Submetralhadora|Пистолет-пулемёт|冲锋枪|サブマシンガン|기관단총"
        );
        Add(
            $"{FirearmCategory.Shotgun}_ONE",
            "Shotgun|Fusil à pompe|Flinte|Escopeta|Escopeta|Дробовик|霰弹枪|散弾銃|산탄총"
        );
        Add(
            $"{FirearmCategory.Lmg}_ONE",
            "Machine gun|Mitrailleuse|Maschinengewehr|Ametralladora|Metralhadora|Пулемёт|机枪|機関銃|기관총"
        );
        Add(
            $"{FirearmCategory.Sniper}_ONE",
            "Sniper rifle|Fusil de précision|Scharfschützengewehr|Fusil de precisión|Fuzil de precisão|Снайперская винтовка|狙击枪|狙撃銃|저격총"
        );
        Add($"{FirearmCategory.Pistol}_ONE", "Pistol|Pistolet|Pistole|Pistola|Pistola|Пистолет|手枪|拳銃|권총");
        Add("MediumArmour", "Medium|Moyen|Mittel|Medio|Médio|Средние|中型|中量|중간");

        Add(
            "GEAR_AGAINST_WORN",
            "against your {0}|par rapport à {0}|verglichen mit {0}|frente a {0}|comparado a {0}|в сравнении с {0}|与{0}对比|{0}との比較|{0} 대비"
        );
        Add(
            "GEAR_AGAINST_FITTED",
            "against what is fitted now|par rapport à maintenant|verglichen mit jetzt|frente a lo montado ahora|comparado ao que está montado|в сравнении с тем, что сейчас|与当前配件对比|今の装着品との比較|현재 부착물 대비"
        );
        // The format 0.# drops an empty decimal: 4 reads 4×, 1.5 reads 1.5× and 2.46 rounds to
        // 2.5×.
        Add(
            "SIGHT_MULTIPLIER",
            "Magnification {0:0.#}×|Grossissement {0:0.#}×|Vergrößerung {0:0.#}×|Aumento {0:0.#}×|Ampliação {0:0.#}×|Увеличение {0:0.#}×|放大{0:0.#}×|倍率 {0:0.#}×|배율 {0:0.#}×"
        );
        Add(
            "GEAR_FITTED_COUNT",
            "Fittings: {0}|Accessoires : {0}|Aufsätze: {0}|Accesorios: {0}|Acessórios: {0}|Обвес: {0}|配件：{0}|アタッチメント：{0}|부착물: {0}"
        );
        Add(
            "GEAR_BUY_COPIES",
            "Buy them at the counter|Acheter au comptoir|Am Tresen kaufen|Comprar en el mostrador|Comprar no balcão|Купить у прилавка|去柜台购买|カウンターで買う|카운터에서 구매"
        );

        Add(
            "SKILLS_NOTE",
            "Each level brings one. An aced skill costs more and counts double.|Chaque niveau en apporte un. En expert, un talent coûte plus et compte double.|Jede Stufe bringt einen. Gemeistert kostet ein Talent mehr und zählt doppelt.|Cada nivel da uno. Un talento dominado cuesta más y cuenta el doble.|Cada nível traz um. Um talento dominado custa mais e conta em dobro.|Каждый уровень даёт одно. Мастерство стоит дороже и удваивает эффект.|每升一级得一点。精通要花更多点数，效果加倍。|レベルごとに1ポイント。熟練にはより多くかかり、効果は2倍。|레벨마다 1점씩. 숙련은 더 들지만 효과가 두 배입니다."
        );
        Add(
            "SKILL_TIER",
            "From {0} points|Dès {0} points|Ab {0} Punkten|Desde {0} puntos|Com {0} pontos|От {0} очков|需{0}点|{0}ポイントから|{0}점부터"
        );

        Add("FRIENDS_AWAY", "Away|Ailleurs|Unterwegs|Fuera|Fora|Не здесь|不在|不在|부재중");

        foreach (var look in BackendData.Looks.All.OfType<CosmeticInventoryConfig>())
        {
            // Gloves and bags get no _SOURCE entry, so a screen can't find one for them in this
            // table.
            if (look.CosmeticCategory is CosmeticCategory.Masks or CosmeticCategory.Suits)
            {
                Add($"{look.Id.Value}_SOURCE", SourceOf(look));
            }
        }
    }

    /// <summary>
    /// The tests run from top to bottom and the first match wins, so a look that is both sold and a
    /// season reward reads as coming from the store. An everyday look must have exactly one equip
    /// flag, as Single throws on none or several.
    /// </summary>
    private static Phrase SourceOf(CosmeticInventoryConfig look) =>
        BackendData.Looks.Everyday.Contains(look)
            ? FromTheStart.With(CrewTexts.NameOf(look.CosmeticEquipFlags.Single()))
        : Stores.All[PlayFabStoreConfig.StoreName_PromotionalStore].Exists(item => item.ItemId == look.Id.Value)
            ? FromTheStore
        : Rewards(Tracks.Pass, look) ? FromTheSeason
        : Rewards(Tracks.Reputation, look) ? FromReputation
        : throw new InvalidOperationException($"Nobody can get {look.Id}.");

    /// <summary>
    /// Searches the serialized text for the id in quotes instead of parsing it. The quotes keep
    /// mask_1 from matching mask_10. A reward whose SerializedUnlock is null counts as no match.
    /// </summary>
    private static bool Rewards(ProgressionTrackInventoryConfig track, CosmeticInventoryConfig look) =>
        track.Rewards.Any(reward => reward.SerializedUnlock?.Contains($"\"{look.Id.Value}\"") == true);
}
