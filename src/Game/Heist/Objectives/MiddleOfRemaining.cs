using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Keeps its object in the middle of those things that nobody has taken yet.</summary>
public sealed class MiddleOfRemaining : Component
{
    [Serialized]
    internal Transform[] _things = [];

    protected override void Update()
    {
        var (sum, count) = (Vector3.Zero, 0);
        foreach (var thing in _things)
        {
            if (thing.IsAlive() && thing.SceneObject.IsActiveInHierarchy)
            {
                (sum, count) = (sum + thing.Position, count + 1);
            }
        }

        if (count > 0 && Transform.Position != sum / count)
        {
            Transform.Position = sum / count;
        }
    }
}
