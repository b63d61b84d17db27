/*
 * Films somebody from behind with a camera of its own, and hides the canvases that exist when it
 * starts. Follow creates the object with camera and Shadow, and LateUpdate then moves it each
 * frame, easing its heading after the person's. Once he is no longer alive, the camera keeps its
 * last pose.
 */
using Engine.Mathematics;
using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;

namespace Gallery.Heist;

/// <summary>A camera that stays behind somebody, in place of the player's own.</summary>
internal sealed class Shadow : Component
{
    private const float Behind = 3.4f;
    private static readonly Vector3 Head = new(0, 1.7f, 0);
    private static readonly LayerMask Walls = new(1);

    private readonly Transform _whom;
    private Vector3 _heading;

    private Shadow(Transform whom) => (_whom, _heading) = (whom, whom.Forward);

    public static void Follow(Stage stage, SceneObject whom)
    {
        stage.Application.Scenes.FindAll<Engine.Ui.Canvas>().ForEach(canvas => canvas.Enabled = false);
        var eye = stage.Create("Shadow");
        eye.Add(new Camera { Order = 100, FieldOfView = 65 });
        eye.Add(new Shadow(whom.Transform));
    }

    protected override void LateUpdate()
    {
        if (!_whom.SceneObject.IsAlive())
        {
            return;
        }

        // At 60 frames a second this closes a thirtieth of the gap each frame. The cap keeps a
        // frame longer than half a second from overshooting.
        _heading = Vector3.Lerp(_heading, _whom.Forward, Math.Min(1, 2 * Application.Clock.DeltaTime));
        var head = _whom.Position + Head;
        var way = (new Vector3(0, 0.35f, 0) - _heading + 0.35f * _whom.Right).Normalized;
        // A wall 2 away leaves the camera at 1.8, just in front of it.
        var room = Application.Physics.Raycast(head, way, Behind, Walls, out var hit) ? hit.Distance - 0.2f : Behind;
        Transform.Position = head + way * room;
        Transform.LookAt(head + 4 * _heading);
    }
}
