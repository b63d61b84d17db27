using Engine.Net;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Support;

/// <summary>Steers a character by a script: as its player on the peer that controls it, as its agent if none does.</summary>
public sealed class Puppet : SimulationBehaviour, IModify<NetworkCharacterInput>, IAiAgent
{
    /// <summary>What it wants while it does not roam.</summary>
    public NetworkCharacterInput Input = NetworkCharacterInputHelper.Default;

    /// <summary>Walks, sprints, strafes, turns, crouches, aims, fires and jumps, changing its mind every second.</summary>
    public bool Roams { get; set; }

    public bool IsAiEnabled { get; private set; }

    public void Modify(ref NetworkCharacterInput value) => value = GetInput();

    public NetworkCharacterInput GetInput() => Roams ? Roam() : Input;

    public void EnableAI() => IsAiEnabled = true;

    public void DisableAI() => IsAiEnabled = false;

    void IAiAgent.Tick(float deltaTime) { }

    private NetworkCharacterInput Roam()
    {
        var (second, tick) = Math.DivRem(Runner.Tick + 17 * (int)Object.Id.Raw, TickLoop.Rate);
        var mood = (int)(((uint)second * 2654435761u + Object.Id.Raw * 40503u) >> 16) % 8;
        var heading = mood switch
        {
            0 => Vector2.Zero,
            1 => -Vector2.UnitY,
            2 => Vector2.UnitX,
            _ => Vector2.UnitY,
        };
        return NetworkCharacterInputHelper.Default with
        {
            DesiredMovementFraction = heading,
            AimDelta = new PitchYaw(0.3f * MathF.Sin(Runner.SimulationTime * 2), 1 + MathF.Sin(second + tick * 0.05f)),
            DesiredCharacterState = mood is 3 or 4 ? CharacterState.Sprinting : CharacterState.Ready,
            DesiresCrouching = mood == 5,
            DesiresAimDownSights = mood == 6,
            DesiresFiring = mood is 2 or 6,
            DesiresJump = mood == 4 && tick == 20,
            FastTurn = (sbyte)(mood == 0 && tick == 10 ? 1 : 0),
        };
    }
}
