namespace Engine.Rendering;

/// <summary>A run of triangles that lie close together and face alike, and so can be left out together.</summary>
/// <param name="FirstIndex">Where the run starts among the mesh's indices.</param>
/// <param name="IndexCount">Its length.</param>
/// <param name="Center">Of the box around it.</param>
/// <param name="Extents">Half the size of that box.</param>
/// <param name="Facing">The middle of its triangles' normals.</param>
/// <param name="Spread">The sine of the widest angle between those and <paramref name="Facing"/>; 1 if it shows a front to all sides.</param>
/// <param name="Range">From where it is drawn.</param>
public readonly record struct MeshCluster(
    int FirstIndex,
    int IndexCount,
    Vector3 Center,
    Vector3 Extents,
    Vector3 Facing,
    float Spread,
    ViewRange Range
)
{
    /// <summary>Whether all its triangles turn their backs on an eye.</summary>
    public bool FacesAwayFrom(Vector3 eye)
    {
        var toCenter = Center - eye;
        var leastAhead = Vector3.Dot(toCenter, Facing) - Vector3.Dot(Extents, Vector3.Abs(Facing));
        return leastAhead > 0 && leastAhead > Spread * (toCenter.Length() + Extents.Length());
    }
}
