/*
 * Builds the screen that follows a match and hands its labels, rows and cards to the presenters
 * that fill them. Build puts one MatchSummaryPresenter on the view and lets Place, Bill, Score and
 * Safe each lay out a region and supply the presenters for it. Layout and wiring go together, so
 * the order in which children are made is also their order on the screen. No match data is read
 * here: labels without a key and empty texts wait for their presenter. The parts for heists and
 * for team modes are all built at once, and a table by mode category says which belong to which.
 */
using Content.Baking;
using Engine.Input;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Match;
using SafeState = RadazUvodarIderezi.Scripts.UI.MatchSafeRewardPresenter.State;

namespace Content.Ui;

/// <summary>What the menus show first after a match: how it ended and who did what, and on a sheet what it has brought.</summary>
[Package("MainMenus")]
internal static class MatchSummary
{
    /// <summary>
    /// The name has to match the "MatchSummary" node in MenuGraph.Graph, because that node names no
    /// view of its own and so shows the view called like itself.
    /// </summary>
    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("MatchSummary", MenuBackgrounds.Blurred, Build);

    private static void Build(UiView view)
    {
        // Added before the layout, since Place writes four of its fields directly and returns only
        // what Build still has to connect.
        var presenter = view.SceneObject.Add<MatchSummaryPresenter>();
        var page = view.Body!.SceneObject.Columns(Space.Apart).Covering(new Insets(Space.Margin, 56));
        var story = page.Column(Space.Apart).Grow();
        // Runs before the Gain lines further down, which hang their rows on the facts presenter
        // made in here although they stand in another panel.
        var (difficulty, facts) = Place(story.AddRect("Place").GrowTall().Entering(1), presenter);
        var tables = story.Panel("Tables", padding: Space.Apart).Entering(2);
        presenter._matchScoreboardsPresenter = tables.Add(
            new MatchScoreboardsPresenter { _scoreboardsPresenter = tables.Scoreboards() }
        );

        var sheet = page.Panel("Gains").Wide(560, small: 440).Entering(3);
        // Both are made before the total row, so whichever of them a mode shows stands above it.
        var (bill, score) = (sheet.Column(10).Named("Bill"), sheet.Row(Space.Near).Named("Score"));
        // The total row is a child of the sheet and not of the bill, so the table of modes below
        // does not list it.
        presenter._heistPayoutPresenter = Bill(bill, sheet.Row(Space.Near).Named("Total").Tall(96));
        (facts._consolation, facts._consolationText) = Gain(sheet, "SUMMARY_CONSOLATION", Icons.Cash, UiColors.Good);
        (facts._reputation, facts._reputationText) = Gain(sheet, "PAGE_REPUTATION", Icons.Star, UiColors.Info);
        presenter._pvpMatchSummaryPresenter = Score(score);
        presenter._matchSafeRewardPresenter = Safe(sheet.AddRect("Safe").GrowTall());
        // Escape and the gamepad's east button are bound to this same button, so leaving by key
        // takes the same way as pressing it.
        presenter._continueButton = sheet
            .PrimaryButton("CONTINUE", Icons.Forward)
            .Tall(80)
            .Default()
            .OnKey(Key.Escape, GamepadButton.East);
        // Lists for each category the objects that belong to it. A heist has the bill and the
        // skulls of its difficulty, while both team modes point to the same score row. Code that
        // switches objects by this table must therefore allow for one object under two keys.
        presenter._matchModeCategoryParents = new()
        {
            [MatchModeCategory.Heist] = [bill, difficulty],
            [MatchModeCategory.TeamDeathMatch] = [score],
            [MatchModeCategory.CashGrab] = [score],
        };
    }

    /// <summary>The plan of the house, and over it how the match ended there.</summary>
    /// <returns>The signs of a heist's difficulty, and what tells of its course.</returns>
    private static (SceneObject Difficulty, PvEMatchSummaryPresenter Facts) Place(
        SceneObject place,
        MatchSummaryPresenter presenter
    )
    {
        // The layers are made from back to front: the plan, the night tint, the shade that rises
        // from below, then the words.
        var plan = place.Cover(corners: new(20, 4, 4, 4));

        // The upper part of a house is cut off, since signs hang there. Where only a strip of it fits, people have heads.
        (plan.RectTransform.Pivot, plan.Transform.LocalScale) = (new(0.5f, 0.45f), new(1.1f));
        // Starts hidden and goes to the heist presenter as its defeat shade. It is made before the
        // shade and the words, so that it tints the plan and not the writing.
        var night = place.Plate("Night", Plates.Rounded, Color.Hex(0x12060A, 0.45f)).Covering(2).SceneObject.Inactive();
        place
            .Plate("Shade", Plates.FadeUp, UiColors.Night.WithAlpha(0.95f))
            .Spanning(Anchor.BottomLeft, new Vector2(1, 0.75f), 2);
        // The column hangs at the lower left, so the outcome, the reason and the facts stack above
        // that corner with the facts lowest.
        var words = place.Column(0).Covering(new Insets(36, 16)).Aligned(Anchor.BottomLeft);
        presenter._matchOutcomePresenter = Outcome(words.Row().Tall(120));
        // Made here to get its place between outcome and facts, but hidden and without a key until
        // the heist presenter, which gets it as _reasonText, has something to tell.
        var reason = words.Label(default, TextStyle.Lead).Inactive();
        var facts = words.Row(14).Named("Facts").Tall(36);
        var caption = TextStyle.Caption with { Size = 22 };
        facts.Icon(Icons.Pin, 26, UiColors.Gold);
        var house = facts.Label(default, caption with { Color = UiColors.Gold });
        facts.Divider();
        var contract = facts.Label(default, caption with { Color = UiColors.Text });
        // Left empty for now to hold its place between the contract and the next divider. The
        // skulls are put in when the config presenter is made.
        var pips = facts.Row(4).Named("Difficulty");
        facts.Divider();
        facts.Icon(Icons.Clock, 24, UiColors.Muted);
        // An object initialiser runs before Add is called, so the duration text is created now and
        // lands directly after the clock. Moving the icon below this statement would swap the two.
        presenter._pveMatchSummaryPresenter = facts.Add(
            new PvEMatchSummaryPresenter
            {
                _durationText = facts.Words("", TextStyle.Number),
                _reasonText = reason,
                _defeatShade = night,
            }
        );
        presenter._staticLevelConfigSelector = place.Add<StaticLevelConfigSelector>();
        // The spread runs through the range once, and each step adds an icon, so the row gets
        // exactly five skulls and the list holds them in the order of the row.
        presenter._matchConfigPresenter = place.Add(
            new MatchConfigPresenter
            {
                _mapName = house,
                _titleText = contract,
                _mapImage = plan,
                _difficultyPips =
                [
                    .. Enumerable.Range(0, 5).Select(_ => pips.Icon(Icons.Skull, 22, UiColors.Gold).SceneObject),
                ],
            }
        );
        // The pips are returned so that Build can list them under heists only, and the presenter
        // so that it can receive the rows of the gains sheet.
        return (pips, presenter._pveMatchSummaryPresenter);
    }

    /// <summary>What has come besides the crew's pay.</summary>
    private static (SceneObject Row, LocaliseText Amount) Gain(SceneObject sheet, string key, Sprite icon, Color color)
    {
        // The key serves as both the row's name and its label. The row is returned beside the
        // amount, so that the presenter holds the whole line and not just its number.
        var row = sheet.Row(Space.Tight).Named(key).Tall(34);
        row.Icon(icon, 24, color);
        row.Label(key, TextStyle.Small with { Size = 22 }).Grow();
        row.Words("+", TextStyle.Number with { Color = UiColors.Faint });
        return (row, row.Label(default, TextStyle.Number));
    }

    private static MatchOutcomePresenter Outcome(SceneObject row)
    {
        // All three words are built into one row and filed under their outcome, so only one of
        // them should be active at a time.
        return row.Add(
            new MatchOutcomePresenter
            {
                _stateParents = new()
                {
                    [MatchOutcome.Victory] = Word("MATCH_RESULT_VICTORY", UiColors.Text, UiColors.Accent),
                    [MatchOutcome.Defeat] = Word("MATCH_RESULT_DEFEAT", UiColors.Danger, UiColors.Danger),
                    [MatchOutcome.Tie] = Word("MATCH_RESULT_TIE", UiColors.Muted, UiColors.Muted),
                },
            }
        );

        SceneObject Word(string key, Color color, Color light)
        {
            var place = row.Row(0).Named(key);
            // Negative insets let the glow spill past the word: 36 to the left, 120 above, 420 to
            // the right and 40 below. It is made before the label so that it lies behind it.
            place.Plate("Light", Plates.Halo, light.WithAlpha(0.28f)).Covering(new Insets(-36, -120, -420, -40));
            place.Label(key, TextStyle.Poster with { Size = 112 }).Colored(color);
            return place;
        }
    }

    private static HeistPayoutPresenter Bill(SceneObject bill, SceneObject total)
    {
        bill.Section("SUMMARY_PAY");
        // Initialisers run in the order they are written, so these assignments also set the order
        // of the rows: three gains, then two costs. Reordering them reorders the bill.
        var presenter = bill.Add(
            new HeistPayoutPresenter
            {
                _contractPayoutText = Item("SUMMARY_CONTRACT", "+"),
                _bonusPayoutText = Item("SUMMARY_BONUS_LOOT", "+"),
                _stealthBonusText = Item("SUMMARY_STEALTH_BONUS", "+"),
                _contractCostText = Item("SUMMARY_CONTRACT_COST", "−"),
                _cleaningCostText = Item("SUMMARY_CLEANING", "−"),
                _vornakTextPositiveProfitColor = UiColors.Good,
                _vornakTextNegativeProfitColor = UiColors.Danger,
            }
        );
        bill.Divider();
        total.Icon(Icons.Cash, 52, UiColors.Good).OnlyLarge();
        total.Label("SUMMARY_YOUR_CUT", TextStyle.Lead.OnTile with { Color = UiColors.Muted }).Grow();
        // Set after the initialiser because it must come last in the total row, after the icon and
        // the caption that grows to push it right. Tabular digits keep its width steady while
        // figures change.
        presenter._vornakText = total.Label(default, TextStyle.Title with { Size = 72, IsTabular = true });
        return presenter;

        // The sign is a fixed label beside the amount, so an amount written with a sign of its own
        // would show two.
        LocaliseText Item(string key, string sign)
        {
            var row = bill.Row(Space.Tight).Tall(30);
            row.Label(key, TextStyle.Small with { Size = 22 }).Grow();
            row.Words(sign, TextStyle.Number with { Color = UiColors.Faint });
            return row.Label(default, TextStyle.Number);
        }
    }

    private static PvPMatchSummaryPresenter Score(SceneObject row)
    {
        // Built ahead of the divider, while the rivals' side is built inside the initialiser after
        // it. This gives the order ours, divider, rivals.
        var ours = Side("SUMMARY_YOUR_CREW", UiColors.Info);
        row.Divider().Tall(110);
        return row.Add(
            new PvPMatchSummaryPresenter
            {
                _yourTeamScoreText = ours,
                _enemyTeamScoreText = Side("SUMMARY_RIVALS", UiColors.Danger),
            }
        );

        Text Side(string key, Color color)
        {
            var column = row.Column(0).Grow();
            column.Label(key, TextStyle.Caption).Aligned(Anchor.Center);
            return column.Words("", TextStyle.Poster with { Size = 76 }).Colored(color).Aligned(Anchor.Center);
        }
    }

    private static MatchSafeRewardPresenter Safe(SceneObject place)
    {
        // Two cards of the same make: one for a safe won in a heist, one for the trophies of team
        // modes. They differ in the captions added below.
        var (won, trophies) = (Reward(), Reward());
        won.Panel.Label("SUMMARY_SAFE_GRANTED", TextStyle.Small with { Size = 21 }).Aligned(Anchor.Center);
        // Sits on the trophies' own instance, and swaps two captions in that card according to
        // whether there are enough uses to open it. Both captions start hidden.
        trophies.Safe.SceneObject.Add(
            new MinimumUsesToOpenStatePresenter
            {
                _canOpenParent = Trophies("SUMMARY_TROPHIES_FULL"),
                _canNotOpenParent = Trophies("SUMMARY_TROPHIES"),
            }
        );
        // Each state has one card, and all five cover the same place, so they would lie over one
        // another if more than one were active. A new state needs a card here too.
        var states = new MatchSafeRewardStatePresenter
        {
            _stateParents = new()
            {
                [SafeState.NoSafeReward] = Note("SUMMARY_NO_SAFE", UiColors.Faint),
                [SafeState.PvESafeGranted] = won.Panel,
                [SafeState.PvESlotsFull] = Note("SUMMARY_SAFES_FULL", UiColors.Muted),
                [SafeState.PvPSafeGranted] = trophies.Panel,
                [SafeState.PvPSlotsFull] = Note("SUMMARY_TROPHIES_FULL", UiColors.Gold),
            },
        };
        return place.Add(
            new MatchSafeRewardPresenter
            {
                _matchSafeRewardStatePresenter = place.Add(states),
                _pveSafeInstancePresenter = won.Safe,
                _pvpSafeInstancePresenter = trophies.Safe,
            }
        );

        SceneObject Trophies(string key) =>
            trophies.Panel.Label(key, TextStyle.Small with { Size = 21 }).Aligned(Anchor.Center).SceneObject.Inactive();

        (SceneObject Panel, InventoryInstancePresenter Safe) Reward()
        {
            var panel = Card(UiColors.Gold);
            // What depends on the bound item goes into this inner column, together with its
            // presenter. Captions are added to the panel later and so come below it.
            var safe = panel.Column(6).Named("Instance").GrowTall();
            safe.AddRect("Art").GrowTall().ItemPicture();
            safe.Label(default, TextStyle.Subheading).Aligned(Anchor.Center).SceneObject.Add<ItemNamePresenter>();
            safe.Shares();
            safe.Add<ComponentCollectionPresenter>();
            return (panel, safe.Add<InventoryInstancePresenter>());
        }

        SceneObject Note(string key, Color color)
        {
            var panel = Card(color);
            panel.Picture(Icons.Safe, color.WithAlpha(0.6f));
            panel.Label(key, TextStyle.Small with { Size = 21 }).Aligned(Anchor.Center);
            return panel;
        }

        SceneObject Card(Color light)
        {
            // The card's image sits on the panel itself and the light is its first child, so that
            // contents added by callers lie over both.
            var panel = place.Column(8).Padded(new Insets(20, 16)).Covering(new Insets(0, 10));
            panel.Add(new Image { Sprite = Plates.Card });
            panel.Plate("Light", Plates.FadeUp, light.WithAlpha(0.16f)).Covering(2);
            return panel;
        }
    }
}
