using Engine.Generators;
using Engine.Net;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Engine.Tests.Net;

public sealed class GeneratorTests
{
    private static readonly MetadataReference[] References =
    [
        .. new[]
        {
            typeof(object).Assembly,
            System.Reflection.Assembly.Load("System.Runtime"),
            typeof(NetworkBehaviour).Assembly,
        }.Select(assembly => MetadataReference.CreateFromFile(assembly.Location)),
    ];

    [Theory]
    [InlineData("[Networked] int Count { get; set; }", "'Count' must be partial")]
    [InlineData("[Networked] private static partial int Count { get; set; }", "instance member")]
    [InlineData("[Networked] private partial int[] Counts { get; set; }", "int[], which cannot be shared")]
    [InlineData("[Networked] private partial string Label { get; set; }", "needs a capacity")]
    [InlineData(
        "[Networked(Capacity = 2)] private partial NetworkArray<int> Counts { get; set; }",
        "declared with { get; }"
    )]
    [InlineData(
        "[Networked(nameof(Told))] private partial int Count { get; set; } void Told(float old) { }",
        "'void Told(int previous)'"
    )]
    [InlineData(
        "[Rpc] private partial void Creak(int times); void OnCreak() { }",
        "a method 'OnCreak' with the same parameters"
    )]
    [InlineData("[Rpc] private partial void Creak(object what);", "'what' has the type object")]
    [InlineData("[Rpc(To = RpcTarget.Player)] private partial void Creak();", "take the PlayerRef")]
    [InlineData("[Rpc] private static partial void Creak();", "take the NetworkRunner")]
    public void A_wrong_declaration_is_explained(string member, string explanation)
    {
        var source = CSharpSyntaxTree.ParseText(
            $"using Engine.Net; partial class Door : NetworkBehaviour {{ {member} }}"
        );

        CSharpGeneratorDriver
            .Create(new BehaviourGenerator())
            .RunGeneratorsAndUpdateCompilation(
                CSharpCompilation.Create("Game", [source], References),
                out _,
                out var problems
            );

        problems.ShouldHaveSingleItem().GetMessage().ShouldContain(explanation);
    }
}
