/*
 * Turns the player's input into view, movement and firearm handling. Update runs Look, Move and
 * Handle in that order, and LateUpdate then places the camera from the look angles, the kick and
 * the smoothed eye height. What he does is handed to the held firearm through its properties; its
 * shots come back through OnFired, which sends them on as rays from the eye. Each enabling begins
 * a new walk at _start.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Input;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.Simulation;

namespace RadazUvodarIderezi.Scripts.Showcase;

/// <summary>The player on a walk through the bank: he looks, runs, jumps, crouches and tries the firearms.</summary>
[FrameOrder(-1)]
public sealed class Visitor : Component
{
    internal const float SprintSpeed = 6;

    private const float WalkSpeed = 3.6f;
    private const float CrouchSpeed = 1.8f;
    private const float JumpSpeed = 4.2f;
    private const float CrouchHeight = 1.2f;
    private const float EyeBelowTop = 0.14f;
    private const float WalkingTilt = 0.7f;
    private const float SprintingTilt = 0.995f;
    private const float AimedShareOfView = 0.74f;
    private const float KickDegrees = 0.7f;

    [Serialized]
    internal CharacterController _controller = null!;

    [Serialized]
    internal VirtualCamera _eye = null!;

    [Serialized]
    internal HeldFirearm[] _firearms = [];

    [Serialized]
    internal Transform _start = null!;

    [Inject]
    private SettingsModel _settings = null!;

    [Inject]
    private ControllerMapModel _controllerMap = null!;

    /// <summary>
    /// Carried from frame to frame for the two tapping modes; in the holding mode it is overwritten
    /// each frame.
    /// </summary>
    private bool _wantsSights;
    private int _held;
    /// <summary>
    /// Degrees: pitch in X, from -88 to 88 with down positive, and yaw in Y, wrapped at 360.
    /// </summary>
    private Vector2 _look;
    private float _kick;
    private float _eyeHeight;

    /// <summary>A shot has left the firearm along this ray.</summary>
    public event Action<Ray>? Fired;

    public HeldFirearm Firearm => _firearms[_held];

    public IReadOnlyList<HeldFirearm> Firearms => _firearms;

    protected override void Awake()
    {
        foreach (var firearm in _firearms)
        {
            firearm.Fired += OnFired;
        }
    }

    protected override void OnEnable()
    {
        (_look, _eyeHeight) = (new Vector2(0, _start.Rotation.EulerAngles.Y), _controller.StandingHeight - EyeBelowTop);
        _wantsSights = false;
        Transform.Pose = _start.Pose;
        _controller.SetPosition(_start.Position);
    }

    protected override void Update()
    {
        var controls = Application.Controls;
        Look(controls);
        Move(controls);
        Handle(controls);
    }

    protected override void LateUpdate()
    {
        var settling = Scalars.Approach(12, Clock.DeltaTime);
        // The kick is kept apart from _look, so the view settles back to where the player was
        // looking.
        _kick -= _kick * settling;
        _eyeHeight = float.Lerp(_eyeHeight, _controller.FixedData.Height - EyeBelowTop, settling);
        _eye.Transform.Pose = new Pose(
            Transform.Position + _eyeHeight * Vector3.UnitY,
            Quaternion.Euler(_look.X - _kick, _look.Y)
        );
        // With a setting of 80, full aim narrows the view to 59.2.
        _eye.FieldOfView =
            _settings.GraphicsSettings.FieldOfView.Value.Value * float.Lerp(1, AimedShareOfView, Firearm.AimFraction);
    }

    private void Look(InputPlayer controls)
    {
        var sensitivities = _settings.FloatControlSettings;
        var mouse = float.Lerp(
            sensitivities.AimSensitivityNew.Value.Value,
            sensitivities.AimDownSightsSensitivity.Value.Value,
            Firearm.AimFraction
        );
        var stick = _controllerMap.Sensitivity.Value;
        var yaw =
            mouse * controls[InputActionId.Action.LookX].Value
            + stick * controls[InputActionId.Action.ControllerLookX].Value;
        var up =
            mouse * controls[InputActionId.Action.LookY].Value
            + stick * controls[InputActionId.Action.ControllerLookY].Value;
        // Positive pitch looks down, so upward input is negated unless the player has inverted it.
        var pitch = _settings.ControlSettings.InvertLookEnabled.Value.Value ? up : -up;
        // Stopping at 88 degrees keeps the view from tipping over the vertical; a yaw of 350 plus
        // 20 becomes 10.
        _look = new Vector2(Math.Clamp(_look.X + pitch, -88, 88), Scalars.Repeat(_look.Y + yaw, 360));
        _controller.SetLookRotation(_look.X, _look.Y);
        Firearm.Look(yaw, pitch);
    }

    private void Move(InputPlayer controls)
    {
        var stick = controls.Movement;
        var crouches = controls[InputActionId.Action.Crouch].IsHeld;
        // Move runs before Handle, so IsAiming here is still the value set in the previous frame.
        var sprints = !crouches && !Firearm.IsAiming && stick.Y > 0.5f && stick.Length() > SprintingTilt;
        var speed =
            sprints ? SprintSpeed
            : crouches ? CrouchSpeed
            : WalkSpeed;
        // A tilt of 0.7 already gives full walking speed, and 0.35 gives half; only a nearly full
        // tilt, mostly forward, sprints.
        var way = (new Vector3(stick.X, 0, stick.Y) / WalkingTilt).ClampedTo(1);
        var state = _controller.FixedData;

        // The length passed on is a share of the sprinting speed: 1 sprinting, 0.6 walking, 0.3
        // crouching.
        _controller.SetInputDirection(Vector3.Transform(way, state.TransformRotation) * speed / SprintSpeed);
        _controller.SetHeight(crouches ? CrouchHeight : _controller.StandingHeight);
        if (controls[InputActionId.Action.Jump].WasPressed && state.IsGrounded)
        {
            _controller.Jump(JumpSpeed * Vector3.UnitY);
        }

        (Firearm.IsSprinting, Firearm.Speed) = (sprints, state.IsGrounded ? state.RealVelocity.Flat.Length() : 0);
    }

    private void Handle(InputPlayer controls)
    {
        if (controls[InputActionId.Action.SwitchWeapon].WasPressed)
        {
            // Firearm looks itself up through _held, so the old one must be put away before the
            // index moves. Enabling the next one starts its draw.
            Firearm.SceneObject.IsActive = false;
            _held = (_held + 1) % _firearms.Length;
            Firearm.SceneObject.IsActive = true;
        }

        if (controls[InputActionId.Action.Reload].WasPressed)
        {
            Firearm.Reload();
        }

        var (aim, modes) = (controls[InputActionId.Action.Aim], _settings.ShootModeSettings);
        // In the tapping modes the exclusive or flips the wish only in the frame of the press and
        // otherwise leaves it as it was.
        _wantsSights = (SightOptions)modes.AimOptions.ValidateValue(modes.AimOptions.Value.Value) switch
        {
            SightOptions.Tap => _wantsSights ^ aim.WasPressed,
            SightOptions.DoubleTap => _wantsSights ^ aim.WasDoublePressed,
            _ => aim.IsHeld,
        };
        Firearm.IsTriggerHeld = controls[InputActionId.Action.Fire].IsHeld;
        // With Ads the trigger raises the sights without changing _wantsSights, so they drop again
        // on release unless they were wanted anyway. The trigger has to be set first, as it is
        // read back here.
        Firearm.IsAiming =
            _wantsSights || (Firearm.IsTriggerHeld && modes.ShootMode.Value.Value == (int)ShootOptions.Ads);
    }

    private void OnFired()
    {
        Fired?.Invoke(new Ray(_eye.Transform.Position, _eye.Transform.Forward));
        // Added after the ray is sent and shown from the next LateUpdate, so a shot is not moved
        // by its own kick, but quick shots after it go higher.
        _kick += KickDegrees;
    }
}
