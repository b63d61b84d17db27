using Content.Animations;
using Content.Stats;
using Engine.Net;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Content.Simulation;

/// <summary>What every character that walks is made of. The numbers of its feel are here; its speeds are stats.</summary>
internal static class CharacterBody
{
    /// <summary>
    /// The order of the components counts: movement, stance and whatever is added later write into the controller in
    /// that order, and of those who override the state the first wins.
    /// </summary>
    public static SceneObject Build(string name)
    {
        var body = new SceneObject(name) { Layer = GameLayers.Player };
        body.Add<NetworkObject>();
        body.Add<StatRegistry>();
        body.Add<CharacterInput>();
        body.Add<KCCHandler>();
        AddController(body);
        body.Add(
            new CharacterMovement
            {
                _animVelocityOffset = Reel.SpeedOffset,
                _minSprintNormalizedSpeedThreshold = 0.3f,
                _movementFirearmStatModifiers = Stances.MovingFirearm.Value,
            }
        );
        body.Add(
            new CharacterStance
            {
                _standingAimPivotPoint = new(0, 1.55f, 0),
                _crouchingAimPivotPoint = new(0, 1.01f, 0),
                _cameraOffset = new(0, 0.1f, 0.05f),
                _handsOffset = new(0, 0.1f, 0.05f),
                _sprintCharacterStatsModifiers = Stances.Sprinting.Value,
                _crouchCharacterStatsModifiers = Stances.Crouching.Value,
                _aimDownSightsCharacterStatsModifiers = Stances.Aiming.Value,
                _crouchFirearmStatsModifiers = Stances.CrouchedFirearm.Value,
                _aimDownSightsFirearmStatsModifiers = Stances.AimedFirearm.Value,
            }
        );
        body.Add<CharacterStateMachine>();
        body.Add<TeamOwner>();
        body.Add<CharacterModelRoot>();
        body.Add<Spectatable>();
        body.Add<AnalyticsPayloadSource>();

        // A tenth of a second of free fall is five centimetres, so a landing is heard as the feet touch.
        body.Add(new CharacterFootstepSimulation { _stepEveryXMeters = 1.7f, _estimateTimeToGroundedThreshold = 0.1f });
        body.Add<VoidTeleporter>();
        return body;
    }

    private static void AddController(SceneObject body)
    {
        body.Add(new GroundProcessor { Acceleration = 45, Braking = 40 });
        body.Add(new AirProcessor { Acceleration = 7, Braking = 1.5f });
        body.Add(
            new CharacterController
            {
                // At the world's own gravity a jump floats.
                GravityScale = 1.5f,
                InitialColliderLayer = GameLayers.DynamicCollider,
                InitialCollisionMask = LayerMaskCache.PlayerCollisionLayerMask,
            }
        );
        body.Add<NetworkCharacter>();
    }
}
