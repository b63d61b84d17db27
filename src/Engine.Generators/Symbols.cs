using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Engine.Generators;

internal static class Symbols
{
    public const string Net = "global::Engine.Net.";

    private static readonly SymbolDisplayFormat Qualified =
        SymbolDisplayFormat.FullyQualifiedFormat.AddMiscellaneousOptions(
            SymbolDisplayMiscellaneousOptions.IncludeNullableReferenceTypeModifier
        );

    /// <summary>The type as code, with its question mark.</summary>
    public static string Code(this ITypeSymbol type) => type.ToDisplayString(Qualified);

    /// <summary>The type as code, without a question mark that only annotates a reference.</summary>
    public static string PlainCode(this ITypeSymbol type) =>
        type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);

    /// <summary>Whether this is the type of that name in the engine's network namespace, or derives from it.</summary>
    public static bool IsNet(this ITypeSymbol? type, string name) =>
        type is not null
        && (
            (type.Name == name && type.ContainingNamespace?.ToDisplayString() == "Engine.Net")
            || type.BaseType.IsNet(name)
        );

    public static bool Is(this ITypeSymbol type, ITypeSymbol other) =>
        SymbolEqualityComparer.Default.Equals(type, other);

    public static AttributeData? Attribute(this ISymbol symbol, string name) =>
        symbol.GetAttributes().FirstOrDefault(attribute => attribute.AttributeClass.IsNet(name));

    public static object? Option(this AttributeData attribute, string name) =>
        attribute.NamedArguments.FirstOrDefault(argument => argument.Key == name).Value.Value;

    public static string? MethodName(this AttributeData attribute) =>
        attribute.ConstructorArguments.FirstOrDefault().Value as string;

    public static MemberDeclarationSyntax Declaration(this ISymbol symbol) =>
        (MemberDeclarationSyntax)symbol.DeclaringSyntaxReferences[0].GetSyntax();

    public static bool IsPartial(this ISymbol symbol) => symbol.Declaration().Modifiers.Any(SyntaxKind.PartialKeyword);

    public static string Modifiers(this SyntaxTokenList modifiers) =>
        string.Join(" ", modifiers.Select(token => token.Text));

    /// <summary>The methods of that name in the type and its bases.</summary>
    public static IEnumerable<IMethodSymbol> Methods(this INamedTypeSymbol? type, string name) =>
        type is null ? [] : type.GetMembers(name).OfType<IMethodSymbol>().Concat(type.BaseType.Methods(name));
}
