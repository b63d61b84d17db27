using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine.Net;

/// <summary>The form in which floats are shared unless they are marked raw.</summary>
public static class Thousandths
{
    public const float Step = 0.001f;

    /// <summary>Rounds half away from zero. Not-a-number gives 0, and what is too large the largest word.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static int From(float value) => From(Vector128.CreateScalar(value))[0];

    /// <summary>The same for four at once.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector128<int> From(Vector128<float> values)
    {
        // The largest float below a half: a whole half would lift 0.49999997 to 1.
        var scaled = values * 999.99994f;
        return Vector128.ConvertToInt32(scaled + Vector128.CopySign(Vector128.Create(0.49999997f), scaled));
    }

    public static float ToFloat(int word) => word * Step;
}
