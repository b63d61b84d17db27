using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>
/// Bends a player's aim towards the enemy nearest to the crosshair: it turns slower on him, follows some of his movement,
/// and comes a little closer while the sights come up. The server sees an aim like any other.
/// </summary>
public sealed class AimAssistSystem
{
    private readonly List<AimAssistTarget> _targets = new(16);

    public void AddAutoAimTarget(AimAssistTarget target) => _targets.Add(target);

    public void RemoveAutoAimTarget(AimAssistTarget target) => _targets.Remove(target);

    /// <param name="self">The player's own character, who gets no help when dead.</param>
    public void ApplyAimAssist(AimAssistTarget self, in AimAssistConfig config, ref AimAssistExchange exchange)
    {
        if (self.GetRenderOutput().RenderedCapsuled is not { } own)
        {
            return;
        }

        var (view, turn) = (self.GetView(), exchange.AimDelta.Value);
        var (chosen, best, bestScore) = (default(AimAssistTarget), default(CapsuleEvaluation), float.PositiveInfinity);
        foreach (var target in _targets)
        {
            if (!IsCandidate(self, target) || target.GetRenderOutput().RenderedCapsuled is not { } capsule)
            {
                continue;
            }

            var movement = (capsule.PositionDelta - own.PositionDelta) * config.VelocityMatchExtrapolationFactor;
            var evaluation = Evaluate(view, capsule, movement, turn);
            var score = evaluation.ClosestPointOnCapsule.Length() * evaluation.DistanceToCapsule;
            var isInRange = evaluation.DistanceToCapsule <= exchange.MaxDistance || target == exchange.LockedTarget;
            if (evaluation.DistanceToCapsule >= 0 && isInRange && score <= bestScore)
            {
                (chosen, best, bestScore) = (target, evaluation, score);
            }
        }

        // Whoever has gone too far is helped against once more, and then let go.
        exchange.LockedTarget = best.DistanceToCapsule < exchange.MaxDistance ? chosen : null;
        exchange.ClosestPointOnCapsule = chosen is null ? null : new PitchYaw(best.ClosestPointOnCapsule);
        exchange.DistanceToCapsule = best.DistanceToCapsule;
        if (chosen is not null)
        {
            exchange.AimDelta = new(Bend(config, best, view.FieldOfView, exchange));
        }
    }

    private static bool IsCandidate(AimAssistTarget self, AimAssistTarget target) =>
        target != self
        && target.Enabled
        && target.Owner.Team is var team
        && team != NetworkTeamId.Civilians
        && (team != self.Owner.Team || !team.IsValid);

    private static CapsuleEvaluation Evaluate(
        in View view,
        in AimAssistTarget.Capsule capsule,
        Vector3 movement,
        Vector2 turn
    )
    {
        var head = view.Transform(capsule.HeadPosition);
        var headAngles = VectorMathUtils.GetPitchYaw(head);
        VectorMathUtils.GetNearestPointsOnLineSegments(
            VectorMathUtils.GetPitchYaw(view.Transform(capsule.FeetPosition)),
            headAngles,
            Vector2.Zero,
            turn,
            out var closest,
            out _
        );
        var next = VectorMathUtils.GetPitchYaw(view.Transform(capsule.HeadPosition + movement));
        return new(head.Length() * MathF.Sign(head.Z), closest, next - headAngles);
    }

    private static Vector2 Bend(
        in AimAssistConfig config,
        in CapsuleEvaluation target,
        float fieldOfView,
        in AimAssistExchange exchange
    )
    {
        var (angle, range) = (target.ClosestPointOnCapsule.Length() / fieldOfView, target.DistanceToCapsule);
        var sensitivity = Vector2.Lerp(
            config.HipFireSensitivityParams.Evaluate(Vector2.One, angle, range),
            config.AimDownSightsSensitivityParams.Evaluate(Vector2.One, angle, range),
            exchange.AimDownSightsFraction
        );
        var follow = config.RotationAssistParams.Evaluate(Vector2.Zero, angle, range);

        // By how far the sights have come up, or the aim would snap to him where there are many frames.
        var pull =
            config.AutoAimParams.Evaluate(Vector2.Zero, angle, range)
            * Math.Max(exchange.AimDownSightsFractionDelta, 0);
        return exchange.AimDelta.Value * sensitivity
            + target.PitchYawVelocity * follow
            + target.ClosestPointOnCapsule * pull;
    }

    /// <summary>Where a player looks from, and his field of view in degrees.</summary>
    internal readonly record struct View(Vector3 Eye, Vector3 Forward, Vector3 Right, Vector3 Up, float FieldOfView)
    {
        public Vector3 Transform(Vector3 point)
        {
            var way = point - Eye;
            return new(Vector3.Dot(way, Right), Vector3.Dot(way, Up), Vector3.Dot(way, Forward));
        }
    }

    /// <param name="DistanceToCapsule">Metres; negative behind the player.</param>
    /// <param name="ClosestPointOnCapsule">Degrees from the crosshair.</param>
    /// <param name="PitchYawVelocity">Degrees by which it moves across the view in a frame.</param>
    private readonly record struct CapsuleEvaluation(
        float DistanceToCapsule,
        Vector2 ClosestPointOnCapsule,
        Vector2 PitchYawVelocity
    );
}
