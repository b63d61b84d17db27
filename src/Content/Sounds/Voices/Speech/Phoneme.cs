namespace Content.Sounds;

/// <summary>One position of the mouth.</summary>
/// <param name="Formants">Its three lowest resonances in hertz, for a man.</param>
/// <param name="Seconds">At an ordinary pace.</param>
/// <param name="Voice">How much the vocal folds sound.</param>
/// <param name="Breath">Air through the open mouth.</param>
/// <param name="Hiss">Air through a narrow place.</param>
/// <param name="HissHertz">Where that hiss is strongest.</param>
internal sealed record Phoneme(
    Vector3 Formants,
    float Seconds,
    float Voice,
    float Breath = 0,
    float Hiss = 0,
    float HissHertz = 4000
)
{
    private static readonly Vector3 Lips = new(260, 900, 2200);
    private static readonly Vector3 Teeth = new(280, 1650, 2650);

    private static readonly Dictionary<string, Phoneme[]> Spellings = Spell();

    /// <summary>The pitch rises here.</summary>
    public bool IsStressed { get; private init; }

    /// <summary>Reads sounds such as "n 'oh", where an apostrophe stresses.</summary>
    public static Phoneme[] Read(string line) =>
        [
            .. line.Split(' ')
                .SelectMany(word =>
                    Spellings[word.TrimStart('\'')]
                        .Select(sound =>
                            word[0] == '\'' ? sound with { IsStressed = true, Seconds = 1.5f * sound.Seconds } : sound
                        )
                ),
        ];

    private static Dictionary<string, Phoneme[]> Spell()
    {
        static Phoneme Vowel(float first, float second, float third, float seconds = 0.09f) =>
            new(new(first, second, third), seconds, 1);
        static Phoneme[] Hum(Vector3 formants, float voice) => [new(formants, 0.06f, voice)];
        static Phoneme[] Rub(Vector3 place, float hiss, float hertz) => [new(place, 0.09f, 0, 0, hiss, hertz)];
        static Phoneme[] Stop(Vector3 place, float hertz) =>
            [new(place, 0.04f, 0.08f, HissHertz: hertz), new(place, 0.012f, 0.3f, 0, 0.5f, hertz)];

        var (ee, i, e) = (Vowel(290, 2250, 2900), Vowel(410, 1950, 2550, 0.07f), Vowel(560, 1800, 2500));
        var (ah, o, oo) = (Vowel(740, 1180, 2500, 0.11f), Vowel(570, 880, 2500, 0.1f), Vowel(340, 920, 2250));
        return new()
        {
            ["ee"] = [ee],
            ["i"] = [i],
            ["e"] = [e],
            ["ah"] = [ah],
            ["o"] = [o],
            ["oo"] = [oo],
            ["a"] = [Vowel(700, 1660, 2450, 0.11f)],
            ["u"] = [Vowel(630, 1220, 2500)],
            ["uh"] = [Vowel(500, 1400, 2500, 0.055f)],
            ["er"] = [Vowel(480, 1330, 1680, 0.1f)],
            ["oh"] = [o with { Seconds = 0.08f }, oo with { Seconds = 0.05f }],
            ["w"] = Hum(new(300, 650, 2200), 0.6f),
            ["r"] = Hum(new(340, 1060, 1400), 0.7f),
            ["l"] = Hum(new(350, 1000, 2850), 0.6f),
            ["m"] = Hum(Lips, 0.4f),
            ["n"] = Hum(Teeth, 0.35f),
            ["h"] = [new(new(600, 1500, 2500), 0.07f, 0, Breath: 0.8f)],
            ["s"] = Rub(Teeth, 0.7f, 6000),
            ["f"] = Rub(Lips, 0.2f, 4500),
            ["b"] = Stop(Lips, 900),
            ["d"] = Stop(Teeth, 3600),
        };
    }
}
