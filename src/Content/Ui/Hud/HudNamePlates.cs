using Content.Baking;
using Content.Stats;
using Engine.Mathematics;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Inventory;

namespace Content.Ui;

/// <summary>What tells a team mate from a rival.</summary>
[Package("Match")]
internal static class HudNamePlates
{
    private static readonly Shape Ring = new()
    {
        Corners = Corners.Round,
        Fill = Color.White.WithAlpha(0),
        BorderWidth = 3,
    };

    public static Entry<DamageBar> PlateArmour { get; } =
        new(() => Containers.Loose().DamageBar(UiColors.Text, drainSeconds: 0.35f).Grow().Tall(4).Detached());

    public static Entry<CharacterInfoCard> NamePlate { get; } =
        new(() =>
        {
            var root = HudLook.Tracked("NamePlate", 40);
            root.Add(new ScreenTracker { _setScaleAccordingToDistanceFromCamera = false });
            var friend = HeistTables.Sides.Value.FriendColor;
            var name = root.Words("", TextStyle.Lead with { Size = 20, Color = Color.Hex(0xA9D2FF) })
                .OverScene(HudLook.Outlined);
            root.Plate("Badge", Plates.Pill, UiColors.Night.WithAlpha(0.75f)).Pinned(Anchor.Center, 30, 30, 0, 70);
            var progress = root.Plate("Progress", Ring, UiColors.Gold).Pinned(Anchor.Center, 34, 34, 0, 70);
            (progress.FillMethod, progress.FillAmount) = (FillMethod.Radial, 0);
            var pointer = root.Icon(Icons.ChevronDown, 22, friend).Pinned(Anchor.Center, 22, 22, 0, 2);
            return root.Add(
                new CharacterInfoCard
                {
                    _nameText = name.Pinned(Anchor.Center, 240, 28, 0, 42).Aligned(Anchor.Center),
                    _classIcon = root.Icon(null, 18, friend).Pinned(Anchor.Center, 18, 18, 0, 70),
                    _characterClassIcons =
                    {
                        [CharacterCategory.Enforcer] = Icons.Shield,
                        [CharacterCategory.Ghost] = Icons.Unseen,
                        [CharacterCategory.Mastermind] = Icons.Crown,
                        [CharacterCategory.Technician] = Icons.Wrench,
                        [CharacterCategory.Disabled] = Icons.Person,
                    },
                    _colouredImages = [pointer],
                    _friendAndEnemyDescriptionAsset = HeistTables.Sides.Value,
                    _radialProgress = progress,
                    _healthBar = root.DamageBar(friend, drainSeconds: 1).Pinned(Anchor.Center, 76, 6, 0, 16),
                    _armour = root.Row(2)
                        .Pinned(Anchor.Center, 76, 4, 0, 24)
                        .Add(new ArmourLayoutGroup { _armourSegmentTemplate = PlateArmour.Value }),
                    _offset = new(0, 1.88f, 0),
                }
            );
        });

    public static void AddTo(HudFrame hud)
    {
        var plates = hud.Screen.AddRect("NamePlates");
        plates.Add(
            new CharacterInfoCardCollectionPresenter
            {
                _subPresenterTemplate = NamePlate.Value,
                _subPresenterParent = plates.Transform,
            }
        );
        plates.Add<CharacterInfoCardBinder>();
    }
}
