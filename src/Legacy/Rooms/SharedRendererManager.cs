/*
 * Binds the generic manager to renderers, so that the shared and exclusive lists of different
 * rooms meet in one count per renderer.
 */
using Engine.Rendering;

namespace Legacy.Rooms;

public static class SharedRendererManager
{
    public static SharedRenderer GetSharedRendererFor(Renderer inMeshRenderer) =>
        SharedObjectManager<SharedRenderer, Renderer>.GetObjectFor(inMeshRenderer, renderer => new(renderer));

    public static bool RemoveSharedRenderer(SharedRenderer inSharedRenderer) =>
        SharedObjectManager<SharedRenderer, Renderer>.RemoveObject(inSharedRenderer);
}
