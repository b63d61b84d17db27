/*
 * Draws a match's placements in two rounds. First the level's bags are pulled in order, and their
 * losers and whatever their winners exclude go into _restricted. Then the pieces are visited in
 * shuffled order; each allowed one pulls from its own bags, adds the placements that are left and
 * restricts the pieces it excludes. The pulls share _random, so their order is part of the result,
 * and an instance is good for one Draw.
 */
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Which of a level's placements one match has. The same seed and difficulty give the same on every peer.</summary>
internal sealed class SetPieceDraw(SetPieceConfigData level, int seed, Difficulty difficulty, ILogger logger)
{
    /// <summary>
    /// Cannot clash with a real lot, since those are array positions from 0 up.
    /// </summary>
    private const int Blank = -1;

    private readonly Random _random = new(seed);
    private readonly HashSet<int> _restricted = [];

    public List<(SetPieceConfig Piece, TemplateProxyDetails Placement)> Draw()
    {
        var pieces = level.SetPieceConfigs;
        foreach (var bag in level.SetPieceGrabBagConfigs)
        {
            // Leaves out what earlier bags have lost or excluded.
            var lots = bag.PotentialSetPieces.Where(lot => IsAllowed(pieces[lot.SetPieceIndex]));
            var (winners, losers) = Pull(bag, lots.Select(lot => (lot.SetPieceIndex, lot.Weight)), "setPieces");
            _restricted.UnionWith(winners.SelectMany(index => pieces[index].IndicesNotToSpawn).Concat(losers));
        }

        // A copy, because the bags refer to pieces by their position in the level's array.
        var shuffled = pieces.ToArray();
        // A generator of its own, so the order of the pieces does not depend on how many pulls
        // came before.
        new Random(seed).Shuffle(shuffled);
        List<(SetPieceConfig, TemplateProxyDetails)> chosen = [];
        // The filter is lazy, and must stay so: each piece is tested when its turn comes, against
        // the restrictions of those before it. If two exclude each other, the earlier one wins.
        foreach (var piece in shuffled.Where(IsAllowed))
        {
            // A placement in no bag always stays; one that loses in any bag is left out, even if
            // another bag picked it.
            var leftOut = piece
                .GrabBagDetails.SelectMany(bag =>
                    Pull(
                        bag,
                        bag.PotentialProxies.Select(lot => (lot.ProxyIndex, lot.Weight)),
                        "NetworkObjectProxies"
                    ).Losers
                )
                .ToHashSet();
            chosen.AddRange(
                piece
                    .TemplatePlacements.Where((_, index) => !leftOut.Contains(index))
                    .Select(placement => (piece, placement))
            );
            _restricted.UnionWith(piece.IndicesNotToSpawn);
        }

        return chosen;
    }

    private bool IsAllowed(SetPieceConfig piece) =>
        !_restricted.Contains(piece.Index) && !piece.DifficultyBlackList.Contains(difficulty);

    private (List<int> Winners, List<int> Losers) Pull(
        GrabBagConfig config,
        IEnumerable<(int Index, int Weight)> lots,
        string kind
    )
    {
        var bag = new WeightedGrabBag<int>();
        var blanks = config.EmptyWeight >= 1 ? Math.Max(config.MaxEmptyPicks, 0) : 0;
        foreach (var (index, weight) in lots.Concat(Enumerable.Repeat((Blank, config.EmptyWeight), blanks)))
        {
            bag.Add(index, weight);
        }

        var (desired, winners) = (config.GetActualDesiredCount(difficulty), new List<int>());
        while (winners.Count < desired && bag.Count > 0)
        {
            // When all that is left weighs nothing, the first is taken.
            winners.Add(bag.PullSpecificEntry(Math.Max(bag.GetRandomIndex(_random), 0)));
        }

        if (winners.Count < desired)
        {
            logger.LogWarning(
                "LevelSetPieceSpawner: {0} didn't have enough valid {1} to provide the desired count, {2} of {3} provided.",
                config.Name,
                kind,
                winners.Count,
                desired
            );
        }

        // Only after the count was checked, since a blank uses up a pick. With 3 desired and 4,
        // -1, 2 drawn, there is no warning and two winners remain.
        winners.RemoveAll(index => index == Blank);
        return (winners, [.. Enumerable.Range(0, bag.Count).Select(bag.GetByIndex)]);
    }
}
