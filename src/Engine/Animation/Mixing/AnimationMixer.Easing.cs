using Engine.Mathematics;

namespace Engine.Animation;

// Hides a cut: the step between the poses before and after it is added to what follows, less and less.
public sealed partial class AnimationMixer
{
    private Pose[] _step = [];
    private bool _isStepUnmeasured;

    /// <summary>How much of the last cut is still hidden, from 1 down to 0.</summary>
    public float CutWeight { get; set; }

    /// <summary>The layers are about to show something else; the pose of the last evaluation is where that starts from.</summary>
    public void Cut()
    {
        if (_sum is null)
        {
            return;
        }

        Array.Resize(ref _step, _local.Length);
        _local.CopyTo(_step, 0);
        _isStepUnmeasured = true;
    }

    private void Ease(int[] bones)
    {
        if (_isStepUnmeasured)
        {
            _isStepUnmeasured = false;
            foreach (var bone in bones)
            {
                var (before, after) = (_step[bone], _local[bone]);
                _step[bone] = new Pose(
                    before.Position - after.Position,
                    Quaternion.Conjugate(after.Rotation) * before.Rotation
                );
            }
        }

        if (CutWeight <= 0 || _step.Length == 0)
        {
            return;
        }

        foreach (var bone in bones)
        {
            var step = PoseSum.Mix(Pose.Identity, _step[bone], CutWeight);
            _local[bone] = new Pose(_local[bone].Position + step.Position, _local[bone].Rotation * step.Rotation);
        }
    }
}
