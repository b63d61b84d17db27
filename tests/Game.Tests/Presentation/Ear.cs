/*
 * Looks at all audio sources at the end of each frame, notes the clip's name whenever one has
 * started, and lets tests count those names. It hears only what starts after it was made.
 */
using Engine;
using Engine.Audio;
using Engine.Time;

namespace Game.Tests.Presentation;

/// <summary>Notes the clip of every sound that an application starts.</summary>
internal sealed class Ear
{
    private readonly Dictionary<AudioSource, float> _playing = [];
    private readonly List<string> _heard = [];

    public Ear(Application application) =>
        application.Loop.On(
            FramePhase.EndOfFrame,
            () =>
            {
                foreach (var source in application.Scenes.FindAll<AudioSource>(includeInactive: true))
                {
                    // Silence is kept as infinity, so any playing time after it is smaller and
                    // counts as a start. A restart counts too, as time falls from, say, 0.9 to
                    // 0.1, while a sound that plays on only grows.
                    var before = _playing.GetValueOrDefault(source, float.PositiveInfinity);
                    _playing[source] = source.IsPlaying ? source.Time : float.PositiveInfinity;
                    if (_playing[source] < before)
                    {
                        _heard.Add(source.Clip?.Name ?? "");
                    }
                }
            }
        );

    /// <summary>How often any take of a sound has been started.</summary>
    public int Count(string sound) => _heard.Count(clip => clip.StartsWith($"{sound} ", StringComparison.Ordinal));
}
