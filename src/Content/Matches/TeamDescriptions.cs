using Content.Baking;
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Content.Matches;

[Package("Match")]
internal static class TeamDescriptions
{
    /// <summary>In a death match everybody who ever joins is a team, so the crews go round several times.</summary>
    private const int PlayerTeams = 32;

    /// <summary>None is red or blue: those tell a player his rivals from his friends, whichever crew he is in.</summary>
    private static readonly (string Name, uint Colour)[] Crews =
    [
        ("TEAM_FOXES", 0xF2933D),
        ("TEAM_MOTHS", 0xA982EA),
        ("TEAM_VIPERS", 0x62C370),
        ("TEAM_HORNETS", 0xF0CE4E),
    ];

    public static Entry<TeamsDescriptionAsset> Asset { get; } =
        new(
            () =>
                new()
                {
                    _teamDescriptions =
                    [
                        .. Enumerable
                            .Range(0, PlayerTeams)
                            .Select(index => new TeamDescription
                            {
                                NetworkTeamId = NetworkTeamId.MinimumCustomTeamId + index,
                                TeamName = Crews[index % Crews.Length].Name,
                                TeamColour = Color.Hex(Crews[index % Crews.Length].Colour),
                            }),
                    ],
                },
            "TeamDescriptions"
        );
}
