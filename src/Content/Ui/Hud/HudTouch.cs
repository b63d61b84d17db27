/*
 * Builds the touch controls in three steps that HudTemplate calls in this order. AddPads comes
 * first, so that the pads lie under the rest of the HUD, and it leaves the look pad in the manager
 * for AddButtons. AddButtons goes through the Elements table and needs the panels that the other
 * HUD classes have made by then. NameElements comes after it, because it also looks up elements
 * that only AddButtons makes.
 */
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;
using static RadazUvodarIderezi.Scripts.PlayerSettings.GenericEnumSettings;
using Button = RadazUvodarIderezi.Scripts.Simulation.InputActionId.CustomController.PlayerController0.Button;

namespace Content.Ui;

/// <summary>The buttons, the stick and the look pad for fingers. They are only there on a touch screen.</summary>
internal static class HudTouch
{
    /// <summary>
    /// The look of the buttons that only fingers need, and of the knob of the stick.
    /// </summary>
    private static readonly Shape Disc = new()
    {
        Corners = Corners.Round,
        Fill = UiColors.Night.WithAlpha(0.42f),
        BorderWidth = 2,
        Border = Color.White.WithAlpha(0.35f),
    };

    /// <summary>
    /// The ground under the knob, fainter than Disc so that the knob stands out on it.
    /// </summary>
    private static readonly Shape Base = new()
    {
        Corners = Corners.Round,
        Fill = Color.White.WithAlpha(0.06f),
        BorderWidth = 2,
        Border = Color.White.WithAlpha(0.25f),
    };

    // csharpier-ignore
    /// <summary>Each element, the text that names it and, for a button, the control that it holds. Those with an icon are only for fingers.</summary>
    private static readonly Dictionary<string, (LocalisationKey Name, int Control, Sprite? Icon)> Elements = new()
    {
        [nameof(HUDLayout.PrimaryFireButton)] = ("ACTION_FIRE", Button.Fire, Icons.Ammo),
        [nameof(HUDLayout.SecondaryFireButton)] = ("ACTION_FIRE", Button.Fire, Icons.Ammo),
        [nameof(HUDLayout.AimButton)] = ("ACTION_AIM", Button.Aim, Icons.Crosshair),
        [nameof(HUDLayout.JumpButton)] = ("ACTION_JUMP", Button.Jump, Icons.ChevronUp),
        [nameof(HUDLayout.SpecialButton)] = ("ACTION_SPECIAL", Button.Special, null),
        [nameof(HUDLayout.AbilityButton)] = ("ACTION_ABILITY", Button.Ability, null),
        [nameof(HUDLayout.ReloadButton)] = ("ACTION_RELOAD", Button.Reload, Icons.Refresh),
        [nameof(HUDLayout.CrouchButton)] = ("ACTION_CROUCH", Button.Crouch, Icons.ChevronDown),
        [nameof(HUDLayout.EffectsWeaponsAmmoPanel)] = ("HUD_WEAPONS", Button.SwitchWeapon, null),
        [nameof(HUDLayout.SettingsButton)] = ("ACTION_SETTINGS", Button.Settings, Icons.Menu),
        [nameof(HUDLayout.SkipBleedOutButton)] = ("ACTION_SKIP_BLEED_OUT", Button.SkipBleedOut, null),
        [nameof(HUDLayout.MaskEquipButton)] = ("ACTION_MASK_EQUIP", Button.MaskEquip, null),
        [nameof(HUDLayout.GyroResetAimButton)] = ("ACTION_AIM_RESET", Button.AimReset, Icons.Eye),
        [nameof(HUDLayout.InteractionButtonsPanel)] = ("HUD_INTERACTION", Button.InteractUp, null),
        [nameof(HUDLayout.HitPointPanel)] = ("HUD_HEALTH", 0, null),
        [nameof(HUDLayout.DiagnosticsPanel)] = ("HUD_FRAME_RATE", 0, null),
        [nameof(HUDLayout.ScoreboardPanel)] = ("HUD_SCORES", Button.Scoreboard, null),
        [nameof(HUDLayout.ObjectivePanel)] = ("OBJECTIVE_CAPTION", 0, null),
        [nameof(HUDLayout.InventoryItemPanel)] = ("HUD_CARRIED", 0, null),
        [nameof(HUDLayout.EffectPanel)] = ("HUD_EFFECTS", 0, null),
        [nameof(HUDLayout.KillFeedPanel)] = ("HUD_KILLS", 0, null),
        [nameof(HUDLayout.AssaultPanel)] = ("HUD_POLICE", 0, null),
    };

    /// <summary>What the layout editor calls an element.</summary>
    public static LocalisationKey NameOf(string element) => Elements[element].Name;

    /// <summary>Whether the element is a button that only fingers need.</summary>
    public static bool IsForFingers(string element) => Elements[element].Icon is not null;

    /// <summary>
    /// Splits the screen into a part for moving and a part for looking, and puts the stick over
    /// both.
    /// </summary>
    public static void AddPads(HudFrame hud)
    {
        var pads = hud.Pads;
        pads.Add<TouchOnly>();
        // A higher setting damps small inputs more, and up to a larger input. At 0.5 the curves
        // give 1 for Low, 0.75 for Medium and about 0.53 for High.
        pads.Add(
            new ImproveSmallInputSensitivityController
            {
                _sensitivityCurves =
                {
                    [GeneralSetting.Low] = Curve.Linear((0, 0.7f), (0.5f, 1)),
                    [GeneralSetting.Medium] = Curve.Linear((0, 0.5f), (1, 1)),
                    [GeneralSetting.High] = Curve.Linear((0, 0.3f), (1.5f, 1)),
                },
            }
        );
        // The right 60 percent of the width is for looking and the left 40 for moving. The two
        // meet at 0.4 without overlapping, so a touch belongs to one of them only.
        var look = Pad(pads, "Look", 0.4f, 1);
        var move = Pad(pads, "Move", 0, 0.4f);
        // A child of the pads and not of the move pad, added last so that it is drawn over both.
        var stick = pads.Plate("Stick", Base).Pinned(Anchor.Center, 220, 220).SceneObject;
        look.Add<LookPad>();
        // The stick must let touches through, or it would catch those that are meant for the pad
        // beneath it.
        move.Add(
            new MoveStick
            {
                _stick = stick.Add(new CanvasGroup { BlocksRaycasts = false }),
                _knob = stick.Plate("Knob", Disc).Pinned(Anchor.Center, 96, 96),
            }
        );
        (hud.Manager._lookPad, hud.Manager._moveRegion) = (look, move);
    }

    /// <summary>Last of all, when the elements that are also for eyes are there.</summary>
    public static void AddButtons(HudFrame hud)
    {
        // Needs AddPads to have run, which puts the pad there.
        var pad = hud.Manager._lookPad.Require<LookPad>();
        // An entry with an icon gets a new element with a visible button. One with only a control
        // gets an invisible area over an element that exists already. One with neither, such as
        // HitPointPanel, is left alone here and serves just for its name.
        foreach (var (name, (_, control, icon)) in Elements)
        {
            if (icon is not null)
            {
                // The settings button has a parent of its own; the other finger buttons share the
                // default one.
                var parent =
                    name == nameof(HUDLayout.SettingsButton) ? hud.ModePanels : hud.Manager._defaultButtonsParent;
                var element = hud.Element(parent, name);
                // Disc and icon go into the finger area and not into the element, so they come and
                // go with its TouchOnly.
                var button = AddArea(element, control, pad);
                button.Plate("Disc", Disc).Covering();
                // The icon follows the width of the element: one that is 100 wide gets an icon of
                // 45.
                button.Icon(icon, element.RectTransform.Size.X * 0.45f).Pinned(Anchor.Center);
            }
            else if (control != 0)
            {
                // ElementOf finds what another class has made, so that class must have added its
                // element before this runs. Nothing is drawn, since the element has its own look.
                AddArea(hud.ElementOf(name), control, pad);
            }
        }
    }

    /// <summary>Tells lessons where the buttons and panels are that they are about.</summary>
    public static void NameElements(HudFrame hud)
    {
        // Sits on the presenter's object. Each button is entered in two dictionaries under the
        // same type, one for its element and one for the name of its action, and both need an
        // entry when a type is added.
        var holder = hud.Presenter.SceneObject.Add<HUDElementHolder>();
        // csharpier-ignore
        foreach (var (type, name, action) in new[]
        {
            (HUDElementHolder.ButtonType.PrimaryFire, nameof(HUDLayout.PrimaryFireButton), "Fire"),
            (HUDElementHolder.ButtonType.SecondaryFire, nameof(HUDLayout.SecondaryFireButton), "Fire"),
            (HUDElementHolder.ButtonType.Aim, nameof(HUDLayout.AimButton), "Aim"),
            (HUDElementHolder.ButtonType.Jump, nameof(HUDLayout.JumpButton), "Jump"),
            (HUDElementHolder.ButtonType.Throwable, nameof(HUDLayout.SpecialButton), "Special"),
            (HUDElementHolder.ButtonType.Ability, nameof(HUDLayout.AbilityButton), "Ability"),
            (HUDElementHolder.ButtonType.Reload, nameof(HUDLayout.ReloadButton), "Reload"),
            (HUDElementHolder.ButtonType.Crouch, nameof(HUDLayout.CrouchButton), "Crouch"),
            (HUDElementHolder.ButtonType.Interaction, nameof(HUDLayout.InteractionButtonsPanel), "InteractUp"),
            (HUDElementHolder.ButtonType.EquipMask, nameof(HUDLayout.MaskEquipButton), "MaskEquip"),
            (HUDElementHolder.ButtonType.BleedOut, nameof(HUDLayout.SkipBleedOutButton), "SkipBleedOut"),
        })
        {
            (holder._buttonDictionary[type], holder._buttonNameDictionary[type]) = (hud.ElementOf(name), action);
        }

        // csharpier-ignore
        foreach (var (type, name) in new[]
        {
            (HUDElementHolder.PanelType.WeaponsAmmo, nameof(HUDLayout.EffectsWeaponsAmmoPanel)),
            (HUDElementHolder.PanelType.HitPoints, nameof(HUDLayout.HitPointPanel)),
            (HUDElementHolder.PanelType.Scoreboard, nameof(HUDLayout.ScoreboardPanel)),
            (HUDElementHolder.PanelType.Objective, nameof(HUDLayout.ObjectivePanel)),
            (HUDElementHolder.PanelType.Inventory, nameof(HUDLayout.InventoryItemPanel)),
            (HUDElementHolder.PanelType.Heat, nameof(HUDLayout.AssaultPanel)),
        })
        {
            // Panels have no action, so they are entered in one dictionary only.
            holder._panelDictionary[type] = hud.ElementOf(name);
        }
    }

    /// <summary>
    /// Left and right are fractions of the parent's width, and the height is always the whole.
    /// </summary>
    private static SceneObject Pad(SceneObject pads, string name, float left, float right)
    {
        var pad = pads.Plate(name, null, Color.Clear).Spanning(new(left, 0), new(right, 1));
        // The plate is fully transparent, but it still has to be hit by touches.
        pad.RaycastTarget = true;
        return pad.SceneObject;
    }

    /// <summary>
    /// Lays an area over the whole element that holds the control down for a finger. The areas all
    /// share the one look pad.
    /// </summary>
    private static SceneObject AddArea(SceneObject element, int control, LookPad pad)
    {
        var area = element.AddRect("Finger").Covering();
        area.Add<TouchOnly>();
        // Gives touches something to hit without showing anything.
        area.Add(new Image { Color = Color.Clear, RaycastTarget = true });
        area.Add(new TouchButton { _control = control, _lookPad = pad });
        return area;
    }
}
