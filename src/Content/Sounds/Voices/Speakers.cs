namespace Content.Sounds;

/// <summary>The cast.</summary>
internal static class Speakers
{
    public static readonly Speaker Man = new(118, 1, 0.15f);
    public static readonly Speaker Woman = new(205, 1.17f, 0.05f);
    public static readonly Speaker Officer = new(102, 0.96f, 0.45f);
    public static readonly Speaker Planner = new(178, 1.13f, 0.15f);
    public static readonly Speaker Driver = new(132, 1.02f, 0.3f);

    public static readonly Dictionary<string, Speaker> Crew = new()
    {
        ["Tavrin"] = new(108, 0.99f, 0.3f),
        ["Benvar"] = new(186, 1.15f, 0.2f),
        ["Pemmer"] = new(134, 1.05f, 0.15f),
        ["Ithel"] = new(90, 0.93f, 0.6f),
    };

    private static readonly string[] Consonants = ["m", "d", "l", "n", "w", "b", "s", "r"];
    private static readonly string[] Vowels = ["uh", "'a", "i", "'oh", "e", "ee", "u"];

    /// <summary>Somebody who talks too far away to be understood.</summary>
    public static Wave Murmur(Take take)
    {
        string Any(string[] sounds) => sounds[(int)take.Between(0, sounds.Length - 0.01f)];
        var line = string.Join(' ', Enumerable.Range(0, 7).Select(_ => $"{Any(Consonants)} {Any(Vowels)}"));
        return (take.Between(0, 1) < 0.5f ? Man : Woman).Say(take, line, Delivery.Calm);
    }

    /// <summary>From behind a mask.</summary>
    public static Wave Masked(this Wave voice) => voice.Add(voice.Copy(), 0.35f, at: 0.0016).LowPass(6000);

    /// <summary>Over the radio, with the click of the key before it and the squelch after.</summary>
    public static Wave OnAir(this Wave voice, Take take) =>
        Foley
            .Beep(1760, 0.04f)
            .Normalised(0.22f)
            .Layer(voice.HighPass(380).Boosted(1900, 2).Driven(2.2f).LowPass(3400), 1, 0.09f)
            .Layer(take.Noise(voice.Seconds + 0.1f).BandPass(1800, 0.7f).Faded(0.01f, 0.01f), 0.035f)
            .Layer(take.Burst(0.22f, attack: 0.004f).BandPass(2300, 0.8f), 0.45f, voice.Seconds + 0.09f);
}
