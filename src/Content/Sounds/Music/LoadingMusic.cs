using Content.Baking;
using RadazUvodarIderezi.Scripts.Presentation;
using static Content.Sounds.Instruments;

namespace Content.Sounds;

/// <summary>Heard while the game starts. It has no beat and one chord, so that the theme can set in over it anywhere.</summary>
[Package("Global")]
internal static class LoadingMusic
{
    private const float Tempo = 80;

    public static Entry<SoundBankAsset> Bank { get; } =
        SoundFamily.Music.Bank(
            nameof(LoadingMusic),
            Emitters.Music,
            new Recipe("LoadingLoop", -29, Arrange) { Rate = 16_000 }.Looping(Score.SecondsOf(4, Tempo))
        );

    private static Track Arrange(Take take)
    {
        var score = new Score(take, Tempo);
        score.Part(-26, pan: -0.5f, wet: 0.8f).Comp(Strings, 0, ["D2 A2 F3", "D2 A2 G3"], Theme.Held, barsEach: 2);
        score.Part(-30, pan: 0.5f, wet: 0.8f).Comp(Strings, 1, ["A3 E4", "A3 D4"], Theme.Held, barsEach: 2);
        score.Part(-28, pan: 0.2f, wet: 0.9f, echo: 0.35f).Play(Vibraphone, 0, "- A4 D5 F5 | E5:4 | -:2 D5 G4 | A4:4");
        return score.Mix();
    }
}
