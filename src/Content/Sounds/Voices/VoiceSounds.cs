/*
 * Builds a sound bank for each heister, guard, kind of police and civilian by pairing scripts with
 * a speaker and a delivery. Lines reads a script into one recipe per line name, Bank joins the
 * recipes of several scripts, and Heister, Police and Civilian choose which scripts a kind of
 * person gets. Names are parsed while the banks are put together, so a misspelt line name fails as
 * soon as this class is first used, whereas the speech itself is made only when a recipe's Speak
 * is called. OwnCrew is derived from Crew and must stay below it, since static initialisers run
 * from top to bottom.
 */
using Content.Baking;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Sounds;

/// <summary>What the people in a heist call out, each line under the name that a <see cref="VoicePlayer"/> gives it.</summary>
[Package("VoiceSounds")]
internal static class VoiceSounds
{
    /// <summary>How much of the room answers: little, for it blurs the words.</summary>
    private const float Wet = 0.1f;
    private const float OwnVolume = 0.7f;

    /// <summary>By the heisters' names, as others hear them.</summary>
    public static IReadOnlyDictionary<string, Entry<SoundBankAsset>> Crew { get; } =
        new Dictionary<string, (Speaker Speaker, Script Script)>
        {
            // The key becomes the bank's name too: "Tavrin" gives "TavrinVoice" here and
            // "TavrinOwnVoice" in OwnCrew.
            ["Tavrin"] = (Speakers.Tavrin, CrewScripts.Tavrin),
            ["Oskel"] = (Speakers.Oskel, CrewScripts.Oskel),
            ["Benvar"] = (Speakers.Benvar, CrewScripts.Benvar),
            ["Ludrik"] = (Speakers.Ludrik, CrewScripts.Ludrik),
            ["Pemmer"] = (Speakers.Pemmer, CrewScripts.Pemmer),
            ["Sarrow"] = (Speakers.Sarrow, CrewScripts.Sarrow),
            ["Ithel"] = (Speakers.Ithel, CrewScripts.Ithel),
            ["Quenby"] = (Speakers.Quenby, CrewScripts.Quenby),
        }.ToDictionary(each => each.Key, each => Heister(each.Key, each.Value.Speaker, each.Value.Script));

    /// <summary>As each hears himself: a little softer, since he is always near.</summary>
    public static IReadOnlyDictionary<string, Entry<SoundBankAsset>> OwnCrew { get; } =
        Crew.ToDictionary(
            each => each.Key,
            each => each.Value.Through(Emitters.OwnVoice, $"{each.Key}OwnVoice", OwnVolume)
        );

    public static Entry<SoundBankAsset> Man { get; } = Civilian("ManVoice", Speakers.Man);
    public static Entry<SoundBankAsset> Woman { get; } = Civilian("WomanVoice", Speakers.Woman);

    /// <summary>
    /// The only bank here with both calm and shouted words, hence two scripts for one speaker.
    /// </summary>
    public static Entry<SoundBankAsset> Guard { get; } =
        Bank(
            "GuardVoice",
            Lines(StreetScripts.Hurt, Speakers.Guard, Delivery.Shouted),
            Lines(StreetScripts.Startled, Speakers.Guard, Delivery.Breathless),
            Lines(StreetScripts.GuardAtEase, Speakers.Guard, Delivery.Calm),
            Lines(StreetScripts.GuardAloud, Speakers.Guard, Delivery.Shouted)
        );

    /// <summary>The police of the street.</summary>
    public static Entry<SoundBankAsset> Constable { get; } = Police("ConstableVoice", Speakers.Constable);

    /// <summary>The police who wear helmets.</summary>
    public static Entry<SoundBankAsset> Riot { get; } = Police("RiotVoice", Speakers.Riot, Speakers.Visored);

    /// <summary>
    /// A line may be written both aloud and hushed, so the hushed ones get the stealth suffix,
    /// which keeps the two apart in one bank. The mask muffles only what is in the heister's own
    /// script; cries and thanks go without it.
    /// </summary>
    private static Entry<SoundBankAsset> Heister(string name, Speaker speaker, Script script) =>
        Bank(
            $"{name}Voice",
            Lines(CrewScripts.Hurt, speaker, Delivery.Shouted),
            Lines(CrewScripts.HelpedUp, speaker, Delivery.Breathless),
            Lines(script.Aloud, speaker, Delivery.Shouted, Speakers.Masked),
            Lines(script.Hushed, speaker, Delivery.Hushed, Speakers.Masked)
                .Select(line => line with { Name = line.Name + VoicePlayer.StealthSoundSuffix })
        );

    /// <summary>
    /// The filter is laid over the officers' words alone. Riot police therefore cry out and gasp as
    /// constables do, without the visor.
    /// </summary>
    private static Entry<SoundBankAsset> Police(string name, Speaker speaker, Func<Wave, Wave>? through = null) =>
        Bank(
            name,
            Lines(StreetScripts.Hurt, speaker, Delivery.Shouted),
            Lines(StreetScripts.Startled, speaker, Delivery.Breathless),
            Lines(StreetScripts.Officers, speaker, Delivery.Shouted, through)
        );

    private static Entry<SoundBankAsset> Civilian(string name, Speaker speaker) =>
        Bank(
            name,
            Lines(StreetScripts.Hurt, speaker, Delivery.Shouted),
            Lines(StreetScripts.Startled, speaker, Delivery.Breathless),
            Lines(StreetScripts.Curious, speaker, Delivery.Calm),
            Lines(StreetScripts.Frightened, speaker, Delivery.Afraid),
            Lines(StreetScripts.Tied, speaker, Delivery.Pleading)
        );

    /// <summary>
    /// The scripts are read here and now, because the spread runs through each sequence to its end.
    /// </summary>
    private static Entry<SoundBankAsset> Bank(string name, params IEnumerable<Recipe>[] lines) =>
        SoundFamily.Voices.Bank(name, Emitters.Voice, [.. lines.SelectMany(each => each)]);

    /// <summary>
    /// Makes one recipe for each named line of the script. The filter may be null, which leaves the
    /// voice as the speaker made it.
    /// </summary>
    private static IEnumerable<Recipe> Lines(
        string script,
        Speaker speaker,
        Delivery delivery,
        Func<Wave, Wave>? through = null
    ) =>
        Script
            .Read(script)
            .Select(part =>
            {
                // Called with a take whose number picks the wording, so it must stay below the
                // count of takes that the recipe is given.
                Track Speak(Take take)
                {
                    var voice = speaker.Say(take, part.Takes[take.Number], delivery);
                    // The filter comes first, then the silence in front is cut so that the line
                    // starts at once, and the room is added last, so that it answers the filtered
                    // voice.
                    return Room.Small.Behind((through?.Invoke(voice) ?? voice).WithoutLeadingSilence(), Wet);
                }

                // The level differs with the delivery, while the peak is the same for all of them.
                return new Recipe(
                    VoicePlayer.NameOf(Enum.Parse<VoiceLines>(part.Name)),
                    delivery.Level,
                    Speak,
                    part.Takes.Length
                )
                {
                    Rate = Synthesiser.Rate,
                    Peak = Delivery.Peak,
                };
            });
}
