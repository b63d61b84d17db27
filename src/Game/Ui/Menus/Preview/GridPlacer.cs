using System.Reactive.Disposables;
using Engine;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Gives each preview rig a place of its own in a row, far from the scene.</summary>
public sealed class GridPlacer : IDisposable
{
    public const float DisplacementX = 10;

    private static readonly Vector3 Origin = new(100);

    private readonly SceneObject _mainParent = Application.Current.Scenes.Persistent.Create(nameof(GridPlacer));
    private readonly Stack<int> _positionIndices = [];
    private int _nextIndex;

    /// <summary>Disposing the result frees the place, and leaves the object where it is.</summary>
    public IDisposable AllocateGridPosition(SceneObject sceneObject)
    {
        var index = _positionIndices.TryPop(out var freed) ? freed : _nextIndex++;
        sceneObject.Transform.SetParentWithLocalIdentity(_mainParent.Transform);
        sceneObject.Transform.Position = Origin + Vector3.UnitX * DisplacementX * index;
        return Disposable.Create(index, _positionIndices.Push);
    }

    public void Dispose() => _mainParent.Destroy();
}
