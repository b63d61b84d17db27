using Engine.Scenes;
using Legacy.Network;
using static Legacy.Characters.PlayerDefs;

namespace Legacy.Arcade.Match;

/// <summary>All who take part in the match that this server runs.</summary>
internal sealed class Roster : Component
{
    public static readonly PlayerCharacter[] Heisters =
    [
        PlayerCharacter.Tavrin,
        PlayerCharacter.Oskel,
        PlayerCharacter.Ludrik,
        PlayerCharacter.Benvar,
    ];
    public static readonly PlayerCharacter[] Enforcers =
    [
        PlayerCharacter.Harrick,
        PlayerCharacter.Brundt,
        PlayerCharacter.Isolde,
        PlayerCharacter.Corvane,
    ];

    public List<Contestant> All { get; } = [];

    public static PlayerCharacter[] CharactersOf(ArcadeSide side) => side == ArcadeSide.Heisters ? Heisters : Enforcers;

    public Contestant? Of(int peer) => All.Find(one => one.Peer == peer);

    public Contestant? Of(Entity? body) => body is null ? null : All.Find(one => one.Body == body);

    public IEnumerable<Contestant> MatesOf(Contestant one) => All.Where(other => other.Side == one.Side);

    public IEnumerable<Contestant> EnemiesOf(Contestant one) => All.Where(other => other.Side != one.Side);
}
