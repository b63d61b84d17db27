/*
 * Sorts an argument array into lone flags and key-value pairs in one pass, where the token after a
 * key decides which of the two it is. Lookups put their key through the same Trim as the parser,
 * so both sides have to change together. Values stay text until TryGetPairValue converts them.
 */
using System.Globalization;
using Engine;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>The program's arguments: switches that stand alone, and switches with a value. A key keeps its hyphen.</summary>
public readonly struct CommandLineArgs()
{
    /// <summary>
    /// Set by the parameterless constructor, which a default value of the struct skips, leaving
    /// both collections null.
    /// </summary>
    private readonly HashSet<string> _flags = [];
    private readonly Dictionary<string, string> _pairs = [];

    public static CommandLineArgs FromEnvironment() => FromString([.. Application.Current.Device.CommandLine]);

    public static CommandLineArgs FromString(string[] args)
    {
        var parsed = new CommandLineArgs();
        foreach (var (i, token) in args.Index().Where(entry => IsFlag(entry.Item)))
        {
            // From -a 1 -b 2 3 come the pairs -a 1 and -b 2, and the 3 is dropped because no key
            // stands right before it. A value may not start with a hyphen: -x -5 gives two flags.
            if (i + 1 < args.Length && !IsFlag(args[i + 1]))
            {
                // The indexer lets the last of several equal keys win, where Add would throw.
                parsed._pairs[Trim(token)] = args[i + 1];
            }
            else
            {
                parsed._flags.Add(Trim(token));
            }
        }

        return parsed;
    }

    public static bool IsFlag(string? arg) => arg is ['-', ..];

    public static string Trim(string arg) => arg.Trim(' ', '\t', '\n', '\v', '\f', '\r', '"');

    public bool HasFlag(string flag) => _flags.Contains(Trim(flag));

    /// <summary>False if the key was not given; throws if its value is no <typeparamref name="T"/>.</summary>
    public bool TryGetPairValue<T>(string key, out T? value)
    {
        if (!_pairs.TryGetValue(Trim(key), out var text))
        {
            value = default;
            return false;
        }

        value = (T)(
            typeof(T).IsEnum
                ? Enum.Parse(typeof(T), text)
                : Convert.ChangeType(text, typeof(T), CultureInfo.CurrentCulture)
        );
        return true;
    }

    /// <summary>
    /// The flag -a and the pair -b 1 give -a,-b,1.
    /// </summary>
    public string Serialize() => string.Join(',', _flags.Concat(_pairs.Select(pair => $"{pair.Key},{pair.Value}")));

    public override string ToString() => $"Flags: {string.Join(", ", _flags)}\nPairs: {string.Join(", ", _pairs)}";
}
