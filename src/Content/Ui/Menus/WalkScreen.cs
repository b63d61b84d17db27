/*
 * Builds the overlay of a walk: key hints at the bottom left over a dark glow, a reticle in the
 * middle and the ammunition at the bottom right. Screen registers it with the menu graph under the
 * presenter's node name, and Build fills the view when it is made. Build only lays things out;
 * WalkPresenter receives the reticle and both numbers, and each hint has a component of its own
 * for its key.
 */
using Content.Baking;
using Content.Characters;
using Engine.Input;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>The little that is shown over a walk through the bank.</summary>
[Package("MainMenus")]
internal static class WalkScreen
{
    /// <summary>
    /// Listed from top to bottom as on the screen. Each pairs an input action, from which the key
    /// cap is filled, with the key of its label.
    /// </summary>
    private static readonly (int Action, string Label)[] Hints =
    [
        (InputActionId.Action.MoveY, "WALK_MOVE"),
        (InputActionId.Action.Sprint, "ACTION_SPRINT"),
        (InputActionId.Action.Jump, "ACTION_JUMP"),
        (InputActionId.Action.Crouch, "ACTION_CROUCH"),
        (InputActionId.Action.Fire, "ACTION_FIRE"),
        (InputActionId.Action.Aim, "ACTION_AIM"),
        (InputActionId.Action.Reload, "ACTION_RELOAD"),
        (InputActionId.Action.SwitchWeapon, "ACTION_SWITCH_WEAPON"),
        (InputActionId.Action.Settings, "WALK_LEAVE"),
    ];

    public static Entry<UiView> Screen { get; } =
        MenuGraph.Screen(WalkPresenter.NodeName, background: null, view => Build(view.SceneObject));

    private static void Build(SceneObject root)
    {
        // Pushed out past the corner, so that of its 1100 by 1100 only 600 by 740 lie on the
        // screen.
        root.Plate("Shade", Plates.Halo, UiColors.Night.WithAlpha(0.8f))
            .Pinned(Anchor.BottomLeft, 1100, 1100, -500, -360);
        var hints = root.Column(Space.Tight).Named("Hints").Pinned(Anchor.BottomLeft, 560, 0, Space.Wide, Space.Wide);
        foreach (var (action, label) in Hints)
        {
            var hint = hints.Row(10);
            // Made without a key, since ActionKeyCap is given the action and this cap to fill in.
            var cap = hint.KeyCap(Key.None);
            (cap.Enabled, cap._plate.Color) = (false, UiColors.Muted);
            hint.Add(new ActionKeyCap { _cap = cap, _action = action });
            hint.Label(label, TextStyle.Small with { Color = UiColors.Text });
        }

        var reticle = root.Plate("Reticle", Plates.Knob).Pinned(Anchor.Center, 6, 6).SceneObject;
        var rounds = root.Row(12)
            .Named("Rounds")
            .Padded(new Insets(24, 0))
            .Pinned(Anchor.BottomRight, 0, 84, -Space.Wide, Space.Wide);
        rounds.Add(new Image { Sprite = Plates.Card });
        rounds.Icon(Icons.Ammo, 32, UiColors.Muted);
        // The two numbers are created in the order written here, which places the rounds left of
        // the magazine size. Swapping the lines would swap them on the screen.
        root.Add(
            new WalkPresenter
            {
                _reticle = reticle.Add<CanvasGroup>(),
                _rounds = rounds.Words("", TextStyle.Number with { Size = 52 }).Wide(72).Aligned(Anchor.Right),
                _magazineSize = rounds.Words("", TextStyle.Number with { Color = UiColors.Faint }),
            }
        );
    }
}
