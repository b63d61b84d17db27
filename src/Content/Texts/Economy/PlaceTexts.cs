using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Progression;

namespace Content.Texts;

/// <summary>The names of districts and difficulties, under the names of their members.</summary>
internal sealed class PlaceTexts : PhraseTable
{
    public static readonly IReadOnlyDictionary<District, Phrase> Districts = new Dictionary<District, Phrase>
    {
        [District.WestEnd] = "West End|West End|West End|West End|West End|Вест-Энд|西区|ウエストエンド|웨스트엔드",
        [District.Downtown] = "Downtown|Centre-ville|Innenstadt|Centro|Centro|Центр|市中心|ダウンタウン|다운타운",
        [District.FoggyBottom] =
            "Foggy Bottom|Foggy Bottom|Foggy Bottom|Foggy Bottom|Foggy Bottom|Фогги-Боттом|雾谷|フォギーボトム|포기 보텀",
        [District.Shaw] = "Shaw|Shaw|Shaw|Shaw|Shaw|Шоу|肖区|ショウ|쇼",
        [District.Georgetown] =
            "Georgetown|Georgetown|Georgetown|Georgetown|Georgetown|Джорджтаун|乔治城|ジョージタウン|조지타운",
        [District.PennQuarter] =
            "Penn Quarter|Penn Quarter|Penn Quarter|Penn Quarter|Penn Quarter|Пенн-Куортер|宾恩区|ペン・クォーター|펜 쿼터",
        [District.FederalTriangle] =
            "Federal Triangle|Triangle fédéral|Federal Triangle|Triángulo Federal|Triângulo Federal|Федеральный треугольник|联邦三角|フェデラル・トライアングル|페더럴 트라이앵글",
        [District.Airport] = "Airport|Aéroport|Flughafen|Aeropuerto|Aeroporto|Аэропорт|机场|空港|공항",
    };

    public static readonly IReadOnlyDictionary<Difficulty, Phrase> Difficulties = new Dictionary<Difficulty, Phrase>
    {
        [Difficulty.Easy] = "Easy|Facile|Leicht|Fácil|Fácil|Легко|简单|イージー|쉬움",
        [Difficulty.Normal] = "Normal|Normal|Normal|Normal|Normal|Нормально|普通|ノーマル|보통",
        [Difficulty.Hard] = "Hard|Difficile|Schwer|Difícil|Difícil|Сложно|困难|ハード|어려움",
        [Difficulty.VeryHard] =
            "Very hard|Très difficile|Sehr schwer|Muy difícil|Muito difícil|Очень сложно|极难|ベリーハード|매우 어려움",
        [Difficulty.Vexholm] = "Vexholm|Vexholm|Vexholm|Vexholm|Vexholm|Вексхольм|维克斯霍姆|ヴェクスホルム|벡스홀름",
        [Difficulty.Grimvale] =
            "Grimvale|Grimvale|Grimvale|Grimvale|Grimvale|Гримвейл|格里姆维尔|グリムヴェイル|그림베일",
        [Difficulty.Ashmark] = "Ashmark|Ashmark|Ashmark|Ashmark|Ashmark|Эшмарк|阿什马克|アッシュマーク|애시마크",
        [Difficulty.Dreadfall] =
            "Dreadfall|Dreadfall|Dreadfall|Dreadfall|Dreadfall|Дредфолл|德雷德福|ドレッドフォール|드레드폴",
        [Difficulty.Tutorial] = "Tutorial|Tutoriel|Tutorial|Tutorial|Tutorial|Обучение|教程|チュートリアル|튜토리얼",
    };

    public PlaceTexts()
    {
        foreach (var (district, name) in Districts)
        {
            Add(district.ToString(), name);
        }

        foreach (var (difficulty, name) in Difficulties)
        {
            Add(difficulty.ToString(), name);
        }
    }
}
