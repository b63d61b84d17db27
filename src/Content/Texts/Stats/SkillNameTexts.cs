/*
 * Names twelve skill branches and the four skills of each, in nine languages. The constructor adds
 * a branch under a BRANCH_ key and then its skills under bare names, with a blank line between
 * groups. The grouping is for the reader only: nothing in the table links a skill to its branch.
 * Within a phrase, bars part the languages in the order English, French, German, Spanish,
 * Portuguese, Russian, Chinese, Japanese, Korean. Many names are idioms or puns on the branch's
 * theme, so the translations follow the sense and not the word.
 */
namespace Content.Texts;

/// <summary>Each branch of the skill trees, followed by its skills.</summary>
internal sealed class SkillNameTexts : PhraseTable
{
    // csharpier-ignore
    public SkillNameTexts()
    {
        // The branch sets the theme for the names below it, here someone who guards a door. French
        // goes further and uses Cerberus, so its tone is part of the translation.
        Add("BRANCH_GATEKEEPER", "Gatekeeper|Cerbère|Torwächter|Guardián|Guardião|Привратник|守门人|門番|수문장");
        Add("ThickCoat", "Thick coat|Gros manteau|Dicker Mantel|Abrigo grueso|Casaco grosso|Толстое пальто|厚大衣|厚手のコート|두꺼운 외투");
        // The key says breath but the English text is the idiom "second wind". The key is only an
        // identifier and needn't follow when the wording is changed.
        Add("SecondBreath", "Second wind|Second souffle|Zweite Luft|Segundo aliento|Segundo fôlego|Второе дыхание|重振旗鼓|ひと息|숨 고르기");
        Add("BroadShoulders", "Broad shoulders|Épaules larges|Breite Schultern|Espaldas anchas|Ombros largos|Широкие плечи|宽肩膀|広い肩|넓은 어깨");
        Add("LastToLeave", "Last to leave|Dernier parti|Der Letzte geht|El último en irse|O último a sair|Уходит последним|断后|しんがり|최후의 한 명");

        Add("BRANCH_STOREMAN", "Storeman|Magasinier|Lagerist|Almacenero|Almoxarife|Кладовщик|库管|倉庫番|창고지기");
        Add("DeepPockets", "Deep pockets|Poches profondes|Tiefe Taschen|Bolsillos hondos|Bolsos fundos|Глубокие карманы|深口袋|深いポケット|깊은 주머니");
        Add("SureHands", "Sure hands|Mains sûres|Sichere Hände|Manos firmes|Mãos firmes|Верные руки|手稳|確かな手つき|야무진 손");
        Add("StiffWrist", "Stiff wrist|Poignet de fer|Festes Handgelenk|Muñeca de hierro|Pulso firme|Крепкая кисть|铁腕|鉄の手首|강철 손목");
        Add("GoodSupply", "Good supply|Bien fourni|Gut versorgt|Bien surtido|Bem abastecido|Всё под рукой|补给充足|備えは万全|든든한 보급");

        // Chinese names this branch after breaking down a door, where the others name the
        // threshold itself. It fits the skills about going in first.
        Add("BRANCH_DOORSTEP", "Doorstep|Pas de porte|Türschwelle|Umbral|Soleira|Порог|破门|玄関先|문턱");
        Add("FirstIn", "First in|Premier entré|Zuerst drin|El primero en entrar|O primeiro a entrar|Входит первым|一马当先|一番乗り|선봉");
        Add("LeanIn", "Lean in|Bien campé|Fester Stand|Bien plantado|Bem plantado|Упор|前倾|前のめり|앞으로 기울이기");
        // About pushing in ahead of others, as German, Portuguese and Chinese say outright, not
        // about there being nobody in line.
        Add("NoQueue", "No queue|Coupe-file|Vordrängler|Sin hacer cola|Fura-fila|Без очереди|插队|割り込み|새치기");
        Add("HeavyTread", "Heavy tread|Pas lourd|Schwerer Schritt|Paso firme|Passo pesado|Тяжёлая поступь|大步流星|重い足取り|묵직한 걸음");

        Add("BRANCH_UNSEEN", "Unseen|Inaperçu|Ungesehen|Inadvertido|Despercebido|Невидимка|无影|影|그림자");
        // Someone nobody notices. Most languages use their own idiom, such as the grey mouse in
        // German and Russian or a film extra in Chinese, so a literal "grey man" would lose the
        // point.
        Add("GreyMan", "Grey man|Passe-partout|Graue Maus|Uno del montón|Mais um na multidão|Серая мышь|路人甲|その他大勢|행인 1");
        Add("FeltSoles", "Felt soles|Semelles de feutre|Filzsohlen|Suelas de fieltro|Solas de feltro|Войлочные подошвы|毡底鞋|フェルトの靴底|펠트 밑창");
        Add("SoftLanding", "Soft landing|Tout en douceur|Weiche Landung|Caída suave|Pouso suave|Мягкая посадка|软着陆|軟着陸|연착륙");
        // Means blending into the background. Spanish, Portuguese and Russian speak of being part
        // of the furnishings, and Japanese of a wallflower.
        Add("Wallpaper", "Wallpaper|Couleur muraille|Tapete|Parte del decorado|Parte da mobília|Часть интерьера|背景板|壁の花|병풍");

        // Quickstep is the ballroom dance, which several languages keep as a loan word, while
        // others settle for a light or quick step.
        Add("BRANCH_QUICKSTEP", "Quickstep|Pas chassé|Quickstep|Paso ligero|Passo ligeiro|Квикстеп|快步|クイックステップ|퀵스텝");
        Add("LightFeet", "Light feet|Pied léger|Leichtfüßig|Pies ligeros|Pés leves|Лёгкий шаг|身轻如燕|軽い足|가벼운 발");
        // The order to get your head down, not the bird. The translations are imperatives or calls
        // to take cover.
        Add("Duck", "Duck|À couvert|Kopf runter|Agáchate|Abaixa|Пригнись|低头|伏せろ|숙여");
        Add("Sidestep", "Sidestep|Pas de côté|Seitschritt|Paso lateral|Passo de lado|Шаг в сторону|侧步|サイドステップ|사이드 스텝");
        Add("Gone", "Gone|Envolé|Auf und davon|Visto y no visto|Sumiu|И след простыл|来去如风|雲隠れ|온데간데없이");

        // Sewing gives this branch its images of thread, stitch and a tailor's eye. Keep new names
        // within that craft.
        Add("BRANCH_NEEDLEWORK", "Needlework|Couture|Nadelarbeit|Costura|Costura|Рукоделие|针线活|針仕事|바느질");
        Add("FineThread", "Fine thread|Fil fin|Feiner Faden|Hilar fino|Linha fina|Тонкая нить|穿针引线|細い糸|가는 실");
        // Chinese uses a set phrase about drawing blood with one needle, which says that a single
        // stroke is enough.
        Add("OneStitch", "One stitch|Un seul point|Ein Stich|Una puntada|Um ponto só|Один стежок|一针见血|ひと針|한 땀");
        Add("EvenPulse", "Even pulse|Pouls régulier|Ruhiger Puls|Buen pulso|Pulso calmo|Ровный пульс|心平气和|静かな脈|고른 맥박");
        Add("TailorsEye", "Tailor’s eye|Œil du tailleur|Augenmaß|Ojo de sastre|Olho de alfaiate|Глазомер|裁缝的眼力|仕立て屋の目|재단사의 눈");

        // The key says hospital but all nine texts name a back room, which suits the soup, house
        // rules and full plate that follow. Go by the texts when translating.
        Add("BRANCH_HOSPITAL", "Back room|Arrière-salle|Hinterzimmer|Trastienda|Sala dos fundos|Подсобка|后屋|奥の部屋|뒷방");
        Add("WarmSoup", "Warm soup|Soupe chaude|Warme Suppe|Sopa caliente|Sopa quente|Горячий суп|热汤|温かいスープ|따뜻한 수프");
        Add("OnYourFeet", "On your feet|Debout|Auf die Beine|En pie|De pé|Подъём|站起来|さあ立って|일어나");
        Add("HouseRules", "House rules|Règles de la maison|Hausordnung|Normas de la casa|Regras da casa|Правила заведения|家规|店の掟|가게 규칙");
        Add("FullPlate", "Full plate|Assiette pleine|Voller Teller|Plato lleno|Prato cheio|Полная тарелка|吃饱喝足|大盛り|곱빼기");

        // The conductor of an orchestra, not of a train or of electricity. The four skills below
        // are musical terms and should be translated as such.
        Add("BRANCH_CONDUCTOR", "Conductor|Maestro|Dirigent|Director|Maestro|Дирижёр|指挥家|指揮者|지휘자");
        // The unstressed beat before a bar, as the French, German and Spanish terms show, not a
        // cheerful mood.
        Add("Upbeat", "Upbeat|Levée|Auftakt|Anacrusa|Anacruse|Затакт|起拍|アップビート|업비트");
        // Portuguese uses the musical term Andamento, because "tempo" there is the everyday word
        // for time.
        Add("Tempo", "Tempo|Tempo|Tempo|Tempo|Andamento|Темп|节奏|テンポ|템포");
        Add("Crescendo", "Crescendo|Crescendo|Crescendo|Crescendo|Crescendo|Крещендо|渐强|クレッシェンド|크레셴도");
        // The extra piece played at the end of a concert. Spanish, Portuguese and Russian use what
        // the audience calls out for it.
        Add("Encore", "Encore|Rappel|Zugabe|Bis|Bis|На бис|返场|アンコール|앙코르");

        Add("BRANCH_BOOKKEEPER", "Bookkeeper|Comptable|Buchhalter|Contable|Contador|Счетовод|账房|帳簿係|경리");
        Add("Audit", "Audit|Audit|Buchprüfung|Auditoría|Auditoria|Ревизия|查账|監査|감사");
        // The languages lean two ways here: German and Chinese speak of room to spare, Russian and
        // Japanese of profit. Both suit a bookkeeper, so neither needs to be brought into line.
        Add("Margins", "Margins|Marges|Spielraum|Márgenes|Margens|Маржа|留有余地|利ざや|마진");
        Add("ReserveFund", "Reserve fund|Fonds de réserve|Rücklage|Fondo de reserva|Fundo de reserva|Резервный фонд|储备金|積立金|예비비");
        Add("BalancedBooks", "Balanced books|Comptes justes|Saubere Bilanz|Cuentas claras|Contas em dia|Баланс сошёлся|收支平衡|帳尻合わせ|수지 균형");

        Add("BRANCH_WORKSHOP", "Workshop|Atelier|Werkstatt|Taller|Oficina|Мастерская|作坊|工房|공방");
        Add("OiledParts", "Oiled parts|Bien huilé|Gut geölt|Bien engrasado|Bem lubrificado|Как по маслу|上足了油|注油済み|기름칠");
        Add("CloseFit", "Close fit|Bien ajusté|Passgenau|Ajuste fino|Encaixe justo|Точная подгонка|严丝合缝|すり合わせ|정밀 맞춤");
        Add("Counterweight", "Counterweight|Contrepoids|Gegengewicht|Contrapeso|Contrapeso|Противовес|配重|釣り合い重り|평형추");
        Add("Calibrated", "Calibrated|Étalonné|Geeicht|Calibrado|Calibrado|Калибровка|校准|校正済み|영점 조정");

        // Surveying land, not a questionnaire. The skills below are named after its tools and
        // reference marks.
        Add("BRANCH_SURVEY", "Survey|Arpentage|Vermessung|Topografía|Topografia|Геодезия|测绘|測量|측량");
        Add("Plumbline", "Plumb line|Fil à plomb|Senkblei|Plomada|Fio de prumo|Отвес|铅垂线|下げ振り|다림줄");
        Add("Theodolite", "Theodolite|Théodolite|Theodolit|Teodolito|Teodolito|Теодолит|经纬仪|経緯儀|경위의");
        // Direction as read from a compass, not the machine part. German, Spanish and Russian use
        // the navigator's word.
        Add("Bearings", "Bearings|Repères|Peilung|Rumbo|Rumo|Азимут|方位|方位|방위");
        Add("FixedPoint", "Fixed point|Point fixe|Festpunkt|Punto fijo|Ponto fixo|Опорная точка|基准点|基準点|기준점");

        Add("BRANCH_TINSMITH", "Tinsmith|Ferblantier|Blechschmied|Hojalatero|Funileiro|Жестянщик|铁皮匠|ブリキ職人|함석장이");
        Add("SpareSheet", "Spare sheet|Tôle de rechange|Ersatzblech|Chapa de repuesto|Chapa extra|Запасной лист|备用钢板|予備の鉄板|여분의 철판");
        Add("Rivets", "Rivets|Rivets|Nieten|Remaches|Rebites|Заклёпки|铆钉|リベット|리벳");
        Add("ColdSolder", "Cold solder|Soudure à froid|Kaltlot|Soldadura en frío|Solda fria|Холодная сварка|冷焊|冷間接合|냉간 용접");
        // Steel plate for boilers, in keeping with the tinsmith, and not stock wording as in
        // documents or code.
        Add("Boilerplate", "Boilerplate|Tôle de chaudière|Kesselblech|Chapa de caldera|Chapa de caldeira|Котельное железо|锅炉钢板|ボイラー鋼板|보일러 강판");
    }
}
