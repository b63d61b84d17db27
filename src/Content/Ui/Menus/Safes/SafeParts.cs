using Content.Baking;
using Content.Props;
using Content.Stats;
using Engine.Injection;
using Engine.Mathematics;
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
    private const float SlotHeight = 112;
    private const float CardWidth = 236;

    /// <summary>A safe in the list: its picture, its name, and how its drill or its shares get on.</summary>
    public static Entry<InventoryInstancePresenter> Slot { get; } =
        new(() =>
        {
            var card = Containers.Loose().Card("SafeSlot").SceneObject.Tall(SlotHeight).Padded(new Insets(14, 10));
            var row = card.Row(14).GrowTall();
            row.AddRect("Picture").Sized(84, 84).ItemPicture();
            var words = row.Column(6).Grow();
            words.Label(default, TextStyle.Lead with { Size = 21 }).SceneObject.Add<ItemNamePresenter>();
            var ready = words.Row(8).Named("ReadyToDrill");
            ready.Icon(Icons.Drill, 18, UiColors.Muted);
            ready
                .Words("", TextStyle.Small with { Size = 18 })
                .SceneObject.Add(
                    new TimeToDrillPresenter { _displayStyle = HumanReadableTimeSpan.DisplayStyle.ShowLargest }
                );
            var drilling = words.Row(12).Named("Drilling");
            var bar = drilling.Bar(height: 5).Grow();
            drilling.Add(
                new DrillableCountdownPresenter { _countdownDateTimePresenter = Clock(drilling, 18), _done = bar }
            );
            words.Add(
                new DrillableStatePresenter
                {
                    _readyToDrillParent = ready.Inactive(),
                    _drillingParent = drilling.Inactive(),
                    _openParent = Ready(words).Inactive(),
                }
            );
            words.Shares();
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
            return card.Add(
                    new InventoryInstancePresenter { _notificationPipPresenter = card.Pips(hasUpgrades: false) }
                )
                .Detached();
        });

    public static Entry<Transform> FreeSlot { get; } =
        new(() =>
        {
            var free = Containers.Loose().Tile("FreeSlot").Tall(SlotHeight).Aligned(Anchor.Center);
            free.Label("SAFE_SLOT_FREE", TextStyle.Small with { Color = UiColors.Faint }).Aligned(Anchor.Center);
            free.Add<SmartInjectionRoot>();
            return free.Transform.Detached();
        });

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
            var place = Containers.Loose().AddRect("Card").Sized(CardWidth, 340);
            var body = place.AddRect("Body").Covering();
            var glow = body.Plate("Glow", Plates.Halo).Covering(-70);
            var item = body.Column(6).Named("Item").Padded(new Insets(16, 12, 16, 16)).Covering();
            item.Add(new Image { Sprite = Plates.Dialog });
            var wash = item.Plate("Wash", Plates.FadeUp).Covering(2);
            var edge = item.Plate("Edge", Plates.GlowingLine)
                .Spanning(Anchor.BottomLeft, Anchor.BottomRight, new Insets(2, -4, 24, 0));
            var amount = item.Words("", TextStyle.Heading with { Size = 36 });
            item.AddRect("Art").GrowTall().ItemPicture();
            item.Label(default, TextStyle.Subheading.OnTile).SceneObject.Add<ItemNamePresenter>();
            item.Row(10).Tall(26).Levels();
            item.Add(new InventoryRarityPresenter { _wash = wash, _edge = edge });
            item.Add<ComponentCollectionPresenter>();
            var back = body.Plate("Back", Plates.Dialog).Covering().SceneObject;
            back.Icon(Icons.Emblem, 92, UiColors.Gold.WithAlpha(0.7f)).Pinned(Anchor.Center, 92, 92);
            place.Add<SmartInjectionRoot>();
            return place
                .Add(
                    new SafeRewardPresenter
                    {
                        _itemPresenter = item.Add<InventoryInstancePresenter>(),
                        _itemAmountText = amount,
                        _card = body.Transform,
                        _cardBack = back,
                        _glow = glow,
                    }
                )
                .Detached();
        });

    /// <summary>A safe in three dimensions over its parent.</summary>
    public static Safe3DManager SafeStage(this SceneObject parent, float turn)
    {
        var preview = parent.Preview(turn).Covering();
        return preview.SceneObject.Add(
            new Safe3DManager
            {
                _renderToTexture = preview,
                _safeTemplates = SafeLooks.Templates,
                _drillTemplate = Devices.Drill.Value,
                _drillPose = new Pose(new Vector3(0.02f, 0.7f, -0.36f)),
            }
        );
    }

    /// <summary>Counts down beside what it belongs to.</summary>
    public static CountdownDateTimePresenter Clock(SceneObject row, float size)
    {
        var time = row.Words("", TextStyle.Number with { Size = size });
        return time.SceneObject.Add(
            new CountdownDateTimePresenter
            {
                _countdownFinishedStyle = CountdownDateTimePresenter.CountdownFinishedStyle.Zero,
            }
        );
    }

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
