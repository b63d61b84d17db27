/*
 * Drives the pages for changing controls by mouse, by keys alone and by gamepad alone, and
 * compares the result with the control maps of the application. Show starts a new device on the
 * same services and folder, so calling it again within a test checks what was remembered. The
 * other helpers let frames pass after each input, so that the page has reacted before the next
 * one. A test has to call Show first, since it creates the device that the helpers and Dispose
 * use.
 */
using Content.Ui;
using Engine.Content;
using Engine.Injection;
using Engine.Input;
using Engine.Scenes;
using Game.Tests.PlayerData;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.Simulation;
using static Engine.Input.GamepadButton;
using static RadazUvodarIderezi.Scripts.Simulation.InputActionId.Action;

namespace Game.Tests.PlayerSettings;

public sealed class RemappingTests : IDisposable
{
    private readonly TestServices _services = new();
    private readonly TemporaryFolder _folder = new();
    private Device _device = null!;

    private TestCanvas Screen => _device.Screen;
    private InputPlayer Controls => _device.Frames.Application.Controls;

    [Fact]
    public void With_the_mouse_a_key_is_taken_from_another_action_and_the_machine_remembers()
    {
        Show(ControlPages.KeyboardPage);

        // Jump moves from Space to W. W belonged to walking forward, so confirming takes it from
        // there and leaves that entry as “Not set”, which is the label clicked next.
        Click("Space");
        Press(Key.W);
        Click("Confirm");
        ControlsOf(Controls.KeyboardMap, Jump).ShouldBe([Key.W]);

        Click("Not set");
        Screen.ShownTexts.ShouldContain("Press a button for “Forward”.");
        Press(Key.Mouse3);
        Click("Confirm");

        Show(ControlPages.KeyboardPage);
        // The new key takes over the direction and strength of the one it replaces: S keeps -0.7
        // and the mouse button gets the 0.7 that W had. The screen counts mouse buttons from one,
        // so Mouse3 reads “Mouse 4”.
        Controls.KeyboardMap.BindingsOf(MoveY).ShouldBe([new(MoveY, Key.S, -0.7f), new(MoveY, Key.Mouse3, 0.7f)]);
        Screen.ShownTexts.ShouldContain("Mouse 4");
    }

    [Fact]
    public void With_keys_alone_a_second_key_is_added_a_conflict_declined_and_the_defaults_restored()
    {
        Show(ControlPages.KeyboardPage);

        // The arrows lead to the second place for walking backward and Return opens the question.
        // The next DownArrow is then taken as the new key and does not move the focus; the last
        // Return confirms it.
        Press(Key.DownArrow, Key.DownArrow, Key.RightArrow, Key.Return, Key.DownArrow, Key.Return);
        Controls.KeyboardMap.Bindings.ShouldContain(new Binding(MoveY, Key.DownArrow, -0.7f));

        // R already belongs to reloading, so the question turns into a conflict. Escape declines
        // it, and both actions keep what they had.
        Press(Key.Return, Key.R, Key.Escape);
        ControlsOf(Controls.KeyboardMap, MoveY).ShouldBe([Key.W, Key.S, Key.DownArrow]);
        ControlsOf(Controls.KeyboardMap, Reload).ShouldBe([Key.R]);

        // Twenty-five steps are meant to reach the end of the page, where Return restores the
        // defaults.
        Screen.Press([.. Enumerable.Repeat(Key.DownArrow, 25), Key.Return]);
        Controls.KeyboardMap.Bindings.ShouldBe(Controls.KeyboardMap.Definition.Bindings);
    }

    [Fact]
    public void A_player_with_only_a_gamepad_gets_out_of_the_question_for_a_key()
    {
        Show(ControlPages.KeyboardPage);

        Press(DpadDown, South);
        Screen.ShownTexts.ShouldContain("Change control");
        Press(East);

        Screen.ShownTexts.ShouldNotContain("Change control");
    }

    [Fact]
    public void With_the_gamepad_alone_a_button_is_moved_and_kept_until_another_model_is_plugged_in()
    {
        Show(ControlPages.GamepadPage);
        Screen.ShownTexts.ShouldBe(["Plug in a gamepad to change its buttons."]);
        // Pressing Guide brings a gamepad into play, so that rows appear in place of the hint.
        Press(Guide);
        Press(DpadDown, DpadDown, DpadLeft, DpadLeft);

        // The same button does three things in turn: it opens the question, is taken as the new
        // button for firing, and confirms. Jump loses it and is left without a button.
        Press(South, South, South);

        ControlsOf(Controls.GamepadMap, Fire).ShouldBe([South]);
        ControlsOf(Controls.GamepadMap, Jump).ShouldBeEmpty();
        Screen.ShownTexts.ShouldContain("Not set");
        (Pictured(South), Pictured(GamepadAxis.RightTrigger)).ShouldBe(("Fire", ""));

        // The save has to be finished before Show disposes this device, or the next start could
        // miss it.
        _device.Until(() => _device.Saves.IsIdle);
        _device.StoredFiles["ControllerMapModel"].ShouldContain("hardwareGuid");
        Show(ControlPages.GamepadPage);
        var own = Screen.Feed.Connect();
        Settle();
        Pictured(South).ShouldBe("Fire");

        Screen.Feed.Disconnect(own);
        // A different hardware identifier stands for another model, and the changed layout does
        // not apply to it: South shows Jump again.
        Screen.Feed.Connect(hardwareGuid: Guid.NewGuid());
        Settle();
        Pictured(South).ShouldBe("Jump");
    }

    public void Dispose()
    {
        _device.Dispose();
        _services.Dispose();
        _folder.Dispose();
    }

    private static IEnumerable<Control> ControlsOf(ControlMap map, int action) =>
        map.BindingsOf(action).Select(binding => binding.Control);

    private string Pictured(Control control) =>
        _device.Frames.Application.Scenes.FindFirst<ControllerImageBinder>()!._controls[control.Name].Text.Value;

    /// <summary>Each call is a new start of the same machine.</summary>
    private void Show(Action<SceneObject> page)
    {
        // Null on the first call of a test, in spite of the field's type.
        _device?.Dispose();
        _device = new Device(_services, _folder.Path);
        // Resolved before the saves are loaded, so that the store is already there when they
        // arrive.
        _device.Get<ControllerMapStore>();
        _device.LoadSaves();

        var root = Containers.Loose();
        var injection = root.Add<SmartInjectionRoot>();
        page(root.Column(0).Covering(new(280, 0)));
        root.FinishEditing();
        Screen.Root.AddChild(root);
        _device.Get<Scope>().InjectAll(injection);
        Settle();
    }

    private void Settle() => _device.Frames.Pass(0.6f);

    private void Click(string label)
    {
        Screen.Click(label);
        Settle();
    }

    private void Press(params Key[] keys) =>
        Array.ForEach(
            keys,
            key =>
            {
                Screen.Press(key);
                Settle();
            }
        );

    private void Press(params GamepadButton[] buttons) =>
        Array.ForEach(
            buttons,
            button =>
            {
                Screen.Press(button);
                Settle();
            }
        );
}
