using System.IO.Enumeration;
using System.Reflection;
using Engine.Desktop;

namespace Gallery;

/// <summary>Something that can be shown alone.</summary>
internal sealed record Entry(string Name, Func<Stage, Task> Build)
{
    public const double UsualMoment = 0.5;

    /// <summary>Whether players come to see it in the game, so that it may cost only so much.</summary>
    public bool IsView { get; init; }

    public Entry(string name, Action<Stage> build)
        : this(
            name,
            stage =>
            {
                build(stage);
                return Task.CompletedTask;
            }
        ) { }

    /// <summary>Seconds after it is built at which it looks its best; its picture is taken then, unless --at tells.</summary>
    public double At { get; init; } = UsualMoment;

    public static List<Entry> FindAll() =>
        [
            .. Assembly
                .GetExecutingAssembly()
                .GetTypes()
                .SelectMany(type => type.GetMethods(BindingFlags.Public | BindingFlags.Static))
                .SelectMany(Declared)
                .OrderBy(entry => entry.Name),
        ];

    public static List<Entry> Choose(List<Entry> entries, string pattern) =>
        entries.FindAll(entry => FileSystemName.MatchesSimpleExpression(pattern, entry.Name)) is [_, ..] chosen
            ? chosen
            : throw new HostException($"The gallery has no '{pattern}'. Without arguments it lists what it has.");

    private static IEnumerable<Entry> Declared(MethodInfo method) =>
        method.GetCustomAttribute<GalleryEntryAttribute>() switch
        {
            null => [],
            _ when method.GetParameters() is [] => method.CreateDelegate<Func<IEnumerable<Entry>>>()(),
            var mark when method.ReturnType == typeof(Task) =>
            [
                new(method.Name, method.CreateDelegate<Func<Stage, Task>>()) { At = mark.At },
            ],
            var mark => [new(method.Name, method.CreateDelegate<Action<Stage>>()) { At = mark.At }],
        };
}
