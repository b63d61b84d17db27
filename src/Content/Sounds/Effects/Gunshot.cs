using Engine.Audio;

namespace Content.Sounds;

/// <summary>The voice of a firearm. All that is struck, blown or thrown back has a place of its own in the spectrum.</summary>
internal sealed record Gunshot
{
    /// <summary>Of one shot in one's own hands; one that fires fast adds up to more.</summary>
    public required float Level { get; init; }

    /// <summary>The first instant, above so many hertz, and how sharp it is.</summary>
    public required (float Hertz, float Peak) Snap { get; init; }

    /// <summary>How long the blast lasts, and how bright it is at first and at last.</summary>
    public required (float Seconds, float From, float To) Blast { get; init; }

    /// <summary>What stands out of the blast, by so many decibels: one firearm is told from another by these.</summary>
    public required (float Hertz, float Decibels) Bark { get; init; }

    /// <inheritdoc cref="Bark"/>
    public required (float Hertz, float Decibels) Ring { get; init; }

    /// <summary>The blow that is felt in the chest.</summary>
    public required (float Hertz, float Seconds, float Peak) Thump { get; init; }

    /// <summary>What comes back from the streets.</summary>
    public required (float Seconds, float Hertz, float Peak) Tail { get; init; }

    /// <summary>The moving parts.</summary>
    public required (float Hertz, float Peak) Action { get; init; }

    public Wave Open(Take take)
    {
        var blast = take.Burst(take.Near(Blast.Seconds))
            .LowPass(Wave.Glide(Blast.From, Blast.To, Blast.Seconds / 2))
            .Boosted(take.Near(Bark.Hertz, 0.04f), Decibels.ToGain(Bark.Decibels))
            .Boosted(take.Near(Ring.Hertz, 0.04f), Decibels.ToGain(Ring.Decibels));
        return Wave.Silence()
            .Layer(take.Burst(0.022f, attack: 0.0001f).HighPass(Snap.Hertz), Snap.Peak)
            .Layer(blast, 1.5f)
            .Layer(Wave.Thump(Thump.Seconds, take.Near(3.2f * Thump.Hertz), Thump.Hertz), Thump.Peak)
            .Driven(2.6f)
            .Layer(take.Clack(Action.Hertz), Action.Peak, take.Near(0.045f))
            .Layer(take.Burst(Tail.Seconds, attack: 0.02f).LowPass(Tail.Hertz).HighPass(60), Tail.Peak, 0.01f);
    }

    /// <summary>With the blast gone, the gas and the action are what is heard.</summary>
    public Wave Suppressed(Take take) =>
        Wave.Silence()
            .Layer(
                take.Burst(0.1f, attack: 0.001f)
                    .BandPass(Wave.Glide(4 * Bark.Hertz + 600, Bark.Hertz + 200, 0.04f), 1.1f),
                1
            )
            .Layer(Wave.Thump(0.1f, take.Near(4 * Thump.Hertz), 1.5f * Thump.Hertz), 0.3f)
            .Layer(take.Burst(0.14f, attack: 0.004f).BandPass(5200, 0.8f), 0.2f)
            .Layer(take.Clack(1.3f * Action.Hertz, 0.04f), 0.45f, 0.002f)
            .Driven(1.8f)
            .Layer(take.Clack(Action.Hertz), 0.4f, take.Near(0.05f));
}
