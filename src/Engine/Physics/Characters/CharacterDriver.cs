/*
 * Drives the controller from two sides: the physics world's Stepping event moves it by one tick,
 * and Update shows it between its last two steps.
 */
using Engine.Scenes;

namespace Engine.Physics;

/// <summary>Steps and shows the <see cref="CharacterController"/> of its object where no session does.</summary>
public sealed class CharacterDriver : Component
{
    private CharacterController _controller = null!;

    protected override void Start()
    {
        _controller = SceneObject.Require<CharacterController>();
        _controller.StartFromTransform();
    }

    protected override void OnEnable() => Application.Physics.Stepping += Step;

    protected override void OnDisable() => Application.Physics.Stepping -= Step;

    protected override void Update()
    {
        if (_controller.Enabled)
        {
            _controller.Present(Application.Ticks.Alpha);
        }
    }

    private void Step()
    {
        // Until Start has run, the controller is null, so HasStarted must be tested first.
        if (HasStarted && _controller.Enabled)
        {
            _controller.Step();
        }
    }
}
