namespace Content.Texts;

/// <summary>One text in all nine languages, written with bars between them, for texts that are put together from parts.</summary>
internal sealed class Phrase(IEnumerable<string> languages)
{
    private const int Languages = 9;

    public IReadOnlyList<string> Texts { get; } = [.. languages];

    /// <summary>A text without bars is the same in every language.</summary>
    public static implicit operator Phrase(string text) =>
        text.Split('|') switch
        {
            [var same] => new(Enumerable.Repeat(same, Languages)),
            { Length: Languages } all => new(all),
            var all => throw new FormatException($"Expected {Languages} languages, found {all.Length} in: {text}"),
        };

    public static Phrase Join(Phrase separator, IEnumerable<Phrase> parts) =>
        new(
            separator.Texts.Select(
                (between, language) => string.Join(between, parts.Select(part => part.Texts[language]))
            )
        );

    /// <summary>Fills {0}, {1}… with the arguments, each in the same language.</summary>
    public Phrase With(params Phrase[] arguments) =>
        new(
            Texts.Select(
                (format, language) => string.Format(format, [.. arguments.Select(argument => argument.Texts[language])])
            )
        );
}
