/*
 * Builds the two pages for rebinding controls, one for keyboard and mouse and one for the gamepad.
 * Each page makes a ControllerScreenBinder for its device, and AddPlace then adds a button for
 * every binding and registers it with that binder. The keyboard page derives its rows from the
 * default bindings, while the gamepad page follows a fixed list of columns. Both end by handing
 * the binder its reset button.
 */
using Engine.Input;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.UI;
using static RadazUvodarIderezi.Scripts.Simulation.InputActionId.Action;

namespace Content.Ui;

/// <summary>The pages on which actions are given their keys and buttons.</summary>
internal static class ControlPages
{
    /// <summary>The menu's key is not offered: it is also the one that gives up choosing.</summary>
    private static readonly (LocalisationKey Heading, int[] Actions)[] KeyboardSections =
    [
        ("CONTROLS_MOVING", [MoveY, MoveX, Sprint, Jump, Crouch]),
        (
            "CONTROLS_FIGHTING",
            [Fire, Aim, Reload, SwitchWeapon, GameControls.FirstFirearm, GameControls.SecondFirearm, Ability, Special]
        ),
        (
            "CONTROLS_HEIST",
            [InteractUp, InteractLeft, InteractRight, InteractDown, MaskEquip, SkipBleedOut, Scoreboard]
        ),
    ];

    /// <summary>
    /// One inner array for each column on the page. The last is the shortest on purpose of layout:
    /// its 4 rows of 58 take 232 against 348 for 6 rows, which leaves 116 for the reset button
    /// beneath them.
    /// </summary>
    private static readonly int[][] GamepadColumns =
    [
        [Fire, Aim, Reload, SwitchWeapon, Ability, Special],
        [InteractUp, InteractLeft, InteractRight, InteractDown, Scoreboard, Settings],
        [Sprint, Jump, Crouch, AimReset],
    ];

    public static void KeyboardPage(this SceneObject list)
    {
        var binder = list.Add(new ControllerScreenBinder { _device = InputDevice.KeyboardAndMouse });
        // Throws if the control set has no map for this device.
        var defaults = GameControls.Set.Maps.First(map => map.Device == binder._device).Bindings;
        foreach (var (heading, actions) in KeyboardSections)
        {
            list.Section(heading);
            // Makes one row for each action and scale found in the defaults. An action bound at 1
            // and at -1 gets two rows, one for each direction, and an action without a default
            // binding on this device gets none.
            foreach (
                var keys in actions.SelectMany(action =>
                    defaults
                        .Where(binding => binding.ActionId == action)
                        .GroupBy(binding => (Action: action, binding.Scale))
                )
            )
            {
                var (action, scale) = keys.Key;
                // Only the sign of the scale matters for the name, so 0.5 and 1 share one. Actions
                // without a name for that direction fall back to their general name.
                var name = DirectionNames.All.GetValueOrDefault((action, Math.Sign(scale)), NameOf(action));
                var places = ActionRow(list, name, width: 600).Row(Space.Tight).Grow();
                // Offers at least two places, so an action with one default key still has room for
                // a second, and one with three keys shows all three.
                for (var place = 0; place < Math.Max(2, keys.Count()); place++)
                {
                    binder.AddPlace(places, action, name, scale, place);
                }
            }
        }

        binder._setDefaultButton = ResetButton(list.Row().Padded(Space.Near).Aligned(Anchor.Right));
    }

    public static void GamepadPage(this SceneObject page)
    {
        var list = page.ScrollList(Space.Hair);
        var content = list.Items;
        // Sits on the page itself, outside both objects it switches between. The note's parent is
        // passed so that its whole block is switched and not just the widget that EmptyNote
        // returns.
        page.Add(
            new ControllerButtonEnabler
            {
                _withGamepad = list.SceneObject,
                _withoutGamepad = page.EmptyNote(Icons.Gamepad, "CONTROLS_NO_GAMEPAD").SceneObject.Parent!,
            }
        );

        var binder = content.Add(
            new ControllerScreenBinder
            {
                _device = InputDevice.Gamepad,
                _controllerImageBinder = content.Picture().OnlyLarge(),
            }
        );
        // The limits come from the model, so the slider cannot offer a value outside the range it
        // defines.
        var slider = content
            .Setting("CONTROLLER_SENSITIVITY")
            .Wide(600)
            .Slider(ControllerMapModel.MinSensitivity, ControllerMapModel.MaxSensitivity, step: 0.1f, format: "0.0");
        slider.SceneObject.Add(new ControllerSensitivitySlider { _slider = slider });

        var columns = content.Row(Space.Near);
        // Stretches all columns to the height of the tallest, which gives the spring in the last
        // one space to fill.
        columns.Require<RowLayout>().Heights = ChildSizing.Expanded;
        foreach (var actions in GamepadColumns)
        {
            var column = columns.Column(0).Grow();
            // A gamepad action has a single place, so scale and place keep their defaults of 1 and
            // 0.
            Array.ForEach(
                actions,
                action =>
                    binder.AddPlace(ActionRow(column, NameOf(action), width: 128, small: 100), action, NameOf(action))
            );
        }

        // Must follow the loop, as it takes the last column that was added. The spring pushes the
        // reset button to the bottom of it.
        var last = columns.Children[^1];
        last.Spring();
        binder._setDefaultButton = ResetButton(last.Column().Padded(new Insets(Space.Near, Space.Hair)));
    }

    private static LocalisationKey NameOf(int action) => GameControls.Set[action].DescriptiveName;

    private static SmartButton ResetButton(SceneObject parent) => parent.Button("CONTROLS_RESET", Icons.Refresh);

    /// <summary>
    /// Returns the control's side of the setting, into which buttons are put. Padding and height go
    /// to its parent, the whole row. Without a width for small screens the normal one is used there
    /// too.
    /// </summary>
    private static SceneObject ActionRow(SceneObject list, LocalisationKey name, float width, float? small = null)
    {
        var control = list.Setting(name).Wide(width, small ?? width);
        control.Parent!.Padded(new Insets(Space.Near, 0)).Tall(58);
        return control;
    }

    /// <summary>
    /// Adds a button to the row and registers its presenter with the binder. Action, scale and
    /// place together tell which binding the button stands for, so no two calls for one binder
    /// should repeat the same three.
    /// </summary>
    private static void AddPlace(
        this ControllerScreenBinder binder,
        SceneObject row,
        int action,
        LocalisationKey name,
        float scale = 1,
        int place = 0
    )
    {
        var button = row.FieldButton(default, out _).Grow();
        binder._inputButtonPresenters.Add(
            button.SceneObject.Add(
                new ControllerInputButtonPresenter
                {
                    _smartButton = button,
                    _buttonText = button._text!,
                    _actionId = action,
                    _actionName = name,
                    _scale = scale,
                    _place = place,
                }
            )
        );
    }
}
