using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation;

public static class NetworkCharacterInputHelper
{
    private const int LastInteractionIndex = 3;
    private const float LongestStick = 1.001f;

    /// <summary>No hand turns a character ten times round in a tick.</summary>
    private const float WidestAim = 3600;

    /// <summary>The input of somebody who does nothing.</summary>
    public static NetworkCharacterInput Default =>
        new() { InteractionIndex = -1, DesiredCharacterState = CharacterState.Ready };

    /// <summary>Replaces whatever no player's controls can produce; true if there was any such thing.</summary>
    public static bool MakeLegal(ref NetworkCharacterInput input)
    {
        var wasIllegal = false;
        if (input.DesiredMovementFraction.LengthSquared() > LongestStick)
        {
            var stick = Vector2.Clamp(input.DesiredMovementFraction, -Vector2.One, Vector2.One);
            (input.DesiredMovementFraction, wasIllegal) = (Vector2.Normalize(stick), true);
        }

        if (Math.Max(Math.Abs(input.AimDelta.Pitch), Math.Abs(input.AimDelta.Yaw)) > WidestAim)
        {
            (input.AimDelta, wasIllegal) = (PitchYaw.Default, true);
        }

        if (input.InteractionIndex is < -1 or > LastInteractionIndex)
        {
            (input.InteractionIndex, wasIllegal) = (-1, true);
        }

        if (!MayPlayerDesire(input.DesiredCharacterState))
        {
            (input.DesiredCharacterState, wasIllegal) = (CharacterState.Ready, true);
        }

        return wasIllegal;
    }

    private static bool MayPlayerDesire(CharacterState state) =>
        state
            is CharacterState.Ready
                or CharacterState.Sprinting
                or CharacterState.Reloading
                or CharacterState.UnequippingFirearm
                or CharacterState.Interacting
                or CharacterState.Dead;
}
