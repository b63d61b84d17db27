/*
 * Builds the skill screen in three parts: the heister with points and reset on the left, the tree
 * in the middle and the chosen skill's detail on the right. Build gathers the references that
 * Heister, Branch, Card and Detail return and gives them to one SkillTreePresenter on the view,
 * while each card and the detail have a presenter of their own. Nothing here knows a skill; texts,
 * pictures and costs are left empty for the presenters.
 */
using Content.Baking;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>The skill tree of the heister in view: a point for each level, spent from top to bottom.</summary>
[Package("MainMenus")]
internal static class SkillsScreen
{
    /// <summary>
    /// With Tiers this fixes the tree at 3 times 4, so 12 cards, and the presenter gets that many
    /// buttons.
    /// </summary>
    private const int Branches = 3;
    private const int Tiers = 4;

    public static Entry<UiView> Screen { get; } = MenuGraph.Screen("Skills", MenuBackgrounds.Showroom, Build);

    private static void Build(UiView view)
    {
        var hub = view.Body!.SceneObject.Hub();
        var columns = hub.Body.Columns(Space.Wide);
        var (points, reset, locked) = Heister(columns.Column(Space.Near).Wide(300, small: 220));
        var tree = columns.Row(Space.Apart).Named("Tree").Grow();
        tree.Require<RowLayout>().Heights = ChildSizing.Expanded;
        tree.Add<EvenTexts>();
        // ToArray matters: the result is read twice below, for titles and for cards, and a lazy
        // sequence would build each branch a second time.
        var branches = Enumerable.Range(0, Branches).Select(_ => Branch(tree)).ToArray();
        // The cards are flattened branch by branch and from top to bottom, so a card's index is
        // its branch times 4 plus its tier: branch 1, tier 2 is at index 6.
        view.SceneObject.Add(
            new SkillTreePresenter
            {
                _branchTitles = [.. branches.Select(branch => branch.Title)],
                _skillButtons = [.. branches.SelectMany(branch => branch.Cards)],
                _detail = Detail(columns.Sheet(width: 430, small: 360)),
                _remainingSkillPoints = points,
                _resetSkillPointsButton = reset,
                _lockedImage = locked,
            }
        );
        view.SceneObject.Add<CurrentlyViewedCharacterInstanceBinder>();
        view.SceneObject.Add<SkillPointsSeen>();
        hub.Hints.BackHint().LeadingBack();
    }

    private static (LocaliseText Points, AsyncButton Reset, SceneObject Locked) Heister(SceneObject left)
    {
        var name = left.Label(default, TextStyle.Title);
        name.SceneObject.Add<ItemNamePresenter>();
        left.AddRect("Figure").GrowTall().Loadout().Covering().SceneObject.Add<ViewedCharacterLoadoutBinder>();
        left.Add<InventoryInstancePresenter>();
        var locked = left.Row(Space.Tight).Named("Locked");
        locked.Icon(Icons.Lock, 22, UiColors.Faint);
        locked.Label("GEAR_SOURCES", TextStyle.Small).Grow();
        var points = left.Label(default, TextStyle.Heading with { Color = UiColors.Accent, Wraps = true });
        left.Label("SKILLS_NOTE", TextStyle.Small with { Wraps = true });
        // The button is only added here, after the note, and so stands at the foot of the column.
        return (points, left.AsyncAction("SKILLS_RESET", Icons.Refresh), locked);
    }

    private static (LocaliseText Title, SkillButtonPresenter[] Cards) Branch(SceneObject tree)
    {
        var column = tree.Column(0).Named("Branch").Grow();
        var title = column.Label(default, TextStyle.Subheading).Aligned(Anchor.Center).Tall(48);
        return (title, [.. Enumerable.Range(0, Tiers).Select(tier => Card(column, tier))]);
    }

    /// <summary>
    /// Adds one card and, above each but the first of a branch, the short way that leads to it. For
    /// tier 0 both way and asked stay null, so four tiers have three ways between them.
    /// </summary>
    private static SkillButtonPresenter Card(SceneObject column, int tier)
    {
        SceneObject? way = null;
        LocaliseText? asked = null;
        if (tier > 0)
        {
            var gap = column.AddRect("Way").Tall(24);
            gap.Plate("Line", null, UiColors.Line).Pinned(Anchor.Center, 3, 24);
            // Lies exactly over the dull line. Only this one goes to the presenter, so hiding it
            // brings the dull line back.
            way = gap.Plate("Lit", null, UiColors.Accent).Pinned(Anchor.Center, 3, 24).SceneObject;
            // Keeps to the left half of the gap, clear of the line that runs down its middle.
            asked = gap.Label(default, TextStyle.Small with { Size = 15, Color = UiColors.Faint })
                .Aligned(Anchor.Left)
                .Spanning(Anchor.BottomLeft, new(0.5f, 1), new Insets(4, 0, 12, 0));
        }

        var button = column.Card("Skill");
        var card = button.SceneObject.GrowTall().Padded(new Insets(12, 10));
        var row = card.Row(12).GrowTall();
        var icon = row.Icon(null, 42).Wide(42, small: 26);
        var words = row.Column(4).Grow();
        var name = words.Label(default, TextStyle.Lead.OnTile with { Size = 22 }).Evenly();
        var description = words.Label(default, TextStyle.Small with { Size = 17, Wraps = true }).OnlyLarge();
        var cost = row.Words("", TextStyle.Number with { Color = UiColors.Faint });
        // Each of these states has an object. Unlocked gets an empty rect, since an open skill
        // that is not yet taken shows the bare card.
        var status = new SkillStatusPresenter
        {
            _stateParents = new()
            {
                [SkillStatus.Locked] = Mark(card, null, UiColors.Night.WithAlpha(0.6f), Icons.Lock, UiColors.Faint),
                [SkillStatus.Unlocked] = card.AddRect("Open").Covering(),
                [SkillStatus.Selected] = Mark(card, UiColors.Accent, UiColors.Accent.WithAlpha(0.16f), Icons.Check),
                [SkillStatus.Aced] = Mark(card, UiColors.Gold, UiColors.Gold.WithAlpha(0.18f), Icons.Star),
            },
        };
        return card.Add(
            new SkillButtonPresenter
            {
                _name = name,
                _description = description,
                _image = icon,
                _cost = cost,
                _way = way,
                _tierCost = asked,
                _skillStatusPresenter = card.Add(status),
            }
        );
    }

    /// <summary>Lies below what a card says: a veil, a rim and a sign in the corner.</summary>
    private static SceneObject Mark(SceneObject card, Color? rim, Color veil, Sprite sign, Color? color = null)
    {
        var mark = card.Plate("Status", Plates.Rounded, veil).Covering().SceneObject;
        // The words are already on the card when the marks are made, so without this the veil
        // would be drawn over them.
        mark.SiblingIndex = 0;
        // Locked passes no rim and gets a clear outline, and therefore names the colour of its
        // sign itself. Selected passes only a rim, and its sign takes the same accent colour.
        mark.Plate("Rim", Plates.Outline, rim ?? Color.Clear).Covering();
        mark.Icon(sign, 20, color ?? rim).Pinned(Anchor.TopRight, 20, 20, -12, -12);
        return mark;
    }

    private static SkillDetailPresenter Detail(SheetFrame sheet)
    {
        var locked = sheet.Buttons.Row(12).Named("Locked");
        locked.Icon(Icons.Lock, 26, UiColors.Faint);
        locked.Label("SKILL_LOCKED", TextStyle.Body with { Size = 20 }).Grow();
        // Initialisers run as written, so their order is the layout: picture, name and description
        // in the middle, then learn, ace and revert below the locked row that was added before
        // them.
        return sheet.Middle.Add(
            new SkillDetailPresenter
            {
                _image = sheet.Middle.Row().Aligned(Anchor.Center).Icon(null, 96, UiColors.Accent),
                _name = sheet.Middle.Label(default, TextStyle.Title with { Size = 52 }),
                _description = sheet.Middle.Label(default, TextStyle.Body with { Color = UiColors.Text }),
                _locked = locked,
                _learn = sheet
                    .Buttons.AsyncAction("GEAR_EQUIP_BUTTON", Icons.Check, isPrimary: true)
                    .Tall(76)
                    .Default(),
                _ace = sheet.Buttons.AsyncAction("GEAR_EQUIP_BUTTON", Icons.Star),
                _revert = sheet.Buttons.AsyncAction("SKILL_REVERT", Icons.Refresh),
            }
        );
    }
}
