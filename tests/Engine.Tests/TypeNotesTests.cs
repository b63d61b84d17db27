using Engine.Rendering;

namespace Engine.Tests;

public sealed class TypeNotesTests
{
    [Fact]
    public void Types_are_looked_up_by_notes_and_those_of_another_build_passed_over()
    {
        var injected = typeof(Injected).AssemblyQualifiedName!;
        TypeNotes.Prepare(["Gone, Nowhere#1", "Gone[, Nowhere", $"{typeof(Texture)}, Engine#0", injected]);
        TypeNotes.Take().ShouldContain(injected);
    }

    private sealed class Injected;
}
