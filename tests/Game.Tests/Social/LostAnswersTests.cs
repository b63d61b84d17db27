/*
 * Drives whole matches against test services while calls to the backend hang, get lost or find
 * their search forgotten, and checks that the players still end up playing. Each test puts a stand
 * between one player and the services by overwriting that player's backend address, so the address
 * must be changed before the call in question goes out. Readiness is then set through the party
 * facade, and the crew is stepped until the models show the awaited state. The last test first
 * builds a party of two over the undisturbed line.
 */
using Game.Tests.Purchases;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Social;

namespace Game.Tests.Social;

public sealed class LostAnswersTests
{
    [Fact]
    public void Whoever_changes_his_mind_again_and_again_while_the_line_hangs_looks_for_one_match()
    {
        using var crew = TestMatch.Meet(players: 1);
        using var withdrawal = new HeldCall(crew.Services.Address, "Match/CancelMatchmakingTicket");
        crew.Host.Application.Backend.Address = withdrawal.Address;
        var player = crew.Host.Global.Resolve<PartyModel>().LocalPlayer.Value!.PartyStatusModel;
        crew.Until(() => player is { IsDownloaded.Value: true, HasEnoughCash.Value: true });
        Say(true);
        // A ticket has to exist before the first change of mind, or there would be nothing to
        // cancel and the held call would not come into play.
        crew.Until(() => player.MatchmakingTicketId.Value is not null);

        // Begins with false because he is already ready, and ends with true, so the last word is
        // that he wants to play.
        foreach (var isReady in (bool[])[false, true, false, true])
        {
            Say(isReady);
            crew.Step(10);
        }

        withdrawal.Release();
        crew.Until(() => crew.Host.IsPlaying);

        void Say(bool isReady) =>
            crew.Host.Do(() =>
            {
                crew.Host.Global.Resolve<PartyFacade>().SetLocalPlayerIsReady(isReady, "Test");
                return true;
            });
    }

    [Fact]
    public void Whose_search_the_services_have_forgotten_searches_again()
    {
        using var crew = TestMatch.Meet(players: 1);
        var player = crew.Host.Global.Resolve<PartyModel>().LocalPlayer.Value!;
        var ticket = player.PartyStatusModel.MatchmakingTicketId;
        crew.Until(() => player.PartyStatusModel is { IsDownloaded.Value: true, HasEnoughCash.Value: true });
        crew.Host.Do(() =>
        {
            crew.Host.Global.Resolve<PartyFacade>().SetLocalPlayerIsReady(true, "Test");
            return true;
        });
        crew.Until(() => ticket.Value is not null);
        // Kept before the services forget it, since only a comparison with the old id shows that a
        // new search has begun.
        var forgotten = ticket.Value;

        // As for one whose machine has slept for more than an hour.
        crew.Services.ForgetSearchesOf(player.PlayerProfileModel.Entity.Id!);

        // The ticket may be null between the two searches, so the pattern asks for one that is
        // both present and different.
        crew.Until(() => ticket.Value is { } next && next != forgotten);
        crew.Until(() => crew.Host.IsPlaying);
        crew.Host.Game.Frames.TakeErrors().ShouldHaveSingleItem().ShouldContain("MatchmakingTicketNotFound");
    }

    /// <summary>
    /// The number says whose line is disturbed: 1 leads the party, 2 is the guest. "Match/GetMatch
    /// " ends in a space, without which it would also be the beginning of
    /// "Match/GetMatchmakingTicket".
    /// </summary>
    [Theory]
    [InlineData(1, "Match/CreateMatchmakingTicket")]
    [InlineData(2, "Match/JoinMatchmakingTicket")]
    [InlineData(2, "Match/GetMatch ")]
    [InlineData(2, "Authentication/GetProofToken")]
    [InlineData(1, "Session/PublishSession")]
    [InlineData(1, "Authentication/ValidateEntityToken")]
    public void None_on_the_way_into_a_match_keeps_the_crew_from_it(int player, string call)
    {
        using var crew = TestMatch.Meet(players: 2);
        var (leader, guest) = (crew.Host.Global.Resolve<PartyModel>(), crew.Player(2).Global.Resolve<PartyModel>());
        crew.Until(() => crew.Players.All(friend => friend.Global.Resolve<ChatFacade>().IsReady));
        Await(
            1,
            async party =>
            {
                var friend = guest.LocalPlayer.Value!.PlayerProfileModel.Entity.ToProfileEntityKey();
                var profile = await crew.Host.Global.Resolve<PlayFabProfileFacade>().GetPlayFabProfileModel(friend);
                await party.SendPartyInvite(profile!);
            }
        );
        crew.Until(() => guest.ReceivedPartyInvites.Count == 1);
        Await(2, party => party.AcceptInvite(guest.ReceivedPartyInvites[0]));
        crew.Until(() => leader.PartyMembers.Count == 2 && guest.PartyMembers.Count == 2);
        Tell(1, party => party.SetLocalPlayerMatchmakingQueue("OrionDeathMatch"));
        // Waits on the guest's own copy of the party, because the leader's copy may be ahead of
        // it.
        crew.Until(() =>
            guest.PartyLeader.Value!.PartyStatusModel.MatchmakingQueue.Value == "OrionDeathMatch"
            && guest.PartyMembers.All(member =>
                member.PartyStatusModel is { IsDownloaded.Value: true, HasEnoughCash.Value: true }
            )
        );
        // Comes in only once the party stands, so that inviting and joining are not disturbed.
        using var line = new LossyLine(crew.Services.Address, call);
        crew.Player(player).Application.Backend.Address = line.Address;

        Tell(1, party => party.SetLocalPlayerIsReady(true, "Test"));
        Tell(2, party => party.SetLocalPlayerIsReady(true, "Test"));

        crew.Until(() => crew.Players.All(friend => friend.IsPlaying));

        void Await(int number, Func<PartyFacade, Task> act) =>
            crew.Await(crew.Player(number).Do(() => act(crew.Player(number).Global.Resolve<PartyFacade>())));

        // Wraps an act that returns nothing in a finished task, so that it takes the same path as
        // the awaited ones.
        void Tell(int number, Action<PartyFacade> act) =>
            Await(
                number,
                party =>
                {
                    act(party);
                    return Task.CompletedTask;
                }
            );
    }
}
