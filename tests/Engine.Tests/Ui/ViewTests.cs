/*
 * Checks a single view's show and hide states, and then a navigation graph that decides which
 * views are on show. State changes and arrivals are collected in lists through subscriptions, so
 * the tests compare the whole sequence and not only the end. AddView gives each view a button with
 * its name, which makes the shown texts tell which views are visible.
 */
using Engine.Input;
using Engine.Ui;

namespace Engine.Tests.Ui;

public sealed class ViewTests : CanvasTest
{
    [Fact]
    public void A_view_passes_through_its_states_while_the_game_is_paused_and_ends_in_its_place()
    {
        var view = AddView("Store");
        (view.Body, view.Transition) = (view.RectTransform, new Transition(0.3f, 0.2f, new Vector2(0, -40), 0.9f));
        var states = new List<Visibility>();
        view.VisibilityChanged += states.Add;
        // With time stopped, the transition can only finish if it doesn't run on scaled game time.
        Game.Application.Clock.TimeScale = 0;
        Game.Step();
        view.SceneObject.IsActive.ShouldBeFalse();

        view.Show();
        Game.Step(3);
        // Three steps are too few to finish the show, so the toggle turns it round midway and the
        // next one turns it back.
        view.Toggle();
        Game.Step();
        view.Toggle();
        Game.Pass(0.3f);
        view.RectTransform.PixelRect.ShouldBe(Screen.Canvas.PixelRect);
        // Switching the object off without a hide must still report NotVisible, with no Hiding
        // before it.
        view.SceneObject.IsActive = false;

        states.ShouldBe([
            Visibility.Showing,
            Visibility.Hiding,
            Visibility.Showing,
            Visibility.Visible,
            Visibility.NotVisible,
        ]);
    }

    [Fact]
    public void The_graph_is_walked_by_buttons_events_and_the_back_key()
    {
        NavigationNode menu = new()
        {
            Name = "MainMenu",
            Views = ["Bar", "Home"],
            Exits = new() { ["Shop"] = "Store" },
        };
        NavigationNode store = new()
        {
            Name = "Store",
            Views = ["Bar", "Store"],
            Back = "MainMenu",
        };
        var controller = Screen.Root.Add(new GraphController { Graph = new NavigationGraph { Nodes = [menu, store] } });
        var arrivals = new List<string>();
        controller.Arrivals.Subscribe(node => arrivals.Add(node.Name));
        AddView("Bar");
        AddView("Store");
        Game.Step();
        // "Home" joins after the graph has started and must still be shown for MainMenu. Its event
        // is the key in Exits that leads to Store.
        AddView("Home").SceneObject.GetInChildren<Button>()!.GameEvent = "Shop";
        Game.Pass(1);

        Screen.Click("Home");
        Game.Pass(1);
        Screen.ShownTexts.ShouldBe(["Bar", "Store"]);
        Screen.Press(GamepadButton.East);
        // The back button has already led to MainMenu, so going there again counts as a fourth
        // arrival. The unknown node adds none and logs one error.
        Game.Application.Views.Send("GoTo MainMenu");
        Game.Application.Views.Send("GoTo Nowhere");
        Game.Pass(1);

        Screen.ShownTexts.ShouldBe(["Bar", "Home"]);
        arrivals.ShouldBe(["MainMenu", "Store", "MainMenu", "MainMenu"]);
        Game.TakeErrors().ShouldHaveSingleItem().ShouldContain("Nowhere");
    }

    private UiView AddView(string name)
    {
        var root = Screen.Root.AddRect(name);
        AddButton(name, parent: root);
        return root.Add<UiView>();
    }
}
