using Content.Baking;
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Content.Matches;

[Package("Match")]
internal static class TeamDescriptions
{
    /// <summary>In a death match everybody who ever joins is a team, so the colours go round several times.</summary>
    private const int PlayerTeams = 32;

    /// <summary>The first two are those of Orion's halls.</summary>
    private static readonly (string Name, uint Colour)[] Crews =
    [
        ("TEAM_RED", 0xE8564F),
        ("TEAM_BLUE", 0x4F9BE8),
        ("TEAM_GREEN", 0x62C370),
        ("TEAM_YELLOW", 0xF0CE4E),
        ("TEAM_VIOLET", 0xA982EA),
        ("TEAM_ORANGE", 0xF2933D),
        ("TEAM_PINK", 0xF08BC0),
        ("TEAM_WHITE", 0xE9ECF2),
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
