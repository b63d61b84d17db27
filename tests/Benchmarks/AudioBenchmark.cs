using Engine.Audio;
using Support;

namespace Benchmarks;

internal static class AudioBenchmark
{
    private const int Sounds = 64;
    private const int BlocksPerSecond = AudioWorld.SampleRate / AudioRenderer.BlockFrames;

    /// <summary>Both threads' work for sounds that are all resampled, circle the listener and pass a group.</summary>
    [Benchmark("audio")]
    public static void Run()
    {
        Mix("mix_64_voices", muffling: 0, voiceLimit: Sounds);
        Mix("mix_64_voices_behind_walls", muffling: 0.5f, voiceLimit: Sounds);
        Mix("mix_64_voices_unheard", muffling: 0, voiceLimit: 0);
    }

    private static void Mix(string name, float muffling, int voiceLimit)
    {
        using var game = new TestApplication();
        var audio = game.Application.Audio;
        audio.VoiceLimit = voiceLimit;
        var renderer = audio.Connect();
        var sources = StartSources(game, muffling);
        var buffer = new float[2 * AudioRenderer.BlockFrames];
        var angle = 0f;

        void OneSecond()
        {
            for (var block = 0; block < BlocksPerSecond; block++, angle += 0.001f)
            {
                for (var i = 0; i < Sounds; i++)
                {
                    var (x, z) = float.SinCos(angle + i);
                    sources[i].Transform.Position = new Vector3(x, 0, z) * (0.5f + i / 2f);
                }

                audio.Update(1f / BlocksPerSecond);
                renderer.Render(buffer);
            }
        }

        var seconds = Enumerable.Range(0, 400).Select(_ => Figures.Once(OneSecond).TotalSeconds).ToList();
        Figures.Print(name, 100 * seconds.TakeLast(60).Average(), "%_of_real_time");
        Figures.Print($"{name}.allocated", Allocations.Of(OneSecond, repeats: 1), "bytes");
    }

    private static AudioSource[] StartSources(TestApplication game, float muffling)
    {
        var noise = new Random(1);
        var clip = AudioClip.Mono(
            "Noise",
            [.. Enumerable.Range(0, 2 * AudioWorld.SampleRate).Select(_ => noise.NextSingle() / 5 - 0.1f)]
        );
        var group = new AudioMixer().AddGroup("Effects").FindGroup("Effects");
        return
        [
            .. Enumerable
                .Range(0, Sounds)
                .Select(i =>
                    game.Create()
                        .Add(
                            new AudioSource
                            {
                                Clip = clip,
                                Output = group,
                                Loop = true,
                                PlayOnAwake = true,
                                SpatialBlend = 1,
                                Muffling = muffling,
                                Pitch = 0.9f + 0.003f * i,
                            }
                        )
                ),
        ];
    }
}
