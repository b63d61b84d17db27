using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>A weighted draw, in which some of the lots may be blanks.</summary>
public abstract class GrabBagConfig
{
    public string? Name { get; init; }

    /// <summary>The weight of each blank.</summary>
    public int EmptyWeight { get; init; }
    public int MaxEmptyPicks { get; init; }
    public GenericDictionary<Difficulty, int> OverrideCounts { get; init; } = [];

    private protected abstract int DesiredCount { get; }

    /// <summary>How often it is drawn from at that difficulty.</summary>
    public int GetActualDesiredCount(Difficulty difficulty) =>
        OverrideCounts.TryGetValue(difficulty, out var count) ? count : DesiredCount;
}

/// <summary>Chooses among the placements of one set piece.</summary>
public sealed class TemplateGrabBagDetails : GrabBagConfig
{
    public int DesiredProxyCount { get; init; }
    public Candidate[] PotentialProxies { get; init; } = [];

    private protected override int DesiredCount => DesiredProxyCount;

    public readonly record struct Candidate(int ProxyIndex, int Weight);
}

/// <summary>Chooses among the set pieces of a level.</summary>
public sealed class SetPieceGrabBagConfig : GrabBagConfig
{
    public int DesiredSetPieceCount { get; init; }
    public Candidate[] PotentialSetPieces { get; init; } = [];

    private protected override int DesiredCount => DesiredSetPieceCount;

    public readonly record struct Candidate(int SetPieceIndex, int Weight);
}
