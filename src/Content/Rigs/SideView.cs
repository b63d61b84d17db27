using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;

namespace Content.Rigs;

/// <summary>Draws a thing from its right side in whites and greys, as an icon that a HUD can tint.</summary>
internal static class SideView
{
    private static readonly Photograph Camera = new(240, 96);

    public static Sprite Of(SceneObject thing) =>
        Camera.Of(
            thing,
            (color, normal) =>
            {
                var paint = Scalars.SmoothStep(0, 110, color.G);
                return new((0.62f + 0.38f * paint) * Scalars.Clamp01(0.6f + 0.4f * normal.Z + 0.35f * normal.Y));
            }
        );
}
