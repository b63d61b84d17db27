/*
 * Holds the rows that describe a weapon, armour or piece of gear, each as two entries made by one
 * call to Stat: a name, and a format that writes the value with its unit. The constants at the top
 * hold the formats and are shared by the rows below, so changing one changes every row that uses
 * it. The formats only round and add a unit, so a caller must pass the value already in seconds,
 * metres or whatever the row shows.
 */
namespace Content.Texts;

/// <summary>The rows that describe an item: each a name, and with _FORMAT its value with the unit.</summary>
internal sealed class StatTexts : PhraseTable
{
    /// <summary>
    /// Has no bars because digits need no translation. N0 rounds to a whole number and groups
    /// thousands, so 1234.4 shows as 1,234 in an English culture.
    /// </summary>
    private const string Whole = "{0:N0}";
    /// <summary>
    /// One decimal at most, and none when it would be zero: 2 shows as "2 s" and 2.34 as "2.3 s".
    /// Russian uses its own letter for the unit, which looks like a Latin c.
    /// </summary>
    private const string Seconds =
        "{0:0.#} s|{0:0.#} s|{0:0.#} s|{0:0.#} s|{0:0.#} s|{0:0.#} с|{0:0.#}秒|{0:0.#}秒|{0:0.#}초";
    private const string Metres =
        "{0:0.#} m|{0:0.#} m|{0:0.#} m|{0:0.#} m|{0:0.#} m|{0:0.#} м|{0:0.#}米|{0:0.#}m|{0:0.#}m";
    private const string Speed =
        "{0:0.#} m/s|{0:0.#} m/s|{0:0.#} m/s|{0:0.#} m/s|{0:0.#} m/s|{0:0.#} м/с|{0:0.#}米/秒|{0:0.#}m/秒|{0:0.#}m/초";
    /// <summary>
    /// Rates are rounded to whole numbers, so 12.4 shows as 12/s.
    /// </summary>
    private const string PerSecond =
        "{0:N0}/s|{0:N0}/s|{0:N0}/s|{0:N0}/s|{0:N0}/s|{0:N0}/с|{0:N0}/秒|{0:N0}/秒|{0:N0}/초";
    /// <summary>
    /// Meant for shots only: Chinese, Japanese and Korean put their counting word for rounds before
    /// the minute, so another rate per minute would need its own format.
    /// </summary>
    private const string PerMinute =
        "{0:N0}/min|{0:N0}/min|{0:N0}/min|{0:N0}/min|{0:N0}/min|{0:N0}/мин|{0:N0}发/分|{0:N0}発/分|{0:N0}발/분";
    /// <summary>
    /// Shared by three rows, for direct, explosion and projectile damage, so that they carry the
    /// same name wherever they appear.
    /// </summary>
    private const string Damage = "Damage|Dégâts|Schaden|Daño|Dano|Урон|伤害|ダメージ|피해";

    public StatTexts()
    {
        Stat("DAMAGE", Whole, Damage);
        // The abbreviation stays in the key and the name is spelled out, since the short form
        // isn't familiar in every language.
        Stat(
            "DPS",
            Whole,
            "Damage per second|Dégâts par seconde|Schaden pro Sekunde|Daño por segundo|Dano por segundo|Урон в секунду|每秒伤害|秒間ダメージ|초당 피해"
        );
        Stat("MAGAZINE", Whole, "Magazine|Chargeur|Magazin|Cargador|Carregador|Магазин|弹匣容量|装弾数|탄창");
        Stat(
            "FIRE_RATE",
            PerMinute,
            "Rate of fire|Cadence|Feuerrate|Cadencia|Cadência|Темп стрельбы|射速|連射速度|연사 속도"
        );
        Stat(
            "MAX_AMMO",
            Whole,
            "Spare rounds|Réserve|Reservemunition|Munición de reserva|Munição reserva|Боезапас|备弹|予備弾数|예비 탄약"
        );
        // The key says speed but the row shows a time in seconds, so a lower number is better.
        // Pass the duration, not a rate.
        Stat(
            "RELOAD_SPEED",
            Seconds,
            "Reload time|Rechargement|Nachladezeit|Tiempo de recarga|Tempo de recarga|Перезарядка|换弹时间|リロード時間|재장전 시간"
        );
        Stat(
            "STABILITY",
            Whole,
            "Stability|Stabilité|Stabilität|Estabilidad|Estabilidade|Стабильность|稳定性|安定性|안정성"
        );
        Stat("ACCURACY", Whole, "Accuracy|Précision|Präzision|Precisión|Precisão|Точность|精准度|精度|정확도");
        Stat("RANGE", Metres, "Range|Portée|Reichweite|Alcance|Alcance|Дальность|射程|射程|사거리");

        Stat("ARMOUR", Whole, "Armour|Blindage|Panzerung|Blindaje|Blindagem|Броня|护甲|アーマー|방어력");
        Stat(
            "ARMOUR_RECHARGE_RATE",
            PerSecond,
            "Recovery rate|Récupération|Erholungsrate|Recuperación|Recuperação|Восстановление|恢复速度|回復速度|회복 속도"
        );
        Stat(
            "ARMOUR_DELAY",
            Seconds,
            "Recovery delay|Délai de récupération|Erholungspause|Espera de recuperación|Espera de recuperação|Задержка восстановления|恢复延迟|回復開始時間|회복 대기 시간"
        );
        // Shown as a speed in metres per second, not as a score like stability or accuracy.
        Stat(
            "MOBILITY",
            Speed,
            "Mobility|Mobilité|Beweglichkeit|Movilidad|Mobilidade|Подвижность|机动性|機動力|기동성"
        );
        Stat("CONCEALMENT", Whole, "Concealment|Discrétion|Tarnung|Discreción|Discrição|Скрытность|隐蔽性|隠密性|은폐");

        Stat(
            "COOLDOWN",
            Seconds,
            "Cooldown|Temps de recharge|Abklingzeit|Reutilización|Tempo de espera|Время отката|冷却时间|クールダウン|재사용 대기 시간"
        );
        // Japanese says how many are held, so the number should be the amount carried.
        Stat("QUANTITY", Whole, "Quantity|Quantité|Anzahl|Cantidad|Quantidade|Количество|数量|所持数|수량");
        Stat("THROWABLE_RADIUS", Metres, "Radius|Rayon|Radius|Radio|Raio|Радиус|作用半径|効果範囲|효과 범위");
        Stat(
            "THROWABLE_DURATION",
            Seconds,
            "Duration|Durée|Dauer|Duración|Duração|Длительность|持续时间|効果時間|지속 시간"
        );
        Stat(
            "EXPLOSION_RADIUS",
            Metres,
            "Blast radius|Rayon du souffle|Explosionsradius|Radio de explosión|Raio da explosão|Радиус взрыва|爆炸半径|爆発範囲|폭발 반경"
        );
        Stat(
            "EXPLOSION_STUN_DURATION",
            Seconds,
            "Stun time|Étourdissement|Betäubungsdauer|Aturdimiento|Atordoamento|Оглушение|眩晕时间|スタン時間|기절 시간"
        );
        // Has its own key but the same name as plain damage, which lets an item show blast damage
        // without a longer label.
        Stat("EXPLOSION_DAMAGE", Whole, Damage);
        Stat("PROJECTILE_DAMAGE", Whole, Damage);
        Stat(
            "PROJECTILE_PENETRATION",
            Whole,
            "Penetration|Pénétration|Durchschlag|Penetración|Penetração|Пробивание|穿透|貫通|관통"
        );
        Stat("HEALTH_PER_SECOND", PerSecond, "Healing|Soins|Heilung|Curación|Cura|Лечение|生命恢复|体力回復|체력 회복");
        Stat(
            "ARMOUR_PER_SECOND",
            PerSecond,
            "Armour repair|Réparation|Reparatur|Reparación|Reparo|Починка брони|护甲修复|アーマー回復|방어력 회복"
        );
        Stat(
            "AMMO_PER_SECOND",
            PerSecond,
            "Resupply|Ravitaillement|Nachschub|Reabastecimiento|Reabastecimento|Пополнение патронов|弹药补给|弾薬補給|탄약 보급"
        );
    }

    /// <summary>
    /// Builds both keys from one stem: DAMAGE gives STAT_DAMAGE for the name and STAT_DAMAGE_FORMAT
    /// for the value, so callers pass the stem without the prefix. Value and name have the same
    /// type, and the value comes first. Swapping them compiles but would put the unit format where
    /// the name belongs.
    /// </summary>
    private void Stat(string key, Phrase value, Phrase name)
    {
        Add($"STAT_{key}", name);
        Add($"STAT_{key}_FORMAT", value);
    }
}
