namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>A generator of one word, for patterns that every peer works out for itself.</summary>
public record struct XorshiftRandom
{
    /// <summary>Starts one step after the seed. A seed of 0 gives nothing but 0.</summary>
    public XorshiftRandom(uint seed)
    {
        State = seed;
        NextState();
    }

    public uint State { get; private set; }

    /// <summary>Gives the state, and steps on.</summary>
    public uint NextState()
    {
        var present = State;
        State ^= State << 13;
        State ^= State >> 17;
        State ^= State << 5;
        return present;
    }
}
