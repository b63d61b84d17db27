namespace Content.Sounds;

/// <summary>The cast, and the places from which they are heard.</summary>
internal static class Speakers
{
    public static readonly Speaker Man = new("rms", 1.08f, 1.15f, new(118, 1, 0.15f));
    public static readonly Speaker Woman = new("slt", 0.99f, 1.15f, new(205, 1.17f, 0.05f));
    public static readonly Speaker Guard = new("rms", 1, 0.93f, new(112, 0.98f, 0.3f));
    public static readonly Speaker Constable = new("awb", 1.04f, 0.94f, new(110, 0.98f, 0.3f));
    public static readonly Speaker Riot = new("awb", 0.99f, 0.82f, new(102, 0.96f, 0.45f));

    public static readonly Speaker Tavrin = new("rms", 1.04f, 1, new(108, 0.99f, 0.3f));
    public static readonly Speaker Benvar = new("slt", 0.94f, 1.08f, new(186, 1.15f, 0.2f));
    public static readonly Speaker Pemmer = new("awb", 1, 1, new(134, 1.05f, 0.15f));
    public static readonly Speaker Ithel = new("rms", 0.99f, 0.84f, new(90, 0.93f, 0.6f));
    public static readonly Speaker Oskel = new("awb", 1, 0.88f, new(98, 0.95f, 0.5f));
    public static readonly Speaker Ludrik = new("rms", 1.07f, 1.14f, new(140, 1.06f, 0.1f));
    public static readonly Speaker Sarrow = new("slt", 0.93f, 0.94f, new(172, 1.12f, 0.2f));
    public static readonly Speaker Quenby = new("slt", 0.95f, 1.14f, new(208, 1.17f, 0.1f));

    /// <summary>She planned it all, and speaks over the radio.</summary>
    public static readonly Speaker Ilse = new("slt", 0.95f, 0.97f, new(178, 1.13f, 0.15f));

    /// <summary>He sits in the van, and worries.</summary>
    public static readonly Speaker Bram = new("awb", 1.02f, 1, new(132, 1.02f, 0.3f));

    private static readonly string[] Consonants = ["m", "d", "l", "n", "w", "b", "s", "r"];
    private static readonly string[] Vowels = ["uh", "'a", "i", "'oh", "e", "ee", "u"];

    /// <summary>Somebody who talks too far away to be understood.</summary>
    public static Wave Murmur(Take take)
    {
        string Any(string[] sounds) => sounds[(int)take.Between(0, sounds.Length - 0.01f)];
        var line = string.Join(' ', Enumerable.Range(0, 7).Select(_ => $"{Any(Consonants)} {Any(Vowels)}"));
        return (take.Between(0, 1) < 0.5f ? Man : Woman).Throat.Utter(take, line, Cry.Murmur);
    }

    /// <summary>From behind a heister's mask.</summary>
    public static Wave Masked(this Wave voice) =>
        voice.HighPass(180).Add(voice.Copy(), 0.3f, at: 0.0012).Boosted(850, 1.4f).LowPass(5500).Brightened(1500, 1.8f);

    /// <summary>From behind the visor of a helmet.</summary>
    public static Wave Visored(this Wave voice) =>
        voice.HighPass(160).Boosted(1200, 1.4f).LowPass(6000).Brightened(1500, 1.6f);

    /// <summary>Over the radio, with the click of the key before it and the squelch after.</summary>
    public static Wave OnAir(this Wave voice, Take take)
    {
        // It is the treble that carries it through gunfire.
        voice = voice.HighPass(350).Brightened(1400, 2.8f).LowPass(4300).Driven(1.4f).WithoutLeadingSilence();
        return Foley
            .Beep(1760, 0.04f)
            .Normalised(0.22f)
            .Layer(voice, 1, 0.09f)
            .Layer(take.Noise(voice.Seconds + 0.1f).BandPass(1800, 0.7f).Faded(0.01f, 0.01f), 0.006f)
            .Layer(take.Burst(0.22f, attack: 0.004f).BandPass(2300, 0.8f), 0.22f, voice.Seconds + 0.09f);
    }
}
