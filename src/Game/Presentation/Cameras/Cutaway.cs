using Engine.Content;
using Engine.Injection;
using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Keeps the player's hands out of the picture while it is enabled. It belongs beside a camera that shows something else.</summary>
public sealed class Cutaway : Component
{
    [Inject]
    private CameraManager _cameras = null!;

    private LayerMask? _hands;

    protected override void Update()
    {
        if (_hands is null)
        {
            (_hands, _cameras.StackedCamera.CullingMask) = (_cameras.StackedCamera.CullingMask, LayerMask.None);
        }
    }

    protected override void OnDisable()
    {
        if (_hands is { } hands && _cameras.IsAlive())
        {
            _cameras.StackedCamera.CullingMask = hands;
        }

        _hands = null;
    }
}
