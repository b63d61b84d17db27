namespace RadazUvodarIderezi.Scripts.Localisation;

/// <summary>What a localiser writes with. The string builders that it lends go back when their render ends.</summary>
public sealed class Builder
{
    private readonly List<PooledStringBuilder> _stringBuilders = [];
    private int _lent;

    internal Builder() { }

    internal Language Language { get; set; } = Language.None;

    public PooledStringBuilder GetStringBuilder()
    {
        if (_lent == _stringBuilders.Count)
        {
            _stringBuilders.Add(new PooledStringBuilder(this));
        }

        var builder = _stringBuilders[_lent++];
        builder.Clear();
        return builder;
    }

    /// <summary>The key's text, or the key itself if there is none.</summary>
    public string GetFormattingString(LocalisationKey key) => new(Language.TextOf(key));

    /// <summary>The key's text as it stands: braces mean nothing.</summary>
    public PooledStringBuilder Format(LocalisationKey key) => GetStringBuilder().Append(Language.TextOf(key));

    public PooledStringBuilder Format<T0>(LocalisationKey key, T0 arg0) =>
        GetStringBuilder().AppendFormat(Language.TextOf(key), arg0);

    public PooledStringBuilder Format<T0, T1>(LocalisationKey key, T0 arg0, T1 arg1) =>
        GetStringBuilder().AppendFormat(Language.TextOf(key), arg0, arg1);

    public PooledStringBuilder Format<T0, T1, T2>(LocalisationKey key, T0 arg0, T1 arg1, T2 arg2) =>
        GetStringBuilder().AppendFormat(Language.TextOf(key), arg0, arg1, arg2);

    public PooledStringBuilder Format<T0, T1, T2, T3>(LocalisationKey key, T0 arg0, T1 arg1, T2 arg2, T3 arg3) =>
        GetStringBuilder().AppendFormat(Language.TextOf(key), arg0, arg1, arg2, arg3);

    internal Render BeginRender() => new(this, _lent);

    /// <summary>Takes back what was lent since it began, so a render within another leaves that one's builders alone.</summary>
    internal readonly struct Render(Builder builder, int lentBefore) : IDisposable
    {
        public void Dispose() => builder._lent = lentBefore;
    }
}
