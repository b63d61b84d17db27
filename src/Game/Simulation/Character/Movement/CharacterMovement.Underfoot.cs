using Engine.Mathematics;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

// Nobody stands on whoever lies on the floor.
public sealed partial class CharacterMovement
{
    /// <summary>Metres a second, well below any walk: whoever goes on gets across, also in the narrowest corridor.</summary>
    private const float SlipSpeed = 1.2f;

    /// <summary>Metres from the middle of a body.</summary>
    private const float RoomForBodies = 0.55f;

    private const float HeightOfBodies = 0.6f;

    private readonly List<CharacterStateMachine> _others = new(64);

    /// <summary>The velocity with which a player slips off those on whom he stands.</summary>
    private Vector3 SlipOffBodies()
    {
        var slip = Vector3.Zero;
        if (!Object.InputAuthority.IsValid || !IsGroundedWithGracePeriod)
        {
            return slip;
        }

        var place = _kcc.FixedData.Position;
        _others.Clear();
        foreach (var other in Runner.GetAllBehaviours(_others))
        {
            var body = other.Transform;
            if (
                !other.CurrentState.IsOnFloor()
                || other == _characterStateMachine
                || Math.Abs(body.Position.Y - place.Y) > HeightOfBodies
            )
            {
                continue;
            }

            var way = Footprint.WayFrom(body, other.CurrentState, place);
            if (way.Length() is var distance && distance < RoomForBodies)
            {
                slip += (distance > 0.01f ? way / distance : body.Right) * (1 - distance / RoomForBodies);
            }
        }

        return slip == Vector3.Zero ? slip : (slip * 2).ClampedTo(1) * SlipSpeed;
    }
}
