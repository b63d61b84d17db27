/*
 * Draws the screens around a round, from the lobby to the result. Awake builds one set of texts,
 * two columns and a hand of four cards, which the phases share. LateUpdate condenses what the
 * guest knows into a small tuple and refills the texts only when it differs from the last one,
 * through the Show method of the phase. Whatever is not part of that tuple does not cause a redraw
 * by itself, so new content that changes within a phase has to be added to it.
 */
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using Legacy.Texts;
using Legacy.Ui;
using static Legacy.Characters.PlayerDefs;

namespace Legacy.Arcade.Match;

/// <summary>What a player sees before and after a round: who has come, who plays whom, and how it ended.</summary>
internal sealed class MatchScreens : Component
{
    private readonly List<CharacterCard> _cards = [];
    private SceneObject _screen = null!;
    private SceneObject _columns = null!;
    private SceneObject _hand = null!;
    private Text _title = null!;
    private Text _left = null!;
    private Text _right = null!;
    private Text _middle = null!;
    private Text _footer = null!;
    private Text _deeds = null!;
    /// <summary>
    /// What the texts were last filled for. Seconds start at -1, which LateUpdate cannot produce as
    /// it clamps them to 0, so the first pass with a guest always fills the screen.
    /// </summary>
    private (MatchPhase Phase, int Seconds, int People, string Chooser, bool IsWatching) _shown = (
        default,
        -1,
        0,
        "",
        false
    );

    public ArcadeEyes Eyes { get; set; } = null!;

    private ArcadeGuest? Guest => Eyes.Guest;

    protected override void Awake()
    {
        _screen = SceneObject.AddRect("MatchScreen");
        _screen.Add(new Image { Color = Color.Hex(0x08061A, 0.55f), RaycastTarget = false });
        _title = ArcadeMenu.AddText(
            ArcadeMenu.AddBox(_screen, "Title", Anchor.Top, new(1500, 90), new(0, -90), null),
            "",
            54,
            ColorDefs.SafeGold
        );
        _footer = ArcadeMenu.AddText(
            ArcadeMenu.AddBox(_screen, "Footer", Anchor.Bottom, new(1500, 50), new(0, 70), null),
            "",
            25
        );
        _deeds = ArcadeMenu.AddText(
            ArcadeMenu.AddBox(_screen, "Deeds", Anchor.Bottom, new(1700, 50), new(0, 220), null),
            "",
            25,
            ColorDefs.SafeGold
        );
        _columns = _screen.AddRect("Columns");
        _left = AddColumn("Arcade_SideHeisters", -420, ColorDefs.HeisterRed);
        _right = AddColumn("Arcade_SideEnforcers", 420, ColorDefs.CopBlue);
        _middle = ArcadeMenu.AddText(
            ArcadeMenu.AddBox(_columns, "Middle", Anchor.Center, new(180, 200), default, null),
            "",
            80,
            ColorDefs.SafeGold
        );
        _hand = _screen.AddRect("Hand");
        for (var place = 0; place < 4; place++)
        {
            // The centres lie at -600, -200, 200 and 600; with cards 370 wide, gaps of 30 remain.
            var card = CharacterCard.Build(_hand, new(400 * place - 600, -20));
            // The handler needs a copy of its own. The loop variable is shared by all handlers and
            // would be 4 for each of them after the loop.
            var index = place;
            card.Chosen += () => Guest?.Choose(index);
            _cards.Add(card);
        }

        _cards[0].SceneObject.Add<SetDefaultObject>();
    }

    protected override void LateUpdate()
    {
        if (Guest is not { } guest)
        {
            return;
        }

        // Set before the comparison below, so it is kept up to date in each frame that has a
        // guest.
        _screen.IsActive = guest.Phase != MatchPhase.Playing;
        // Rounded up, so 2.3 seconds left read as 3, and 0 appears only when the time is over.
        var seconds =
            guest.Phase == MatchPhase.Casting ? (int)MathF.Ceiling(guest.ChooseUntil - Clock.Time) : guest.SecondsLeft;

        // Who sits where, in two bits for each seat.
        var people = guest.Seats.Aggregate(
            guest.Cast.Count,
            static (sum, seat) => 4 * sum + (seat.State > 0 ? 1 + seat.Side : 0)
        );
        // A free seat counts 0 in people, a taken one 1 plus its side. With nobody cast and three
        // seats of side 0, side 1 and free, the sum goes 1, 4 + 2 = 6, 24. The size of the cast is
        // the start value, so a new choice changes the number too.
        var now = (guest.Phase, Math.Max(0, seconds), people, guest.Chooser, Eyes.IsWatching);
        if (_shown == now)
        {
            return;
        }

        // Must come before the switch, as ShowCasting reads the seconds from here.
        _shown = now;
        (_columns.IsActive, _hand.IsActive) = (guest.Phase != MatchPhase.Casting, guest.Phase == MatchPhase.Casting);
        // Only the versus screen fills the middle and only the result fills the deeds, so both are
        // emptied first, or they would linger in the next phase.
        _middle.Value = _deeds.Value = "";
        switch (guest.Phase)
        {
            case MatchPhase.Joining or MatchPhase.Lobby:
                ShowLobby(guest);
                break;
            case MatchPhase.Casting:
                ShowCasting(guest);
                break;
            case MatchPhase.Versus:
                ShowVersus(guest);
                break;
            case MatchPhase.Over:
                ShowResult(guest);
                break;
            case MatchPhase.Gone:
                // The hand is already hidden, as this phase is not Casting; without the columns
                // only title and footer remain.
                _columns.IsActive = false;
                _title.Value = TextBase.GetRaw("Arcade_Gone");
                _footer.Value = guest.Outcome;
                break;
        }

        // After the switch, as it replaces the footer the phase has just set. Whoever is on turn
        // keeps the keys for choosing.
        if (Eyes.IsWatching && !guest.IsOnTurn && guest.Phase != MatchPhase.Gone)
        {
            _footer.Value = TextBase.GetRaw("Arcade_WatchKey");
        }
    }

    private Text AddColumn(string key, float x, Color color)
    {
        var panel = ArcadeMenu.AddBox(_columns, key, Anchor.Center, new(640, 410), new(x, 40), ArcadeMenu.Panel);
        ArcadeMenu.AddText(panel, key, 30, color, new Insets(30, 24, 30, 340));
        var lines = ArcadeMenu.AddText(panel, "", 30, insets: new Insets(40, 100, 40, 30));
        lines.Alignment = Anchor.TopLeft;
        // Figures of equal width keep the scores of the result in line below each other.
        lines.HasTabularFigures = true;
        return lines;
    }

    private void ShowLobby(ArcadeGuest guest)
    {
        string NamesOf(ArcadeSide side) =>
            string.Join(
                '\n',
                guest.Seats.Where(seat => seat.State > 0 && seat.Side == (int)side).Select(seat => seat.Name)
            );
        // Counts the taken seats of both sides together; only from that number on does the title
        // show the countdown.
        var isFull = guest.Seats.Count(seat => seat.State > 0) >= Lobby.PlayersToBegin;
        _title.Value = isFull
            ? string.Format(TextBase.GetRaw("Arcade_LobbyBegins"), guest.SecondsLeft)
            : TextBase.GetRaw("Arcade_LobbyWait");
        (_left.Value, _right.Value) = (NamesOf(ArcadeSide.Heisters), NamesOf(ArcadeSide.Enforcers));
        _footer.Value = TextBase.GetRaw("Arcade_ChatKey");
    }

    private void ShowCasting(ArcadeGuest guest)
    {
        // The first match wins: a player who has just chosen, and is still the chooser, is told to
        // get ready before the turn is looked at. Without a chooser the title stays empty.
        var key =
            guest.HasChosen && guest.Chooser == guest.Player ? "Arcade_GetReady"
            : guest.IsOnTurn ? "Arcade_YouChoose"
            : "Arcade_OtherChooses";
        _title.Value =
            guest.Chooser.Length > 0 ? string.Format(TextBase.GetRaw(key), _shown.Seconds, guest.Chooser) : "";
        _footer.Value = guest.IsOnTurn ? TextBase.GetRaw("Arcade_ChooseKeys") : "";
        // Bounded by both lists, so an offer of more or fewer characters than there are cards does
        // not read past the end of either.
        for (var place = 0; place < _cards.Count && place < guest.Offered.Count; place++)
        {
            var character = guest.Offered[place];
            // If nobody has the character, the default role has no player, and the null tells the
            // card that it is free.
            var owner = guest.Cast.Values.FirstOrDefault(role => role.Character == character).Player;
            // Cards are numbered from 1 for the player, while Choose takes the place counted from
            // 0.
            _cards[place].Show(place + 1, character, owner, guest.IsOnTurn);
        }
    }

    /// <summary>
    /// Sides follow from the characters in the cast here, not from the seats as in the lobby.
    /// </summary>
    private void ShowVersus(ArcadeGuest guest)
    {
        (_title.Value, _middle.Value) = (TextBase.GetRaw("Arcade_GetReady"), TextBase.GetRaw("Arcade_Versus"));
        string Of(ArcadeSide side) =>
            string.Join(
                '\n',
                guest
                    .Cast.Values.Where(role => role.Character.SideOf() == side)
                    .Select(role => $"{GetName(role.Character)}   {role.Player}")
            );
        (_left.Value, _right.Value) = (Of(ArcadeSide.Heisters), Of(ArcadeSide.Enforcers));
        _footer.Value = TextBase.GetRaw("Arcade_ReadyKey");
    }

    private void ShowResult(ArcadeGuest guest)
    {
        _title.Value = guest.Outcome;
        // A player may occur only once in the entries, as ToDictionary throws on a second one.
        // Without a score the dictionary is empty and everybody counts as 0.
        var score = guest.Score?.Entries.ToDictionary(entry => entry.Player, entry => entry.Value) ?? [];
        // Best score first; equal scores keep the order of the cast. The number is padded to three
        // places, so 7 lines up under 12.
        string Of(ArcadeSide side) =>
            string.Join(
                '\n',
                guest
                    .Cast.Values.Where(role => role.Character.SideOf() == side)
                    .OrderByDescending(role => score.GetValueOrDefault(role.Player))
                    .Select(role =>
                        $"{score.GetValueOrDefault(role.Player), 3}   {role.Player} ({GetName(role.Character)})"
                    )
            );
        (_left.Value, _right.Value) = (Of(ArcadeSide.Heisters), Of(ArcadeSide.Enforcers));
        // In these entries Player holds the key of a text, not somebody's name.
        var deeds = guest.Deeds?.Entries.Select(entry => $"{TextBase.GetRaw(entry.Player)} {entry.Value}") ?? [];
        _deeds.Value = string.Join("     ", deeds);
        _footer.Value = TextBase.GetRaw("Arcade_AgainKey");
    }
}
