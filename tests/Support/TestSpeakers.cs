using Engine.Audio;
using Engine.Time;

namespace Support;

/// <summary>Records what an application plays: each frame that is stepped adds its length in samples.</summary>
public sealed class TestSpeakers
{
    public TestSpeakers(TestApplication game)
    {
        var application = game.Application;
        var renderer = application.Audio.Connect();
        application.Loop.On(
            FramePhase.EndOfFrame,
            () =>
            {
                var stereo = new float[
                    2 * (int)Math.Round(application.Clock.UnscaledDeltaTime * AudioWorld.SampleRate)
                ];
                renderer.Render(stereo);
                for (var i = 0; i < stereo.Length; i += 2)
                {
                    Left.Add(stereo[i]);
                    Right.Add(stereo[i + 1]);
                }
            }
        );
    }

    public List<float> Left { get; } = [];
    public List<float> Right { get; } = [];

    /// <summary>The root mean square of each ear over the last hundredth of a second.</summary>
    public (float Left, float Right) Level => (LevelOf(Left), LevelOf(Right));

    private static float LevelOf(List<float> samples) =>
        MathF.Sqrt(samples.TakeLast(AudioWorld.SampleRate / 100).Average(sample => sample * sample));
}
