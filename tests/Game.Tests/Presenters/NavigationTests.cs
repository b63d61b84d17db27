/*
 * Checks where the Escape key leads in a graph of three screens. The graph root is registered in a
 * child scope, from which the back button is then instantiated, so the scope has to be built
 * first.
 */
using Content.Ui;
using Engine.Input;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.UI;

namespace Game.Tests.Presenters;

public sealed class NavigationTests
{
    [Fact]
    public void Back_leads_to_the_remembered_screen_and_then_to_the_main_menu()
    {
        using var bench = new Workbench();
        var graph = new NavigationGraph
        {
            Nodes = [new() { Name = "Pass" }, new() { Name = "Jobs" }, new() { Name = "MainMenu" }],
        };
        var menus = Workbench.Rect("Menus");
        var controller = menus.Add(new GraphController { Graph = graph });
        var root = menus.Add(new UiGraphRoot { _graphController = controller });
        bench.Screen.Root.AddChild(menus);
        using var scope = bench.Scope.BuildChild("Menus", builder => builder.RegisterInstance(root));
        scope.Instantiate(
            Workbench.Finish(Containers.Loose().BackHint().Detached().SceneObject.Add<GoBackToPreviousScreen>()),
            menus
        );
        // The first press uses up this remembered node; the second finds none and falls back to
        // MainMenu.
        root.PreviousProgressionNode = root.GetNode("Jobs");
        bench.Game.Step();

        // Array elements are evaluated from left to right, so this is the order of the presses.
        string[] visited = [GoBack(), GoBack()];

        visited.ShouldBe(["Jobs", "MainMenu"]);

        string GoBack()
        {
            bench.Screen.Press(Key.Escape);
            bench.Game.Step(2);
            return controller.ActiveNode!.Name;
        }
    }
}
