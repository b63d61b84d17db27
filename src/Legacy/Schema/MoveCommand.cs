/*
 * Declares the player's move command, which pairs what the player pressed and aimed at with the
 * position, yaw and time that result from it.
 */
using Legacy.Network;
using static Legacy.Network.RangeAttribute;

namespace Legacy.Schema;

// One line for each property; the formatter would break each in two.
// csharpier-ignore-start

[Command(1)]
public sealed partial class B_PlayerMoveCommand
{
    /// <summary>
    /// Neither part can be replaced through the command, as both lack a setter; fill in the
    /// properties of the object it returns.
    /// </summary>
    public partial IB_PlayerMoveCommandInput Input { get; }
    public partial IB_PlayerMoveCommandResult Result { get; }
}

[Record(92)]
public interface IB_PlayerMoveCommandInput
{
    [Range(-1, 1, 100)] float MoveAxisVertical { get; set; }
    [Range(-1, 1, 100)] float MoveAxisHorizontal { get; set; }
    [Range(-360, 360, 100)] float Yaw { get; set; }
    [Range(-90, 90, 100)] float Pitch { get; set; }
    bool Jump { get; set; }
    bool Crouch { get; set; }
    bool Sprint { get; set; }
    bool Shoot { get; set; }
    bool Aim { get; set; }
    bool Explosive { get; set; }
    [Range(-1024, 1024, 100)] Vector3 ControllerPosition { get; set; }
    [Range(-40, 40, Thousandths)] Vector3 ShootOffset { get; set; }
    [Range(0, 100, 100)] float Distance { get; set; }
    bool Using { get; set; }
    /// <summary>
    /// Carried without a Range, as in the result, so the two values share one form.
    /// </summary>
    float TimeStamp { get; set; }
}

[Record(93)]
public interface IB_PlayerMoveCommandResult
{
    [Range(-1024, 1024, Thousandths)] Vector3 Position { get; set; }
    [Range(-360, 360, 100)] float Yaw { get; set; }
    float TimeStamp { get; set; }
}
// csharpier-ignore-end
