namespace Engine.Rendering;

/// <summary>
/// The baked light of a vertex. Wide faces read the lightmap at (U, V), in 65535ths, and carry no light of their own;
/// small details carry it here and point at a black texel. The shader adds the two.
/// </summary>
public readonly record struct BakedVertex(ushort U, ushort V, Color32 Light, Color32 Direction);
