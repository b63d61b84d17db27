using RadazUvodarIderezi.Scripts.Social;

namespace Game.Tests.Screens;

public sealed class ContractTests : IDisposable
{
    private readonly TestMatch _match = TestMatch.Meet(players: 1);

    private MatchPlayer Player => _match.Player(1);

    public void Dispose() => _match.Dispose();

    [Fact]
    public void A_lone_player_chooses_a_contract_on_the_map_and_has_a_match_looked_for()
    {
        AwaitText("The Norvane Trust");
        Click("Other contract");
        Click("Team deathmatch");
        Click("Take the contract");
        AwaitText("Kino Orion");
        var party = Player.Global.Resolve<PartyModel>().LocalPlayer.Value!.PartyStatusModel;
        party.MatchmakingQueue.Value.ShouldBe("OrionTeamDeathMatch");

        Click("Play");

        _match.Until(() => party.MatchmakingTicketId.Value is not null);
    }

    /// <summary>Waits until the text has come to rest.</summary>
    private void Click(string text)
    {
        AwaitText(text);
        _match.Pass(1);
        Player.Do(() =>
        {
            Player.Game.Screen.Click(text);
            return true;
        });
    }

    private void AwaitText(string text) =>
        _match.Until(() => Player.Do(() => Player.Game.Screen.ShownTexts.Contains(text)));
}
