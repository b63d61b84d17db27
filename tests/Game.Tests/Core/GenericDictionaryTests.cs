/*
 * Checks how a dictionary and the list of pairs stored behind it stay in step. Cloning the asset
 * carries the stored pairs over, so the clone shows what the changes left in the list.
 */
using Engine.Content;
using RadazUvodarIderezi.Scripts.Core;

namespace Game.Tests.Core;

public sealed class GenericDictionaryTests
{
    [Fact]
    public void The_first_pair_of_a_key_counts_and_every_change_reaches_the_right_stored_pair()
    {
        var authored = new Table();
        // The second "a" loses to the first, and the pair without a key is passed over.
        authored._prices.list = [new("a", 1), new("b", 2), new("a", 3), new(null!, 4), new("c", 5)];

        var table = authored.Clone();
        var prices = table._prices;

        (string.Concat(prices), prices.keyCollision).ShouldBe(("[a, 1][b, 2][c, 5]", true));
        Should.Throw<ArgumentException>(() => prices.Add("b", 9));
        // A pair is removed only if its value matches too, and "b" holds 2.
        prices.Remove(KeyValuePair.Create("b", 9)).ShouldBeFalse();
        prices.Remove("a").ShouldBeTrue();
        (prices["c"], prices["d"], prices["b"]) = (6, 7, 8);
        // With the first "a" gone from the list, the second one counts after the next clone.
        string.Concat(table.Clone()._prices).ShouldBe("[b, 8][a, 3][c, 6][d, 7]");
    }

    private sealed class Table : DataAsset
    {
        [Serialized]
        internal GenericDictionary<string, int> _prices = [];
    }
}
