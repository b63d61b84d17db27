/*
 * Builds the bank of short sounds for the widgets, each a recipe whose lambda mixes a wave from a
 * Take, from Foley or from both. Key gives the press, back and toggle sounds a common body, and
 * Buzz makes the tone of an error. The bank is a static property, so it is put together once, when
 * the class is first used.
 */
using Content.Baking;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Sounds;

/// <summary>The sounds of the widgets, named as in <see cref="UiSound"/>. They are tuned to the key of the music.</summary>
[Package("Boot")]
internal static class InterfaceSounds
{
    /// <summary>
    /// The names come from nameof, so a renamed member of UiSound renames its sound too. The cards
    /// gain notes and length with rarity: one note, two, then four. In Upgrade the chimes enter at
    /// 0.3 s, while the 0.35 s ratchet still runs.
    /// </summary>
    public static Entry<SoundBankAsset> Widgets { get; } =
        SoundFamily.Effects.Bank(
            "WidgetSounds",
            Emitters.Menu,
            new(nameof(UiSound.Hover), -43, take => Foley.Chime(1760, 0.04f).Layer(take.Clack(2400, 0.012f), 0.3f)),
            new(nameof(UiSound.Press), -32, take => Key(take, 420).Layer(Foley.Chimes("A5 D6", 0.035f, 0.18f), 0.7f)),
            new(nameof(UiSound.Back), -34, take => Key(take, 300).Layer(Foley.Chimes("D5 A4", 0.045f, 0.16f), 0.7f)),
            new(nameof(UiSound.Toggle), -36, take => Key(take, 600).Layer(take.Clack(1900, 0.03f), 0.8f, 0.04f)),
            new(nameof(UiSound.Error), -31, _ => Buzz(0.08f).Add(Buzz(0.13f), at: 0.11f)),
            new(nameof(UiSound.Equip), -30, take => take.Latch().Layer(Foley.Chimes("D5 A5", 0.05f, 0.2f), 0.3f)),
            new(nameof(UiSound.Ready), -30, take => take.Latch().Add(take.Knock(74, 0.35f), at: 0.12f)),
            new(nameof(UiSound.Coins), -30, take => take.Scatter(9, 0.4f, 3100, 0.12f)),
            new(
                nameof(UiSound.Upgrade),
                -30,
                take => take.Ratchet(0.35f, 22, 1500).Add(Foley.Chimes("D5 F#5 A5", 0.11f, 0.6f), at: 0.3f)
            ),
            new(nameof(UiSound.Claim), -31, _ => Foley.Chimes("A5 D6 A6", 0.06f, 0.5f)),
            new(
                nameof(UiSound.LevelUp),
                -30,
                take => Foley.Chimes("D4 A4 D5", 0.16f, 0.9f).Layer(take.Knock(98, 0.3f), 0.6f)
            ),
            new(nameof(UiSound.SafeWheel), -33, take => take.Ratchet(0.5f, 14, 900)),
            new(nameof(UiSound.SafeDoor), -31, take => take.Latch().Add(take.Knock(52, 0.8f), at: 0.14f)),
            new(nameof(UiSound.CommonCard), -32, _ => Foley.Chimes("D5", 0.05f, 0.35f)),
            new(nameof(UiSound.RareCard), -31, _ => Foley.Chimes("D5 A5", 0.07f, 0.5f)),
            new(nameof(UiSound.EpicCard), -29, _ => Foley.Chimes("D5 F#5 A5 D6", 0.07f, 0.9f))
        );

    /// <summary>
    /// The knock is normalised before the clack goes on top, so 0.4 keeps the same balance at any
    /// pitch. The clack sits four times higher: 420 gets one at 1680, 600 one at 2400.
    /// </summary>
    private static Wave Key(Take take, float hertz) =>
        take.Knock(hertz, 0.05f).Normalised().Layer(take.Clack(4 * hertz, 0.015f), 0.4f);

    /// <summary>
    /// 311 is about 1.414 times 220, a tritone, and that makes it sour. Error plays it for 0.08 s
    /// and again from 0.11 s, which leaves 0.03 s between the two.
    /// </summary>
    private static Wave Buzz(float seconds) => Foley.Beep(220, seconds).Add(Foley.Beep(311, seconds), 0.7f);
}
