using Content.Baking;
using Content.Levels;
using Content.Matches;
using Microsoft.Extensions.Logging.Abstractions;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Shared.Progression;

namespace Game.Tests.Heist;

/// <summary>What a contract is about is there every night, and on harder ones something more.</summary>
public sealed class EveningDrawTests
{
    [Theory]
    [InlineData(nameof(Marketrow), "necklace wanted", "her bodyguard", "door ajar")]
    [InlineData(nameof(Marketrow), "files wanted", "guard for the files", "door ajar")]
    [InlineData(nameof(Cornerhold), "the sale")]
    [InlineData(nameof(Cornerhold), "early closing")]
    [InlineData(nameof(Cornerhold), "money wanted", "high water")]
    [InlineData(nameof(Granitevault), "night shift")]
    [InlineData(nameof(Granitevault), "strike", "flooded drain")]
    public void From_hard_on_one_more_evening_is_drawn(string house, params string[] known)
    {
        var plan = PlanReader.Read(house);
        var all = plan.Bags.Single(bag => bag.Weights.ContainsKey(known[0])).Weights.Keys;
        var pieces = PlanSetPieces.Of(plan.On(known));

        foreach (var seed in Enumerable.Range(0, 30))
        {
            EveningsAt(Difficulty.Normal, seed).ShouldBe(known, ignoreOrder: true);
            var hard = EveningsAt(Difficulty.Hard, seed);
            hard.Except(known).Count().ShouldBe(1, string.Join(", ", hard));
            hard.ShouldBeSubsetOf(all);
            known.ShouldBeSubsetOf(hard);
            plan.Pieces.Where(piece => hard.Contains(piece.Id))
                .SelectMany(piece => piece.NeverWith)
                .ShouldNotContain(other => hard.Contains(other));
        }

        List<string> EveningsAt(Difficulty difficulty, int seed) =>
            [
                .. new SetPieceDraw(pieces, seed, difficulty, NullLogger.Instance)
                    .Draw()
                    .Select(each => each.Piece.Name!)
                    .Distinct()
                    .Intersect(all),
            ];
    }

    /// <summary>Alike are those that place the same things and people at the same spots.</summary>
    [Theory]
    [InlineData("TidewaterHeistMatch")]
    [InlineData("StampWorksHeistMatch")]
    [InlineData("MarketrowHeistMatch")]
    [InlineData("OrreryHouseHeistMatch")]
    [InlineData("QuarterArchiveHeistMatch")]
    [InlineData("GiltStreetHeistMatch")]
    [InlineData("LanternArcadeHeistMatch")]
    [InlineData("ApronNineHeistMatch")]
    public void From_normal_on_a_contract_has_at_least_six_kinds_of_evenings(string match)
    {
        var config = ((Entry<MatchConfigAsset>)typeof(MatchConfigs).GetProperty(match)!.GetValue(null)!)
            .Value
            .MatchConfig;
        var pieces = SetPieceConfigData.FromJson(config.SetPieceConfigJson.Text);
        foreach (
            var difficulty in Enum.GetValues<Difficulty>()
                .Where(each => each is >= Difficulty.Normal and <= Difficulty.Vexholm)
        )
        {
            Enumerable
                .Range(0, 60)
                .Select(seed =>
                    string.Join(
                        ' ',
                        new SetPieceDraw(pieces, seed, difficulty, NullLogger.Instance)
                            .Draw()
                            .Select(each => each.Placement.InstanceId)
                            .Order()
                    )
                )
                .Distinct()
                .Count()
                .ShouldBeGreaterThanOrEqualTo(6, $"{difficulty}");
        }
    }

    [Fact]
    public void After_an_early_closing_there_are_neither_guests_nor_an_auctioneer_nor_the_tiara()
    {
        var plan = PlanReader.Read(nameof(Cornerhold)).On(["early closing"]);
        var tiara = CornerholdThings.Tiara.Reference;

        var night = new SetPieceDraw(PlanSetPieces.Of(plan), seed: 1, Difficulty.Normal, NullLogger.Instance).Draw();

        night.ShouldNotContain(each => each.Piece.Name!.StartsWith("guest"));
        night.ShouldNotContain(each => each.Placement.AssetReference == tiara);
        night.ShouldNotContain(each => each.Piece.Name == "auctioneer");
        night.ShouldContain(each => each.Piece.Name == "doorman");
    }
}
