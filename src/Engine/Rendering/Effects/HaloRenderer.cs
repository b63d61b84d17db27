using Engine.Content;
using Engine.Mathematics;

namespace Engine.Rendering;

/// <summary>A glow in the air; the alpha of its colour is its strength.</summary>
public readonly record struct Halo(Vector3 Position, float Radius, Color Color)
{
    /// <summary>How far and in which direction it shines through haze, as wide at its end as its radius; zero for a ball.</summary>
    public Vector3 Beam { get; init; }

    /// <summary>What it shows of the texture. A beam leaves its lamp at the upper edge.</summary>
    public Rect Part { get; init; } = new(0, 0, 1, 1);
}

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
                var size = new Vector3(2 * halo.Radius);
                bounds = bounds
                    .Including(Bounds.Around(Transform.TransformPoint(halo.Position), size))
                    .Including(Bounds.Around(Transform.TransformPoint(halo.Position + halo.Beam), size));
            }

            return bounds;
        }
    }

    internal override void Write(QuadList quads)
    {
        foreach (var halo in Halos)
        {
            if (halo.Beam == Vector3.Zero)
            {
                WriteBall(quads, halo);
            }
            else
            {
                WriteBeam(quads, halo);
            }
        }
    }

    private void WriteBall(QuadList quads, in Halo halo)
    {
        var position = Transform.TransformPoint(halo.Position);
        var toEye = quads.Camera.Position - position;
        var distance = toEye.Length();
        var fade = Scalars.SmoothStep(halo.Radius, 3 * halo.Radius, distance);
        if (fade <= 0)
        {
            return;
        }

        // It is drawn at the front of its ball, or the wall that the lamp hangs on would cut it.
        var share = 0.8f * halo.Radius / distance;
        var size = halo.Radius * (1 - share);
        quads.Add(
            position + toEye * share,
            quads.Camera.Right * size,
            quads.Camera.Up * size,
            halo.Color.WithAlpha(halo.Color.A * fade),
            halo.Part
        );
    }

    /// <summary>A flat picture that turns about its axis, which shows to whoever stands in it or looks along it.</summary>
    private void WriteBeam(QuadList quads, in Halo halo)
    {
        var (from, to) = (Transform.TransformPoint(halo.Position), Transform.TransformPoint(halo.Position + halo.Beam));
        var (middle, half) = ((from + to) / 2, (from - to) / 2);
        var toEye = quads.Camera.Position - middle;
        var along = half.Normalized;
        var aside = (toEye - along * Vector3.Dot(toEye, along)).Length();
        var fade =
            Scalars.SmoothStep(halo.Radius, halo.Radius + 3, aside)
            * Scalars.SmoothStep(0.15f, 0.6f, aside / toEye.Length());
        if (fade > 0)
        {
            quads.Add(
                middle,
                quads.Across(middle, along) * halo.Radius,
                half,
                halo.Color.WithAlpha(halo.Color.A * fade),
                halo.Part
            );
        }
    }
}
