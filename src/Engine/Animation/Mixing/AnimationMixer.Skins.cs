using Engine.Content;
using Engine.Rendering;

namespace Engine.Animation;

public sealed partial class AnimationMixer : IPoseSource
{
    private Matrix4x4[] _matrices = [];
    private bool _areMatricesCurrent;

    /// <summary>If set, frames in which no camera sees this renderer are skipped; time runs on all the same.</summary>
    [field: Serialized]
    public Renderer? CulledWith { get; set; }

    /// <summary>Worked out when they are asked for, so a server never pays for them.</summary>
    public ReadOnlySpan<Matrix4x4> BoneMatrices
    {
        get
        {
            if (!_areMatricesCurrent)
            {
                Array.Resize(ref _matrices, _skeleton.Count);
                for (var bone = 0; bone < _matrices.Length; bone++)
                {
                    _matrices[bone] = PoseOf(bone).ToMatrix();
                }

                _areMatricesCurrent = true;
            }

            return _matrices;
        }
    }

    /// <summary>The first pose is never skipped, nor is a ragdoll's, which may fall into view.</summary>
    private bool IsCulled => _sum is not null && _bodyOfBone is null && CulledWith is { IsVisible: false };
}
