using Engine.Mathematics;
using Engine.Rendering;

namespace Engine.Desktop;

/// <summary>The lights of a view, the most telling first, and the choice among them for each draw call.</summary>
internal sealed class ViewLights
{
    public const int PerDraw = 4;

    private readonly List<Entry> _entries = [];

    /// <summary>The directional light that casts shadows.</summary>
    public Light? Key { get; private set; }

    public void Gather(RenderWorld world, View view)
    {
        foreach (var light in world.Lights.All)
        {
            if (light is { IsBaked: false, Intensity: > 0, Range: > 0 } && light.RigIn(world) == view.Rig)
            {
                Consider(light, view);
            }
        }

        _entries.Sort(static (first, second) => second.Rank.CompareTo(first.Rank));
        var kept = 0;
        for (var (i, allowed) = (0, world.Quality.PixelLights); i < _entries.Count; i++)
        {
            if (
                _entries[i].Light is { IsImportant: true } or { Kind: LightKind.Directional }
                || view.Rig is not null
                || allowed-- > 0
            )
            {
                _entries[kept++] = _entries[i];
            }
        }

        _entries.RemoveRange(kept, _entries.Count - kept);
        Key = kept > 0 && _entries[0].Light is { Kind: LightKind.Directional, CastsShadows: true } key ? key : null;
    }

    public void Clear()
    {
        _entries.Clear();
        Key = null;
    }

    /// <summary>Writes three values for each light that reaches a box, and answers how many lights those are.</summary>
    public int Choose(Bounds bounds, int layer, Span<Vector4> values)
    {
        var count = 0;
        foreach (var entry in _entries)
        {
            var place = entry.Place.AsVector3();
            if (
                count < PerDraw
                && entry.Light.CullingMask.Contains(layer)
                && Vector3.DistanceSquared(bounds.ClosestPoint(place), place) * entry.Place.W < 1
            )
            {
                (values[count * 3], values[count * 3 + 1], values[count * 3 + 2]) = (
                    entry.Place,
                    entry.Glow,
                    entry.Cone
                );
                count++;
            }
        }

        return count;
    }

    private void Consider(Light light, View view)
    {
        var (position, backwards) = (light.Transform.Position, -light.Transform.Forward);
        var (glow, cone) = (new Vector4(light.Color.Linear * light.Intensity, 0), Vector4.UnitW);
        if (light.Kind == LightKind.Directional)
        {
            _entries.Add(
                new Entry(light, (light.CastsShadows ? 3 : 2, light.Intensity), new Vector4(backwards, 0), glow, cone)
            );
            return;
        }

        if (!view.Sight.Sees(Bounds.Around(position, new Vector3(2 * light.Range))))
        {
            return;
        }

        if (light.Kind == LightKind.Spot)
        {
            var edge = MathF.Cos(float.DegreesToRadians(Math.Clamp(light.SpotAngle, 1, 179)) / 2);
            glow.W = 1.5f / (1 - edge);
            cone = new Vector4(backwards, -edge * glow.W);
        }

        var effect = light.Intensity / (1 + Vector3.DistanceSquared(position, view.Pose.Position));
        _entries.Add(
            new Entry(
                light,
                (light.IsImportant ? 1 : 0, effect),
                new Vector4(position, 1 / (light.Range * light.Range)),
                glow,
                cone
            )
        );
    }

    private readonly record struct Entry(
        Light Light,
        (int Class, float Effect) Rank,
        Vector4 Place,
        Vector4 Glow,
        Vector4 Cone
    );
}
