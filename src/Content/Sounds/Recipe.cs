using Content.Baking;
using Engine.Audio;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Sounds;

/// <summary>How a sound is made. It is baked at the loudness that it has in the game, so a volume of 1 is always right.</summary>
/// <param name="Name">In its bank.</param>
/// <param name="Level">See <see cref="Loudness"/>.</param>
/// <param name="Make">Runs once for each take.</param>
/// <param name="Takes">Several where repetition would be heard; these also vary in pitch and volume when played.</param>
internal sealed record Recipe(string Name, float Level, Func<Take, Track> Make, int Takes = 1)
{
    /// <summary>For sounds without treble.</summary>
    public const int LowRate = 24_000;

    private const float PitchSpread = 0.03f;
    private const float QuietestPlay = 0.88f;

    /// <summary>Samples a second as it is stored: 48,000, 32,000, 24,000 or 16,000.</summary>
    public int Rate { get; init; } = 32_000;

    /// <summary>Its exact length; without one it lasts until it has died away.</summary>
    public double? Seconds { get; init; }

    public bool Loops { get; private init; }

    /// <summary>
    /// The highest sample in decibels of full scale. What lasts for less than the 0.4 seconds of its loudness would be as
    /// sharp as gunfire without one; its tip is rounded off, and the level stays.
    /// </summary>
    public float? Peak { get; init; }

    /// <summary>Where it differs from that of its bank.</summary>
    public Entry<AudioSource>? Emitter { get; init; }

    /// <summary>Gives all that have none a <see cref="Peak"/>.</summary>
    public static Recipe[] Capped(float peak, params Recipe[] recipes) =>
        Array.ConvertAll(recipes, recipe => recipe with { Peak = recipe.Peak ?? peak });

    public Recipe Looping(double seconds) => this with { Seconds = seconds, Loops = true };

    public AudioClip[] Record(string bank) =>
        [
            .. Enumerable
                .Range(0, Takes)
                .Select(take =>
                    Mastering.Finish(Make(new Take($"{bank} {Name}", take)), this, $"{Name} {take + 1}").Compressed()
                ),
        ];

    public SoundConfig Listed(Entry<AudioSource> emitter, AudioClip[] clips) =>
        new(
            Name,
            (Emitter ?? emitter).Value,
            Takes > 1 && !Loops
                ? new(new(1 - PitchSpread, 1 + PitchSpread), new(QuietestPlay, 1), clips)
                : new(Vector2.One, Vector2.One, clips)
        );
}
