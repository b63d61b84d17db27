/*
 * Drives the layers that run alongside the character's state. In a frame RenderFirearmAnimation
 * comes first and handles the shot; RenderCharacterAnimation then calls RenderOverlays, and only
 * after it the state's own configuration, which may overwrite layer weights set here. Movement,
 * turning and idling are eased through fields that carry over from frame to frame, so each call
 * moves them only part of the way. Within RenderOverlays the locomotion is damped before the idle
 * pose is rendered, because that reads the damped speed.
 */
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using static RadazUvodarIderezi.Scripts.Presentation.CharacterAnimationConfig;
using static RadazUvodarIderezi.Scripts.Simulation.Character.CharacterState;

namespace RadazUvodarIderezi.Scripts.Presentation;

// What goes on in any state: walking, jumping, turning, aiming, firing.
public sealed partial class CharacterAnimationRenderer
{
    private const float TurnDamping = 15;

    /// <summary>Metres a second at which nothing is left of an idle variation.</summary>
    private const float IdleEndSpeed = 0.5f;

    /// <summary>
    /// These keep last frame's eased values, from which the next frame goes on; resetting one makes
    /// its blend jump.
    /// </summary>
    private float _dampedLocomotionVertical;
    private Vector2 _dampedLocomotionSinCos;
    private float _turnFraction;
    private float _idleShare;

    /// <summary>Seconds by which he is ahead in his idling, so that no room full of people moves as one.</summary>
    public float IdleHeadStart { get; set; }

    /// <summary>Comes before <see cref="RenderCharacterAnimation"/> in a frame.</summary>
    public void RenderFirearmAnimation(
        in CharacterStance.Output stanceOutput,
        in FirearmSimulator.SimulationOutput firearmOutput,
        in FirearmStats firearmStats
    )
    {
        using var scope = ProfilerUtils.AutoProfileScope(this);
        // Set whenever a rig is added, since the firearm may then reload differently. The choice
        // waits until here because the firearm's stats are only at hand in this call.
        if (_resetReloadConfig)
        {
            _runtimeAnimationConfigs[Reloading] = firearmStats.SingleRoundReload
                ? SingleRoundReload
                : _originalReloadAnimationConfig;
            _resetReloadConfig = false;
        }

        // The shot's time is a fraction of the cooldown: 0.05 seconds after a shot with a cooldown
        // of 0.1 gives 0.5.
        RenderFiring(
            firearmOutput.TimeSinceLastFireStart / firearmStats.FireCooldownDuration,
            stanceOutput.AimDownSightsFraction
        );
    }

    private void RenderFiring(float time, float aimDownSights)
    {
        // Written as a negated comparison so that NaN, which 0 / 0 gives, leaves here too, with
        // the layer untouched.
        if (time is not > 0)
        {
            return;
        }

        // Past the cooldown, or infinite when that is 0, the shot is over. A reload ends it early,
        // judged by the state evaluated in the frame before. Clearing the sounds lets the next
        // shot queue its own from the start.
        if (time > 1 || _evaluatedCharacterState == Reloading)
        {
            StopLayer(Layer.FireOverride);
            _shotSounds.Clear();
            return;
        }

        // With the default multiplier of 0.5, half aimed gives 0.75 and fully aimed 0.5 of the
        // curve's weight. A multiplier below 0 is held at 0, as SetLayerWeights ignores negative
        // weights and the old one would stay.
        var steadied = float.Lerp(1, _characterAnimationConfig.AimDownSightsFireWeightMultiplier, aimDownSights);
        SetLayerWeights(
            Layer.FireOverride,
            _characterAnimationConfig.FireWeightCurve.Evaluate(time) * Math.Max(steadied, 0)
        );
        PlayInNormalizedTime(FireStateId, Layer.FireOverride, _shotSounds, time);
    }

    private void RenderOverlays(
        in CharacterStateMachine.Output state,
        in CharacterMovement.Output movement,
        in CharacterStance.Output stance
    )
    {
        SetLayerWeights(Layer.JumpOverride, movement.JumpWeight);
        if (movement.JumpWeight > 0)
        {
            Play(JumpStateId, Layer.JumpOverride, Clock.Time);
        }

        var (velocity, aimed) = (movement.PlayerRelativeVelocity, stance.AimDownSightsFraction);
        var locomotion = DampLocomotion(velocity, aimed);
        foreach (var (_, player) in _rigs)
        {
            player.SetCrouchParameter(stance.CrouchFraction);
            player.SetMovementParameter(locomotion);
            player.SetAimParameter(stance.AimPivotLocalRotation.X);
        }

        // A character controller at rest still reports a trace of velocity.
        RenderTurning(stance, isStill: state.CurrentState == Ready && velocity.Flat.LengthSquared() < 1e-6f);
        Play(aimed > 0 ? "VerticalADS" : "VerticalAim", Layer.AimAdditive, Clock.Time);
        // The aimed fraction can still be above 0 when he goes down, so these states drop the
        // sights pose whatever it says.
        var sightsWeight = state.CurrentState is Dying or Dead or BleedingOut or Reviving ? 0 : aimed;
        SetLayerWeights(Layer.AimDownSightsOverride, sightsWeight);
        if (sightsWeight > 0)
        {
            Play(AimDownSightsStateId, Layer.AimDownSightsOverride, Clock.Time);
        }

        RenderIdleAnim(state);
        if (_canPlayTraversalAnimation && state.CurrentState == TraversingLink)
        {
            Play(LinkTransversalStateId, Layer.LinkTraversalOverride, state.TimeSinceEnteredState);
        }
        else
        {
            SetLayerWeights(Layer.LinkTraversalOverride, 0);
        }
    }

    /// <summary>
    /// Returns the blend position: X is sideways, Y is forward plus the vertical share. The
    /// vertical part is added after the scaling, so aiming does not dampen it.
    /// </summary>
    private Vector2 DampLocomotion(Vector3 velocity, float aimDownSights)
    {
        var config = _characterAnimationConfig;
        _dampedLocomotionVertical = float.Lerp(
            _dampedLocomotionVertical,
            Math.Clamp(velocity.Y * config.VerticalLocomotionMultiplier, -1, 1),
            Scalars.Approach(config.VerticalLocomotionDamping, Clock.DeltaTime)
        );
        _dampedLocomotionSinCos = Vector2.Lerp(
            _dampedLocomotionSinCos,
            new Vector2(velocity.X, velocity.Z),
            Scalars.Approach(config.LateralLocomotionDamping, Clock.DeltaTime)
        );
        var speed = _dampedLocomotionSinCos.Length();
        var share = Scalars.InverseLerp(
            config.LateralLocomotionDeadZoneMin,
            config.LateralLocomotionDeadZoneMax,
            speed
        );
        // Keeps the length at 1 or less. At speed 4 and share 0.5 the product is 2, so the vector
        // is divided by 4 and gets length 1; at speed 1 it is just halved. At speed 0 the first
        // branch is not taken, so nothing is divided by 0.
        var lateral = _dampedLocomotionSinCos * (speed * share > 1 ? 1 / speed : share);
        var scale = float.Lerp(
            config.LateralLocomotionMultiplier,
            config.AimDownSightsLocomotionMultiplier,
            aimDownSights
        );
        return lateral * scale + new Vector2(0, _dampedLocomotionVertical);
    }

    private void RenderTurning(in CharacterStance.Output stance, bool isStill)
    {
        if (stance.TurnFraction == 0)
        {
            return;
        }

        // The turning clip has him stepping on the spot, so it gives way as soon as he walks,
        // leaves Ready or aims.
        if (!isStill || stance.AimDownSightsFraction > 0)
        {
            SetLayerWeights(Layer.TurnOverride, 0);
            return;
        }

        // The target is -1, 0 or 1 by the direction of the yaw. Easing towards it takes a reversal
        // through the middle instead of flipping the pose.
        _turnFraction = float.Lerp(
            _turnFraction,
            Math.Sign(stance.YawDelta),
            Scalars.Approach(TurnDamping, Clock.DeltaTime)
        );
        foreach (var (_, player) in _rigs)
        {
            player.SetTurnParameter(_turnFraction);
        }

        Play(TurningStateId, Layer.TurnOverride, Clock.Time);
        SetLayerWeights(Layer.TurnOverride, stance.TurnFraction * _additionalTurnWeight);
    }

    private void RenderIdleAnim(in CharacterStateMachine.Output state)
    {
        // Whoever is startled would otherwise change his pose from one picture to the next.
        var ease = _characterAnimationConfig.EaseDuration;
        // Full at once when idling is allowed, but run down when it is not: with an ease of 0.2
        // seconds and frames of 0.02 it loses 0.1 a frame and is gone after ten. An ease of 0 ends
        // it at once and avoids the division.
        _idleShare =
            _canPlayIdleAnimation ? 1
            : ease > 0 ? Math.Max(_idleShare - Clock.DeltaTime / ease, 0)
            : 0;
        if (_idleShare == 0 || state.CurrentState != Ready)
        {
            // Stopped as well, because the state's configuration gives the layer its weight back.
            SetLayerWeights(Layer.IdleOverride, 0);
            StopLayer(Layer.IdleOverride);
            return;
        }

        for (var rig = 0; rig < _rigs.Count; rig++)
        {
            // The weight goes on the clip's own state, not on the layer, whose weight the state's
            // configuration sets afterwards. It is full at rest, half at 0.25 metres a second and
            // nothing from 0.5 on. A rig that has no idle clip is passed over.
            if (Show(rig, IdleStateId, Layer.IdleOverride) is { } idle)
            {
                // Whoever walks off unalerted would otherwise glide, standing.
                idle.Weight = _idleShare * Scalars.SmoothStep(IdleEndSpeed, 0, _dampedLocomotionSinCos.Length());
                idle.Time = state.TimeSinceEnteredState + IdleHeadStart;
            }
        }
    }
}
