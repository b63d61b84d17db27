using BackendData;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Progression;

namespace Content.Texts;

/// <summary>A safe's text states its odds, and is made from the recipe that its drop tables are made from.</summary>
internal sealed class SafeTexts : PhraseTable
{
    private static readonly Phrase HeistSafe =
        "{0} safe, {1}|Coffre {0} ({1})|Tresor {0}, {1}|Caja fuerte: {0}, {1}|Cofre: {0}, {1}|Сейф: {0}, {1}|{0}保险箱（{1}）|{0}の金庫（{1}）|{0} 금고 ({1})";
    private static readonly Phrase Trophy =
        "Trophy safe|Coffre trophée|Trophäentresor|Caja de trofeos|Cofre de troféus|Трофейный сейф|战利品保险箱|戦利品金庫|전리품 금고";
    private static readonly Phrase Shares =
        "Opens after {0} shares: two for a win, one for a loss. Holds what your furthest district offers.|S’ouvre avec {0} parts : deux par victoire, une par défaite. Son contenu dépend de votre dernier quartier.|Öffnet sich mit {0} Anteilen: zwei für einen Sieg, einer für eine Niederlage. Enthält, was dein fernstes Viertel bietet.|Se abre con {0} partes: dos por victoria, una por derrota. Contiene lo que ofrece tu último barrio.|Abre com {0} partes: duas por vitória, uma por derrota. Contém o que o seu último bairro oferece.|Открывается за {0} доли: две за победу, одна за поражение. Содержимое зависит от последнего открытого района.|集齐{0}份即可开启：胜利得两份，失败得一份。内容取决于你解锁的最远街区。|取り分{0}つで開く。勝利で2つ、敗北で1つ。中身は解放済みの最も先の地区で決まる。|몫 {0}개를 모으면 열립니다. 승리하면 둘, 패배하면 하나. 내용물은 가장 멀리 연 구역에 따라 정해집니다.";
    private static readonly Phrase Odds =
        "Holds {0}. Within a rarity every item is equally likely.|Contient {0}. À rareté égale, tous les objets ont la même chance.|Enthält {0}. Innerhalb einer Seltenheit ist alles gleich wahrscheinlich.|Contiene {0}. Dentro de una rareza, todos los objetos son igual de probables.|Contém {0}. Dentro de uma raridade, todos os itens têm a mesma chance.|Внутри: {0}. Предметы одной редкости выпадают с равной вероятностью.|内含{0}。同一稀有度的物品概率相同。|中身：{0}。同じレア度のアイテムはすべて等確率。|내용물: {0}. 같은 등급의 아이템은 확률이 같습니다.";
    private static readonly Phrase LastCopy =
        "1× rare ({0}%) or epic ({1}%)|1× rare ({0}\u00A0%) ou épique ({1}\u00A0%)|1× selten ({0}\u00A0%) oder episch ({1}\u00A0%)|1× raro ({0}\u00A0%) o épico ({1}\u00A0%)|1× raro ({0}%) ou épico ({1}%)|1× редкий ({0}\u00A0%) или эпический ({1}\u00A0%)|稀有（{0}%）或史诗（{1}%）×1|レア（{0}%）またはエピック（{1}%）×1|희귀({0}%) 또는 영웅({1}%) ×1";
    private static readonly Phrase Comma = ", |, |, |, |, |, |、|、|, ";

    private static readonly Dictionary<InventoryRarity, Phrase> Copies = new()
    {
        [InventoryRarity.Common] =
            "{0}× common|{0}× commun|{0}× gewöhnlich|{0}× común|{0}× comum|{0}× обычный|普通×{0}|コモン×{0}|일반 ×{0}",
        [InventoryRarity.Rare] =
            "{0}× rare|{0}× rare|{0}× selten|{0}× raro|{0}× raro|{0}× редкий|稀有×{0}|レア×{0}|희귀 ×{0}",
        [InventoryRarity.Epic] =
            "{0}× epic|{0}× épique|{0}× episch|{0}× épico|{0}× épico|{0}× эпический|史诗×{0}|エピック×{0}|영웅 ×{0}",
    };

    public SafeTexts()
    {
        foreach (var recipe in Safes.Recipes)
        {
            Add(
                recipe.Id,
                NameOf(recipe),
                recipe.Id == Safes.TrophyPile ? Shares.With($"{Safes.SharesForATrophy}") : OddsOf(recipe)
            );
        }
    }

    private static Phrase NameOf(SafeRecipe recipe) =>
        recipe.Type switch
        {
            SafeType.Pvp => Trophy,
            SafeType.Bronze =>
                "Bronze safe|Coffre de bronze|Bronzetresor|Caja de bronce|Cofre de bronze|Бронзовый сейф|青铜保险箱|ブロンズ金庫|브론즈 금고",
            SafeType.Silver =>
                "Silver safe|Coffre d’argent|Silbertresor|Caja de plata|Cofre de prata|Серебряный сейф|白银保险箱|シルバー金庫|실버 금고",
            SafeType.Gold =>
                "Gold safe|Coffre d’or|Goldtresor|Caja de oro|Cofre de ouro|Золотой сейф|黄金保险箱|ゴールド金庫|골드 금고",
            var grade => HeistSafe.With(
                PlaceTexts.Districts[recipe.District],
                PlaceTexts.Difficulties[(Difficulty)grade]
            ),
        };

    private static Phrase OddsOf(SafeRecipe recipe)
    {
        var draws = recipe.HasEpics ? recipe.Draws : recipe.Draws.Append((InventoryRarity.Rare, 1));
        var sure = draws.GroupBy(
            draw => recipe.Available(draw.Item1),
            (rarity, same) => Copies[rarity].With($"{same.Sum(draw => draw.Item2)}")
        );
        return Odds.With(
            Phrase.Join(
                Comma,
                recipe.HasEpics
                    ? [.. sure, LastCopy.With($"{100 - recipe.EpicPercent}", $"{recipe.EpicPercent}")]
                    : sure
            )
        );
    }
}
