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
        Recipe.Bank(
            nameof(HeistMusic),
            Emitters.Music,
            [
                Loop("Assault", -21.5f, 32, Assault, AssaultTune, AssaultSolo),
                Loop("Stealth", -29, 32, Stealth, StealthTune) with
                {
                    Rate = Recipe.LowRate,
                },
                Loop("Control", -24, 16, Control, ControlTune, ControlSolo),
                Loop("Anticipation", -24, 16, Anticipation, AnticipationTune, AnticipationSolo),
                Intro("Assault", -21, AssaultIntro),
                Intro("Stealth", -29, StealthIntro) with
                {
                    Rate = Recipe.LowRate,
                },
                Intro("Control", -23, ControlIntro),
                Intro("Anticipation", -23, AnticipationIntro),
                .. AuctionMusic.Moods,
                .. QuarryMusic.Moods,
            ]
        );

    /// <summary>The band plays once, and each take has a soloist of its own over it.</summary>
    public static Recipe Loop(string mood, float level, int bars, Action<Score> band, params Action<Score>[] soloists)
    {
        var recorded = new Lazy<Track>(() => Perform(new Take($"{mood} band", 0), band));
        return new Recipe(
            $"{mood}Loop",
            level,
            take => Track.Stereo().Add(recorded.Value).Add(Perform(take, soloists[take.Number])),
            soloists.Length
        ).Looping(Score.SecondsOf(bars, Tempo));
    }

    public static Recipe Intro(string mood, float level, Action<Score> arrange) =>
        new($"{mood}Intro", level, take => Perform(take, arrange)) { Seconds = Score.SecondsOf(IntroBars, Tempo) };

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
}
