/*
 * Builds a small menu of three screens on the real graph root and checks how requests, back steps
 * and backgrounds behave in it. The constructor registers the screens through Add and lets the
 * graph settle, so a test starts on the main menu.
 */
using Content.Baking;
using Content.Ui;
using Engine.Input;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.App;

namespace Game.Tests.Screens;

public sealed class MenuGraphTests : ScreenTest
{
    private readonly UiGraphRoot _menus;

    public MenuGraphTests()
    {
        _menus = Services.Instantiate(MenuGraph.Root.Value);
        Add("MainMenu", MenuBackgrounds.Shaded, page => page.Button("CONTINUE").LeadingTo("BundleDetail"));
        Add("Store", MenuBackgrounds.Blurred, page => page.BackHint().LeadingBack());
        Add("BundleDetail", MenuBackgrounds.Blurred, page => page.BackHint().LeadingBack());
        Settle();
    }

    /// <summary>
    /// Two backgrounds at once would give two names, so a match also shows that the old one has
    /// gone.
    /// </summary>
    private string Backgrounds =>
        string.Join(' ', _menus.BackgroundParent.SceneObject.Children.ToArray().Select(child => child.Name));

    [Fact]
    public void Each_screen_brings_its_background_and_back_leads_out_one_step_at_a_time()
    {
        Backgrounds.ShouldBe("Shaded(Clone)");

        Choose("Continue");
        // The detail was entered from the main menu, yet back leads to the store first: the way
        // out follows the screens' order and not his steps.
        Screen.Press(Key.Escape);
        Settle();
        (_menus.GetUIView("Store").IsVisible, Backgrounds).ShouldBe((true, "Blurred(Clone)"));
        _menus.BackgroundParent.SceneObject.Children[0].RectTransform.Size.ShouldBe(_menus.BackgroundParent.Size);

        Screen.Press(GamepadButton.East);
        Settle();
        Screen.ShownTexts.ShouldBe(["Continue"]);
        Backgrounds.ShouldBe("Shaded(Clone)");
    }

    [Fact]
    public void Of_requests_in_one_frame_the_last_counts_and_a_repeated_one_moves_again()
    {
        List<string> arrivals = [];
        _menus.GraphController.Arrivals.Subscribe(node => arrivals.Add(node.Name));

        _menus.SafeGoToNode("BundleDetail");
        _menus.SafeGoToNode("Store");
        Game.Await(_menus.WaitForActiveNode("Store")).ShouldBeTrue();
        // The store is active already, but the request still counts as an arrival, hence two in
        // the list.
        _menus.SafeGoToNode("Store");
        Settle();

        arrivals.ShouldBe(["Store", "Store"]);
    }

    [Fact]
    public void Nobody_waits_for_a_node_that_cannot_come()
    {
        _menus.SafeGoToNode("Nowhere");
        Game.Await(_menus.WaitForActiveNode("Nowhere")).ShouldBeFalse();
        // The request and the wait leave two errors between them.
        Game.TakeErrors().Count.ShouldBe(2);

        // Nobody has asked for the store, so this wait stays open until the menus are destroyed,
        // which must cancel it.
        var wait = _menus.WaitForActiveNode("Store");
        _menus.SceneObject.Destroy();
        Settle();
        wait.IsCanceled.ShouldBeTrue();
    }

    private void Add(string name, Entry<RectTransform> background, Action<SceneObject> build)
    {
        var screen = MenuGraph.Screen(name, background, view => build(view.Body!.SceneObject.Column()));
        _menus.RegisterUIView(Services.Instantiate(screen.Value, _menus.UIViewsParent.SceneObject));
    }
}
