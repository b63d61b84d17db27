using System.Runtime.CompilerServices;
using Engine.Content;
using Engine.Content.Packages;
using Engine.Content.Serialization;
using Engine.Scenes;

namespace Content.Baking;

/// <summary>Something authored that the game can load by its address or by a reference.</summary>
internal abstract class Entry(string name)
{
    private string? _package;

    /// <summary>Also the name of an asset that was built without one.</summary>
    public string Name { get; } = name;

    /// <summary>That of the class which lists it, unless it is given.</summary>
    public string Package
    {
        get =>
            _package
            ?? Entries.PackageOf(this)
            ?? throw new ContentException($"The entry '{Name}' is in no static member of a class marked [Package].");
        init => _package = value;
    }

    /// <summary>"Package/Name", unless it is given.</summary>
    public string Address
    {
        get => field ??= $"{Package}/{Name}";
        init;
    }

    public string Guid => field ??= ContentHash.IdOf(Address).ToString("N");

    /// <summary>
    /// The type under which the asset lookup lists it, with <see cref="Name"/> as its short id. An entry of a type that
    /// has a short id is listed by itself; any other, such as a level, only if this is given.
    /// </summary>
    public Type? ListedAs
    {
        get => field ?? AssetTable.ListingOf(GetType().GenericTypeArguments[0]);
        init;
    }

    /// <summary>The asset, or the root of the template.</summary>
    public abstract EngineObject Root { get; }
}

/// <summary>An entry that is a data asset, a template, or a component of a template's root.</summary>
/// <param name="build">Runs once, on any thread, with no application.</param>
/// <param name="name">That of the property, unless it is given.</param>
internal sealed class Entry<T>(Func<T> build, [CallerMemberName] string name = "") : Entry(name)
    where T : EngineObject
{
    private readonly BuildOnce _once = new(name);

    /// <summary>
    /// Built at the first call and shared by all who refer to it, so nobody changes it: clone it for a variant. Whoever
    /// stores it in a field has it loaded along with himself.
    /// </summary>
    public T Value => (T)_once.Get(Build);

    /// <summary>For a field that loads it later. This builds nothing, so entries may refer to each other in circles.</summary>
    public AssetReference<T> Reference => new(Guid);

    public override EngineObject Root => Unit.RootOf(Value);

    private T Build()
    {
        var value = build();
        if (value is SceneObject { Parent: not null } or Component { SceneObject: not { Parent: null } })
        {
            throw new ContentException("it must be the root of a template, or a component on one.");
        }

        if (value.Name.Length == 0)
        {
            value.Name = Name;
        }

        Editing.FinishAll(Unit.RootOf(value));
        return value;
    }
}
