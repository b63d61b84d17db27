using Microsoft.CodeAnalysis;

namespace Legacy.Generators;

/// <summary>Writes the other half of every type of the older network's schema, and the bases of its listeners.</summary>
[Generator]
public sealed class SchemaGenerator : IIncrementalGenerator
{
    private static readonly string[] Marks = ["Event", "State", "Command", "Record"];

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        foreach (var mark in Marks)
        {
            var types = context.SyntaxProvider.ForAttributeWithMetadataName(
                $"Legacy.Network.{mark}Attribute",
                static (_, _) => true,
                (marked, _) =>
                    WrittenType.Of(new Declaration((INamedTypeSymbol)marked.TargetSymbol, marked.Attributes[0], mark))
            );
            context.RegisterSourceOutput(
                types,
                static (output, type) => output.AddSource($"{type.Name}.g.cs", type.Source)
            );
            if (mark == "Event")
            {
                context.RegisterSourceOutput(
                    types.Collect(),
                    static (output, events) =>
                        output.AddSource("Listeners.g.cs", ListenerWriter.Write([.. events.OrderBy(one => one.Id)]))
                );
            }
        }
    }

    /// <summary>Plain values, so that a build writes again only what has changed.</summary>
    internal sealed record WrittenType(int Id, string Name, EventScope Scope, string Source)
    {
        public static WrittenType Of(Declaration type) => new(type.Id, type.Name, type.Scope, TypeWriter.Write(type));
    }
}
