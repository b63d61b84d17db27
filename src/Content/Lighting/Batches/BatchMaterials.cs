using System.Collections.Concurrent;
using Engine.Rendering;

namespace Content.Lighting;

/// <summary>Gives each triangle the cheapest form of its material that looks the same on it.</summary>
internal sealed class BatchMaterials(LevelGeometry geometry)
{
    /// <summary>Metres by which a floor may lie beside its room's mirror.</summary>
    private const float MirrorSlack = 0.2f;

    private readonly ConcurrentDictionary<(Material, bool IsGlossy, bool Mirrors), Material> _forms = new();

    /// <summary>For the stand-ins, which carry their colour in their vertices.</summary>
    public Material Plain { get; } = new("Stand-in");

    public Material Of(int index, RoomPlan room)
    {
        var triangle = geometry.Triangles[index];
        var surface = triangle.Material.Surface;
        var mirrors =
            surface.Mirror > 0
            && triangle.Normal.Y > 0.95f
            && Math.Abs(geometry.CenterOf(index).Y - (room.MirrorHeight ?? float.MaxValue)) < MirrorSlack;
        var isGlossy = mirrors || IsGlossy(triangle.A) || IsGlossy(triangle.B) || IsGlossy(triangle.C);
        return isGlossy == Surface.IsGlossy(surface.Roughness, surface.Metallic) && mirrors == surface.Mirror > 0
            ? triangle.Material
            : _forms.GetOrAdd(
                (triangle.Material, isGlossy, mirrors),
                static form => Derive(form.Item1, form.IsGlossy, form.Mirrors)
            );

        bool IsGlossy(int vertex) =>
            Surface.IsGlossy(
                surface.Roughness * geometry.Vertices[vertex].Finish.Roughness,
                surface.Metallic * geometry.Vertices[vertex].Finish.Metallic
            );
    }

    private static Material Derive(Material original, bool isGlossy, bool mirrors)
    {
        // A trace of metal is what marks a rough material as reflecting, for vertices that polish it.
        const float Trace = 1e-4f;
        var form = original.Copy();
        form.Mirror = mirrors ? original.Mirror : 0;
        (form.Roughness, form.Metallic) = isGlossy ? (original.Roughness, Math.Max(original.Metallic, Trace)) : (1, 0);
        return form;
    }
}
