using System.Globalization;

namespace RadazUvodarIderezi.Scripts.Localisation;

/// <summary>Walks a composite format: each step is some plain text, then perhaps a placeholder such as {1:N0}.</summary>
internal ref struct FormatReader(ReadOnlySpan<char> format)
{
    private readonly ReadOnlySpan<char> _whole = format;
    private ReadOnlySpan<char> _rest = format;

    public ReadOnlySpan<char> Literal { get; private set; }
    public int? Argument { get; private set; }

    /// <summary>How the value is to be written: what follows the placeholder's colon.</summary>
    public ReadOnlySpan<char> Style { get; private set; }

    /// <exception cref="FormatException">A brace is neither doubled nor part of a placeholder.</exception>
    public bool MoveNext()
    {
        if (_rest.IsEmpty)
        {
            return false;
        }

        Argument = null;
        var brace = _rest.IndexOfAny('{', '}');
        if (brace < 0)
        {
            Literal = _rest;
            _rest = [];
        }
        else if (_rest[brace..] is ['{', '{', ..] or ['}', '}', ..])
        {
            Literal = _rest[..(brace + 1)];
            _rest = _rest[(brace + 2)..];
        }
        else
        {
            Literal = _rest[..brace];
            ReadPlaceholder(_rest[brace..]);
        }

        return true;
    }

    private void ReadPlaceholder(ReadOnlySpan<char> text)
    {
        var end = text.IndexOf('}');
        var inside = end > 0 ? text[1..end] : [];
        var colon = inside.IndexOf(':');
        if (!int.TryParse(colon < 0 ? inside : inside[..colon], NumberStyles.None, null, out var index))
        {
            throw new FormatException($"'{_whole}' has a brace that belongs to no placeholder.");
        }

        Argument = index;
        Style = colon < 0 ? [] : inside[(colon + 1)..];
        _rest = text[(end + 1)..];
    }
}
