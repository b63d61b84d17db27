using Engine.Scenes;
using Legacy.Network;
using static Legacy.Characters.PlayerDefs;

namespace Legacy.Arcade.Match;

/// <summary>All who take part in the match that this server runs, and the characters that it offers them.</summary>
internal sealed class Roster : Component
{
    private const int Offers = 4;

    private readonly Dictionary<ArcadeSide, PlayerCharacter[]> _offered = [];
    private int _first;

    public List<Contestant> All { get; } = [];

    public PlayerCharacter[] CharactersOf(ArcadeSide side) => _offered.GetValueOrDefault(side, []);

    public void Offer(ArcadeSide side, params PlayerCharacter[] characters) => _offered[side] = characters;

    public Contestant? Of(int peer) => All.Find(one => one.Peer == peer);

    public Contestant? Of(Entity? body) => body is null ? null : All.Find(one => one.Body == body);

    public Contestant? Of(IFigure? figure) => figure is null ? null : All.Find(one => one.Avatar == figure);

    public IEnumerable<Contestant> MatesOf(Contestant one) => All.Where(other => other.Side == one.Side);

    public IEnumerable<Contestant> EnemiesOf(Contestant one) => All.Where(other => other.Side != one.Side);

    /// <summary>Offers the next of each side, so that all have their turn.</summary>
    public void Draw()
    {
        _first += Offers / 2;
        Offer(ArcadeSide.Heisters, Next(CharacterListHeisters));
        Offer(ArcadeSide.Enforcers, Next(CharacterListCops));
    }

    protected override void Awake()
    {
        foreach (var character in Enum.GetValues<PlayerCharacter>())
        {
            if (
                character
                is (>= PlayerCharacter.Tavrin and <= PlayerCharacter.Sarrow)
                    or (>= PlayerCharacter.Harrick and <= PlayerCharacter.Isolde)
            )
            {
                AddCharacter(character, character.SideOf() == ArcadeSide.Heisters);
            }
        }

        _first = Application.Random.Range(0, CharacterListHeisters.Count);
        Draw();
    }

    private PlayerCharacter[] Next(IReadOnlyList<PlayerCharacter> side) =>
        [.. Enumerable.Range(_first, Offers).Select(place => side[place % side.Count]).Order()];
}
