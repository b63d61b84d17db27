/*
 * Checks the signs of pitch and yaw, and that angles survive the way through a quaternion and
 * back. Unturned, forward is +Z; a yaw of 90 points it to +X, a pitch of 90 to -Y.
 */
using Engine.Mathematics;

namespace Engine.Tests.Mathematics;

public sealed class RotationTests
{
    [Theory]
    [InlineData(0, 90, 0, 1, 0, 0)]
    [InlineData(90, 30, 0, 0, -1, 0)]
    [InlineData(-45, -135, 20, -0.5f, 0.7071f, -0.5f)]
    public void Yaw_turns_right_and_pitch_looks_down(float pitch, float yaw, float roll, float x, float y, float z)
    {
        var pose = new Pose(Vector3.Zero, Quaternion.Euler(pitch, yaw, roll));

        pose.Forward.AngleTo(new Vector3(x, y, z)).ShouldBeLessThan(0.01f);
        // At a pitch of 90 yaw and roll turn about the same axis; the sample expects the whole
        // turn as yaw and a roll of 0.
        Vector3.Distance(pose.Rotation.EulerAngles, new Vector3(pitch, yaw, roll)).ShouldBeLessThan(0.05f);
        Quaternion.LookRotation(pose.Forward, pose.Up).AngleTo(pose.Rotation).ShouldBeLessThan(0.01f);
    }
}
