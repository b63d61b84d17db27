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

        Add(
            "Easy_DESCRIPTION",
            "Guards doze, and few police come.|Les gardes somnolent et la police envoie peu de monde.|Die Wachen dösen, und es kommt wenig Polizei.|Los guardias dormitan y la policía manda a pocos.|Os guardas cochilam e a polícia manda poucos.|Охрана дремлет, полиции приезжает мало.|警卫打瞌睡，警察来得少。|警備は居眠りし、警察の数も少ない。|경비는 졸고, 경찰은 적게 옵니다."
        );
        Add(
            "Normal_DESCRIPTION",
            "Guards are awake, and riot squads come.|Les gardes veillent, et la police antiémeute intervient.|Die Wachen passen auf, und Bereitschaftspolizei rückt an.|Los guardias están despiertos y vienen antidisturbios.|Os guardas estão acordados, e vem a tropa de choque.|Охрана не спит, и приезжает спецназ.|警卫清醒，防暴队会来。|警備は起きていて、機動隊も来る。|경비는 깨어 있고, 기동대가 옵니다."
        );
        Add(
            "Hard_DESCRIPTION",
            "Guards miss little, and marksmen come.|Presque rien n’échappe aux gardes, et des tireurs d’élite arrivent.|Den Wachen entgeht wenig, und Scharfschützen kommen.|A los guardias se les escapa poco y vienen tiradores de élite.|Os guardas deixam passar pouco, e vêm atiradores de elite.|Охрана замечает почти всё, и приезжают снайперы.|警卫目光敏锐，狙击手会来。|警備は目ざとく、狙撃手も来る。|경비가 예리하고, 저격수가 옵니다."
        );
        Add(
            "VeryHard_DESCRIPTION",
            "More police at a time, and they hit harder.|Plus de policiers à la fois, et ils frappent plus fort.|Mehr Polizei auf einmal, und sie trifft härter.|Más policías a la vez, y pegan más fuerte.|Mais policiais de uma vez, e eles batem mais forte.|Полиции сразу больше, и бьёт она сильнее.|同时到场的警察更多，火力更猛。|一度に来る警官が増え、攻撃も重い。|한 번에 더 많은 경찰이 오고, 더 강하게 공격합니다."
        );
        Add(
            "Vexholm_DESCRIPTION",
            "Everything as hard as it gets.|Rien ne vous est épargné.|Härter wird es nicht.|Todo tan duro como puede ser.|Tudo tão difícil quanto possível.|Сложнее не бывает.|一切都是最难的。|これ以上の難しさはない。|더 어려울 수는 없습니다."
        );
    }
}
