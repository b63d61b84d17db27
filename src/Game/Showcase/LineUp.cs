using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Showcase;

/// <summary>Has each child stand at the place of its number.</summary>
public sealed class LineUp : Component
{
    [Serialized]
    internal Transform[] _places = [];

    protected override void LateUpdate()
    {
        var line = SceneObject.Children;
        for (var i = 0; i < Math.Min(line.Length, _places.Length); i++)
        {
            line[i].Transform.Pose = _places[i].Pose;
        }
    }
}
