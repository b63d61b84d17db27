namespace Engine.Mathematics;

/// <summary>Random numbers that are the same on every machine for the same seed (a permuted congruential generator).</summary>
public sealed class SeededRandom
{
    private ulong _state;

    public SeededRandom(int seed) => Seed(seed);

    /// <summary>From 0 to 1, both included.</summary>
    public float Value() => (NextBits() >> 8) / (float)0xFFFFFF;

    /// <summary>Starts the sequence of <paramref name="seed"/> from its beginning.</summary>
    public void Seed(int seed)
    {
        _state = 0x853C49E6748FEA9B + (uint)seed;
        NextBits();
    }

    /// <summary>At least <paramref name="min"/> and less than <paramref name="max"/>; the former if they are equal.</summary>
    public int Range(int min, int max) =>
        max <= min ? min : (int)(min + (long)(NextBits() * (ulong)((long)max - min) >> 32));

    /// <summary>Both ends included.</summary>
    public float Range(float min, float max) => float.Lerp(min, max, Value());

    public T Pick<T>(IReadOnlyList<T> choices) => choices[Range(0, choices.Count)];

    public Vector3 OnUnitSphere()
    {
        var height = Range(-1f, 1f);
        var (sine, cosine) = MathF.SinCos(Range(0, MathF.Tau));
        var radius = MathF.Sqrt(Math.Max(0, 1 - height * height));
        return new Vector3(radius * cosine, height, radius * sine);
    }

    public Vector3 InsideUnitSphere() => OnUnitSphere() * MathF.Cbrt(Value());

    public uint NextBits()
    {
        var old = _state;
        _state = old * 6364136223846793005 + 1442695040888963407;
        return BitOperations.RotateRight((uint)((old >> 18 ^ old) >> 27), (int)(old >> 59));
    }
}
