using Engine.Mathematics;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>How much of the floor a character takes up: more than a place for his feet once he lies on it.</summary>
public static class Footprint
{
    /// <summary>Metres that one who lies face down reaches ahead of his place, and behind it.</summary>
    private const float Ahead = 0.65f;
    private const float Behind = 0.95f;

    /// <summary>Whether he is on the floor, and somebody might stand on him.</summary>
    public static bool IsOnFloor(this CharacterState state) =>
        state
            is CharacterState.Prone
                or CharacterState.ProneEnter
                or CharacterState.Tied
                or CharacterState.TiedEnter
                or CharacterState.TiedEnterFromProne;

    /// <summary>Whoever is neither on the floor nor on his way there or back.</summary>
    public static bool IsOnFeet(this CharacterState state) =>
        !state.IsOnFloor()
        && state
            is not (
                CharacterState.Dying
                or CharacterState.Dead
                or CharacterState.BleedingOut
                or CharacterState.ProneExit
                or CharacterState.TiedExit
                or CharacterState.TraversingLink
            );

    /// <summary>The way from the nearest point of his body to a place, along the floor.</summary>
    public static Vector3 WayFrom(Transform body, CharacterState state, Vector3 place)
    {
        var way = (place - body.Position).Flat;
        if (state is not (CharacterState.Prone or CharacterState.ProneEnter))
        {
            return way;
        }

        var along = body.Forward.Flat;
        return way - along * Math.Clamp(Vector3.Dot(way, along), -Behind, Ahead);
    }
}
