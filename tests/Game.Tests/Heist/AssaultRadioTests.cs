using Engine.Audio;
using Game.Tests.Matches;
using RadazUvodarIderezi.Scripts.Heist;

namespace Game.Tests.Heist;

public sealed class AssaultRadioTests
{
    [Fact]
    public void When_a_house_is_alarmed_the_whole_crew_is_told_and_hears_the_music_of_that_house()
    {
        using var match = TestMatch.Gather("GiltStreetHeist", players: 2);
        match.OpenContracts(match.Host);
        match.Launch();
        match.Players.ShouldAllBe(player => Hears(player, "AuctionStealth"));

        match.Rule<GlobalHeistAlertness>().GoLoud();

        foreach (var heard in new[] { "AuctionAnticipation", "AlarmRaised" })
        {
            match.Until(() => match.Players.All(player => Hears(player, heard)), seconds: 20);
        }

        // At the street that sends the squad.
        match.Until(() => match.Players.All(player => Hears(player, "CarArrives")), seconds: 40);
    }

    private static bool Hears(MatchPlayer player, string sound) =>
        player
            .Application.Scenes.FindAll<AudioSource>()
            .Exists(source => source.IsPlaying && source.Clip?.Name.StartsWith(sound) == true);
}
