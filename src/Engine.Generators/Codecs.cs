/*
 * Maps a type to the name of the codec that generated code will create for it, and tells which
 * types can be blended between ticks. RpcMethod and StateProperty treat a null from For as a type
 * that cannot be shared, and handle strings before asking.
 */
using Microsoft.CodeAnalysis;

namespace Engine.Generators;

/// <summary>Chooses how a type is turned into words.</summary>
internal static class Codecs
{
    /// <summary>The codec's type as code; null for what has none, strings included.</summary>
    public static string? For(ITypeSymbol type, bool isRaw)
    {
        // The named cases must precede RawCodec, for a float or a vector is plain data too. With
        // isRaw they skip their own case and end there: float gives RawCodec<float>. A bool keeps
        // BoolCodec either way.
        var codec = type.PlainCode() switch
        {
            "bool" => "BoolCodec",
            "float" when !isRaw => "FloatCodec",
            "global::System.Numerics.Vector2" when !isRaw => "Vector2Codec",
            "global::System.Numerics.Vector3" when !isRaw => "Vector3Codec",
            "global::System.Numerics.Quaternion" when !isRaw => "RotationCodec",
            _ when type.IsNet("NetworkObject") => "ObjectCodec",
            var name when type.IsNet("SimulationBehaviour") => $"BehaviourCodec<{name}>",
            var name when IsPlainData(type) => $"RawCodec<{name}>",
            _ => null,
        };
        return codec is null ? null : Symbols.Net + codec;
    }

    public static bool CanBlend(ITypeSymbol type) =>
        type.PlainCode()
            is "float"
                or "global::System.Numerics.Vector2"
                or "global::System.Numerics.Vector3"
                or "global::System.Numerics.Quaternion";

    /// <summary>
    /// C# allows no pointer as a type argument and no nullable value such as int? where an
    /// unmanaged type is required.
    /// </summary>
    private static bool IsPlainData(ITypeSymbol type) =>
        type
            is {
                IsUnmanagedType: true,
                IsRefLikeType: false,
                TypeKind: not (TypeKind.Pointer or TypeKind.FunctionPointer)
            }
        && type.OriginalDefinition.SpecialType != SpecialType.System_Nullable_T;
}
