/*
 * Builds the screen on which safes are opened and their cards turned. The safe and its light take
 * the upper middle, the cards lie on a shelf below, and a spotlight point with a column of words
 * serves the card being looked at. Build creates the parts first and then passes them to
 * SafeOpenUIManager, which runs the sequence; nothing is sequenced here.
 */
using Content.Baking;
using Engine.Input;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>Opens the safes that wait, one after the other.</summary>
[Package("MainMenus")]
internal static class SafeOpenScreen
{
    /// <summary>The height up to which the cards may reach; the safe stands above it.</summary>
    private const float CardsEnd = 0.47f;

    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("SafeOpen", MenuBackgrounds.Strongroom, Build);

    private static void Build(UiView view)
    {
        var body = view.Body!.SceneObject;
        // Spans the same area as the stage and is added before it, so the light lies behind the
        // safe.
        var shine = body.AddRect("Light").Spanning(new(0.2f, CardsEnd), new(0.8f, 1)).Shine();
        var stage = body.AddRect("Stage").Spanning(new(0.2f, CardsEnd), new(0.8f, 1), new Insets(0, 40, 0, 24));

        var title = body.Column(4).Named("Title").Pinned(Anchor.TopLeft, x: Space.Margin, y: -52);
        title.Label("SAFE_OPENED", TextStyle.Caption with { Size = 20, Color = UiColors.Gold });

        // As wide as the open door leaves room.
        var name = title.Label(default, TextStyle.Title.OnTile).Wide(500, small: 392);
        // Takes the height from 0.145 to 0.47. In a body 1080 high that is 351, less the inset of
        // 16, so 335, while a card is 340 high; the row therefore carries ShrinkToFit.
        var shelf = body.AddRect("Shelf")
            .Spanning(new(0, 0.145f), new(1, CardsEnd), new Insets(Space.Margin, 0, Space.Margin, 16));
        var cards = shelf.Row(Space.Near).Named("Cards").Pinned(Anchor.Center);
        cards.Add<ShrinkToFit>();
        // Both corners are the same, so this is a point without size, just left of the words that
        // begin at 0.8.
        var spotlight = body.AddRect("Spotlight").Spanning(new(0.69f, 0.7f), new(0.69f, 0.7f));
        var detail = body.Column(Space.Near)
            .Named("Detail")
            .Aligned(Anchor.Left)
            .Spanning(new(0.8f, 0.5f), new(1, 0.88f), new Insets(0, 0, Space.Margin, 0));
        // A band from 240 to 360 above the bottom edge, clear of the buttons, which end at 112.
        var failure = body.Column(Space.Near)
            .Named("Failure")
            .Aligned(Anchor.Center)
            .Spanning(Anchor.BottomLeft, Anchor.BottomRight, new Insets(0, -360, 0, 240));
        var failureNote = failure.Label(default, TextStyle.Heading).Aligned(Anchor.Center);

        var buttons = body.Row(Space.Near)
            .Named("Buttons")
            .Aligned(Anchor.Center)
            .Spanning(Anchor.BottomLeft, Anchor.BottomRight, new Insets(0, -112, 0, 40));
        var next = buttons.PrimaryButton("SAFE_NEXT_CARD", Icons.Forward).Wide(380).Default();
        var nextSafe = buttons.PrimaryButton("SAFE_NEXT", Icons.Safe).Wide(380).Default();
        // Holds the two ways off the screen and is handed over hidden as _topBar, so they appear
        // together.
        var ways = buttons.Row(Space.Near).Named("WaysOut");
        var loadout = ways.Button("SAFE_TO_LOADOUT", Icons.Upgrade).Wide(340).LeadingTo("Loadout");
        // This screen has no back hint, so Escape and the east button are bound here, to the
        // button that returns to the previous screen.
        var done = ways.PrimaryButton("SAFE_DONE", Icons.Check)
            .Wide(380)
            .OnKey(Key.Escape, GamepadButton.East)
            .Default();
        done.SceneObject.Add<GoBackToPreviousScreen>();
        var safe = stage.SafeStage(turn: 12);
        // SafeStage knows nothing of the light, so it is set afterwards; the stage on the info
        // screen goes without one.
        safe._shine = shine;
        view.SceneObject.Add(
            new SafeOpenUIManager
            {
                _safe3DManager = safe,
                _safeName = name,
                _cardTemplate = SafeParts.Card.Value,
                _allCardsParent = cards.Transform,
                _spotlight = spotlight.Transform,
                _safeRewardDetailPresenter = detail.CardDetail(),
                _nextButton = next,
                _nextSafeButton = nextSafe,
                _loadoutDoor = loadout.SceneObject.Add<GearDoor>(),
                _topBar = ways.Inactive(),
                _failureNote = failureNote,
            }
        );
    }
}
