/*
 * Builds the interaction prompt as a tree of UI objects and hands its parts to two components.
 * InteractionButtonsPresenter gets the buttons and their icons, one for each direction, while
 * InteractionView gets the text, its plate, the refusal sign and the progress rings. The up button
 * is the disc inside the ring; the other three come from OtherButton and stand in a row below.
 * What depends on the situation starts hidden, and Add only returns the view, so showing it is
 * left to those components.
 */
using Content.Stats;
using Content.Ui;
using Engine.Input;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Heist;

/// <summary>The prompt below the crosshair: the key in its ring, what it does, and the other buttons if there is a choice.</summary>
internal static class InteractionPrompt
{
    /// <summary>
    /// Offsets beside the ring are derived from this, but the prompt's height of 68 and the plate's
    /// 76, which is 68 with a padding of 4 above and below, are written out and have to follow by
    /// hand.
    /// </summary>
    private const float RingSize = 68;

    /// <summary>
    /// The fill is fully transparent, so only the border shows and the disc with its key stays
    /// visible through it. Track, progress and flourish use this one shape, each with its own tint.
    /// </summary>
    public static readonly Shape Ring = new()
    {
        Corners = Corners.Round,
        Fill = Color.White.WithAlpha(0),
        BorderWidth = 5,
    };

    public static readonly Shape Disc = new()
    {
        Corners = Corners.Round,
        Fill = UiColors.Night.WithAlpha(0.78f),
        BorderWidth = 2,
        Border = UiColors.Accent.WithAlpha(0.55f),
        Shadow = new(Color.Black.WithAlpha(0.4f), 12),
    };

    /// <summary>
    /// Shared by the prompt and the hold hint; the dark shadow keeps light letters readable where
    /// the plate behind them is not enough.
    /// </summary>
    private static readonly TextMaterial Legible = new() { Shadow = new(Color.Black.WithAlpha(0.95f), 7) };

    /// <summary>Adds it to a rectangle of the ring's size. An <see cref="InteractionButtonsPresenter"/> is beside the view.</summary>
    public static InteractionView Add(SceneObject parent)
    {
        var root = parent.AddRect("Interaction");

        // It may lie over paper, or over a lamp.
        var plate = root.Row(0)
            .Named("Plate")
            .Padded(new Insets(RingSize + 20, 4, 22, 4))
            .Pinned(Anchor.Left, 0, 76, -4)
            .Inactive();
        plate.Add(new Image { Sprite = Plates.Rounded, Color = UiColors.Night.WithAlpha(0.66f) });
        var up = root.Plate(HUDElementHolder.InteractUpButton, Disc).SceneObject;
        // Both shapes are the same disc, so the button keeps its look whether a key or a gamepad
        // button is shown. The cap itself is disabled, and the ActionKeyCap added below ties it to
        // the bound action.
        var cap = up.Add(
            new KeyCap
            {
                Enabled = false,
                _plate = up.Require<Image>(),
                _text = up.Words("", TextStyle.Number with { Size = 27 }).Covering(8).Aligned(Anchor.Center),
                _keyShape = Disc,
                _buttonShape = Disc,
            }
        );
        // Lets a long key name shrink from 27 down to 11 to fit the disc.
        cap._text.MinFontSize = 11;
        up.Add(new ActionKeyCap { _cap = cap, _action = InputActionId.Action.InteractUp });

        var prompt = plate.Words("", TextStyle.Lead with { Size = 26 }).Tall(68);
        prompt.Material = Legible;
        // A child of the up button, so it is hidden along with it. Its left edge at 68 + 16 = 84
        // lines up with the prompt's text, which starts at the plate's -4 plus its padding of 88.
        var hint = up.Row(Space.Tight).Named("Hint").Pinned(Anchor.Left, 0, 26, RingSize + 16, -18);
        var upIcon = hint.Icon(null, 20, UiColors.Accent);
        hint.Label("INTERACT_HOLD", TextStyle.Small).Text.Material = Legible;

        var others = root.Row().Named("Others").Pinned(Anchor.Left, 0, 44, RingSize + 16, -62);
        // The tuple is evaluated from left to right, and each call appends to the row, so this
        // order is also the order on screen.
        var (left, right, down) = (
            OtherButton(others, InputActionId.Action.InteractLeft),
            OtherButton(others, InputActionId.Action.InteractRight),
            OtherButton(others, InputActionId.Action.InteractDown)
        );
        // Inactive hands back the object it hides, so the up button is switched off and assigned
        // in one step; the others were hidden by OtherButton.
        root.Add(
            new InteractionButtonsPresenter
            {
                _interactActionAsset = HeistTables.InteractActions.Value,
                _interactUpSceneObject = up.Inactive(),
                _interactUpButtonImage = upIcon,
                _interactLeftSceneObject = left.Button,
                _interactLeftButtonImage = left.Icon,
                _interactRightSceneObject = right.Button,
                _interactRightButtonImage = right.Icon,
                _interactDownSceneObject = down.Button,
                _interactDownButtonImage = down.Icon,
            }
        );

        var refusal = root.Plate("Refusal", Plates.Pill, UiColors.Night.WithAlpha(0.78f))
            .Pinned(Anchor.Center, 46, 46, 11)
            .SceneObject;
        refusal.Icon(Icons.Lock, 24, UiColors.Gold);
        // The initializer runs in the order written, which adds the track before the progress ring
        // and the flourish; keep that order, or the track may cover them.
        var view = root.Add(
            new InteractionView
            {
                _interactionText = prompt,
                _plate = plate,
                _refusal = refusal.Inactive(),
                _radialProgressBarBackgroundImage = root.Plate("Track", Ring, Color.Hex(0x3A4757)),
                _radialProgressBarImage = root.Plate("Progress", Ring, UiColors.Accent),
                _animatedProgressBarImage = root.Plate("Flourish", Ring, UiColors.Accent),
            }
        );
        // Only this ring is filled by angle, to show how far a held interaction has come. The
        // calls below need the images assigned above, so they must stay after the initializer.
        view._radialProgressBarImage.FillMethod = FillMethod.Radial;
        view.SetProgressBarEnabled(false);
        view.SetAnimatedProgressBarEnabled(false);
        return view;
    }

    /// <summary>
    /// The icon is created without a sprite, as the presenter receives it to fill in. Button and
    /// icon are returned together because the presenter needs both, one to switch and one to draw
    /// on.
    /// </summary>
    private static (SceneObject Button, Image Icon) OtherButton(SceneObject row, int action)
    {
        var button = row.Row(Space.Tight).Named("Button").Padded(new Insets(6, 6, 10, 6)).Inactive();
        button.Add(new Image { Sprite = Plates.Rounded, Color = UiColors.Night.WithAlpha(0.7f) });
        var cap = button.KeyCap(Key.None);
        cap.Enabled = false;
        button.Add(new ActionKeyCap { _cap = cap, _action = action });
        return (button, button.Icon(null, 24, UiColors.Accent));
    }
}
