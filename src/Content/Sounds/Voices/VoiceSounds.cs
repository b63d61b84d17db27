using Content.Baking;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Sounds;

/// <summary>What the people in a heist call out.</summary>
[Package("VoiceSounds")]
internal static class VoiceSounds
{
    /// <summary>Each is shouted, and hushed for as long as nobody has noticed the crew. A bar parts the takes.</summary>
    private static readonly (string Name, string Words)[] CrewCalls =
    [
        ("Spotted", "g 'ah r d|oh v er th 'e r"),
        ("Reloading", "r ee l 'oh d i ng|'eye m ow t"),
        ("Reviving", "eye g 'o t y oo|g e t 'u p"),
        ("Revived", "eye m b 'a k|eye 'oh y oo"),
        ("PlaceDrill", "d r 'i l z o n|d r 'i l i ng"),
        ("DrillJammed", "d r i l z j 'a m d|i t s s t 'u k"),
        ("DoctorBag", "m 'e d z h ee r"),
        ("AmmoBag", "'a m oh h ee r"),
        ("FragGrenade", "g r uh n 'ay d"),
        ("ConcussionGrenade", "f l 'a sh ow t"),
        ("GetDown", "g e t d 'ow n|o n th uh f l 'o r|d 'oh n t m oo v"),
    ];

    /// <summary>By the heisters' names, as others hear them.</summary>
    public static IReadOnlyDictionary<string, Entry<SoundBankAsset>> Crew { get; } =
        Speakers.Crew.ToDictionary(each => each.Key, each => Heister(each.Key, each.Value));

    /// <summary>As each hears himself.</summary>
    public static IReadOnlyDictionary<string, Entry<SoundBankAsset>> OwnCrew { get; } =
        Crew.ToDictionary(each => each.Key, each => each.Value.Through(Emitters.OwnVoice, $"{each.Key}OwnVoice"));

    public static Entry<SoundBankAsset> Man { get; } = Civilian("ManVoice", Speakers.Man);
    public static Entry<SoundBankAsset> Woman { get; } = Civilian("WomanVoice", Speakers.Woman);

    /// <summary>Guards and police.</summary>
    public static Entry<SoundBankAsset> Officer { get; } =
        Recipe.Bank(
            "OfficerVoice",
            Emitters.Voice,
            [
                .. Hurt(Speakers.Officer),
                Line("Spotted", Speakers.Officer, Delivery.Shouted, "f r 'ee z|h 'oh l d i t|th 'e r th ay ah r"),
                Line("Reloading", Speakers.Officer, Delivery.Shouted, "k 'u v er m ee"),
                Line("CivilianCallPolice", Speakers.Officer, Delivery.Shouted, "s e n d b 'a k u p"),
                Line("CivilianFearAlert", Speakers.Officer, Delivery.Shouted, "d 'oh n t sh oo t|h 'ay"),
                Line("CivilianFearGasp", Speakers.Officer, Delivery.Gasped, "h 'u"),
            ]
        );

    private static Entry<SoundBankAsset> Heister(string name, Speaker speaker) =>
        Recipe.Bank(
            $"{name}Voice",
            Emitters.Voice,
            [
                .. Hurt(speaker),
                Line("LoudModeStart", speaker, Delivery.Shouted, "m 'a s k s o n|l e t s g 'oh", isMasked: true),
                .. CrewCalls.Select(call => Line(call.Name, speaker, Delivery.Shouted, call.Words, isMasked: true)),
                .. CrewCalls.Select(call =>
                    Line($"{call.Name}_Stealth", speaker, Delivery.Hushed, call.Words, isMasked: true)
                ),
            ]
        );

    private static Entry<SoundBankAsset> Civilian(string name, Speaker speaker) =>
        Recipe.Bank(
            name,
            Emitters.Voice,
            [
                .. Hurt(speaker),
                Line("CivilianCallPolice", speaker, Delivery.Afraid, "p uh l 'ee s , h 'e l p|i t s uh r 'o b er ee"),
                Line("CivilianFearAlert", speaker, Delivery.Afraid, "'ah 'ah ah|oh n 'oh|d 'oh n t sh oo t|h 'e l p"),
                Line("CivilianFearGasp", speaker, Delivery.Gasped, "h 'ah|h 'u|h 'o"),
                Line("CivilianFearTied", speaker, Delivery.Pleading, "p l 'ee z|l e t m ee g 'oh|n 'oh , n oh"),
            ]
        );

    private static Recipe[] Hurt(Speaker speaker) =>
        [
            Line("HealthDrop", speaker, Delivery.Pained, "'u h|'ah|h 'er|'oo f"),
            Line("Downed", speaker, Delivery.Pained, "'ah , eye m d 'ow n|eye m h 'i t"),
        ];

    private static Recipe Line(string name, Speaker speaker, Delivery delivery, string words, bool isMasked = false)
    {
        var takes = words.Split('|');
        return new(name, delivery.Level, Speak, takes.Length) { Rate = 16_000 };

        Track Speak(Take take)
        {
            var voice = speaker.Say(take, takes[take.Number], delivery);
            return Room.Small.Behind(isMasked ? voice.Masked() : voice, 0.25f);
        }
    }
}
