using Content.Baking;
using Engine.Content;
using Engine.Scenes;
using Engine.Tests.Content;

namespace Content.Tests.Baking;

/// <summary>A little content in three packages: two refer to the third, and share an asset that is no entry.</summary>
internal sealed class Workshop
{
    public Workshop(float speed = 1, int noise = 0)
    {
        var common = new Tuning { Name = "Common", _values = [speed] };
        var random = new Random(1);
        Fast = new(
            () => new Tuning { _values = [.. Enumerable.Range(0, noise).Select(_ => random.NextSingle())] },
            "Fast"
        )
        {
            Package = "Tunings",
        };
        Drill = new(() => Engine.Tests.Content.Drill.Build(new Tuning { _next = Fast.Value }), "Drill")
        {
            Package = "Tools",
        };
        First = new(() => new Tuning { _next = common }, "First") { Package = "Tools" };
        Second = new(() => new Tuning { _next = common }, "Second") { Package = "Levels" };
        Room = new(BuildRoom, "Room") { Package = "Levels" };
    }

    public Entry<Tuning> Fast { get; }
    public Entry<Drill> Drill { get; }
    public Entry<Tuning> First { get; }
    public Entry<Tuning> Second { get; }
    public Entry<SceneObject> Room { get; }

    public Entry<TextAsset> Texts { get; } = new(() => new("Grüße")) { Package = "Texts", Address = "Texts/de.txt" };

    public List<PackageInfo> BakeInto(string folder) => Baker.Bake([Fast, Drill, First, Second, Room, Texts], folder);

    private SceneObject BuildRoom()
    {
        var room = new SceneObject("Room");
        var circle = new Tuning { Name = "There" };
        circle._next = new Tuning { Name = "Back", _next = circle };
        room.Add(
            new Drill
            {
                _tuning = circle,
                _power = Drill.Value._power,
                _anything = Texts.Reference,
            }
        );
        return room;
    }
}
