using System.Runtime.InteropServices;

namespace Engine.Rendering;

/// <summary>The four bones that move a vertex and their shares, which add up to 1.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct BoneWeights(byte Bone0, byte Bone1, byte Bone2, byte Bone3, Vector4 Weights)
{
    public static BoneWeights Rigid(int bone) => new((byte)bone, 0, 0, 0, Vector4.UnitX);

    public static BoneWeights Between(int first, int second, float shareOfSecond) =>
        new((byte)first, (byte)second, 0, 0, new Vector4(1 - shareOfSecond, shareOfSecond, 0, 0));

    public int Bone(int slot) =>
        slot switch
        {
            0 => Bone0,
            1 => Bone1,
            2 => Bone2,
            _ => Bone3,
        };
}
