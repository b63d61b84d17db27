/*
 * Chooses one target per call and rewrites the player's turn for the frame. AimAssistTarget
 * components enter themselves in _targets when they spawn and leave when they despawn, and one of
 * them calls ApplyAimAssist with itself as Self. Evaluate measures each candidate's capsule in the
 * player's view, the lowest score wins, and DesiresSights and Bend work from that one evaluation.
 * The list is the only state kept here; the lock travels in the caller's InputOutput, which has to
 * bring it back in the next frame.
 */
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>
/// Bends a player's aim towards the enemy nearest to the crosshair: it turns slower on him, follows some of his movement,
/// and comes a little closer while the sights come up. The server sees an aim like any other.
/// </summary>
public sealed partial class AimAssistSystem
{
    private readonly List<AimAssistTarget> _targets = new(16);

    /// <summary>
    /// The list takes duplicates and a removal takes out one entry, so each add needs its own
    /// remove.
    /// </summary>
    public void AddAutoAimTarget(AimAssistTarget target) => _targets.Add(target);

    public void RemoveAutoAimTarget(AimAssistTarget target) => _targets.Remove(target);

    /// <summary>Leaves the record as it is if the player's own character is dead.</summary>
    public void ApplyAimAssist(ref InputOutput inputOutput, in AimAssistConfig config)
    {
        var self = inputOutput.Self;
        if (self.GetRenderOutput().RenderedCapsuled is not { } own)
        {
            return;
        }

        var view = self.GetView();
        var (chosen, best, bestScore) = (default(AimAssistTarget), default(CapsuleEvaluation), float.PositiveInfinity);
        foreach (var target in _targets)
        {
            if (!IsCandidate(self, target) || target.GetRenderOutput().RenderedCapsuled is not { } capsule)
            {
                continue;
            }

            // Relative to the player: if both run 0.1 m the same way in a frame, this is zero and
            // there is nothing to follow.
            var movement = (capsule.PositionDelta - own.PositionDelta) * config.VelocityMatchExtrapolationFactor;
            var evaluation = Evaluate(view, capsule, movement, inputOutput.AimDelta.Value);
            // Degrees times metres, roughly how far he is beside the line of aim: 5 degrees at 10
            // m (50) beats 2 degrees at 30 m (60).
            var score = evaluation.ClosestPointOnCapsule.Length() * evaluation.DistanceToCapsule;
            var isInRange =
                evaluation.DistanceToCapsule <= inputOutput.MaxDistance || target == inputOutput.LockedTarget;
            // Without the test of the sign, someone behind the player would have a negative score
            // and win.
            if (evaluation.DistanceToCapsule >= 0 && isInRange && score <= bestScore)
            {
                (chosen, best, bestScore) = (target, evaluation, score);
            }
        }

        // Whoever has gone too far is helped against once more, and then let go.
        inputOutput.LockedTarget = best.DistanceToCapsule < inputOutput.MaxDistance ? chosen : null;
        // Without a target, best is a default with angle and distance 0, which would read as a
        // perfect aim.
        inputOutput.ClosestCapsuleEvaluation = chosen is null ? null : best;
        inputOutput.DesireAutoAimDownSights = chosen is not null && DesiresSights(config, best, inputOutput);
        if (chosen is not null)
        {
            inputOutput.AimDelta = new(Bend(config, best, inputOutput));
        }
    }

    /// <summary>
    /// Characters whose team is invalid are candidates for each other, although their teams are
    /// equal.
    /// </summary>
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
        // The turn is taken as a line from the crosshair, so a quick turn past someone finds the
        // point of his capsule nearest to its path. That point is still counted from the crosshair
        // as it was before the turn.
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

    private static bool DesiresSights(
        in AimAssistConfig config,
        in CapsuleEvaluation target,
        in InputOutput inputOutput
    )
    {
        // The curve changes as soon as the sights begin to rise, so a wider exit curve keeps a
        // target at the edge from moving them up and down.
        ref readonly var threshold = ref inputOutput.AimDownSightsFraction > 0
            ? ref config.ExitAutoAimDownSightsParams
            : ref config.EnterAutoAimDownSightsParams;
        return target.ClosestPointOnCapsule.Length() / inputOutput.ReferenceFieldOfView
            < threshold.Evaluate(target.DistanceToCapsule);
    }

    private static Vector2 Bend(in AimAssistConfig config, in CapsuleEvaluation target, in InputOutput inputOutput)
    {
        var angle = target.ClosestPointOnCapsule.Length() / inputOutput.ReferenceFieldOfView;
        var range = target.DistanceToCapsule;
        // Starts from one because it multiplies the turn, while follow and pull start from zero
        // because they are added. Where the range curves give 0, the player's turn is left as it
        // was.
        var sensitivity = Vector2.Lerp(
            config.HipFireSensitivityParams.Evaluate(Vector2.One, angle, range),
            config.AimDownSightsSensitivityParams.Evaluate(Vector2.One, angle, range),
            inputOutput.AimDownSightsFraction
        );
        var follow = config.RotationAssistParams.Evaluate(Vector2.Zero, angle, range);

        // By how far the sights have come up, or the aim would snap to him where there are many frames.
        var pull =
            config.AutoAimParams.Evaluate(Vector2.Zero, angle, range)
            * Math.Max(inputOutput.AimDownSightsFractionDelta, 0);
        // A turn of 1 degree at sensitivity 0.6, a movement of 0.5 at follow 0.4 and an offset of
        // 4 at pull 0.05 give 0.6 + 0.2 + 0.2 = 1 degree.
        return inputOutput.AimDelta.Value * sensitivity
            + target.PitchYawVelocity * follow
            + target.ClosestPointOnCapsule * pull;
    }

    /// <summary>Where a player looks from.</summary>
    internal readonly record struct View(Vector3 Eye, Vector3 Forward, Vector3 Right, Vector3 Up)
    {
        public Vector3 Transform(Vector3 point)
        {
            // Depth ends up in Z, whose sign tells Evaluate front from back. The axes must be of
            // unit length for the result to stay in metres.
            var way = point - Eye;
            return new(Vector3.Dot(way, Right), Vector3.Dot(way, Up), Vector3.Dot(way, Forward));
        }
    }
}
