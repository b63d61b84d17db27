using Microsoft.CodeAnalysis;

namespace Legacy.Generators;

/// <summary>In the order of the attribute's enumeration.</summary>
internal enum EventScope
{
    Global,
    Entity,
    Both,
}

/// <summary>A type of the schema as its author declared it.</summary>
internal sealed class Declaration(INamedTypeSymbol symbol, AttributeData attribute, string mark)
{
    public INamedTypeSymbol Symbol => symbol;
    public string Mark => mark;
    public int Id => (int)attribute.ConstructorArguments[0].Value!;

    /// <summary>States and the records of commands are declared as interfaces; their classes lack the "I".</summary>
    public bool IsInterface => symbol.TypeKind == TypeKind.Interface;

    public string Name => ClassOf(symbol);
    public int RaisedBy => mark == "Event" ? (int)attribute.ConstructorArguments[1].Value! : 0;
    public EventScope Scope => mark == "Event" ? (EventScope)attribute.ConstructorArguments[2].Value! : default;
    public bool IsBornPacked => symbol.GetAttributes().Any(one => one.AttributeClass!.Name == "BornPackedAttribute");

    /// <summary>All properties, those of the type that it extends first.</summary>
    public IEnumerable<IPropertySymbol> Properties => PropertiesOf(symbol);

    public static IEnumerable<IPropertySymbol> PropertiesOf(INamedTypeSymbol type) =>
        type
            .Interfaces.Where(parent => parent.GetAttributes().Length > 0)
            .SelectMany(PropertiesOf)
            .Concat(type.GetMembers().OfType<IPropertySymbol>());

    public static string ClassOf(INamedTypeSymbol type) =>
        type.TypeKind == TypeKind.Interface ? type.Name.Substring(1) : type.Name;

    /// <summary>The record of which a property consists, alone or in a row, or null.</summary>
    public static INamedTypeSymbol? RecordOf(IPropertySymbol property)
    {
        var type = (INamedTypeSymbol)property.Type;
        type = type is { IsGenericType: true, Name: "IReadOnlyList" } ? (INamedTypeSymbol)type.TypeArguments[0] : type;
        return type.GetAttributes().Any(one => one.AttributeClass!.Name == "RecordAttribute") ? type : null;
    }
}
