using BackendData;
using Content.Texts;

namespace Content.Tests.Texts;

public sealed class EconomyTextTests
{
    [Fact]
    public void What_is_sold_won_or_asked_for_has_its_texts()
    {
        var described = ItemCatalogue.All.Select(item => item.Id.Value).Concat(Stores.All.Keys);
        var headings = Tracks.Reputation.SideJobSlots.Concat(Tracks.Pass.SideJobSlots).Select(slot => slot.Category);

        string?[] keys =
        [
            .. described.SelectMany(id => new[] { id, $"{id}_DESCRIPTION" }),
            .. SideJobs.All.Select(job => job.Id),
            .. headings,
        ];

        keys.Except(LanguageFiles.Rows.Select(row => row.Key)).ShouldBeEmpty();
    }
}
