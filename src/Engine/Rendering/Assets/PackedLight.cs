namespace Engine.Rendering;

/// <summary>Light of 0 to 64 in four bytes: its square root, as a colour and a multiplier. The shaders unpack alike.</summary>
public static class PackedLight
{
    private const float LargestRoot = 8;

    public static Color32 Pack(Vector3 light)
    {
        var root = Vector3.SquareRoot(Vector3.Max(light, Vector3.Zero)) / LargestRoot;
        var peak = Math.Max(root.X, Math.Max(root.Y, root.Z));

        // Dim light shares one multiplier: between texels with different ones, filtering overshoots.
        var multiplier = MathF.Ceiling(Math.Clamp(peak, 0.1875f, 1) * 255) / 255;
        return Color32.From(new Vector4(root / multiplier, multiplier));
    }

    public static Vector3 Unpack(Color32 packed)
    {
        var channels = packed.ToVector();
        var root = channels.AsVector3() * channels.W * LargestRoot;
        return root * root;
    }
}
