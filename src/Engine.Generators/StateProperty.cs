/*
 * Reads a property marked as networked and gathers what StateWriter needs to lay it out: its
 * shape, capacity, codecs and change method. These are worked out first and judged afterwards in
 * one chain of checks, so a record that leaves Read has a codec for each part and a capacity
 * wherever its shape needs one.
 */
using Microsoft.CodeAnalysis;

namespace Engine.Generators;

/// <summary>
/// The order counts: here and in StateWriter, Array and all that follows it are taken as
/// collections.
/// </summary>
internal enum StateShape
{
    Value,
    Text,
    Array,
    List,
    Dictionary,
}

/// <summary>A networked property that has been found in order.</summary>
internal sealed record StateProperty(
    IPropertySymbol Symbol,
    StateShape Shape,
    int Capacity,
    string[] CodecTypes,
    IMethodSymbol? OnChanged
)
{
    public string Name => Symbol.Name;

    /// <summary>Null if the property is not networked, or if something is wrong with it.</summary>
    public static StateProperty? Read(IPropertySymbol property, Problems problems)
    {
        if (property.Attribute("NetworkedAttribute") is not { } attribute)
        {
            return null;
        }

        var shape = ShapeOf(property.Type);
        var isCollection = shape >= StateShape.Array;
        var capacity = attribute.Option("Capacity") as int? ?? 0;
        // A collection needs a codec for each type argument: NetworkDictionary<int, float> gives
        // RawCodec<int> and FloatCodec. Other shapes have exactly one.
        ITypeSymbol[] parts = isCollection ? [.. ((INamedTypeSymbol)property.Type).TypeArguments] : [property.Type];
        string?[] codecs =
            shape == StateShape.Text
                ? [$"{Symbols.Net}StringCodec"]
                : [.. parts.Select(part => Codecs.For(part, attribute.Option("Raw") is true))];
        var changeName = attribute.MethodName();
        // The method may take nothing or the previous value. The first that fits is taken, and a
        // static one is refused below.
        var onChanged = changeName is null
            ? null
            : property
                .ContainingType.Methods(changeName)
                .FirstOrDefault(method =>
                    method.Parameters.Length == 0
                    || (method.Parameters.Length == 1 && method.Parameters[0].Type.Is(property.Type))
                );
        // A collection is changed through its own methods and so may have no setter. Other shapes
        // need one that works after construction, which rules out init.
        var hasAccessors =
            property.GetMethod is not null
            && (isCollection ? property.SetMethod is null : property.SetMethod is { IsInitOnly: false });

        // Capacity matters for text and collections alone; a plain value may leave it at 0.
        var isSound =
            problems.Require(property.IsPartial(), Problems.NotPartial, property)
            && problems.Require(
                !property.IsStatic && property.ContainingType.IsNet("NetworkBehaviour"),
                Problems.WrongOwner,
                property,
                "NetworkBehaviour"
            )
            && problems.Require(!codecs.Contains(null), Problems.WrongType, property, property.Type)
            && problems.Require(shape == StateShape.Value || capacity > 0, Problems.NoCapacity, property)
            && problems.Require(
                hasAccessors,
                Problems.WrongAccessors,
                property,
                isCollection ? "{ get; }" : "{ get; set; }"
            )
            && problems.Require(
                changeName is null || onChanged is { IsStatic: false },
                Problems.NoChangeMethod,
                property,
                changeName!,
                property.Type
            );
        return isSound ? new StateProperty(property, shape, capacity, codecs!, onChanged) : null;
    }

    private static StateShape ShapeOf(ITypeSymbol type) =>
        type.SpecialType == SpecialType.System_String ? StateShape.Text
        : type.IsNet("NetworkArray") ? StateShape.Array
        : type.IsNet("NetworkList") ? StateShape.List
        : type.IsNet("NetworkDictionary") ? StateShape.Dictionary
        : StateShape.Value;
}
