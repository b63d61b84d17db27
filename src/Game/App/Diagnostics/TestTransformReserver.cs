using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Hands out its list of places, each of them once.</summary>
public sealed class TestTransformReserver : Component
{
    [Serialized]
    internal List<Transform> _spawnTransforms = [];
    private int _openTransformIndex;

    public Transform GetAndReserveFreeTransform() =>
        _openTransformIndex < _spawnTransforms.Count
            ? _spawnTransforms[_openTransformIndex++]
            : throw new InvalidOperationException("Cannot spawn more npcs because there are not enough positions");
}
