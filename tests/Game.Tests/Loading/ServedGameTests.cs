using BackendData;
using Engine.Content;
using Game.Tests.App;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.App;
using Services.Titles;

namespace Game.Tests.Loading;

/// <summary>The whole game, installed with its first scene only; all else comes from a web server.</summary>
public sealed class ServedGameTests
{
    private const string Retrying = "The download broke off or arrived damaged.\nTrying again…";

    [Fact]
    public void A_damaged_download_is_told_with_its_size_and_the_menus_come_once_it_is_whole()
    {
        var baked = FolderSource.BesideProgram().Folder;
        var catalogue = Catalogue.Parse(File.ReadAllBytes(Path.Combine(baked, Catalogue.FileName)));
        using var installed = new TemporaryFolder();
        var builtIn = catalogue.PackagesOf(FirstSceneLoading.Address).Select(package => package.FileName);
        foreach (var file in builtIn.Append(Catalogue.FileName))
        {
            File.Copy(Path.Combine(baked, file), installed[file]);
        }

        var isDamaging = true;
        using var server = new LoopbackServer(
            (request, response) =>
            {
                var bytes = File.ReadAllBytes(baked + request.Path);
                bytes[^1] ^= (byte)(isDamaging && request.Path.StartsWith("/MainMenus_") ? 1 : 0);
                response.OutputStream.Write(bytes);
            }
        );
        var title = TitleFiles.Create(TitleContent.StandardId);
        title["RuntimeConfig.json"] = JsonConvert.SerializeObject(
            new
            {
                ContentUrl = server.Address,
                CurrentContentVersion = "1",
                BundleMD5Lookup = catalogue.Packages.ToDictionary(package => package.Name, package => package.Hash),
            }
        );
        using var services = new TestServices(options => options with { Title = () => new TitleContent(title) });
        using var game = new TestGame(
            new() { Services = services, Prepare = application => application.Content.Local = new(installed.Path) }
        );

        game.AwaitText(Retrying);
        game.Screen.ShownTexts.ShouldContain(text => text.Contains("B / "));
        game.Screen.ShownTexts.ShouldNotContain("100%");

        isDamaging = false;
        game.Until(() => !game.Screen.ShownTexts.Contains(Retrying));
        game.Frames.TakeErrors().ShouldAllBe(error => error.Contains("Loading MainMenus failed"));
        game.AwaitMainMenu();
        game.AwaitText("Play");
    }
}
