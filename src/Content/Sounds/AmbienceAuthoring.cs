using Engine.Mathematics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Sounds;

internal static class AmbienceAuthoring
{
    /// <summary>Gives each room of a level the loop that bears its name, and all else the street's.</summary>
    /// <param name="owner">Gets a child with the sources.</param>
    /// <param name="rooms">The level's "Places/Ambience".</param>
    public static void AddAmbience(this SceneObject owner, SceneObject rooms)
    {
        var root = owner.AddChild(nameof(Ambience));
        Ambience.Place Place(string name, Bounds? room)
        {
            var source = root.AddEmitter(Emitters.Room);
            (source.Clip, source.Volume) = (Ambiences.Bank.Clip($"{name}Loop"), 0);
            source.Loop = source.PlayOnAwake = true;
            return new(source, room);
        }

        var indoors = rooms.Children.ToArray().Where(room => room.Name != "Street");
        root.Add(
            new Ambience
            {
                _places =
                [
                    .. indoors.Select(room =>
                        Place(room.Name, Bounds.Around(room.Transform.Position, room.Transform.LocalScale))
                    ),
                    Place("Street", null),
                ],
            }
        );
    }
}
