using Microsoft.Extensions.Logging.Abstractions;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Shared.Progression;

namespace Game.Tests.Launch;

public sealed class SetPieceDrawTests
{
    [Fact]
    public void Bags_exclusions_and_difficulty_decide_and_a_seed_always_decides_alike()
    {
        var level = new SetPieceConfigData
        {
            SetPieceConfigs =
            [
                new() { Index = 0, TemplatePlacements = Placed('a') },
                new()
                {
                    Index = 1,
                    TemplatePlacements = Placed('b'),
                    IndicesNotToSpawn = [2],
                },
                new() { Index = 2, TemplatePlacements = Placed('c') },
                new()
                {
                    Index = 3,
                    TemplatePlacements = Placed('d'),
                    DifficultyBlackList = [Difficulty.Easy],
                    IndicesNotToSpawn = [4],
                },
                new()
                {
                    Index = 4,
                    TemplatePlacements = Placed('x', 'y'),
                    GrabBagDetails =
                    [
                        new()
                        {
                            DesiredProxyCount = 1,
                            PotentialProxies = [new(1, 1)],
                            MaxEmptyPicks = 1,
                            EmptyWeight = 1,
                        },
                    ],
                },
            ],
            SetPieceGrabBagConfigs = [new() { DesiredSetPieceCount = 1, PotentialSetPieces = [new(0, 1), new(1, 1)] }],
        };

        var draws = Enumerable.Range(0, 50).Select(Draw).ToList();

        draws.ShouldBe(Enumerable.Range(0, 50).Select(Draw));
        draws.Distinct().ShouldBe(["acx", "acxy", "bx", "bxy"], ignoreOrder: true);

        string Draw(int seed) =>
            string.Concat(
                new SetPieceDraw(level, seed, Difficulty.Easy, NullLogger.Instance)
                    .Draw()
                    .Select(each => (char)each.Placement.InstanceId)
                    .Order()
            );
    }

    private static TemplateProxyDetails[] Placed(params char[] names) =>
        [.. names.Select(name => new TemplateProxyDetails { InstanceId = name })];
}
