using BackendData;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>The empty HUD: its root components, and the places that widgets go into.</summary>
internal sealed class HudFrame
{
    /// <summary>Of <see cref="Screen"/>: under the markers, which sort themselves at 0 and below.</summary>
    public const int UnderMarkers = -10_000;

    /// <summary>Of menus and results: over markers and cards, under the loading screen.</summary>
    private const int SortingOrder = 100;

    private readonly HudArrangement _arrangement;

    public HudFrame()
    {
        var root = Canvas.Create("HUD", SortingOrder).SceneObject;
        root.Add<SmallScreenCanvas>();
        root.Add<SmartInjectionRoot>();
        Screen = root.AddRect("Screen");
        Screen.Add(new Canvas { OverrideSorting = true, SortingOrder = UnderMarkers });
        _arrangement = root.Add(new HudArrangement { _elements = new CustomizableElement[HUDLayout.ElementCount] });
        MarkerRoom = root.Add<MarkerRoom>();
        Presenter = root.Add(new HUDCharacterPresenter { _hudMarkerParent = Screen.AddRect("Markers") });
        Pads = Screen.AddRect("Pads");
        ModePanels = Screen.AddRect("GameModePanels");

        // Five kills reach down to 208 at the right, and a banner may be as wide as that.
        Notifications = Screen
            .AddRect("Notifications")
            .Add(new ColumnLayout { Spacing = Space.Tight, Alignment = Anchor.Top })
            .SceneObject.Pinned(Anchor.Top, 900, 0, 0, -204);
        Manager = root.Add(
            new HUDManager
            {
                _hudScreenCanvasGroup = Screen.Add<CanvasGroup>(),
                _gameModePanelsCanvasGroup = ModePanels.Add<CanvasGroup>(),
                _reticlePanel = Screen.AddRect("ReticlePanel"),
                _hitPointPanel = Screen.AddRect("HitPointPanel"),
                _inventoryItemPanel = Screen.AddRect("InventoryItemPanel"),
                _defaultButtonsParent = Screen.AddRect("Equipment"),
                _bleedOutPanel = Screen.AddRect("BleedOutPanel"),
                _maskEquipButton = Screen.AddRect("CasingPanel"),
            }
        );
        PutOverMarkers(Manager._reticlePanel);
        PutOverMarkers(Manager._bleedOutPanel);
        PutOverMarkers(Manager._maskEquipButton);
        Overlays = root.AddRect("Overlays");
        Manager._overlaysCanvasGroup = Overlays.Add<CanvasGroup>();
    }

    public HUDCharacterPresenter Presenter { get; }
    public HUDManager Manager { get; }
    public MarkerRoom MarkerRoom { get; }

    /// <summary>The whole screen; hidden behind the menu and the scores.</summary>
    public SceneObject Screen { get; }

    /// <summary>Below everything that a finger may want instead.</summary>
    public SceneObject Pads { get; }

    /// <summary>For what belongs to the match rather than to the character; fades while the match begins.</summary>
    public SceneObject ModePanels { get; }

    /// <summary>A column between the timer and the reticle.</summary>
    public SceneObject Notifications { get; }

    /// <summary>For whole screens, which stay when <see cref="Screen"/> is hidden.</summary>
    public SceneObject Overlays { get; }

    public SceneObject ElementOf(string name) =>
        _arrangement._elements.First(element => element?.SceneObject.Name == name).SceneObject;

    /// <summary>For what the player aims or acts by, and has to see at any time.</summary>
    public static void PutOverMarkers(SceneObject element) =>
        element.Add(new Canvas { OverrideSorting = true, SortingOrder = 1 });

    /// <summary>Adds one of the elements that players can arrange to something that covers the screen.</summary>
    /// <param name="name">A field of <see cref="HUDLayout"/>.</param>
    public SceneObject Element(SceneObject parent, string name)
    {
        var (index, place) = HudPlaces.All.Index().First(each => each.Item.Name == name);
        var element = parent.AddRect(name);
        Put(element, place);
        _arrangement._elements[index] = element.Add(
            new CustomizableElement { _canvasGroup = element.Add(new CanvasGroup { Alpha = place.Opacity }) }
        );
        return element;
    }

    /// <summary>Gives a rectangle the place that an element has for new players.</summary>
    public static void Put(SceneObject element, HudPlace place)
    {
        var rectangle = element.RectTransform.Pin(Anchor.Center, place.Size);
        rectangle.AnchorMin = rectangle.AnchorMax = place.Corner;
        rectangle.AnchoredPosition = place.Offset;
    }
}
