using Engine.Mathematics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Sounds;

internal static class AmbienceAuthoring
{
    /// <summary>Gives each room of a level the loop that bears its name, and all else the street's.</summary>
    /// <param name="owner">Gets a child with the sources.</param>
    /// <param name="rooms">The level's "Places/Ambience".</param>
    public static void AddAmbience(this SceneObject owner, SceneObject rooms) =>
        owner.AddAmbience(
            rooms
                .Children.ToArray()
                .Where(room => room.Name != "Street")
                .Select(room => (room.Name, Bounds.Around(room.Transform.Position, room.Transform.LocalScale)))
        );

    /// <summary>Gives each box indoors one of the <see cref="Ambiences"/>, and all else that of the open air.</summary>
    public static void AddAmbience(
        this SceneObject owner,
        IEnumerable<(string Loop, Bounds Room)> indoors,
        string outdoors = "Street"
    )
    {
        var root = owner.AddChild(nameof(Ambience));
        Ambience.Place Place(string name, Bounds? room)
        {
            var source = root.AddEmitter(Emitters.Room);
            (source.Clip, source.Volume) = (Ambiences.Bank.Clip($"{name}Loop"), 0);
            source.Loop = source.PlayOnAwake = true;
            return new(source, room);
        }

        root.Add(
            new Ambience { _places = [.. indoors.Select(each => Place(each.Loop, each.Room)), Place(outdoors, null)] }
        );
    }
}
