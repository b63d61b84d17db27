using System.Text;
using Engine.Content;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace Game.Tests.Loading;

public sealed class RuntimeConfigTests
{
    [Fact]
    public void A_game_that_lacks_a_package_fetches_it_from_where_the_configuration_says()
    {
        var baked = FolderSource.BesideProgram();
        var tips = baked.ReadCatalogue()!.Packages.Single(package => package.Name == "LoadingTips");
        using var install = new TemporaryFolder();
        foreach (var file in Directory.GetFiles(baked.Folder).Where(file => file != baked.PathOf(tips)))
        {
            File.CreateSymbolicLink(install[Path.GetFileName(file)], file);
        }

        var config = new RuntimeConfig
        {
            PlayfabEnvironment = "ABCD",
            ContentUrl = "content",
            CurrentContentVersion = "2.0",
            BundleMD5Lookup = new() { [tips.Name] = tips.Hash },
        };
        var files = new Dictionary<string, byte[]>
        {
            ["/runtime-config.json"] = Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(config)),
            ["/content/catalog_2.0.hash"] = "newer"u8.ToArray(),
            ["/content/catalog_2.0.json"] = File.ReadAllBytes(baked.CataloguePath),
            [$"/content/{tips.FileName}"] = File.ReadAllBytes(baked.PathOf(tips)),
        };
        using var server = new LoopbackServer(
            (request, response) => response.OutputStream.Write(files.GetValueOrDefault(request.Path))
        );
        using var game = new TestGame(
            new()
            {
                AsksFirstQuestions = true,
                Prepare = application =>
                    (application.Backend.Address, application.Content.Local) = (
                        server.Address,
                        new FolderSource(install.Path)
                    ),
            }
        );

        game.Global.Resolve<LoadingTipRoot>().IsInitialized.ShouldBeTrue();

        server.Requests.Select(request => request.Path).Take(files.Count).ShouldBe(files.Keys);
        game.Application.Backend.TitleId.ShouldBe("ABCD");
    }
}
