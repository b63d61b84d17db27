using Content.Characters;
using Engine.Mathematics;

namespace Content.Firearms;

/// <summary>A moment of work on a firearm, in the firearm's space and so the same for both views.</summary>
/// <param name="LeftHand">The hand that does the work.</param>
/// <param name="Magazine">How far the magazine, or the next shell, is out of its place.</param>
/// <param name="Action">0 closed, 1 fully back.</param>
/// <param name="Tilt">0 as it is carried, 1 turned to be worked on.</param>
/// <param name="Cover">0 shut, 1 open.</param>
internal readonly record struct Handling(Arm LeftHand, Pose Magazine, float Action = 0, float Tilt = 0, float Cover = 0)
{
    public Arm RightHand { get; init; } = Grips.OnTrigger;

    public static Handling Lerp(Handling from, Handling to, float amount) =>
        new(
            Arm.Lerp(from.LeftHand, to.LeftHand, amount),
            Pose.Lerp(from.Magazine, to.Magazine, amount),
            float.Lerp(from.Action, to.Action, amount),
            float.Lerp(from.Tilt, to.Tilt, amount),
            float.Lerp(from.Cover, to.Cover, amount)
        )
        {
            RightHand = Arm.Lerp(from.RightHand, to.RightHand, amount),
        };
}
