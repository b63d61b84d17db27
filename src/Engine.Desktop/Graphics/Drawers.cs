using Engine.Desktop.Painting;

namespace Engine.Desktop;

public static class Drawers
{
    /// <summary>The scene, then the canvases over it.</summary>
    public static IReadOnlyList<DrawerFactory> Standard { get; } =
    [
        (application, context) => new SceneDrawer(application, context),
        (application, context) => new CanvasDrawer(application, context),
    ];
}
