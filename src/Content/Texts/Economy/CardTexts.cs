using RadazUvodarIderezi.Shared.Inventory;
using static RadazUvodarIderezi.Shared.Inventory.ProfileCustomisationCategory;

namespace Content.Texts;

/// <summary>The portraits, frames and backgrounds of a player's card. The English name is the end of the id.</summary>
internal sealed class CardTexts : PhraseTable
{
    public CardTexts()
    {
        Add(
            Portrait,
            "A portrait for your profile.|Un portrait pour votre profil.|Ein Porträt für dein Profil.|Un retrato para tu perfil.|Um retrato para o seu perfil.|Портрет для профиля.|个人名片头像。|プロフィール用のポートレート。|프로필용 초상화.",
            [
                "Doorman|Portier|Türsteher|Portero|Porteiro|Швейцар|门卫|ドアマン|도어맨",
                "Keyhole|Trou de serrure|Schlüsselloch|Ojo de la cerradura|Buraco da fechadura|Замочная скважина|锁孔|鍵穴|열쇠 구멍",
                "Matchbox|Boîte d’allumettes|Streichholzschachtel|Caja de cerillas|Caixa de fósforos|Спичечный коробок|火柴盒|マッチ箱|성냥갑",
                "Sparrow|Moineau|Spatz|Gorrión|Pardal|Воробей|麻雀|スズメ|참새",
                "Teacup|Tasse de thé|Teetasse|Taza de té|Xícara|Чашка|茶杯|ティーカップ|찻잔",
                "Compass|Boussole|Kompass|Brújula|Bússola|Компас|罗盘|コンパス|나침반",
                "Umbrella|Parapluie|Regenschirm|Paraguas|Guarda-chuva|Зонт|雨伞|傘|우산",
                "Violin|Violon|Geige|Violín|Violino|Скрипка|小提琴|バイオリン|바이올린",
                "Anchor|Ancre|Anker|Ancla|Âncora|Якорь|船锚|錨|닻",
                "Thimble|Dé à coudre|Fingerhut|Dedal|Dedal|Напёрсток|顶针|指ぬき|골무",
                "Candle|Bougie|Kerze|Vela|Vela|Свеча|蜡烛|ろうそく|양초",
                "Metronome|Métronome|Metronom|Metrónomo|Metrônomo|Метроном|节拍器|メトロノーム|메트로놈",
                "Kettle|Bouilloire|Teekessel|Tetera|Chaleira|Чайник|水壶|やかん|주전자",
                "Chessman|Pièce d’échecs|Schachfigur|Pieza de ajedrez|Peça de xadrez|Шахматная фигура|棋子|チェスの駒|체스 말",
                "Ladder|Échelle|Leiter|Escalera|Escada|Стремянка|梯子|はしご|사다리",
                "Pocketwatch|Montre à gousset|Taschenuhr|Reloj de bolsillo|Relógio de bolso|Карманные часы|怀表|懐中時計|회중시계",
            ]
        );
        Add(
            ProfileCustomisationCategory.Frame,
            "A frame for your profile.|Un cadre pour votre profil.|Ein Rahmen für dein Profil.|Un marco para tu perfil.|Uma moldura para o seu perfil.|Рамка для профиля.|个人名片边框。|プロフィール用のフレーム。|프로필용 테두리.",
            [
                "Plain|Simple|Schlicht|Sencillo|Simples|Простая|素面|プレーン|기본",
                "Rope|Corde|Tau|Soga|Corda|Канат|缆绳|ロープ|밧줄",
                "Brass|Laiton|Messing|Latón|Latão|Латунь|黄铜|真鍮|황동",
                "Tramline|Rail de tram|Tramgleis|Raíl de tranvía|Trilho de bonde|Трамвайные пути|电车轨|路面軌道|전차 선로",
                "Filigree|Filigrane|Filigran|Filigrana|Filigrana|Филигрань|花丝|金線細工|세공",
                "Rivet|Rivet|Genietet|Remache|Rebite|Заклёпка|铆钉|リベット|리벳",
                "Laurel|Laurier|Lorbeer|Laurel|Louros|Лавр|月桂|月桂樹|월계수",
                "Gold|Or|Gold|Oro|Ouro|Золото|黄金|ゴールド|황금",
                "Cord|Cordon|Kordel|Cordón|Cordão|Шнур|细绳|組紐|끈",
                "Slate|Ardoise|Schiefer|Pizarra|Ardósia|Сланец|板岩|スレート|점판암",
            ]
        );
        Add(
            Background,
            "A background for your profile.|Un fond pour votre profil.|Ein Hintergrund für dein Profil.|Un fondo para tu perfil.|Um fundo para o seu perfil.|Фон для профиля.|个人名片背景。|プロフィール用の背景。|프로필용 배경.",
            [
                "Street|Rue|Straße|Calle|Rua|Улица|街道|通り|거리",
                "Harbour|Port|Hafen|Puerto|Porto|Гавань|港口|港|항구",
                "Marble|Marbre|Marmor|Mármol|Mármore|Мрамор|大理石|大理石|대리석",
                "Rooftops|Toits|Dächer|Tejados|Telhados|Крыши|屋顶|屋上|옥상",
                "Archive|Archives|Archiv|Archivo|Arquivo|Архив|档案馆|書庫|기록 보관소",
                "Runway|Piste|Startbahn|Pista|Pista|Взлётная полоса|跑道|滑走路|활주로",
                "Rain|Pluie|Regen|Lluvia|Chuva|Дождь|雨|雨|비",
                "Vault|Chambre forte|Tresorraum|Cámara acorazada|Caixa-forte|Хранилище|金库|金庫室|금고실",
                "Stairwell|Cage d’escalier|Treppenhaus|Escalera|Escadaria|Лестница|楼梯间|階段室|계단",
                "Kitchen|Cuisine|Küche|Cocina|Cozinha|Кухня|厨房|キッチン|주방",
            ]
        );
    }

    private void Add(ProfileCustomisationCategory category, Phrase description, Phrase[] names) =>
        Array.ForEach(names, name => Add($"{category}_{name.Texts[0]}", name, description));
}
