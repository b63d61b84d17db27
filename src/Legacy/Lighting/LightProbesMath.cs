using Engine.Rendering;

namespace Legacy.Lighting;

public static class LightProbesMath
{
    /// <summary>Towards where most of a place's baked light comes from; zero if it comes from everywhere alike.</summary>
    public static Vector3 GetLightDirection(Vector3 inPosition, Renderer inRenderer) =>
        inRenderer.Application.Rendering.Level?.ProbeAt(inPosition).MainDirection ?? Vector3.Zero;
}
