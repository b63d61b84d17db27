namespace Content.Sounds;

/// <summary>One of the cast: a voice of the synthesiser, with a throat and a pitch of his own.</summary>
/// <param name="Voice">See <see cref="Synthesiser.Read"/>.</param>
/// <param name="Size">Above 1 is a shorter throat.</param>
/// <param name="Pitch">Times that of the voice.</param>
/// <param name="Throat">For all that is no word.</param>
internal sealed record Speaker(string Voice, float Size, float Pitch, Throat Throat)
{
    /// <summary>Words, or within square brackets the sounds of a cry as <see cref="Phoneme.Read"/> spells them.</summary>
    public Wave Say(Take take, string line, Delivery delivery) =>
        line is ['[', .. var sounds, ']'] ? Throat.Utter(take, sounds, delivery.Cry) : Speak(take, line, delivery);

    private Wave Speak(Take take, string line, Delivery delivery)
    {
        var size = take.Near(Size, 0.008f);
        var read = Synthesiser.Read(Voice, line, size * take.Near(delivery.Pace, 0.04f));
        var speech = Resized(read, size)
            .Intoned(take.Near(Pitch * delivery.Pitch, 0.03f), delivery.Range)
            .HighPass(90)
            .Brightened(1300, delivery.Brightness);
        return delivery.Strain > 0 ? speech.Driven(delivery.Strain) : speech;
    }

    /// <summary>To the rate of a <see cref="Wave"/>, and so much higher and shorter.</summary>
    private static Wave Resized(float[] read, float size)
    {
        const int Reach = 8;
        var step = size * Synthesiser.Rate / Wave.Rate;
        var samples = new float[(int)((read.Length - 2 * Reach) / step)];
        for (var i = 0; i < samples.Length; i++)
        {
            var place = i * step + Reach;
            var (first, sum) = ((int)place - Reach + 1, 0f);
            for (var tap = first; tap < first + 2 * Reach; tap++)
            {
                var x = place - tap;
                sum +=
                    read[tap] * (x == 0 ? 1 : float.SinPi(x) / (MathF.PI * x)) * (0.5f + 0.5f * float.CosPi(x / Reach));
            }

            samples[i] = sum;
        }

        return new Wave(samples);
    }
}
