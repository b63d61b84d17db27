namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Any state of a seed's sequence at the cost of a lookup: a firearm's spread and kick by the shot's number.</summary>
public sealed class DeterministicRandomCache : IDisposable
{
    private readonly Dictionary<uint, List<XorshiftRandom>> _seedToRandomListLookup = [];

    public XorshiftRandom GetRandom(uint initialSeed, int index)
    {
        if (!_seedToRandomListLookup.TryGetValue(initialSeed, out var states))
        {
            _seedToRandomListLookup[initialSeed] = states = [new XorshiftRandom(initialSeed)];
        }

        while (states.Count <= index)
        {
            states.Add(new XorshiftRandom(states[^1].State));
        }

        return states[index];
    }

    public void Dispose() => _seedToRandomListLookup.Clear();
}
