using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace Content.Ui;

/// <summary>The empty HUD: its root components, and the places that widgets go into.</summary>
internal sealed class HudFrame
{
    /// <summary>Over the markers, which sort themselves at 0 and below; under the loading screen.</summary>
    private const int SortingOrder = 100;
    private static readonly Insets Margins = new(48, 40);

    public HudFrame()
    {
        var root = Canvas.Create("HUD", SortingOrder).SceneObject;
        root.Add<SmartInjectionRoot>();
        Screen = root.AddRect("Screen");
        Presenter = root.Add(new HUDCharacterPresenter { _hudMarkerParent = Screen.AddRect("Markers") });
        var modePanels = Screen.AddRect("GameModePanels").Covering(Margins);
        TopLeft = Corner(modePanels, "TopLeft", Anchor.TopLeft);
        TopCentre = Corner(modePanels, "TopCentre", Anchor.Top);
        TopRight = Corner(modePanels, "TopRight", Anchor.TopRight);
        Notifications = Corner(Screen, "Notifications", Anchor.Top).Pinned(Anchor.Top, 900, 0, 0, -200);
        Manager = root.Add(
            new HUDManager
            {
                _hudScreenCanvasGroup = Screen.Add<CanvasGroup>(),
                _gameModePanelsCanvasGroup = modePanels.Add<CanvasGroup>(),
                _reticlePanel = Screen.AddRect("ReticlePanel"),
                _hitPointPanel = Screen.AddRect("HitPointPanel").Covering(Margins),
                _defaultButtonsParent = Screen.AddRect("Equipment").Covering(Margins),
            }
        );
        Overlays = root.AddRect("Overlays");
        Manager._overlaysCanvasGroup = Overlays.Add<CanvasGroup>();
    }

    public HUDCharacterPresenter Presenter { get; }
    public HUDManager Manager { get; }

    /// <summary>The whole screen; hidden behind the menu and the scores.</summary>
    public SceneObject Screen { get; }

    /// <summary>A column for the objective.</summary>
    public SceneObject TopLeft { get; }

    /// <summary>A column for the timer and the scores.</summary>
    public SceneObject TopCentre { get; }

    /// <summary>A column for the kill feed.</summary>
    public SceneObject TopRight { get; }

    /// <summary>A column between the timer and the reticle.</summary>
    public SceneObject Notifications { get; }

    /// <summary>For whole screens, which stay when <see cref="Screen"/> is hidden.</summary>
    public SceneObject Overlays { get; }

    private static SceneObject Corner(SceneObject parent, string name, Vector2 anchor) =>
        parent
            .AddRect(name)
            .Add(new ColumnLayout { Spacing = Space.Tight, Alignment = anchor })
            .SceneObject.Pinned(anchor, 560);
}
