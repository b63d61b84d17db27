/*
 * Writes the state half of a networked class as C# text. First come the codecs, the layout and the
 * offsets, then the property accessors that read and write at those offsets, then the two views.
 * The parts meet only through generated names, which Codec and Offset build, so a name must not be
 * put together anywhere else. The properties are expected to have passed StateProperty.Read.
 */
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using static Engine.Generators.Symbols;

namespace Engine.Generators;

/// <summary>Writes the layout of a class's state, its accessors, and the views <c>Previous</c> and <c>Interpolated</c>.</summary>
internal static class StateWriter
{
    public static void Write(StringBuilder code, INamedTypeSymbol type, List<StateProperty> properties)
    {
        if (properties.Count == 0)
        {
            return;
        }

        WriteLayout(code, type, properties);
        properties.ForEach(property => WriteAccessors(code, property));
        WriteView(
            code,
            type,
            "Previous",
            "The networked properties as they were before the changes that are being told.",
            properties,
            PreviousValue
        );
        // Collections, text, whole numbers and references have no value between two ticks and are
        // left out.
        WriteView(
            code,
            type,
            "Interpolated",
            "The networked properties as this frame shows them, between two ticks.",
            properties.FindAll(property => Codecs.CanBlend(property.Symbol.Type)),
            property => $"self.BlendState({Offset(property)}).Of({Codec(property)})"
        );
    }

    /// <summary>
    /// Static fields are initialised in the order of the text: the layout needs the codecs' sizes,
    /// and the offsets need the layout. Moving one of these blocks would make the generated class
    /// read fields that are still null.
    /// </summary>
    private static void WriteLayout(StringBuilder code, INamedTypeSymbol type, List<StateProperty> properties)
    {
        foreach (var property in properties)
        {
            // Only the string codec is told its capacity; the others are created without
            // arguments.
            var arguments = property.Shape == StateShape.Text ? $"{property.Capacity}" : "";
            for (var part = 0; part < property.CodecTypes.Length; part++)
            {
                code.AppendLine(
                    $"    private static readonly {property.CodecTypes[part]} {Codec(property, part)} = new({arguments});"
                );
            }
        }

        var fields = properties.Select(property =>
            $"        new {Net}StateField(\"{property.Name}\", typeof({property.Symbol.Type.PlainCode()}), {Size(property)}, {Announcer(type, property)})"
        );
        // Extends the base class's layout, so inherited state is kept. The new modifier hides the
        // field of the same name there.
        code.AppendLine(
                $"    protected static new readonly {Net}StateLayout DeclaredLayout = {type.BaseType!.Code()}.DeclaredLayout.Extend("
            )
            .AppendLine(string.Join(",\n", fields) + ");")
            .AppendLine($"    public override {Net}StateLayout Layout => DeclaredLayout;");
        // The index is the property's place in the fields above, so both loops must walk the same
        // list in the same order.
        for (var index = 0; index < properties.Count; index++)
        {
            code.AppendLine(
                $"    private static readonly int {Offset(properties[index])} = DeclaredLayout.OffsetOfOwn({index});"
            );
        }
    }

    private static void WriteAccessors(StringBuilder code, StateProperty property)
    {
        var declaration = (PropertyDeclarationSyntax)property.Symbol.Declaration();
        // Text keeps its last string in a field and hands it to Reread along with the state. A
        // collection is made anew at each read, as a view on the slice.
        var read = property.Shape switch
        {
            StateShape.Value => $"{Codec(property)}.Read(ReadState({Offset(property)}), Runner)",
            StateShape.Text =>
                $"__{property.Name}Text = {Codec(property)}.Reread(ReadState({Offset(property)}), __{property.Name}Text)",
            _ => Collection(property, $"this, {Offset(property)}"),
        };
        if (property.Shape == StateShape.Text)
        {
            code.AppendLine($"    private string? __{property.Name}Text;");
        }

        // C# wants both halves of a partial property to agree in modifiers and type, so they are
        // copied from the declaration.
        code.AppendLine(
            $"    {declaration.Modifiers.Modifiers()} {property.Symbol.Type.Code()} {declaration.Identifier.Text}\n    {{"
        );
        foreach (var accessor in declaration.AccessorList!.Accessors)
        {
            var body =
                accessor.Keyword.Text == "get"
                    ? read
                    : $"{Codec(property)}.Write(WriteState({Offset(property)}), value)";
            code.AppendLine($"        {accessor.Modifiers.Modifiers()} {accessor.Keyword.Text} => {body};");
        }

        code.AppendLine("    }");
    }

    private static void WriteView(
        StringBuilder code,
        INamedTypeSymbol type,
        string name,
        string summary,
        List<StateProperty> properties,
        Func<StateProperty, string> value
    )
    {
        // A class without blendable properties gets no Interpolated at all, and using it there is
        // a compile error.
        if (properties.Count == 0)
        {
            return;
        }

        code.AppendLine($"    /// <summary>{summary}</summary>")
            .AppendLine($"    private {name}View {name} => new(this);")
            .AppendLine($"    private readonly struct {name}View({type.Code()} self)\n    {{");
        foreach (var property in properties)
        {
            code.AppendLine($"        public {property.Symbol.Type.Code()} {property.Name} => {value(property)};");
        }

        code.AppendLine("    }");
    }

    /// <summary>
    /// Text is read without the kept string here, because that field belongs to the current value.
    /// A collection gets a slice marked with true instead.
    /// </summary>
    private static string PreviousValue(StateProperty property) =>
        property.Shape >= StateShape.Array
            ? Collection(property, $"self, {Offset(property)}, true")
            : $"{Codec(property)}.Read(self.ReadPreviousState({Offset(property)}), self.Runner)";

    private static string Collection(StateProperty property, string slice) =>
        $"new(new {Net}StateSlice({slice}), {property.Capacity}, {string.Join(", ", AllCodecs(property))})";

    /// <summary>
    /// Gives an expression, not a number, for the sizes are known to the codecs when the generated
    /// code runs. A dictionary of 16 gives 1 + 16 * (__ScoresCodec0.Size + __ScoresCodec1.Size).
    /// </summary>
    private static string Size(StateProperty property)
    {
        var row = string.Join(" + ", AllCodecs(property).Select(codec => $"{codec}.Size"));
        return property.Shape switch
        {
            StateShape.Value or StateShape.Text => row,
            StateShape.Array => $"{property.Capacity} * {row}",
            _ => $"1 + {property.Capacity} * ({row})",
        };
    }

    /// <summary>
    /// The lambda is static and gets the behaviour as an argument, so one per class serves all
    /// instances. A method with a parameter is handed the old value:
    /// ((Player)behaviour).OnHealth(((Player)behaviour).Previous.Health).
    /// </summary>
    private static string Announcer(INamedTypeSymbol type, StateProperty property)
    {
        var self = $"(({type.Code()})behaviour)";
        return property.OnChanged is { } method
            ? $"static behaviour => {self}.{method.Name}({(method.Parameters.IsEmpty ? "" : $"{self}.Previous.{property.Name}")})"
            : "null";
    }

    private static IEnumerable<string> AllCodecs(StateProperty property) =>
        property.CodecTypes.Select((_, part) => Codec(property, part));

    private static string Codec(StateProperty property, int part = 0) => $"__{property.Name}Codec{part}";

    private static string Offset(StateProperty property) => $"__{property.Name}Offset";
}
