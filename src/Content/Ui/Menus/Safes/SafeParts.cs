/*
 * Supplies the templates and building blocks that the safe screens share. The Entry properties
 * each describe a template: a list slot, a free place, a line of odds, a reward card and the hoard
 * inside a safe. They are built loose, outside any screen, and the presenters receive them through
 * Value. The extension methods instead build straight into the object they are called on, such as
 * the light, the 3D stage, the clock or the row of shares. Most parts that depend on a state start
 * hidden, and a presenter given references to them decides what shows.
 */
using Content.Abilities;
using Content.Baking;
using Content.Props;
using Content.Stats;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>What the screens of the safes are made of.</summary>
[Package("MainMenus")]
internal static class SafeParts
{
    /// <summary>
    /// Shared by Slot and FreeSlot, so free places are as high as filled ones in the list.
    /// </summary>
    private const float SlotHeight = 112;
    /// <summary>
    /// With a padding of 16 on either side, 204 is left for what stands on the card.
    /// </summary>
    private const float CardWidth = 236;

    /// <summary>A safe in the list: its picture, its name, and how its drill or its shares get on.</summary>
    public static Entry<InventoryInstancePresenter> Slot { get; } =
        new(() =>
        {
            var card = Containers.Loose().Card("SafeSlot").SceneObject.Tall(SlotHeight).Padded(new Insets(14, 10));
            var row = card.Row(14).GrowTall();
            row.AddRect("Picture").Sized(84, 84).ItemPicture();
            var words = row.Column(6).Grow();
            words.Label(default, TextStyle.Lead.OnTile with { Size = 21 }).SceneObject.Add<ItemNamePresenter>();
            // This row, the drilling row and the open row are alternatives, switched by
            // DrillableStatePresenter below.
            var ready = words.Row(8).Named("ReadyToDrill");
            ready.Icon(Icons.Drill, 18, UiColors.Muted);
            ready
                .Words("", TextStyle.Small with { Size = 18 })
                .SceneObject.Add(
                    new TimeToDrillPresenter { _displayStyle = HumanReadableTimeSpan.DisplayStyle.ShowLargest }
                );
            var drilling = words.Row(12).Named("Drilling");
            // The bar is made before the clock, which is created in the initialiser below, so it
            // stands to the left and takes the spare width.
            var bar = drilling.Bar(height: 5).Grow();
            drilling.Add(
                new DrillableCountdownPresenter { _countdownDateTimePresenter = Clock(drilling, 18), _done = bar }
            );
            // All three rows start hidden, so a slot shows no drill state until the presenter
            // picks one. The open row is created in the initialiser, which puts it after the
            // others and before the shares.
            words.Add(
                new DrillableStatePresenter
                {
                    _readyToDrillParent = ready.Inactive(),
                    _drillingParent = drilling.Inactive(),
                    _openParent = Ready(words).Inactive(),
                }
            );
            words.Shares();
            // The outline covers the card and starts hidden; the presenter holds it as the
            // highlight of the chosen safe.
            card.Add(
                new InventoryInstanceViewStatePresenter
                {
                    _highlight = card.Plate("Chosen", Plates.Outline, UiColors.Accent)
                        .Covering()
                        .Inactive()
                        .SceneObject,
                }
            );
            card.Add<SetViewedInventoryInstancePresenter>();
            card.Add<ComponentCollectionPresenter>();
            card.Add<SmartInjectionRoot>();
            // The presenter goes on the card, next to the components added above, and Detached
            // releases the finished card from its loose container for use as a template.
            return card.Add(new InventoryInstancePresenter { _notificationPipPresenter = card.NewMark() }).Detached();
        });

    /// <summary>
    /// The place shown where no safe lies. It has no item to present, so the template is a bare
    /// Transform.
    /// </summary>
    public static Entry<Transform> FreeSlot { get; } =
        new(() =>
        {
            var free = Containers.Loose().Tile("FreeSlot").Tall(SlotHeight).Aligned(Anchor.Center);
            free.Label("SAFE_SLOT_FREE", TextStyle.Small with { Color = UiColors.Faint }).Aligned(Anchor.Center);
            free.Add<SmartInjectionRoot>();
            return free.Transform.Detached();
        });

    /// <summary>
    /// One line of the odds: a coloured mark, an amount and the name of a rarity. The order of the
    /// fields in the initialiser is the order in the row, since each part is created as its field
    /// is set.
    /// </summary>
    public static Entry<DropTableInfoPresenter> Odds { get; } =
        new(() =>
        {
            var row = Containers.Loose().Row(12).Named("Odds");
            row.Add<SmartInjectionRoot>();
            return row.Add(
                    new DropTableInfoPresenter
                    {
                        _mark = row.Plate("Mark", Plates.Pill).Sized(6, 28),
                        _rarityAmount = row.Label(default, TextStyle.Number).Wide(52),
                        _rarityType = row.Label(default, TextStyle.Lead with { Size = 21 }).Grow(),
                    }
                )
                .Detached();
        });

    /// <summary>A card from a safe. The cards of a row lie face down until they are turned.</summary>
    public static Entry<SafeRewardPresenter> Card { get; } =
        new(() =>
        {
            // Place keeps the card's footprint in the row, while body inside it is what the
            // presenter gets as _card. Turning or moving the body thus leaves the neighbours where
            // they are.
            var place = Containers.Loose().AddRect("Card").Sized(CardWidth, 340);
            var body = place.AddRect("Body").Covering();
            // The negative margin lets the glow reach 70 past every edge, so it measures 376 by
            // 480 around a card of 236 by 340.
            var glow = body.Plate("Glow", Plates.Halo).Covering(-70);
            var item = body.Column(6).Named("Item").Padded(new Insets(16, 12, 16, 16)).Covering();
            item.Add(new Image { Sprite = Plates.Dialog });
            var wash = item.Plate("Wash", Plates.FadeUp).Covering(2);
            var edge = item.Plate("Edge", Plates.GlowingLine)
                .Spanning(Anchor.BottomLeft, Anchor.BottomRight, new Insets(2, -4, 24, 0));
            var head = item.Row().Named("Head");
            var amount = head.Words("", TextStyle.Heading with { Size = 36 }).Grow();
            var chip = head.Chip(default, UiColors.Common);
            item.AddRect("Art").GrowTall().ItemPicture();
            var name = item.Label(default, TextStyle.Subheading.OnTile).SceneObject;
            name.Add<ItemNamePresenter>();
            var levels = item.Row(10).Tall(26);
            levels.Levels();
            item.Add(
                new InventoryRarityPresenter
                {
                    _wash = wash,
                    _edge = edge,
                    _chip = chip,
                }
            );
            item.Add<ComponentCollectionPresenter>();
            // Added after the item and covering the body, so it hides the face until the presenter
            // takes it away.
            var back = body.Plate("Back", Plates.Dialog).Covering().SceneObject;
            back.Icon(Icons.Emblem, 92, UiColors.Gold.WithAlpha(0.7f)).Pinned(Anchor.Center, 92, 92);
            place.Add<SmartInjectionRoot>();
            // The reward presenter sits on the outer place, whereas the item presenter is added to
            // the face, beside the components that show the item. _words groups the parts with
            // text, so they can be handled apart from the picture.
            return place
                .Add(
                    new SafeRewardPresenter
                    {
                        _itemPresenter = item.Add<InventoryInstancePresenter>(),
                        _itemAmountText = amount,
                        _words = [head, name, levels],
                        _card = body.RectTransform,
                        _cardBack = back,
                        _glow = glow,
                    }
                )
                .Detached();
        });

    /// <summary>The words beside a card from a safe.</summary>
    public static SafeRewardDetailPresenter CardDetail(this SceneObject column)
    {
        // The chip gets a row of its own, so it keeps its natural width and is not stretched
        // across the column.
        var chip = column.Row().Chip(default, UiColors.Common);
        column
            .Label(default, TextStyle.Title.OnTile with { Size = 48, SmallestShare = 0.55f })
            .SceneObject.Add<ItemNamePresenter>();
        var amount = column.Words("", TextStyle.Number with { Size = 40, Color = UiColors.Gold });
        column.Row(10).Tall(26).Levels();
        var spare = column.Label("SAFE_SPARE_COPIES", TextStyle.Small with { Wraps = true, Color = UiColors.Gold });
        // Only the chip is set here; a card also sets the wash and the edge.
        // InventoryRarityPresenter must therefore go on working with those two unset.
        column.Add(new InventoryRarityPresenter { _chip = chip });
        column.Add<ComponentCollectionPresenter>();
        return column.Add(
            new SafeRewardDetailPresenter
            {
                _itemPresenter = column.Add<InventoryInstancePresenter>(),
                _itemAmountText = amount,
                _spareCopies = spare.SceneObject,
            }
        );
    }

    /// <summary>What every safe shows as its door swings, whatever lies on its cards.</summary>
    private static readonly (string Id, Vector3 Place, float Turn)[] Gear =
    [
        ("PlateSatchel", new(0, 0.17f, 0), 0),
        ("MedicSatchel", new(-0.05f, 0.69f, 0), 15),
        ("ShrapnelTin", new(0.15f, 0.69f, -0.05f), 40),
    ];

    /// <summary>
    /// The contents shown behind the door, built from Gear with a small warm lamp. Gear is declared
    /// above, and static initialisers run in the order of the text, so it is filled before this
    /// entry is made.
    /// </summary>
    private static Entry<SceneObject> Hoard { get; } =
        new(() =>
        {
            var root = new SceneObject("Hoard");
            foreach (var (id, place, turn) in Gear)
            {
                // Turn is an angle in degrees about the vertical axis, so the pieces stay upright;
                // the tin, for one, is turned by 40.
                root.AddChild(Gadgets.Build(id)).Transform.LocalPose = new(place, Quaternion.Euler(0, turn));
            }

            // Hangs in front of the gear at a height of 0.62. The farthest piece, the satchel at
            // 0.17, is about 0.54 away, well within the range of 1.2.
            var lamp = root.AddChild("Lamp");
            lamp.Transform.LocalPosition = new(0, 0.62f, -0.3f);
            lamp.Add(
                new Light
                {
                    Color = Color.Hex(0xFFD48A),
                    Intensity = 0.08f,
                    Range = 1.2f,
                    IsImportant = true,
                }
            );
            return root;
        });

    /// <summary>Rays of light that fade out towards their ends, lit while a safe is open.</summary>
    private static VectorSprite Rays { get; } =
        new()
        {
            Name = "Rays",
            Grid = new(100, 100),
            Paths = [.. Enumerable.Range(1, 8).Select(step => Ring(50f * step / 8))],
        };

    /// <summary>The light that falls out of an open safe, behind it.</summary>
    public static CanvasGroup Shine(this SceneObject parent)
    {
        // Starts with an alpha of 0 and returns the group, so the caller decides when the light
        // comes up: the reward screen through a fade track, the opening screen through the 3D
        // manager.
        var root = parent.AddRect("Shine").Covering();
        // The grid of 100 is drawn at 2200, so one grid unit is 22 wide and the longest rays reach
        // 1100 from the centre.
        root.Plate("Rays", Rays, UiColors.Gold).Pinned(Anchor.Center, 2200, 2200);
        root.Plate("Halo", Plates.Halo, UiColors.Gold.WithAlpha(0.42f)).Pinned(Anchor.Center, 1500, 1100);
        return root.Add(new CanvasGroup { Alpha = 0 });
    }

    /// <summary>
    /// Draws 22 wedges from the centre of the grid out to the given length as one faint path. Rays
    /// stacks eight of them, 6.25 to 50 long: all eight overlap near the centre and one remains
    /// beyond 43.75, which gives the fade without a gradient.
    /// </summary>
    private static VectorPath Ring(float length)
    {
        const int Count = 22;
        // The 22 wedges are joined into one path string, so they share a single colour. Raising
        // the opacity brightens the centre most, where the layers add up.
        return new(string.Concat(Enumerable.Range(0, Count).Select(Ray))) { Color = Color.White.WithAlpha(0.022f) };

        string Ray(int index)
        {
            // On both sides of the horizontal, where an edge would cut the screen in half.
            var (from, to) = (Edge(index - 0.225f), Edge(index + 0.225f));
            // For index 0 and a length of 50 this gives M50 50L99.90 46.79L99.90 53.21z. The
            // invariant culture matters: a decimal comma would corrupt the path.
            return FormattableString.Invariant($"M50 50L{from.X:F2} {from.Y:F2}L{to.X:F2} {to.Y:F2}z");
        }

        // Turns a position counted in wedges into a point on the circle around (50, 50). A wedge
        // reaches 0.225 to either side, so it fills 45 percent of its 16.4 degrees and leaves the
        // rest as a gap.
        Vector2 Edge(float index) =>
            new Vector2(50)
            + length * new Vector2(MathF.Cos(index * MathF.Tau / Count), MathF.Sin(index * MathF.Tau / Count));
    }

    /// <summary>A safe in three dimensions over its parent.</summary>
    public static Safe3DManager SafeStage(this SceneObject parent, float turn)
    {
        // The preview is both the picture on the screen and the target the manager renders to, so
        // the manager is added to the same object.
        var preview = parent.Preview(turn).Covering();
        return preview.SceneObject.Add(
            new Safe3DManager
            {
                _renderToTexture = preview,
                _safeTemplates = SafeLooks.Templates,
                _hoardTemplate = Hoard.Value,
                _drillTemplate = Devices.Drill.Value,
                _drillPose = new Pose(new Vector3(0.02f, 0.7f, -0.36f)),
            }
        );
    }

    /// <summary>Hangs below a tab while a drill runs, and says how long it still takes.</summary>
    public static NextDrillPresenter NextDrill(this SceneObject tab)
    {
        var row = tab.Row(6).Named("NextDrill").Pinned(Anchor.BottomLeft, x: 20, y: -27).Inactive();
        row.Icon(Icons.Drill, 20, UiColors.Accent);
        // The presenter goes on the tab and not on the row, because the row is hidden at first and
        // is what the presenter switches.
        return tab.Add(new NextDrillPresenter { _drillingParent = row, _countdownDateTimePresenter = Clock(row, 20) });
    }

    /// <summary>Counts down beside what it belongs to.</summary>
    public static CountdownDateTimePresenter Clock(SceneObject row, float size)
    {
        // The text is empty until the presenter writes the time. Once the countdown ends, the Zero
        // style applies.
        var time = row.Words("", TextStyle.Number with { Size = size });
        return time.SceneObject.Add(
            new CountdownDateTimePresenter
            {
                _countdownFinishedStyle = CountdownDateTimePresenter.CountdownFinishedStyle.Zero,
            }
        );
    }

    /// <summary>
    /// Returns the row visible; the slot template hides it when it hands it to the state presenter.
    /// </summary>
    private static SceneObject Ready(SceneObject words)
    {
        var row = words.Row(8).Named("Open");
        row.Icon(Icons.Unlocked, 18, UiColors.Good);
        row.Label("SAFE_READY", TextStyle.Small with { Size = 18, Color = UiColors.Good });
        return row;
    }

    /// <summary>How many trophies a safe that asks for them has.</summary>
    public static void Shares(this SceneObject words)
    {
        // Hidden from the start, so a safe that needs no shares shows no empty bar. The presenter
        // sits on the parent column and holds the row as _parent.
        var shares = words.Row(12).Named("Shares").Inactive();
        var bar = shares.Bar(color: UiColors.Gold, height: 5).Grow();
        words.Add(
            new MinimumUsesToOpenCountPresenter
            {
                _parent = shares,
                _slider = bar,
                _text = shares.Label(default, TextStyle.Small with { Size = 18, Color = UiColors.Gold }),
            }
        );
    }
}
