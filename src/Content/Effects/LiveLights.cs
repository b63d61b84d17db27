using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;

namespace Content.Effects;

/// <summary>Lights that come and go. All are important, or they would not shine in matches.</summary>
internal static class LiveLights
{
    /// <summary>A lamp in a place of its own.</summary>
    public static Light AddLamp(
        this SceneObject thing,
        string name,
        Vector3 at,
        uint color,
        float intensity,
        float range
    )
    {
        var lamp = thing.AddChild(name);
        lamp.Transform.LocalPosition = at;
        return lamp.Shine(color, intensity, range);
    }

    /// <param name="place">Where it shines from.</param>
    /// <param name="color">Of its light.</param>
    /// <param name="intensity">As that of a <see cref="Light"/>.</param>
    /// <param name="range">In metres.</param>
    /// <param name="cone">Degrees across a beam along the place's z; 0 if it shines all around.</param>
    public static Light Shine(this SceneObject place, uint color, float intensity, float range, float cone = 0) =>
        place.Add(
            new Light
            {
                Kind = cone > 0 ? LightKind.Spot : LightKind.Point,
                IsImportant = true,
                Color = Color.Hex(color),
                Intensity = intensity,
                Range = range,
                SpotAngle = cone,
            }
        );
}
