using Content.Baking;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Sounds;

/// <summary>The four moods of a heist, each an intro and a loop, all in one key and tempo. Two houses have moods of their own.</summary>
[Package("HeistMusic")]
internal static partial class HeistMusic
{
    /// <summary>A beat is a whole number of samples at every rate.</summary>
    private const float Tempo = 128;
    private const int IntroBars = 2;
    public const string OnTheOne = "X...............";

    public static Entry<SoundBankAsset> Bank { get; } =
        SoundFamily.Music.Bank(
            nameof(HeistMusic),
            Emitters.Music,
            [
                .. Moods(
                    "",
                    assault: new(AssaultIntro, Assault, AssaultTune, AssaultSolo),
                    stealth: new(StealthIntro, Stealth, StealthTune),
                    control: new(ControlIntro, Control, ControlTune, ControlSolo),
                    anticipation: new(AnticipationIntro, Anticipation, AnticipationTune, AnticipationSolo)
                ),
                .. AuctionMusic.Moods,
                .. QuarryMusic.Moods,
            ]
        );

    /// <param name="house">Begins the names of its sounds.</param>
    /// <param name="assault">The longest and the loudest.</param>
    /// <param name="stealth">Leaves room for footsteps.</param>
    /// <param name="control">Between two attacks.</param>
    /// <param name="anticipation">Before one.</param>
    public static Recipe[] Moods(
        string house,
        Arrangement assault,
        Arrangement stealth,
        Arrangement control,
        Arrangement anticipation
    ) =>
        [
            Loop($"{house}Assault", -21.5f, 32, assault),
            Loop($"{house}Stealth", -29, 32, stealth) with
            {
                Rate = Recipe.LowRate,
            },
            Loop($"{house}Control", -24, 16, control),
            Loop($"{house}Anticipation", -24, 16, anticipation),
            Intro($"{house}Assault", -21, assault),
            Intro($"{house}Stealth", -29, stealth) with
            {
                Rate = Recipe.LowRate,
            },
            Intro($"{house}Control", -23, control),
            Intro($"{house}Anticipation", -23, anticipation),
        ];

    private static Recipe Loop(string mood, float level, int bars, Arrangement played)
    {
        var recorded = new Lazy<Track>(() => Perform(new Take($"{mood} band", 0), played.Band));
        return new Recipe(
            $"{mood}Loop",
            level,
            take => Track.Stereo().Add(recorded.Value).Add(Perform(take, played.Soloists[take.Number])),
            played.Soloists.Length
        ).Looping(Score.SecondsOf(bars, Tempo));
    }

    private static Recipe Intro(string mood, float level, Arrangement played) =>
        new($"{mood}Intro", level, take => Perform(take, played.Intro)) { Seconds = Score.SecondsOf(IntroBars, Tempo) };

    private static Track Perform(Take take, Action<Score> arrange)
    {
        var score = new Score(take, Tempo);
        arrange(score);
        return score.Mix();
    }

    /// <summary>Strings on both sides, the right an octave above the left.</summary>
    public static void Pad(Score score, float level, Action<Part, int> play)
    {
        play(score.Part(level, pan: -0.7f, wet: 0.7f), 0);
        play(score.Part(level - 2, pan: 0.7f, wet: 0.7f), 12);
    }

    /// <summary>The band plays once, and each take has a soloist of its own over it.</summary>
    internal readonly record struct Arrangement(
        Action<Score> Intro,
        Action<Score> Band,
        params Action<Score>[] Soloists
    );
}
