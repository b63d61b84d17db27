using BackendData;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using Services.Titles;

namespace Game.Tests.App;

public sealed class SupportTests
{
    [Fact]
    public void The_support_desk_that_the_title_names_is_told_who_asks()
    {
        var title = TitleFiles.Create(TitleContent.StandardId);
        title["RuntimeConfig.json"] = """{ "SupportHost": "support.example.org" }""";
        using var services = new TestServices(options => options with { Title = () => new TitleContent(title) });
        using var game = new TestGame(new() { Services = services });
        var menus = game.AwaitMainMenu();
        var player = menus.Resolve<GlobalModel>().LocalPlayerProfileModel.Value!.TitlePlayerAccountId.Value;

        var address = menus.Resolve<ISupportLinks>().BuildUrl("AB 1", subject: null)!;

        address.ShouldStartWith("https://support.example.org/hc/en-us/requests/new?tf_360050811392=");
        address.ShouldContain($"&tf_46547087={player}&");
        address.ShouldEndWith("&tf_description=%0A%0ASessionId%3A+AB+1");
    }
}
