/*
 * Moves the claw once per frame, by the player's buttons while somebody works it and along a
 * drifting path while nobody does. PrizeClaw builds the case, the prizes and the claw, and gives
 * the claw's transform to the component. Work changes the mode and blocks or frees the player's
 * hands; Update picks a direction for that mode and adds it to the claw's place within fixed
 * limits.
 */
using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Legacy.Input;
using Legacy.Settings;

namespace Legacy.Arcade;

/// <summary>
/// Whoever works its claw can neither walk nor shoot until they let go. While nobody does, it shows itself off.
/// </summary>
public sealed class ClawMachine : Component
{
    /// <summary>
    /// Sideways limit from the middle. The claw is 0.14 wide, so its edge gets to 0.42, inside the
    /// case's wall at 0.55.
    /// </summary>
    private const float Reach = 0.35f;
    private const float Speed = 0.5f;
    private const float Height = 1.55f;
    /// <summary>
    /// How far a dip goes: 1.55 - 0.6 puts the claw's centre at 0.95, level with the tops of the
    /// prizes at 0.955.
    /// </summary>
    private const float Depth = 0.6f;

    [Serialized]
    internal Transform _claw = null!;

    private Vector2 _way;

    /// <summary>Whether a player has hold of the stick.</summary>
    public bool IsWorked { get; private set; }

    [Corner(x: 16, z: 19.4f)]
    public static void PrizeClaw(SceneObject corner)
    {
        corner.AddBox("ClawCase", new(0, 1.05f, 0), new(1.1f, 2.1f, 1.1f), 0xC83070);
        foreach (var (i, color) in ((uint[])[0xFFD24A, 0x38D8FF, 0x60E080, 0xFF7050, 0xC080FF]).Index())
        {
            corner.AddBox("Prize", new(-0.36f + 0.18f * i, 0.88f, i % 2 * 0.3f - 0.2f), new(0.15f), color, glow: 0.3f);
        }

        var claw = corner.AddBox("Claw", new(0, Height, 0), new(0.14f, 0.1f, 0.14f), 0xE8ECF4, glow: 0.5f);
        corner.AddSign("CLAW", new(0, 1.97f, -0.58f), 0.11f, 0xFFD24A);
        corner.Add(new ClawMachine { _claw = claw.Transform });
    }

    /// <summary>Takes the player's hands, or gives them back.</summary>
    public void Work(bool isWorked)
    {
        IsWorked = isWorked;
        var hands = InputManager.Instance!;
        hands.BlockMoving(isWorked, this);
        hands.BlockShooting(isWorked, this);
    }

    protected override void Update()
    {
        // The two waves differ in pace, 1 against 1.3, so the idle claw wanders instead of drawing
        // one circle.
        _way = IsWorked
            ? new(
                Steer(ActionControlType.MoveLeft, ActionControlType.MoveRight),
                Steer(ActionControlType.MoveBackward, ActionControlType.MoveForward)
            )
            : new(MathF.Cos(Clock.Time), MathF.Sin(1.3f * Clock.Time));
        var place = _claw.LocalPosition;
        var dips = IsWorked && InputManager.Instance!.IsButtonPressed(ActionControlType.UseInteraction);
        _claw.LocalPosition = new(
            Math.Clamp(place.X + _way.X * Speed * Clock.DeltaTime, -Reach, Reach),
            Scalars.MoveTowards(place.Y, dips ? Height - Depth : Height, Speed * Clock.DeltaTime),
            Math.Clamp(place.Z + _way.Y * Speed * Clock.DeltaTime, -Reach, Reach)
        );
    }

    /// <summary>
    /// Gives -1, 0 or 1; both buttons held cancel out.
    /// </summary>
    private static int Steer(ActionControlType less, ActionControlType more) =>
        (InputManager.Instance!.IsButtonPressed(more) ? 1 : 0) - (InputManager.Instance.IsButtonPressed(less) ? 1 : 0);
}
