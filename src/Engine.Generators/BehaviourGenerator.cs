/*
 * Finds types with marked members and adds a generated source file for each, or reports what is
 * wrong with them. A quick look at attribute names picks the candidates, then Generate asks the
 * semantic model for the type and lets ClassWriter produce the text. Problems travel with the
 * result in a Half, since diagnostics and sources can only be handed over in the output step.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Engine.Generators;

/// <summary>Writes the other half of every class that has networked properties or remote calls.</summary>
[Generator]
public sealed class BehaviourGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var halves = context.SyntaxProvider.CreateSyntaxProvider(
            static (node, _) => HasMarkedMembers(node),
            static (syntax, cancellation) => Generate(syntax, cancellation)
        );

        context.RegisterSourceOutput(
            halves,
            static (output, half) =>
            {
                foreach (var problem in half?.Problems ?? [])
                {
                    output.ReportDiagnostic(problem);
                }

                if (half?.Source is { } source)
                {
                    output.AddSource(half.FileName, source);
                }
            }
        );
    }

    /// <summary>
    /// Compares names as written, without their meaning. The last token is taken so that a
    /// qualified name such as Engine.Networked counts too.
    /// </summary>
    private static bool HasMarkedMembers(SyntaxNode node) =>
        node is TypeDeclarationSyntax type
        && type.Members.SelectMany(member => member.AttributeLists)
            .SelectMany(list => list.Attributes)
            .Any(attribute =>
                attribute.Name.GetLastToken().Text is "Networked" or "NetworkedAttribute" or "Rpc" or "RpcAttribute"
            );

    private static Half? Generate(GeneratorSyntaxContext syntax, CancellationToken cancellation)
    {
        // A class may be spread over files; the first that has marked members speaks for all.
        if (
            syntax.SemanticModel.GetDeclaredSymbol(syntax.Node, cancellation) is not INamedTypeSymbol type
            || type.DeclaringSyntaxReferences.Select(part => part.GetSyntax(cancellation)).First(HasMarkedMembers)
                != syntax.Node
        )
        {
            // Without this a class in two marked parts would be written twice, and AddSource
            // refuses a second file of the same name.
            return null;
        }

        var problems = new Problems();
        var source = ClassWriter.Write(type, problems);
        // Signs that do not suit a file name become underscores: Game.Box<T> gives
        // Game.Box_T_.g.cs.
        var fileName = string.Concat(
            type.ToDisplayString().Select(letter => char.IsLetterOrDigit(letter) || letter == '.' ? letter : '_')
        );
        return new Half($"{fileName}.g.cs", source, problems.Found);
    }

    private sealed record Half(string FileName, string? Source, IReadOnlyList<Diagnostic> Problems);
}
