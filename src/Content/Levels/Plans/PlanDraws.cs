/*
 * Translates a plan's pieces and bags into the configurations that a match draws from. The plan
 * refers to pieces by id and the configurations by index, so IndexOf links both: a piece's index
 * is its place in the plan's array plus the offset of the first one. Both sequences are built anew
 * whenever they are enumerated, and only then does an unknown name throw.
 */
using Content.Heist;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Shared.Progression;

namespace Content.Levels;

/// <summary>A plan's pieces and bags, from which the seed of each match draws. A name that the plan lacks throws.</summary>
/// <param name="first">The index of the first piece among the level's set pieces.</param>
internal sealed class PlanDraws(LevelPlan plan, int first)
{
    /// <summary>
    /// Only equality matters here: each placement of a piece is as likely as the next.
    /// </summary>
    private const int Alike = 100;

    public IEnumerable<SetPieceConfig> Pieces => plan.Pieces.Select(Piece);

    public IEnumerable<SetPieceGrabBagConfig> Bags =>
        plan.Bags.Select(bag => new SetPieceGrabBagConfig
        {
            Name = bag.Id,
            DesiredSetPieceCount = bag.Pick,
            OverrideCounts = Counts(bag.PickAt),
            EmptyWeight = bag.Empty,
            MaxEmptyPicks = bag.Empty > 0 ? 1 : 0,
            PotentialSetPieces =
            [
                .. bag.Weights.Select(lot => new SetPieceGrabBagConfig.Candidate(IndexOf(lot.Key), lot.Value)),
            ],
        });

    /// <summary>
    /// Instance ids leave room for 100 placements for each piece; more would run into the ids of
    /// the next one. With first 4, the piece at 2 has index 6, and its placement 3 gets 703.
    /// </summary>
    private SetPieceConfig Piece(PlanPiece piece, int number) =>
        new()
        {
            Name = piece.Id,
            Index = first + number,
            DifficultyBlackList = piece.Except,
            IndicesNotToSpawn = [.. piece.NeverWith.Select(IndexOf)],
            TemplatePlacements =
            [
                .. piece.Placements.Select(
                    (each, i) =>
                        new TemplateProxyDetails
                        {
                            AssetReference = DrawnThings.Find(each.What).Reference,
                            Position = each.Pose.Position,
                            Rotation = each.Pose.Rotation,
                            NetworkObject = true,
                            InstanceId = 100 * (first + number + 1) + i,
                        }
                ),
            ],
            GrabBagDetails = piece.Pick is { } pick
                ?
                [
                    new()
                    {
                        // These candidates are places in this piece's own list of placements, not
                        // indices of set pieces as in the bags.
                        Name = piece.Id,
                        DesiredProxyCount = pick,
                        PotentialProxies =
                        [
                            .. piece.Placements.Select((_, i) => new TemplateGrabBagDetails.Candidate(i, Alike)),
                        ],
                    },
                ]
                : [],
        };

    /// <summary>
    /// Ids in NeverWith and in the weights of bags must name a piece that is still in the plan,
    /// which is why LevelPlan.On strips the ids of pieces it drops.
    /// </summary>
    private int IndexOf(string id)
    {
        var number = Array.FindIndex(plan.Pieces, piece => piece.Id == id);
        return number >= 0 ? first + number : throw new KeyNotFoundException($"{plan.Name} has no piece '{id}'.");
    }

    private static GenericDictionary<Difficulty, int> Counts(Dictionary<Difficulty, int> counts)
    {
        var stored = new GenericDictionary<Difficulty, int>();
        foreach (var (difficulty, count) in counts)
        {
            stored[difficulty] = count;
        }

        return stored;
    }
}
