/*
 * Tests two text components on a workbench whose scope is given extra services: the watermark,
 * which follows the global payloads as they change, and the link opener, which acts on a click and
 * is watched through the window's UrlOpened event.
 */
using Content.Ui;
using Engine.Device;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.UI;

namespace Game.Tests.Presenters;

public sealed class LabelTests : IDisposable
{
    private readonly Workbench _bench = new(builder =>
    {
        builder.RegisterInstance(new VersionAsset { AlphaNumericVersion = "1a2b3" });
        builder.Register<GlobalPayloads>();
        builder.Register<LogAttributesSource>();
    });

    public void Dispose() => _bench.Dispose();

    [Fact]
    public void The_watermark_names_the_match_while_there_is_one()
    {
        var payloads = _bench.Scope.Resolve<GlobalPayloads>();
        var plain = $"1a2b3-{GlobalPayloads.SessionId[..5]}";
        _bench.Scope.Instantiate(Overlays.Watermark.Value);
        _bench.Screen.ShownTexts.ShouldBe([plain]);

        payloads.Upsert(GlobalPayloads.MatchIdName, "ABCDEFGH");
        _bench.Screen.ShownTexts.ShouldBe([$"{plain}-ABCDE"]);
        // Ids are cut to five characters, but this one has only three and must be shown whole.
        payloads.Upsert(GlobalPayloads.MatchIdName, "N/A");
        _bench.Screen.ShownTexts.ShouldBe([$"{plain}-N/A"]);

        payloads.Remove(GlobalPayloads.MatchIdName);
        _bench.Screen.ShownTexts.ShouldBe([plain]);
    }

    /// <summary>
    /// The click lands in the middle of the centred text. In the first case that is inside the
    /// link, in the second on the plain words between two links, and in the third on a link to a
    /// local file, which must not be opened.
    /// </summary>
    [Theory]
    [InlineData("<link=https://example.org/rules>the house rules</link>", "https://example.org/rules")]
    [InlineData("<link=https://example.org/a>A</link> plain words between <link=https://example.org/b>B</link>", null)]
    [InlineData("<link=file:///bin/sh>the house rules</link>", null)]
    public void A_click_in_the_middle_of_a_text_opens_the_web_page_there_and_nothing_else(string markup, string? page)
    {
        // Stays null if no page is opened, as the last two cases expect.
        string? opened = null;
        _bench.Game.Application.Window.UrlOpened += url => opened = url.AbsoluteUri;
        var text = Workbench
            .Rect("Text")
            .Add(
                new Text
                {
                    Value = markup,
                    HasMarkup = true,
                    Alignment = Anchor.Center,
                }
            );
        var links = _bench.Show(text.SceneObject.Add<OpenHyperlinks>());
        _bench.Game.Step();

        _bench.Screen.Click(links);

        opened.ShouldBe(page);
    }
}
