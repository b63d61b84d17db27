using Engine.Injection;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Keeps the player's hands and vitals out of the picture. It belongs beside a camera that shows something else.</summary>
public sealed class Cutaway : Component
{
    [Inject]
    private CameraManager _cameras = null!;

    protected override void Update() => _cameras.IsCutAway = true;

    protected override void OnDisable() => _cameras.OrNull()?.IsCutAway = false;
}
