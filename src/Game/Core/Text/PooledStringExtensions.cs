using Cysharp.Text;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Writes values into texts on screen without making a string of each.</summary>
public static class PooledStringExtensions
{
    public static void SetWithPooledString<T>(this Text text, T x)
    {
        using var builder = ZString.CreateStringBuilder();
        builder.Append(x);
        text.SetCharacters(builder.AsSpan());
    }

    public static IDisposable BindToTextWithPooledString<T>(this IObservable<T> observable, Text text) =>
        observable.Subscribe(text.SetWithPooledString);

    /// <summary>Shows what <paramref name="overrideFunc"/> gives for a value, or with null the value itself.</summary>
    public static IDisposable BindToTextWithPooledString<T>(
        this IObservable<T> observable,
        Func<T, string?> overrideFunc,
        Text text
    ) =>
        observable.Subscribe(value =>
        {
            if (overrideFunc(value) is { } replacement)
            {
                text.SetCharacters(replacement);
            }
            else
            {
                text.SetWithPooledString(value);
            }
        });
}
