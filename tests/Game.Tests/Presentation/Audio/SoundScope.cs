using Engine.Audio;
using Engine.Injection;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Logging.Abstractions;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Game.Tests.Presentation;

internal static class SoundScope
{
    /// <summary>What the managers of sound and music need.</summary>
    public static void RegisterSoundServices(this ScopeBuilder builder, AudioMixer mixer)
    {
        builder.RegisterInstance(mixer);
        builder.RegisterInstance<ILogger>(NullLogger.Instance);
        builder.Register<ObjectPoolRoot>();
    }

    /// <summary>One value throughout, by which it can be told in a recording.</summary>
    public static RuntimeSoundConfig Steady(float value, int frames) =>
        new(Vector2.One, Vector2.One, [AudioClip.Mono($"{value}", [.. Enumerable.Repeat(value, frames)])]);

    /// <summary>The stretches of one value in a recording, without the short fades between them.</summary>
    public static List<(float Value, int First, int Frames)> Stretches(this TestSpeakers speakers)
    {
        var found = new List<(float, int, int)>();
        for (var (first, i) = (0, 1); i <= speakers.Left.Count; i++)
        {
            if (i == speakers.Left.Count || Math.Abs(speakers.Left[i] - speakers.Left[first]) > 1e-4f)
            {
                found.Add((MathF.Round(speakers.Left[first], 3), first, i - first));
                first = i;
            }
        }

        return found.FindAll(stretch => stretch is (not 0, _, > 100));
    }
}
