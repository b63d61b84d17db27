using Game.Tests.App;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Social;

namespace Game.Tests.Screens;

/// <summary>From the crew's screen to the map and into a match, by clicks alone.</summary>
public sealed class ContractTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_lone_player_reads_the_contract_chooses_another_on_the_map_and_sets_out()
    {
        var party = _game.AwaitMainMenu().Resolve<PartyModel>().LocalPlayer.Value!.PartyStatusModel;
        _game.AwaitText("The Norvane Trust");

        _game.Screen.Click("Other contract");
        _game.AwaitText("Team deathmatch");
        _game.Frames.Pass(1);
        _game.Screen.Click("Team deathmatch");
        _game.AwaitText("Take the contract");
        _game.Frames.Pass(1);
        _game.Screen.Click("Take the contract");
        _game.AwaitText("Play");
        party.MatchmakingQueue.Value.ShouldBe("OrionTeamDeathMatch");

        _game.Frames.Pass(1);
        _game.Screen.Click("Play");
        _game.AwaitState<IGlobalStateLauncher<MatchOutput>>();
    }
}
