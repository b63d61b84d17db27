namespace Content.Sounds;

/// <summary>The voice of a firearm.</summary>
/// <param name="Weight">Hertz of the blow that is felt in the chest.</param>
/// <param name="Bark">Hertz at which the blast is strongest.</param>
/// <param name="Seconds">How long the blast lasts.</param>
/// <param name="Crack">How sharp its first instant is, around 1.</param>
/// <param name="Action">Hertz at which its moving parts ring.</param>
/// <param name="Level">Of one shot; one that fires fast adds up to more.</param>
internal sealed record Gunshot(float Weight, float Bark, float Seconds, float Crack, float Action, float Level)
{
    public Wave Open(Take take)
    {
        var blast = take.Burst(take.Near(Seconds))
            .LowPass(Wave.Glide(9000, 1300, Seconds / 2))
            .Boosted(take.Near(Bark), 3.2f, 1.2f);
        return Wave.Silence()
            .Layer(take.Burst(0.022f, attack: 0.0001f).HighPass(2200), Crack)
            .Layer(blast, 1.6f)
            .Layer(Wave.Thump(Seconds * 0.8f, take.Near(3.2f * Weight), Weight), 0.45f)
            .Layer(take.Burst(Seconds * 2.2f, attack: 0.008f).LowPass(3 * Weight).HighPass(45), 0.22f)
            .Driven(3)
            .Layer(take.Burst(0.03f, attack: 0.0001f).HighPass(3500), 0.55f * Crack)
            .Layer(take.Clack(Action), 0.16f, take.Near(0.045f));
    }

    /// <summary>With the blast gone, the gas and the action are what is heard.</summary>
    public Wave Suppressed(Take take) =>
        Wave.Silence()
            .Layer(take.Burst(Seconds * 0.4f, attack: 0.001f).BandPass(Wave.Glide(4 * Bark, Bark, 0.04f), 1.1f), 1)
            .Layer(Wave.Thump(0.1f, take.Near(4 * Weight), 1.5f * Weight), 0.3f)
            .Layer(take.Burst(0.14f, attack: 0.004f).BandPass(5200, 0.8f), 0.2f)
            .Layer(take.Clack(1.3f * Action, 0.04f), 0.45f, 0.002f)
            .Driven(1.8f)
            .Layer(take.Clack(Action), 0.4f, take.Near(0.05f));
}
