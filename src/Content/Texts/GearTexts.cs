/*
 * Fills a table with the captions of the gear, wardrobe, skill and profile screens in nine
 * languages. The constructor runs six methods that group the entries by subject; no key is used
 * twice among them. An entry is a key followed by English, French, German, Spanish, Portuguese,
 * Russian, Chinese, Japanese and Korean, and swapping two of these compiles but shows the wrong
 * language. Keys are either quoted names, which callers must spell alike, or nameof of a category
 * member, which follows a rename. Placeholders such as {0} are filled in later and must survive in
 * all nine texts.
 */
using RadazUvodarIderezi.Shared.Inventory;

namespace Content.Texts;

/// <summary>The screens on which players arm and dress themselves. A category is named by its value.</summary>
internal sealed class GearTexts : TextTable
{
    public GearTexts()
    {
        AddButtons();
        AddSlots();
        AddUpgrades();
        AddCategories();
        AddWardrobe();
        AddCard();
    }

    /// <summary>
    /// Equip, Equipped, Take off and Locked tell apart the states of one choice, so a new wording
    /// for one needs checking against the rest. Some differ by very little: Russian Взять and Взято
    /// by the last letter, Chinese 装备 and 已装备 by the first sign.
    /// </summary>
    private void AddButtons()
    {
        // NEW in the Japanese place is the Japanese text, not a gap in the translation.
        Add("PIP_NEW", "New", "Nouveau", "Neu", "Nuevo", "Novo", "Новое", "新", "NEW", "신규");
        Add(
            "GEAR_EQUIP_BUTTON",
            "Equip",
            "Équiper",
            "Ausrüsten",
            "Equipar",
            "Equipar",
            "Взять",
            "装备",
            "装備する",
            "장착"
        );
        // A remark about sound among the button labels. It has no placeholder, so it can't tell
        // how far a sound carries.
        Add(
            "GEAR_UNHEARD",
            "Unheard in the next room",
            "Inaudible à côté",
            "Nebenan nicht zu hören",
            "No se oye al lado",
            "Ninguém ouve ao lado",
            "За стеной не слышно",
            "隔壁听不见",
            "隣室には聞こえない",
            "옆방엔 안 들린다"
        );
        Add(
            "GEAR_EQUIPPED_BUTTON",
            "Equipped",
            "Équipé",
            "Ausgerüstet",
            "Equipado",
            "Equipado",
            "Взято",
            "已装备",
            "装備中",
            "장착 중"
        );
        Add(
            "GEAR_UNEQUIP_BUTTON",
            "Take off",
            "Retirer",
            "Ablegen",
            "Quitar",
            "Tirar",
            "Снять",
            "卸下",
            "外す",
            "해제"
        );
        Add(
            "GEAR_LOCKED_BUTTON",
            "Locked",
            "Verrouillé",
            "Gesperrt",
            "Bloqueado",
            "Bloqueado",
            "Закрыто",
            "未解锁",
            "未解放",
            "잠김"
        );
        // {0} takes the name of a district. Russian puts its word for district in front, so the
        // name can stay in its base form; without that word it would need a case ending.
        Add(
            "DISTRICT_HINT",
            "Available from {0} onwards",
            "Disponible dès {0}",
            "Ab {0} verfügbar",
            "Desde {0}",
            "A partir de {0}",
            "Начиная с района {0}",
            "从{0}起可获得",
            "{0}から入手",
            "{0}부터 획득"
        );
        // Names three sources at once. The _SOURCE lines in GearDetailTexts are the exact
        // counterpart for masks and suits, but they know nothing of safes, so both places need a
        // look when a source is added or dropped.
        Add(
            "GEAR_SOURCES",
            "Safes, store or pass",
            "Coffre, boutique, passe",
            "Tresor, Laden oder Pass",
            "Cajas, tienda o pase",
            "Cofres, loja ou passe",
            "Сейф, магазин, пропуск",
            "保险箱、商店或通行证",
            "金庫・ショップ・パス",
            "금고, 상점, 패스"
        );
        // Tells players that there is nothing to press, which holds only while the screen stores
        // their choices by itself.
        Add(
            "SAVED_BY_ITSELF",
            "Saved automatically",
            "Enregistré automatiquement",
            "Automatisch gespeichert",
            "Se guarda solo",
            "Salvo automaticamente",
            "Сохраняется само",
            "自动保存",
            "自動で保存",
            "자동 저장"
        );
    }

    private void AddSlots()
    {
        // The number is written into the text and not passed in, so another count of sets means
        // editing all nine languages.
        Add(
            "GEAR_SETS",
            "Four sets",
            "Quatre ensembles",
            "Vier Sets",
            "Cuatro conjuntos",
            "Quatro conjuntos",
            "Четыре набора",
            "四套装备",
            "4つのセット",
            "세트 네 개"
        );
        Add(
            "GEAR_PREVIOUS_SET",
            "Previous set",
            "Ensemble précédent",
            "Voriges Set",
            "Conjunto anterior",
            "Conjunto anterior",
            "Прошлый набор",
            "上一套",
            "前のセット",
            "이전 세트"
        );
        Add(
            "GEAR_NEXT_SET",
            "Next set",
            "Ensemble suivant",
            "Nächstes Set",
            "Conjunto siguiente",
            "Próximo conjunto",
            "Следующий набор",
            "下一套",
            "次のセット",
            "다음 세트"
        );
        // Primary and Secondary agree with an unspoken word for weapon: French Principale and
        // Spanish Secundaria are feminine, Russian Основное is neuter. Used for some other noun,
        // they would read wrong.
        Add(
            "GEAR_PRIMARY",
            "Primary",
            "Principale",
            "Primär",
            "Principal",
            "Principal",
            "Основное",
            "主武器",
            "メイン",
            "주무기"
        );
        Add(
            "GEAR_SECONDARY",
            "Secondary",
            "Secondaire",
            "Sekundär",
            "Secundaria",
            "Secundária",
            "Запасное",
            "副武器",
            "サブ",
            "보조무기"
        );
        Add(
            "GEAR_THROWABLE",
            "Throwable",
            "À lancer",
            "Wurfwaffe",
            "Arrojadiza",
            "Arremesso",
            "Метательное",
            "投掷物",
            "投擲",
            "투척"
        );
        // French, German, Spanish, Portuguese and Russian say vest here. The weight names in
        // AddCategories agree with that word, so changing it means changing them too.
        Add("GEAR_ARMOUR", "Armour", "Gilet", "Weste", "Chaleco", "Colete", "Жилет", "护甲", "防具", "방어구");
        Add(
            "GEAR_HEISTER",
            "Heister",
            "Braqueur",
            "Ganove",
            "Ladrón",
            "Ladrão",
            "Грабитель",
            "劫匪",
            "メンバー",
            "캐릭터"
        );
        // French, German, Spanish, Portuguese and Chinese call a skill a talent. The skill texts
        // in AddWardrobe and SKILLS_NOTE in GearDetailTexts use the same word, and a change here
        // alone would give one thing two names.
        Add("GEAR_SKILLS", "Skills", "Talents", "Talente", "Talentos", "Talentos", "Навыки", "天赋", "スキル", "기술");
        Add("GEAR_LOOKS", "Looks", "Tenue", "Outfit", "Aspecto", "Visual", "Облик", "外观", "外見", "외형");
        Add("GEAR_KINDS", "Kinds", "Catégories", "Arten", "Tipos", "Tipos", "Виды", "类别", "種類", "종류");
        // GEAR_FITTED_COUNT in GearDetailTexts counts the same things with the same word in all
        // nine languages, so the two should change together.
        Add(
            "GEAR_FITTINGS",
            "Fittings",
            "Accessoires",
            "Aufsätze",
            "Accesorios",
            "Acessórios",
            "Обвес",
            "配件",
            "アタッチメント",
            "부착물"
        );
    }

    /// <summary>
    /// An upgrade can be held up by copies or by cash, and each has its own text. A heister, weapon
    /// or fitting at the top gets NO_XP_GRANTED instead of a promise of reputation.
    /// </summary>
    private void AddUpgrades()
    {
        Add(
            "GEAR_UPGRADE",
            "Upgrade",
            "Améliorer",
            "Verbessern",
            "Mejorar",
            "Melhorar",
            "Улучшить",
            "升级",
            "強化する",
            "강화"
        );
        // {0} is the number still missing, not the number owned: needing 10 and having 7 reads
        // Copies missing: 3. The number stands behind a colon in the European languages, so no
        // plural has to fit it. With 0 the text would still speak of missing copies, so it suits
        // only a real shortfall.
        Add(
            "OUTSTANDING_DUPES",
            "Copies missing: {0}",
            "Exemplaires manquants : {0}",
            "Fehlende Kopien: {0}",
            "Copias que faltan: {0}",
            "Cópias que faltam: {0}",
            "Не хватает копий: {0}",
            "还差{0}份",
            "あと{0}個",
            "{0}개 부족"
        );
        // Unlike the text for copies this one names no amount, so the price has to be shown
        // elsewhere for players to know how much they lack.
        Add(
            "GEAR_CASH_MISSING",
            "Not enough cash yet",
            "Pas encore assez d’argent",
            "Noch zu wenig Bargeld",
            "Aún falta efectivo",
            "Ainda falta dinheiro",
            "Пока не хватает денег",
            "现金还不够",
            "キャッシュが足りない",
            "현금이 부족합니다"
        );
        // N0 rounds to a whole number and groups the digits after the culture used for formatting:
        // 1500 reads 1,500 in English. Japanese and Korean write a plus sign of their own, so the
        // value must come without one.
        Add(
            "XP_GRANTED",
            "Earns {0:N0} reputation",
            "Rapporte {0:N0} de réputation",
            "Bringt {0:N0} Ruf",
            "Da {0:N0} de reputación",
            "Rende {0:N0} de reputação",
            "Даёт репутацию: {0:N0}",
            "获得{0:N0}声望",
            "名声 +{0:N0}",
            "명성 +{0:N0}"
        );
        // The key speaks of reputation, but the text says that the highest level is reached. It
        // would mislead if shown for an upgrade that merely earns nothing. It has no placeholder,
        // so it can't stand in for XP_GRANTED with a value of 0.
        Add(
            "NO_XP_GRANTED",
            "Highest level",
            "Niveau maximal",
            "Höchste Stufe",
            "Nivel máximo",
            "Nível máximo",
            "Высший уровень",
            "已满级",
            "最大レベル",
            "최고 레벨"
        );
        Add(
            "GEAR_NEXT_LEVEL",
            "What the next level changes",
            "Ce que change le niveau suivant",
            "Was die nächste Stufe ändert",
            "Lo que cambia el próximo nivel",
            "O que muda no próximo nível",
            "Что изменит следующий уровень",
            "下一级的变化",
            "次のレベルでの変化",
            "다음 레벨의 변화"
        );
        // States rules of the game as facts: safes hold copies, and the counter sells them at a
        // fixed price. Should either rule change, all nine texts become untrue, with nothing in
        // the code to show it.
        Add(
            "GEAR_COPIES_NOTE",
            "Copies make it better. Safes hold them, and the counter sells each at a fixed price.",
            "Les exemplaires améliorent votre équipement. Les coffres en contiennent, et le comptoir vend chacun à prix fixe.",
            "Kopien verbessern deine Ausrüstung. Sie liegen in Tresoren, und der Tresen verkauft jede zum festen Preis.",
            "Las copias mejoran tu equipo. Están en las cajas, y el mostrador vende cada una a precio fijo.",
            "Cópias melhoram o equipamento. Os cofres as guardam, e o balcão vende cada uma a preço fixo.",
            "Копии улучшают снаряжение. Они лежат в сейфах, а прилавок продаёт каждую по твёрдой цене.",
            "份数越多，性能越好。保险箱里有，柜台也按固定价格出售。",
            "同じ物を集めると強くなる。金庫に入っているほか、カウンターが定価で売っている。",
            "같은 물건을 모으면 좋아집니다. 금고에 들어 있고, 카운터에서 정가에 팝니다."
        );
        // This and GEAR_TO_COUNTER lead to the two places that GEAR_COPIES_NOTE names, with the
        // same words for safe and counter. Keep them alike, or players won't recognise the place
        // they were told about.
        Add(
            "GEAR_TO_SAFES",
            "To the safes",
            "Aux coffres",
            "Zu den Tresoren",
            "A las cajas",
            "Aos cofres",
            "К сейфам",
            "前往保险箱",
            "金庫へ",
            "금고로"
        );
        Add(
            "GEAR_TO_COUNTER",
            "To the counter",
            "Au comptoir",
            "Zum Tresen",
            "Al mostrador",
            "Ao balcão",
            "К прилавку",
            "前往柜台",
            "カウンターへ",
            "카운터로"
        );
        // The number is printed as it comes. A caller that counts levels from zero has to add one
        // first, or the lowest reads Level 0.
        Add(
            "ATTACHMENT_UPGRADE_TEXT",
            "Level {0}",
            "Niveau {0}",
            "Stufe {0}",
            "Nivel {0}",
            "Nível {0}",
            "Уровень {0}",
            "等级{0}",
            "レベル{0}",
            "레벨 {0}"
        );
    }

    /// <summary>
    /// nameof yields the bare member name, so FirearmCategory.Assault is stored under Assault,
    /// without its type. All categories therefore share one set of keys: members of the same name
    /// in two types would get the same text. A renamed member takes its key along, but a caller
    /// that spells the name in quotes would lose it.
    /// </summary>
    private void AddCategories()
    {
        Add(
            nameof(FirearmCategory.Assault),
            "Rifles",
            "Fusils",
            "Gewehre",
            "Fusiles",
            "Fuzis",
            "Автоматы",
            "步枪",
            "ライフル",
            "소총"
        );
        // French PM, German MPs and Russian ПП are abbreviations, which keep these headings short.
        // The full word for a single weapon is in GearDetailTexts under Smg_ONE.
        Add(
            nameof(FirearmCategory.Smg),
            "SMGs",
            "PM",
            "MPs",
            "Subfusiles",
            "Submetralhadoras",
            "ПП",
            "冲锋枪",
            "SMG",
            "기관단총"
        );
        Add(
            nameof(FirearmCategory.Shotgun),
            "Shotguns",
            "Pompes",
            "Flinten",
            "Escopetas",
            "Escopetas",
            "Дробовики",
            "霰弹枪",
            "散弾銃",
            "산탄총"
        );
        Add(
            nameof(FirearmCategory.Lmg),
            "LMGs",
            "Mitrailleuses",
            "LMGs",
            "Ametralladoras",
            "Metralhadoras",
            "Пулемёты",
            "机枪",
            "機関銃",
            "기관총"
        );
        // French, Spanish and Portuguese say only precision, the end of their words for a
        // precision rifle, and Russian has only the adjective. These make sense beside the other
        // weapon kinds, but not alone.
        Add(
            nameof(FirearmCategory.Sniper),
            "Snipers",
            "Précision",
            "Sniper",
            "Precisión",
            "Precisão",
            "Снайперские",
            "狙击枪",
            "狙撃銃",
            "저격총"
        );
        Add(
            nameof(FirearmCategory.Pistol),
            "Pistols",
            "Pistolets",
            "Pistolen",
            "Pistolas",
            "Pistolas",
            "Пистолеты",
            "手枪",
            "拳銃",
            "권총"
        );
        Add(
            nameof(CharacterCategory.Enforcer),
            "Enforcer",
            "Costaud",
            "Vollstrecker",
            "Matón",
            "Capanga",
            "Громила",
            "执行者",
            "エンフォーサー",
            "집행자"
        );
        Add(
            nameof(CharacterCategory.Ghost),
            "Ghost",
            "Fantôme",
            "Geist",
            "Fantasma",
            "Fantasma",
            "Призрак",
            "幽灵",
            "ゴースト",
            "유령"
        );
        Add(
            nameof(CharacterCategory.Mastermind),
            "Mastermind",
            "Cerveau",
            "Stratege",
            "Cerebro",
            "Cérebro",
            "Стратег",
            "主谋",
            "マスターマインド",
            "두뇌"
        );
        Add(
            nameof(CharacterCategory.Technician),
            "Technician",
            "Technicien",
            "Techniker",
            "Técnico",
            "Técnico",
            "Техник",
            "技师",
            "テクニシャン",
            "기술자"
        );
        // The key is plain All, without a hint of characters, so an All member of another category
        // type would find this text as well. Keep the wording general enough for that.
        Add(nameof(CharacterCategory.All), "All", "Tout", "Alle", "Todo", "Todos", "Все", "全部", "全て", "전체");
        // Only light and heavy are here; the weight between them is in GearDetailTexts under
        // MediumArmour. The Russian forms are plural in all three, so they read as a row.
        Add(
            nameof(BodyArmourCategory.Light),
            "Light",
            "Léger",
            "Leicht",
            "Ligero",
            "Leve",
            "Лёгкие",
            "轻型",
            "軽量",
            "경량"
        );
        Add(
            nameof(BodyArmourCategory.Heavy),
            "Heavy",
            "Lourd",
            "Schwer",
            "Pesado",
            "Pesado",
            "Тяжёлые",
            "重型",
            "重量",
            "중량"
        );
        // The keys end in Throwable, but the texts leave that word out. They need a heading such
        // as GEAR_THROWABLE near them, or Support and Tactical could mean anything.
        Add(
            nameof(AbilityCategory.LethalThrowable),
            "Lethal",
            "Mortel",
            "Tödlich",
            "Letal",
            "Letal",
            "Боевые",
            "致命",
            "殺傷",
            "살상"
        );
        Add(
            nameof(AbilityCategory.TacticalThrowable),
            "Tactical",
            "Tactique",
            "Taktisch",
            "Táctico",
            "Tático",
            "Тактические",
            "战术",
            "戦術",
            "전술"
        );
        // Chinese and Japanese write this word with the same two signs, so the repeated line is no
        // slip.
        Add(
            nameof(AbilityCategory.SupportThrowable),
            "Support",
            "Soutien",
            "Hilfe",
            "Apoyo",
            "Apoio",
            "Поддержка",
            "支援",
            "支援",
            "지원"
        );
        // The attachment names are singular, as each stands for a place on the weapon, where the
        // weapon kinds above are plural because they head a list.
        Add(
            nameof(AttachmentCategory.Muzzle),
            "Muzzle",
            "Bouche",
            "Mündung",
            "Boca",
            "Boca",
            "Дуло",
            "枪口",
            "マズル",
            "총구"
        );
        Add(
            nameof(AttachmentCategory.Barrel),
            "Barrel",
            "Canon",
            "Lauf",
            "Cañón",
            "Cano",
            "Ствол",
            "枪管",
            "バレル",
            "총열"
        );
        // Russian Магазин also means a shop, and GEAR_SOURCES uses the same word for the store.
        // Search by key when changing either, not by text.
        Add(
            nameof(AttachmentCategory.Magazine),
            "Magazine",
            "Chargeur",
            "Magazin",
            "Cargador",
            "Carregador",
            "Магазин",
            "弹匣",
            "マガジン",
            "탄창"
        );
        Add(
            nameof(AttachmentCategory.Ammo),
            "Ammunition",
            "Munitions",
            "Munition",
            "Munición",
            "Munição",
            "Патроны",
            "弹药",
            "弾薬",
            "탄약"
        );
        Add(
            nameof(AttachmentCategory.Sight),
            "Sight",
            "Viseur",
            "Visier",
            "Mira",
            "Mira",
            "Прицел",
            "瞄具",
            "サイト",
            "조준기"
        );
        // The French word is the same as the English one, so the line is translated although it
        // looks left over.
        Add(
            nameof(AttachmentCategory.Gadget),
            "Gadget",
            "Gadget",
            "Gerät",
            "Dispositivo",
            "Dispositivo",
            "Гаджет",
            "装置",
            "ガジェット",
            "장치"
        );
        Add(
            nameof(AttachmentCategory.Grip),
            "Grip",
            "Poignée",
            "Griff",
            "Empuñadura",
            "Empunhadura",
            "Рукоять",
            "握把",
            "グリップ",
            "손잡이"
        );
        Add(
            nameof(AttachmentCategory.Stock),
            "Stock",
            "Crosse",
            "Schaft",
            "Culata",
            "Coronha",
            "Приклад",
            "枪托",
            "ストック",
            "개머리판"
        );
    }

    /// <summary>
    /// The three parts of the card take their keys from the category members; the name, note and
    /// rewards entries belong to no category and have quoted keys.
    /// </summary>
    private void AddCard()
    {
        Add(
            nameof(ProfileCustomisationCategory.Portrait),
            "Portrait",
            "Portrait",
            "Porträt",
            "Retrato",
            "Retrato",
            "Портрет",
            "头像",
            "ポートレート",
            "초상화"
        );
        Add(
            nameof(ProfileCustomisationCategory.Frame),
            "Frame",
            "Cadre",
            "Rahmen",
            "Marco",
            "Moldura",
            "Рамка",
            "边框",
            "フレーム",
            "테두리"
        );
        // Chinese and Japanese share this word too, and both lines are needed to keep Korean in
        // the last place.
        Add(
            nameof(ProfileCustomisationCategory.Background),
            "Background",
            "Fond",
            "Hintergrund",
            "Fondo",
            "Fundo",
            "Фон",
            "背景",
            "背景",
            "배경"
        );
        Add(
            "PROFILE_RENAME",
            "Change name",
            "Changer de nom",
            "Namen ändern",
            "Cambiar nombre",
            "Mudar nome",
            "Сменить имя",
            "更改名字",
            "名前を変える",
            "이름 바꾸기"
        );
        // Says that each level brings something to collect. A level without a reward would make
        // the note untrue, so weigh it when thinning out the reputation track, whose rewards
        // GearDetailTexts also describes.
        Add(
            "PROFILE_NOTE",
            "Every match pays reputation. Each level brings something to collect.",
            "Chaque partie rapporte de la réputation. Chaque niveau apporte quelque chose à récupérer.",
            "Jede Partie bringt Ruf. Jede Stufe bringt etwas zum Abholen.",
            "Cada partida da reputación. Cada nivel trae algo que recoger.",
            "Toda partida rende reputação. Cada nível traz algo para coletar.",
            "Каждый матч приносит репутацию. Каждый уровень приносит награду.",
            "每局都有声望。每一级都有东西可领。",
            "どのマッチでも名声が手に入る。レベルごとに受け取れる物がある。",
            "매치마다 명성을 얻습니다. 레벨마다 받을 것이 있습니다."
        );
        Add(
            "PROFILE_REWARDS",
            "To the rewards",
            "Aux récompenses",
            "Zu den Belohnungen",
            "A las recompensas",
            "Às recompensas",
            "К наградам",
            "前往奖励",
            "報酬へ",
            "보상으로"
        );
    }

    /// <summary>
    /// Holds the skill texts along with the clothes. The headings for both, GEAR_LOOKS and
    /// GEAR_SKILLS, are in AddSlots.
    /// </summary>
    private void AddWardrobe()
    {
        // Lists what comes with a heister: mask, suit, gloves and skills. Bags have a category
        // below but are left out here, so the sentence doesn't promise one.
        Add(
            "HEISTER_BRINGS",
            "Own mask, suit, gloves and skills come along.",
            "Masque, costume, gants et talents personnels inclus.",
            "Eigene Maske, Anzug, Handschuhe und Talente kommen mit.",
            "Trae su máscara, su traje, sus guantes y sus talentos.",
            "Traz a própria máscara, terno, luvas e talentos.",
            "Своя маска, костюм, перчатки и навыки в комплекте.",
            "自带面具、西装、手套和天赋。",
            "自分のマスク、スーツ、手袋、スキルで来る。",
            "자기 마스크, 정장, 장갑, 기술을 갖추고 옵니다."
        );
        // Of the four cosmetic categories only masks and suits have lines in GearDetailTexts that
        // tell where a look comes from.
        Add(
            nameof(CosmeticCategory.Masks),
            "Masks",
            "Masques",
            "Masken",
            "Máscaras",
            "Máscaras",
            "Маски",
            "面具",
            "マスク",
            "마스크"
        );
        Add(
            nameof(CosmeticCategory.Suits),
            "Suits",
            "Costumes",
            "Anzüge",
            "Trajes",
            "Ternos",
            "Костюмы",
            "西装",
            "スーツ",
            "정장"
        );
        Add(
            nameof(CosmeticCategory.Gloves),
            "Gloves",
            "Gants",
            "Handschuhe",
            "Guantes",
            "Luvas",
            "Перчатки",
            "手套",
            "手袋",
            "장갑"
        );
        Add(
            nameof(CosmeticCategory.Bags),
            "Bags",
            "Sacs",
            "Taschen",
            "Bolsas",
            "Bolsas",
            "Сумки",
            "包",
            "バッグ",
            "가방"
        );
        // Points left and not points spent: earning 12 and spending 9 reads Points left: 3. At 0
        // it still reads correctly, so no separate text is needed for having none.
        Add(
            "REMAINING_SKILLPOINTS",
            "Points left: {0}",
            "Points restants : {0}",
            "Freie Punkte: {0}",
            "Puntos restantes: {0}",
            "Pontos restantes: {0}",
            "Осталось очков: {0}",
            "剩余{0}点",
            "残り{0}ポイント",
            "{0}점 남음"
        );
        // What fills {0} stands behind a colon, here and in ACE_SKILL_BUTTON, so it needs no
        // ending to fit the verb. Learning comes first and acing second, and the two labels must
        // stay distinct because SKILLS_NOTE gives them different costs and effects.
        Add(
            "ACTIVATE_SKILL_BUTTON",
            "Learn: {0}",
            "Apprendre : {0}",
            "Lernen: {0}",
            "Aprender: {0}",
            "Aprender: {0}",
            "Изучить: {0}",
            "学习：{0}",
            "習得：{0}",
            "배우기: {0}"
        );
        Add(
            "ACE_SKILL_BUTTON",
            "Ace: {0}",
            "Expert : {0}",
            "Meistern: {0}",
            "Dominar: {0}",
            "Dominar: {0}",
            "Мастерство: {0}",
            "精通：{0}",
            "熟練：{0}",
            "숙련: {0}"
        );
        // The button, the question and the explanation below belong to one step: this label starts
        // it, SKILLS_RESET_TITLE asks, and SKILLS_RESET_DESCRIPTION tells what happens.
        Add(
            "SKILLS_RESET",
            "Start again",
            "Recommencer",
            "Neu verteilen",
            "Reiniciar",
            "Recomeçar",
            "Сбросить",
            "重新分配",
            "振り直す",
            "다시 배분"
        );
        // The question speaks of all skills, which sets it apart from SKILL_REVERT. French keeps a
        // space before the question mark and Spanish opens with one of its own; both are correct
        // and should stay.
        Add(
            "SKILLS_RESET_TITLE",
            "Forget all skills?",
            "Oublier tous les talents ?",
            "Alle Talente verlernen?",
            "¿Olvidar todos los talentos?",
            "Esquecer todos os talentos?",
            "Забыть все навыки?",
            "要忘掉所有天赋吗？",
            "スキルをすべて忘れますか？",
            "모든 기술을 잊을까요?"
        );
        // Promises all points back. If a reset ever cost something or kept a part, this text would
        // have to say so, as players decide by it.
        Add(
            "SKILLS_RESET_DESCRIPTION",
            "You get all points back and can spend them anew.",
            "Vous récupérez tous les points et pouvez les redépenser.",
            "Du bekommst alle Punkte zurück und kannst sie neu verteilen.",
            "Recuperas todos los puntos y puedes repartirlos de nuevo.",
            "Você recebe todos os pontos de volta e pode redistribuí-los.",
            "Все очки вернутся, и их можно будет распределить заново.",
            "所有点数都会退还，可以重新分配。",
            "ポイントはすべて戻り、振り直せます。",
            "모든 점수를 돌려받아 다시 배분할 수 있습니다."
        );
        // Gives back a single skill, where SKILLS_RESET clears them all.
        Add(
            "SKILL_REVERT",
            "Give back",
            "Rendre",
            "Zurückgeben",
            "Devolver",
            "Devolver",
            "Вернуть",
            "退还",
            "戻す",
            "되돌리기"
        );
        // Names both conditions at once, the skill above and the points spent, so it fits
        // whichever is unmet, though one may already be fulfilled. It gives no number; SKILL_TIER
        // in GearDetailTexts has the placeholder for the points needed.
        Add(
            "SKILL_LOCKED",
            "Learn the skill above it first, and spend a few more points.",
            "Apprenez d’abord le talent au-dessus et dépensez encore quelques points.",
            "Lerne erst das Talent darüber und gib noch ein paar Punkte aus.",
            "Aprende antes el talento de encima y gasta algunos puntos más.",
            "Aprenda antes o talento acima e gaste mais alguns pontos.",
            "Сначала изучите навык выше и потратьте ещё немного очков.",
            "先学会上一层的天赋，再多花几点。",
            "先に上のスキルを習得し、もう少しポイントを使おう。",
            "먼저 위의 기술을 배우고 점수를 조금 더 쓰세요."
        );
    }
}
