using BackendData;
using Game.Tests.App;
using Services.Titles;

namespace Game.Tests.Screens;

public sealed class TopBarTests
{
    [Fact]
    public void A_place_that_the_services_switch_off_has_no_tab()
    {
        var title = TitleFiles.Create(TitleContent.StandardId);
        title["TitleData/FeatureFacade.json"] = """{ "Whitelist": [0] }""";
        using var services = new TestServices(options => options with { Title = () => new TitleContent(title) });
        using var game = new TestGame(new() { Services = services });
        game.AwaitMainMenu();

        game.AwaitText("Loadout");

        game.Screen.ShownTexts.ShouldNotContain("Pass");
    }
}
