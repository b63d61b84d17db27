using Engine.Mathematics;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Takes a leg to where its foot belongs. Its bones are thigh, shin, foot and toes.</summary>
internal static class Leg
{
    /// <summary>Of its length: a straighter one looks stiff, and its knee would snap.</summary>
    private const float LongestReach = 0.988f;

    /// <summary>How far the hip has to come down for the leg to reach.</summary>
    public static float Shortfall(ReadOnlySpan<Pose> leg, Vector3 foot)
    {
        var (hip, knee, ankle) = (leg[0].Position, leg[1].Position, leg[2].Position);
        var whole = Vector3.Distance(hip, knee) + Vector3.Distance(knee, ankle);
        var reach = Math.Max(LongestReach * whole, Vector3.Distance(hip, ankle));
        var way = hip - foot;
        return way.Y - MathF.Sqrt(Math.Max(0, reach * reach - way.Flat.LengthSquared()));
    }

    /// <summary>Bends it, so that the knee points along the thigh's y, half way between hip and foot.</summary>
    /// <param name="turn">Degrees by which the foot is turned out of its clip.</param>
    public static void Bend(Span<Pose> leg, Pose foot, float turn)
    {
        var toes = leg[2].Inverse() * leg[3];
        var aboutHip = Quaternion.Euler(0, turn / 2);
        for (var bone = 2; bone >= 0; bone--)
        {
            var fromHip = Vector3.Transform(leg[bone].Position - leg[0].Position, aboutHip);
            leg[bone] = new Pose(leg[0].Position + fromHip, aboutHip * leg[bone].Rotation);
        }

        var (hip, knee, ankle) = (leg[0].Position, leg[1].Position, leg[2].Position);
        var (thigh, shin) = (Vector3.Distance(hip, knee), Vector3.Distance(knee, ankle));
        var way = (foot.Position - hip).Normalized;
        var span = Math.Min(Vector3.Distance(hip, foot.Position), thigh + shin - 1e-3f);
        var along = (span * span + thigh * thigh - shin * shin) / (2 * span);
        var aside = MathF.Sqrt(Math.Max(0, thigh * thigh - along * along));
        var joint = hip + way * along + leg[0].Up.OnPlane(way).Normalized * aside;
        var end = hip + way * span;
        leg[0] = new Pose(hip, Quaternion.FromTo(knee - hip, joint - hip) * leg[0].Rotation);
        leg[1] = new Pose(joint, Quaternion.FromTo(ankle - knee, end - joint) * leg[1].Rotation);
        leg[2] = foot with { Position = end };
        leg[3] = leg[2] * toes;
    }
}
