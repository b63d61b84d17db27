namespace Engine.Content;

/// <summary>A package as the catalogue knows it.</summary>
/// <param name="Name">Its key; letters, digits, dots and dashes.</param>
/// <param name="Size">Bytes of its file.</param>
/// <param name="Hash">Of its file.</param>
/// <param name="Digest">Of its content before compression, by which the baker knows that nothing has changed.</param>
/// <param name="Dependencies">The packages that it refers to directly.</param>
public sealed record PackageInfo(string Name, long Size, string Hash, string Digest, IReadOnlyList<string> Dependencies)
{
    public const string Extension = ".bundle";

    public string FileName => $"{Name}_{Hash}{Extension}";

    internal static bool IsValidName(string name) =>
        name.Length > 0 && name.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '.' or '-');
}
