/*
 * Defines where the main menus can lead, the root object that shows them, and the way their
 * screens are made. Graph lists nodes that refer to views, and to each other, by plain strings.
 * Screen makes an entry for a view under such a name, so a screen appears only where its name and
 * a node's view agree. Root puts the graph into a controller and gives it a canvas with one parent
 * for backgrounds and one for views.
 */
using Content.Baking;
using Engine.Injection;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>The places of the main menus. Each shows the view of its own name, and most the top bar.</summary>
[Package("MainMenus")]
internal static class MenuGraph
{
    /// <summary>
    /// The only event that nodes made here have an exit for, so a button that goes back has to
    /// raise exactly this name.
    /// </summary>
    public const string BackEvent = "Back";

    /// <summary>
    /// Each back target must be the name of another node in this list. For example, "Primary" shows
    /// its own view and the top bar and goes back to "Loadout", while "TeamSelect" is a place of
    /// its own that shows the view of "MainMenu". With a null target, as at "SafeOpen", the node
    /// has no way back.
    /// </summary>
    public static Entry<NavigationGraph> Graph { get; } =
        new(() =>
            new()
            {
                Nodes =
                [
                    BelowBar("MainMenu", back: null),
                    BelowBar("TeamSelect", view: "MainMenu"),
                    BelowBar("MapMission"),
                    BelowBar("Profile"),
                    BelowBar("News"),
                    BelowBar("Loadout"),
                    BelowBar("Primary", back: "Loadout"),
                    BelowBar("Secondary", back: "Loadout"),
                    BelowBar("Armour", back: "Loadout"),
                    BelowBar("Throwable", back: "Loadout"),
                    BelowBar("Heister", back: "Loadout"),
                    BelowBar("Looks", back: "Loadout"),
                    BelowBar("Skills", back: "Loadout"),
                    BelowBar("SafeInfo"),
                    BelowBar("Store"),
                    BelowBar("BundleDetail", back: "Store"),
                    BelowBar("TesselPassRewards"),
                    BelowBar("XpProgressionTrack"),
                    BelowBar("SideJobs"),
                    Node("Settings"),
                    Node("SafeOpen", back: null),
                    Node("XpProgressionReward", back: "XpProgressionTrack"),
                    Node("MatchSummary"),
                    Node("SideJobProgress"),
                ],
            }
        );

    public static Entry<UiGraphRoot> Root { get; } =
        new(() =>
        {
            var root = new SceneObject("UiGraphRoot");
            root.Add<SmartInjectionRoot>();
            var canvas = root.AddChild(Canvas.Create("Menus").SceneObject);
            canvas.Add<SmallScreenCanvas>();
            // The initialiser adds Backgrounds before Views, so that screens lie over their
            // backgrounds. The graph root itself joins the object only at the end, when its fields
            // are set.
            var graph = new UiGraphRoot
            {
                _graphController = root.Add(new GraphController { Graph = Graph.Value }),
                _backgroundParent = canvas.AddRect("Backgrounds").Add<BackgroundParent>().SceneObject.RectTransform,
                _uiViewsParent = canvas.AddRect("Views").RectTransform,
            };
            root.Add(new Still { Picture = StoredPictures.Read("src/Content/Ui/Menus/Bank.jpg").Texture });
            canvas.Sign("SERVER_SILENT", new ServerSilenceSign());
            return root.Add(graph);
        });

    /// <summary>The entry of a screen that the main menus put up by themselves, and show at the node of its name.</summary>
    /// <param name="background">One of <see cref="MenuBackgrounds"/>.</param>
    /// <param name="build">Fills the view's <c>Body</c>.</param>
    public static Entry<UiView> Screen(string name, Entry<RectTransform>? background, Action<UiView> build) =>
        new(
            () =>
            {
                // The view is detached because it serves as a template. The build callback comes
                // last, so it finds the name, the injection root and any background spawner
                // already in place.
                var view = Containers.Loose().View(name).Detached();
                view.ViewName = name;
                view.SceneObject.Add<SmartInjectionRoot>();
                view.SceneObject.Add<UIViewHasShortId>();
                // Without a background the view gets no spawner at all.
                if (background is not null)
                {
                    view.SceneObject.Add(new BackgroundSpawner { _backgroundTemplate = background.Value });
                }

                build(view);
                return view;
            },
            name
        )
        {
            ListedAs = typeof(UiView),
        };

    /// <summary>
    /// Unless another view is given, the node shows the one of its own name, and the top bar with
    /// it.
    /// </summary>
    private static NavigationNode BelowBar(string name, string? back = "MainMenu", string? view = null) =>
        Node(name, back, view ?? name, TopBar.ViewName);

    /// <summary>
    /// Without views the node shows the one that shares its name: Node("Settings") gives the views
    /// ["Settings"] and a Back exit to "MainMenu".
    /// </summary>
    private static NavigationNode Node(string name, string? back = "MainMenu", params string[] views) =>
        new()
        {
            Name = name,
            Views = views.Length > 0 ? views : [name],
            Exits = back is null ? [] : new() { [BackEvent] = back },
        };
}
