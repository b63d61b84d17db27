/*
 * Gathers characters in an array that grows on demand and is kept when the builder is cleared, so
 * that later renders can reuse it. AppendFormat hands its arguments to Compose, which walks the
 * format with a FormatReader and sends each value through Append. Append picks the way of writing
 * by the value's type, and takes key texts and culture from the owner's current language.
 */
namespace RadazUvodarIderezi.Scripts.Localisation;

/// <summary>Characters that a <see cref="Builder"/> lends for one render. Writing numbers and keys allocates nothing.</summary>
public sealed class PooledStringBuilder
{
    private readonly Builder _owner;
    private char[] _characters = new char[128];

    internal PooledStringBuilder(Builder owner) => _owner = owner;

    public int Length { get; private set; }

    /// <summary>
    /// A view of the array, not a copy: a later Clear and Append can overwrite what it shows, so
    /// use it before writing here again.
    /// </summary>
    public ReadOnlySpan<char> AsSpan() => _characters.AsSpan(0, Length);

    public void Clear() => Length = 0;

    public PooledStringBuilder Append(ReadOnlySpan<char> text)
    {
        Reserve(text.Length);
        // The target span is taken only after Reserve, which may have put a larger array in place
        // of the old one.
        text.CopyTo(_characters.AsSpan(Length));
        Length += text.Length;
        return this;
    }

    /// <summary>A key is written as its text, a number as the language does, null as nothing.</summary>
    public PooledStringBuilder Append<T>(T value, ReadOnlySpan<char> format = default) =>
        value switch
        {
            null => this,
            string text => Append(text.AsSpan()),
            int number => AppendFormattable(number, format),
            long number => AppendFormattable(number, format),
            float number => AppendFormattable(number, format),
            LocalisationKey key => Append(_owner.Language.TextOf(key)),
            PooledStringBuilder other => Append(other.AsSpan()),
            ArraySegment<char> segment => Append((ReadOnlySpan<char>)segment.AsSpan()),
            ILocaliser localiser => Append(localiser.Localise(_owner).AsSpan()),
            ISpanFormattable formattable => AppendFormattable(formattable, format),
            _ => Append(value.ToString().AsSpan()),
        };

    /// <summary>
    /// The zeros merely fill the unused slots of Compose; the count beside them keeps a format from
    /// reaching them.
    /// </summary>
    public PooledStringBuilder AppendFormat<T0>(ReadOnlySpan<char> format, T0 arg0) =>
        Compose(format, 1, arg0, 0, 0, 0);

    public PooledStringBuilder AppendFormat<T0, T1>(ReadOnlySpan<char> format, T0 arg0, T1 arg1) =>
        Compose(format, 2, arg0, arg1, 0, 0);

    public PooledStringBuilder AppendFormat<T0, T1, T2>(ReadOnlySpan<char> format, T0 arg0, T1 arg1, T2 arg2) =>
        Compose(format, 3, arg0, arg1, arg2, 0);

    public PooledStringBuilder AppendFormat<T0, T1, T2, T3>(
        ReadOnlySpan<char> format,
        T0 arg0,
        T1 arg1,
        T2 arg2,
        T3 arg3
    ) => Compose(format, 4, arg0, arg1, arg2, arg3);

    public override string ToString() => new(AsSpan());

    private PooledStringBuilder Compose<T0, T1, T2, T3>(
        ReadOnlySpan<char> format,
        int count,
        T0 arg0,
        T1 arg1,
        T2 arg2,
        T3 arg3
    )
    {
        for (var reader = new FormatReader(format); reader.MoveNext(); )
        {
            // The literal comes before the placeholder in each step. A doubled brace arrives as a
            // literal that ends in a single brace, with no argument.
            Append(reader.Literal);
            // With two arguments, "{1} of {2}" writes the second one and " of ", then throws,
            // since index 2 is not below the count. What was written by then stays in the builder.
            _ = reader.Argument switch
            {
                null => this,
                var index when index >= count => throw new FormatException(
                    $"'{format}' asks for argument {index}, but has been given {count}."
                ),
                0 => Append(arg0, reader.Style),
                1 => Append(arg1, reader.Style),
                2 => Append(arg2, reader.Style),
                _ => Append(arg3, reader.Style),
            };
        }

        return this;
    }

    /// <summary>
    /// Generic, so that an int, long or float is formatted without boxing.
    /// </summary>
    private PooledStringBuilder AppendFormattable<T>(T value, ReadOnlySpan<char> format)
        where T : ISpanFormattable
    {
        int written;
        while (!value.TryFormat(_characters.AsSpan(Length), out written, format, _owner.Language.Culture))
        {
            Reserve(_characters.Length);
        }

        Length += written;
        return this;
    }

    /// <summary>
    /// Makes room for count characters beyond Length. It at least doubles the array, so that many
    /// short appends cause few copies: with 120 of 128 in use, 20 more lead to 256, and 300 more to
    /// 420.
    /// </summary>
    private void Reserve(int count)
    {
        if (Length + count > _characters.Length)
        {
            Array.Resize(ref _characters, Math.Max(Length + count, 2 * _characters.Length));
        }
    }
}
