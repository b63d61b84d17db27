using System.Runtime.InteropServices;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation;

/// <summary>All that steers a character in one tick, whoever plays it. It travels as it lies in memory.</summary>
[StructLayout(LayoutKind.Sequential, Size = NetworkInput.MostBytes)]
public record struct NetworkCharacterInput
{
    /// <summary>How far the aim has turned since the last tick.</summary>
    public PitchYaw AimDelta;

    /// <summary>Where the character wants to go, sideways and forwards; at most 1 long.</summary>
    public Vector2 DesiredMovementFraction;
    public NetworkBool DesiresJump;
    public NetworkBool DesiresFiring;
    public NetworkBool DesiresCrouching;
    public NetworkBool DesiresAimDownSights;
    public NetworkBool DesiresInputCancel;
    public NetworkBool DesiresCastClassAbility;
    public NetworkBool DesiresCastThrowableAbility;
    public NetworkBool DesiresSkipBleedOut;
    public NetworkBool DesiresMaskEquip;

    /// <summary>0 up, 1 left, 2 right, 3 down; -1 for none.</summary>
    public int InteractionIndex;
    public CharacterState DesiredCharacterState;

    /// <summary>Half turns asked for, to the right less those to the left.</summary>
    public sbyte FastTurn;

    public void ResetDeltas() => AimDelta = PitchYaw.Default;

    public override readonly string ToString() =>
        $"{nameof(AimDelta)}: {AimDelta}, {nameof(DesiredMovementFraction)}: {DesiredMovementFraction}, "
        + $"{nameof(DesiresJump)}: {DesiresJump}, {nameof(DesiresFiring)}: {DesiresFiring}, "
        + $"{nameof(DesiresCrouching)}: {DesiresCrouching}, {nameof(DesiresAimDownSights)}: {DesiresAimDownSights}, "
        + $"{nameof(DesiresInputCancel)}: {DesiresInputCancel}, {nameof(DesiredCharacterState)}: {DesiredCharacterState}, "
        + $"{nameof(DesiresCastClassAbility)}: {DesiresCastClassAbility}, "
        + $"{nameof(DesiresCastThrowableAbility)}: {DesiresCastThrowableAbility}, "
        + $"{nameof(DesiresMaskEquip)}: {DesiresMaskEquip}, {nameof(InteractionIndex)}: {InteractionIndex}";
}
