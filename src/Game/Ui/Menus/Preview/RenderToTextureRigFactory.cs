/*
 * Builds preview rigs from a caller's settings plus a camera template, and registers the factory
 * together with the GridPlacer that it passes to each rig.
 */
using Engine.Injection;
using Engine.Rendering;

namespace RadazUvodarIderezi.Scripts.UI;

public sealed class RenderToTextureRigFactory(UITemplates uiTemplates, GridPlacer gridPlacer)
{
    /// <summary>
    /// Works on a copy of the config; any CameraTemplate already in it is replaced.
    /// </summary>
    public RenderToTextureRig Create(RenderToTextureRig.Config config, Camera? cameraOverride = null) =>
        new(config with { CameraTemplate = cameraOverride ?? uiTemplates.RenderToTextureCamera }, gridPlacer);
}

public static class PreviewRegistrations
{
    public static void RegisterPreviews(this ScopeBuilder builder)
    {
        builder.Register<RenderToTextureRigFactory>();
        builder.Register<GridPlacer>().AsSelfAndInterfaces();
    }
}
