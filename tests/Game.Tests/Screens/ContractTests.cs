using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Lobby;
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

    [Fact]
    public void The_wheel_zooms_the_map_but_not_while_the_mouse_is_over_something_in_front_of_it()
    {
        AwaitText("The Norvane Trust");
        Click("Other contract");
        Click("Team deathmatch");
        AwaitText("Take the contract");
        _match.Pass(1);
        var screen = Player.Game.Screen;
        var eye = Player.Game.Application.Scenes.FindFirst<CameraMapController>()!._camera;
        var before = eye.FieldOfView;

        Turn(Player.Do(() => screen.CenterOf("Take the contract")));
        eye.FieldOfView.ShouldBe(before);
        Turn(Player.Game.Application.Device.ScreenSize * new Vector2(0.36f, 0.3f));
        eye.FieldOfView.ShouldBeLessThan(before);

        void Turn(Vector2 mouse)
        {
            screen.Feed.MoveMouseTo(mouse);
            screen.Feed.TurnWheel(3);
            _match.Pass(0.5f);
        }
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
