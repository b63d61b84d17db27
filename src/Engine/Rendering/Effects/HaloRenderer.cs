using Engine.Content;
using Engine.Mathematics;

namespace Engine.Rendering;

/// <summary>A glow in the air; the alpha of its colour is its strength.</summary>
public readonly record struct Halo(Vector3 Position, float Radius, Color Color);

/// <summary>The glows around lamps, given as seen from its object. They want an additive material.</summary>
public sealed class HaloRenderer : QuadRenderer
{
    [field: Serialized]
    public Halo[] Halos { get; set; } = [];

    public override Bounds Bounds
    {
        get
        {
            var bounds = Bounds.Empty;
            foreach (var halo in Halos)
            {
                bounds = bounds.Including(
                    Bounds.Around(Transform.TransformPoint(halo.Position), new Vector3(2 * halo.Radius))
                );
            }

            return bounds;
        }
    }

    internal override void Write(QuadList quads)
    {
        foreach (var (local, radius, color) in Halos)
        {
            var position = Transform.TransformPoint(local);
            var toEye = quads.Camera.Position - position;
            var distance = toEye.Length();
            var fade = Scalars.SmoothStep(radius, 3 * radius, distance);
            if (fade <= 0)
            {
                continue;
            }

            // It is drawn at the front of its ball, or the wall that the lamp hangs on would cut it.
            var share = 0.8f * radius / distance;
            var size = radius * (1 - share);
            quads.Add(
                position + toEye * share,
                quads.Camera.Right * size,
                quads.Camera.Up * size,
                color.WithAlpha(color.A * fade),
                new Rect(0, 0, 1, 1)
            );
        }
    }
}
