using BackendData;
using Services.Titles;

namespace Services.Tests;

public sealed class KeptTitleTests
{
    [Fact]
    public void A_title_is_the_same_made_kept_and_after_damage()
    {
        using var folder = new TemporaryFolder();
        var (path, title) = (folder["title.txt"], TitleFiles.Create(TitleContent.StandardId));
        KeptTitle.Open(path).ShouldBe(title);
        KeptTitle.Open(path).ShouldBe(title);

        File.WriteAllText(path, File.ReadAllText(path).Replace("Active", "Broken"));
        KeptTitle.Open(path).ShouldBe(title);
    }
}
