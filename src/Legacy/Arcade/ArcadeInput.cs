/*
 * Turns keys, gamepad sticks, on-screen sticks and mouse motion into the move and look axes of the
 * base class. Both handlers add up their sources, put zero in place of the sum while the matching
 * lock forbids it, write each axis through UpdateAxis and raise one event if either call returns
 * true. A routine begun in Start refreshes the gamepads alongside.
 */
using Engine.Async;
using Engine.Input;
using Legacy.Input;
using Legacy.Settings;
using static Legacy.Settings.ActionControlType;

namespace Legacy.Arcade;

/// <summary>How one moves and aims in the arcade: with keys, a gamepad's sticks, the mouse or the sticks on the screen.</summary>
public sealed class ArcadeInput : InputManager
{
    private const float MouseTurn = 0.1f;
    private const float SecondsBetweenLooks = 1;

    protected override void Start()
    {
        base.Start();
        StartRoutine(FollowGamepads());
    }

    protected override void HandleMovement()
    {
        var stick = ReadStick(MoveHorizontal, MoveVertical, m_JoystickLeft?.Position);
        var isFree = InputLocking!.m_MovingEnabled.Value;
        var keys = new Vector2(Between(MoveLeft, MoveRight), Between(MoveBackward, MoveForward));
        // Clamped on each axis by itself: a stick at 0.6 and a key worth 1 give 1, not 1.6, and a
        // diagonal (1, 1) is not shortened.
        var way = isFree ? Vector2.Clamp(stick + keys, -Vector2.One, Vector2.One) : Vector2.Zero;
        // The single | makes both calls run. With ||, a true for X would skip UpdateAxis for Y.
        if (
            UpdateAxis(way.X, stick.X, m_MoveFBLR.m_AxisHorizontal)
            | UpdateAxis(way.Y, stick.Y, m_MoveFBLR.m_AxisVertical)
        )
        {
            FireMoveFBLR_Event();
        }
    }

    protected override void HandleLooking()
    {
        var stick = ReadStick(AimHorizontal, AimVertical, m_JoystickRight?.Position);
        // Sensitivity scales the mouse only, and the sum is not clamped, so a fast flick can
        // exceed 1.
        var turn = InputLocking!.m_LookingEnabled.Value
            ? stick + Application.Input.Mouse.Delta * MouseTurn * Controlls.Current.m_AimSensitivity.Value
            : Vector2.Zero;
        if (
            UpdateAxis(turn.X, stick.X, m_LookUDLR.m_AxisHorizontal)
            | UpdateAxis(turn.Y, stick.Y, m_LookUDLR.m_AxisVertical)
        )
        {
            FireLookULDREvent();
        }
    }

    /// <summary>A flick of the aiming stick fires, too.</summary>
    protected override bool HandleJoystickSpecialAction(InputDefs.ButtonHolder inButton, bool inIsPressed) =>
        inIsPressed || (inButton.m_ButtonType == Fire && m_JoystickRight?.IsDoingSpecialAction == true);

    protected override void ResetJoystickSpecialAction() { }

    private static IEnumerable<Wait> FollowGamepads()
    {
        while (true)
        {
            yield return Wait.Seconds(SecondsBetweenLooks);
            Controlls.Current.JoystickUpdater();
        }
    }

    /// <summary>
    /// A missing on-screen stick is null and counts as zero.
    /// </summary>
    private Vector2 ReadStick(ActionControlType horizontal, ActionControlType vertical, Vector2? onScreen) =>
        new Vector2(m_InputMapPlayer![(int)horizontal].Value, m_InputMapPlayer[(int)vertical].Value)
        + onScreen.GetValueOrDefault();

    private int Between(ActionControlType negative, ActionControlType positive) =>
        GetVirtualAxisValue(Controlls.GetControl(negative)!, Controlls.GetControl(positive)!);
}
