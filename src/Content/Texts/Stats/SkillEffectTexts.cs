/*
 * Builds the description of each skill from the numbers in its modifier asset, in nine languages.
 * The constructor walks every skill in every tree, and Describe takes the first modifier of the
 * first asset it finds, looks up the stat's name in Subjects and has Amount write the change
 * twice, for the basic and the aced skill. Sentence joins the three parts and the result is added
 * under the skill's description key. Changing a modifier therefore changes its text, while a
 * modifier on a new stat also needs an entry in Subjects.
 */
using System.Globalization;
using Content.Stats;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Content.Texts;

/// <summary>What each skill does, written from its own modifier so that the two cannot disagree.</summary>
internal sealed class SkillEffectTexts : PhraseTable
{
    /// <summary>
    /// Slot 0 takes the stat's name, slot 1 the basic amount and slot 2 the aced amount. Chinese
    /// and Japanese put no space between name and amount. A basic change of +10% to Health reads
    /// "Health +10%. Aced: ..." in English.
    /// </summary>
    private static readonly Phrase Sentence =
        "{0} {1}. Aced: {2}.|{0} {1}. En expert : {2}.|{0} {1}. Gemeistert: {2}.|{0} {1}. Dominado: {2}.|{0} {1}. Dominado: {2}.|{0} {1}. Мастерство: {2}.|{0}{1}。精通：{2}。|{0}{1}。熟練時は{2}。|{0} {1}. 숙련 시 {2}.";

    private static readonly Phrase Percent = "{0}%|{1}\u00A0%|{1}\u00A0%|{1}\u00A0%|{1}%|{1}\u00A0%|{0}%|{0}%|{0}%";

    /// <summary>
    /// Maps a stat's field name to the words players see. nameof makes a renamed field fail to
    /// compile here instead of missing at run time. Fields of three stat types share this one
    /// dictionary, so their names must differ: with this initialiser a repeated key silently
    /// replaces the earlier entry. Names must also read well before either sign, as in "Reload time
    /// −10%".
    /// </summary>
    private static readonly Dictionary<string, Phrase> Subjects = new()
    {
        [nameof(HitPointStats.MaxArmour)] = "Armour|Blindage|Panzerung|Blindaje|Blindagem|Броня|护甲|アーマー|방어력",
        [nameof(HitPointStats.ArmourRechargeDelay)] =
            "Wait until armour recovers|Délai avant le retour du blindage|Wartezeit bis zur Erholung der Panzerung|Espera para recuperar blindaje|Espera para recuperar a blindagem|Задержка восстановления брони|护甲恢复延迟|アーマー回復開始までの時間|방어력 회복 대기 시간",
        [nameof(HitPointStats.ArmourRechargeRate)] =
            "Armour recovery|Récupération du blindage|Erholung der Panzerung|Recuperación de blindaje|Recuperação da blindagem|Восстановление брони|护甲恢复速度|アーマー回復速度|방어력 회복 속도",
        [nameof(HitPointStats.MaxHealth)] = "Health|Santé|Gesundheit|Salud|Vida|Здоровье|生命值|体力|체력",
        [nameof(HitPointStats.HealthRechargeDelay)] =
            "Wait until health recovers|Délai avant le retour de la santé|Wartezeit bis zur Heilung|Espera para recuperar salud|Espera para recuperar a vida|Задержка восстановления здоровья|生命恢复延迟|体力回復開始までの時間|체력 회복 대기 시간",
        [nameof(HitPointStats.HealthRechargeRate)] =
            "Health recovery|Récupération de la santé|Heilungstempo|Recuperación de salud|Recuperação da vida|Восстановление здоровья|生命恢复速度|体力回復速度|체력 회복 속도",
        [nameof(HitPointStats.BleedOutMaxHealth)] =
            "Health while down|Santé à terre|Gesundheit am Boden|Salud en el suelo|Vida quando no chão|Здоровье после падения|倒地生命值|ダウン中の体力|쓰러졌을 때 체력",
        [nameof(HitPointStats.BleedOutHealthDechargeRate)] =
            "Bleeding while down|Hémorragie à terre|Blutverlust am Boden|Sangrado en el suelo|Sangramento no chão|Кровопотеря после падения|倒地失血速度|ダウン中の出血速度|쓰러졌을 때 출혈 속도",
        [nameof(CharacterStats.ForwardSpeed)] =
            "Running speed|Vitesse de course|Lauftempo|Velocidad al avanzar|Velocidade de corrida|Скорость бега|前进速度|前進速度|전진 속도",
        [nameof(CharacterStats.StrafeSpeed)] =
            "Sideways speed|Vitesse latérale|Tempo seitwärts|Velocidad lateral|Velocidade lateral|Скорость вбок|横移速度|横移動速度|좌우 이동 속도",
        [nameof(CharacterStats.CrouchDuration)] =
            "Time to crouch|Temps pour s’accroupir|Zeit zum Ducken|Tiempo para agacharse|Tempo para agachar|Время приседания|下蹲时间|しゃがむまでの時間|앉는 시간",
        [nameof(CharacterStats.AimDownSightsDuration)] =
            "Time to aim|Temps de mise en joue|Zeit zum Anlegen|Tiempo para apuntar|Tempo para mirar|Время прицеливания|开镜时间|照準までの時間|조준 시간",
        [nameof(CharacterStats.SprintRecoveryDuration)] =
            "Pause after a sprint|Pause après un sprint|Pause nach dem Sprint|Pausa tras esprintar|Pausa após a arrancada|Пауза после рывка|冲刺后硬直|ダッシュ後の硬直|질주 후 경직",
        [nameof(CharacterStats.Concealment)] =
            "Concealment|Discrétion|Tarnung|Discreción|Discrição|Скрытность|隐蔽性|隠密性|은폐",
        [nameof(CharacterStats.FootstepNoiseLevel)] =
            "Noise of steps|Bruit des pas|Schrittgeräusche|Ruido de pasos|Ruído dos passos|Шум шагов|脚步声|足音|발소리",
        [nameof(CharacterStats.LandNoiseLevel)] =
            "Noise of landing|Bruit à la réception|Lärm beim Landen|Ruido al caer|Ruído ao aterrissar|Шум приземления|落地声|着地音|착지 소음",
        [nameof(FirearmStats.InventorySize)] =
            "Spare rounds|Munitions en réserve|Reservemunition|Munición de reserva|Munição reserva|Боезапас|备弹|予備弾数|예비 탄약",
        [nameof(FirearmStats.ReloadDuration)] =
            "Reload time|Temps de rechargement|Nachladezeit|Tiempo de recarga|Tempo de recarga|Время перезарядки|换弹时间|リロード時間|재장전 시간",
        [nameof(FirearmStats.EquipDuration)] =
            "Time to draw|Temps pour dégainer|Zeit zum Ziehen|Tiempo para desenfundar|Tempo para sacar|Время смены оружия|拔枪时间|持ち替え時間|무기 교체 시간",
        [nameof(FirearmStats.MinKickVelocity)] = "Recoil|Recul|Rückstoß|Retroceso|Recuo|Отдача|后坐力|反動|반동",
        [nameof(FirearmStats.MaxKickMultiplier)] =
            "Recoil in long bursts|Recul en longue rafale|Rückstoß bei Dauerfeuer|Retroceso en ráfagas largas|Recuo em rajadas longas|Отдача длинной очереди|连射后坐力|連射時の反動|연사 시 반동",
        [nameof(FirearmStats.ReturnToZeroDuration)] =
            "Time to settle after firing|Temps de retour après le tir|Beruhigung nach dem Schuss|Tiempo para estabilizar|Tempo para estabilizar|Время возврата прицела|回正时间|反動が収まるまでの時間|반동 회복 시간",
        [nameof(FirearmStats.BulletSpread)] =
            "Spread|Dispersion|Streuung|Dispersión|Dispersão|Разброс|散布|拡散|탄 퍼짐",
        [nameof(FirearmStats.PitchSwayAmplitude)] =
            "Sway|Oscillation|Schwanken|Balanceo|Oscilação|Колебание прицела|晃动|手ぶれ|흔들림",
        [nameof(FirearmStats.HeadshotDamageMultiplier)] =
            "Headshot damage|Dégâts à la tête|Kopfschussschaden|Daño a la cabeza|Dano na cabeça|Урон в голову|爆头伤害|ヘッドショットダメージ|헤드샷 피해",
        [nameof(FirearmStats.DamageFalloffStartRange)] =
            "Range|Portée|Reichweite|Alcance|Alcance|Дальность|射程|射程|사거리",
    };

    /// <summary>
    /// Needs the skill trees to be loaded, since it reads them as it runs. A stat missing from
    /// Subjects throws here, while the table is being built, rather than when a player opens the
    /// skill.
    /// </summary>
    public SkillEffectTexts()
    {
        foreach (var skill in SkillTrees.All.Values.SelectMany(tree => tree.Value.GetSkillList()))
        {
            // Takes the first asset that is present, in the order character, firearm, hit points.
            // A skill with two of them is described by the earlier one alone.
            var effect =
                Describe(skill.CharacterStatsModifiers)
                ?? Describe(skill.FirearmStatsModifiers)
                ?? Describe(skill.HitPointStatsModifiers);
            // Every skill must carry at least one of the three assets. The exclamation mark only
            // tells the compiler so and checks nothing at run time.
            Add(skill.DescriptionKey.Value, effect!);
        }
    }

    /// <summary>
    /// Returns null when the skill has no asset of this kind, which lets the caller try the next.
    /// An asset that is present must hold at least one modifier, and only the first is put into
    /// words, so the one worth telling the player belongs at index 0.
    /// </summary>
    private static Phrase? Describe<T>(StatModifiersAsset<T>? effect)
        where T : unmanaged =>
        effect?._statModifierConfigs[0] is { } change
            ? Sentence.With(
                Subjects[change.GetFieldName()],
                Amount(change, 1),
                Amount(change, SkillAsset.AcedMultiplier)
            )
            : null;

    /// <summary>
    /// Writes one change, scaled by times: 1 for the basic skill, AcedMultiplier for the aced one.
    /// Both amounts come from the same modifier, so they always share sign and unit.
    /// </summary>
    private static Phrase Amount<T>(StatModifierConfig<T> change, float times)
        where T : unmanaged
    {
        // An absolute change wins when it isn't zero, and any fraction on the same modifier then
        // goes unmentioned. It is written as a bare signed number: a delta of 20 with times 1
        // gives +20.
        if (change._absoluteDelta != 0)
        {
            return Signed(change._absoluteDelta * times);
        }

        // The fraction is relative to the base value, so −0.15 with times 1 becomes −15. If both
        // deltas are zero the text reads +0%.
        var percent = Signed(100 * change._fractionOfBaseDelta * times);
        // Swapping the point for a comma is enough because the format writes no thousands
        // separators, so the point can only be the decimal one.
        return Percent.With(percent, percent.Replace('.', ','));
    }

    /// <summary>
    /// The first pattern serves positive numbers and zero, the second negative ones, with a true
    /// minus sign in place of the hyphen. At most one decimal is kept: 7.25 loses its last digit
    /// and −20 gives −20. The invariant culture guarantees the decimal point that Amount later
    /// replaces, whatever the player's system uses.
    /// </summary>
    private static string Signed(float value) => value.ToString("+0.#;−0.#", CultureInfo.InvariantCulture);
}
