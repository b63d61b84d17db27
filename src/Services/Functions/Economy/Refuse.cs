using System.Diagnostics.CodeAnalysis;

namespace Services.Functions;

/// <summary>The conditions of a function, one a line.</summary>
internal static class Refuse
{
    public static void If([DoesNotReturnIf(true)] bool condition, PlayFabErrorCode code, string message)
    {
        if (condition)
        {
            throw new Refusal(code, message);
        }
    }

    public static void Unless([DoesNotReturnIf(false)] bool condition, PlayFabErrorCode code, string message) =>
        If(!condition, code, message);
}
