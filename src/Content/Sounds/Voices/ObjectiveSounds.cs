using Content.Baking;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Sounds;

/// <summary>The stinger of a new objective, and what the planner and the driver say over the radio.</summary>
[Package("VoiceSounds")]
internal static class ObjectiveSounds
{
    public static Entry<SoundBankAsset> Bank { get; } =
        Recipe.Bank(
            nameof(ObjectiveSounds),
            Emitters.OwnVoice,
            new("ObjectiveStinger", -24, Stingers.Objective) { Emitter = Emitters.Own },
            Planner("CivilianKilled", "n 'oh s i v 'i l y uh n z"),
            Planner("AnnouncerVictory", "n 'eye s w er k , w ee w 'i n"),
            Planner("AnnouncerDefeat", "i t s 'oh v er , p oo l 'ow t"),
            Planner("GetInside", "w o k 'i n , s t ay k 'ah m"),
            Planner("FindTheKey", "s u m w u n h a z uh k 'ee"),
            Planner("StartTheHack", "g e t m ee 'i n"),
            Planner("OpenTheVault", "n ow th uh v 'o l t"),
            Planner("TakeTheLoot", "t ay k i t 'o l"),
            Planner("Escape", "t 'eye m t oo g 'oh"),
            Planner("SafeUnderAttack", "th ay ah r a t ow er s 'ay f"),
            Driver("ObjectiveDone", "g 'oo d , k ee p m 'oo v i ng"),
            Driver("VaultIsOpen", "i t s 'oh p uh n , h 'er ee"),
            Driver("LootIsIn", "b a g z i n th uh v 'a n"),
            Driver("PoliceInbound", "k 'o p s , h ee r th ay k 'u m"),
            Driver("VanIsReady", "eye m h 'ee r , g e t 'i n")
        );

    private static Recipe Planner(string name, string words) => Call(name, Speakers.Planner, Delivery.Calm, words);

    private static Recipe Driver(string name, string words) =>
        Call(name, Speakers.Driver, Delivery.Calm with { Pitch = 1.15f, Effort = 0.6f, Pace = 1.12f }, words);

    private static Recipe Call(string name, Speaker speaker, Delivery delivery, string words) =>
        new(name, -23, take => speaker.Say(take, words, delivery).OnAir(take)) { Rate = 16_000 };
}
