/*
 * Tests how a random value picks a table entry and how a safe's commands become item counts. Each
 * table in Tables holds a single item, so the counts depend on rates and limits and not on which
 * item is drawn.
 */
namespace Shared.Tests;

public sealed class DropTests
{
    private static readonly DropTableCatalogue Tables = Json.Read<DropTableCatalogue>(
        """
        {"DropTables":[
          {"Id":"Half","CumulativeWeights":[0],"ItemIds":["Y"],"DropRates":[0.5]},
          {"Id":"Quarter","CumulativeWeights":[0],"ItemIds":["Z"],"DropRates":[0.25]},
          {"Id":"Much","CumulativeWeights":[0],"ItemIds":["F1"],"DropRates":[0.6],"IsFiller":true},
          {"Id":"Little","CumulativeWeights":[0],"ItemIds":["F2"],"DropRates":[0.2],"IsFiller":true}]}
        """
    );

    /// <summary>
    /// An entry begins above its own cumulative weight and reaches up to the next one. So 0.25
    /// still draws a, 0.3 draws b, and c, whose range from 0.75 to 0.75 is empty, is passed over
    /// for d.
    /// </summary>
    [Theory]
    [InlineData(0, "a")]
    [InlineData(0.25, "a")]
    [InlineData(0.3, "b")]
    [InlineData(0.76, "d")]
    public void A_value_draws_the_entry_of_its_share_and_never_one_without_weight(double value, string id) =>
        new DropTable
        {
            CumulativeWeights = [0, 0.25f, 0.75f, 0.75f],
            ItemIds = ["a", "b", "c", "d"],
            DropRates = new float[4],
        }
            .Evaluate(value)
            .Id.ShouldBe(id);

    /// <summary>
    /// Half of 5 drops is 2.5 and gives 2, but a quarter of 2 is 0.5 and still gives 1. Without a
    /// filler, places may stay empty: Y:2 X:2 uses four of five. Fillers take what is left, if
    /// anything: Much:3 X:2 leaves one of six places, which makes F1:4.
    /// </summary>
    [Theory]
    [InlineData("Half:0 X:2", 5, "Y:2 X:2")]
    [InlineData("Half:0", 5, "Y:2")]
    [InlineData("Quarter:0", 2, "Z:1")]
    [InlineData("Much:0 Little:0", 5, "F1:4 F2:1")]
    [InlineData("Much:3 X:2", 6, "X:2 F1:4")]
    [InlineData("Much:0 X:2", 2, "X:2")]
    [InlineData("X:3", 2, "Number of guaranteed drops must be <= to total number of drops")]
    [InlineData("X:0", 2, "Non DropTable ids can only be used as guaranteed drops")]
    public void Commands_become_counts(string commands, int drops, string outcome)
    {
        // Splits Half:0 into the id Half and the number 0. Only the last character is read as the
        // number, so it must be a single digit.
        var parsed = commands
            .Split(' ')
            .Select(command => new SafeInventoryConfig.DropTableCommand(command[..^2], command[^1] - '0'));
        Dictionary<string, int> counts = [];

        var failure = Record.Exception(() =>
            new DropTableRoutines(Tables, new()).EvaluateDropTableCommands([.. parsed], drops, counts)
        );

        (failure?.Message ?? string.Join(' ', counts.Select(count => $"{count.Key}:{count.Value}"))).ShouldBe(outcome);
    }
}
