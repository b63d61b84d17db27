/*
 * Pins which of the teams 0 to 4 oppose each other or pass a filter; each expected string is made
 * of the digits of the teams that Among lets through.
 */
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Game.Tests.Teams;

public sealed class NetworkTeamIdTests
{
    /// <summary>
    /// The relation is one-sided: the row of team 1 contains 3, but the row of team 3, "024", lacks
    /// 1.
    /// </summary>
    [Theory]
    [InlineData(0, "1234")]
    [InlineData(1, "034")]
    [InlineData(2, "034")]
    [InlineData(3, "024")]
    [InlineData(4, "023")]
    public void Civilians_are_against_players_but_players_not_against_them(int team, string opponents) =>
        Among(other => new NetworkTeamId(team).IsOpponentTeamOf(new(other))).ShouldBe(opponents);

    [Theory]
    [InlineData(TeamType.Friendlies, "3")]
    [InlineData(TeamType.NonFriendlies, "0124")]
    [InlineData(TeamType.Civilians, "1")]
    [InlineData(TeamType.Cops, "2")]
    [InlineData(TeamType.NPCs, "12")]
    [InlineData(TeamType.Heisters, "034")]
    [InlineData(TeamType.HostileNonCivilians, "024")]
    [InlineData((TeamType)7, "01234")]
    public void A_heisters_filter_passes(TeamType filter, string teams) =>
        Among(other => NetworkTeamId.IsValidTeamType(filter, 3, other)).ShouldBe(teams);

    private static string Among(Func<int, bool> passes) => string.Concat(Enumerable.Range(0, 5).Where(passes));
}
