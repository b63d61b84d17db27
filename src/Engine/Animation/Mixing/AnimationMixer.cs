using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace Engine.Animation;

/// <summary>
/// Poses a skeleton from layers of states, late in each frame or at once when asked. It has no clock: whoever drives
/// it sets each state's time, so the same values give the same pose on every peer.
/// </summary>
[FrameOrder(100)]
public sealed partial class AnimationMixer : Component
{
    [Serialized]
    internal Skeleton _skeleton = null!;

    private readonly List<AnimationLayer> _layers = [];
    private readonly Dictionary<object, AnimationState> _states = new(ReferenceEqualityComparer.Instance);
    private Pose[] _local = [];
    private Pose[] _model = [];
    private PoseSum? _sum;

    public Skeleton Skeleton => _skeleton;

    public int LayerCount => _layers.Count;

    /// <summary>Has the last word on what the layers show; a ragdoll's bodies come without it.</summary>
    public IFinishPose? Finisher { get; set; }

    /// <summary>The layer with that number, made along with those below it when first asked for.</summary>
    public AnimationLayer Layer(int index)
    {
        while (_layers.Count <= index)
        {
            _layers.Add(new AnimationLayer(_layers.Count == 0 ? 1 : 0));
        }

        return _layers[index];
    }

    /// <summary>The state that is kept under a key, or null.</summary>
    public AnimationState? FindState(object key) => _states.GetValueOrDefault(key);

    /// <summary>The state that is kept under the key, or else under the motion; made from the motion the first time.</summary>
    public AnimationState StateOf(Motion motion, object? key = null) =>
        FindState(key ?? motion) ?? (_states[key ?? motion] = motion.CreateState());

    /// <summary>Shows the motion alone on a layer, at so many seconds.</summary>
    public AnimationState Play(Motion motion, float time = 0, int layer = 0)
    {
        var state = Layer(layer).Play(StateOf(motion));
        state.Time = time;
        return state;
    }

    /// <summary>Whether the state's clips were made for as many bones as the skeleton has.</summary>
    public bool Fits(AnimationState state) => state.LeadingClip.Reference.Length == _skeleton.Count;

    public void StopAll() => _layers.ForEach(static layer => layer.Stop());

    /// <summary>Forgets every state; the layers keep their weights and masks.</summary>
    public void DestroyStates()
    {
        _layers.ForEach(static layer => layer.Clear());
        _states.Clear();
    }

    /// <summary>Where the last evaluation put a bone, in the space of this object.</summary>
    public Pose PoseOf(int bone)
    {
        if (_sum is null)
        {
            Evaluate();
        }

        return _model[bone];
    }

    /// <summary>Poses bones, sockets and skins now, enabled or not.</summary>
    public void Evaluate()
    {
        if (_sum is null)
        {
            (_local, _model, _sum) = (
                new Pose[_skeleton.Count],
                new Pose[_skeleton.Count],
                new PoseSum(_skeleton.Count)
            );
        }

        if (_bodyOfBone is null)
        {
            MixLayers(_sum);
            Finisher?.Finish(_model);
        }
        else
        {
            FollowBodies(_bodyOfBone);
        }

        PlaceSockets();
        _areMatricesCurrent = false;
    }

    protected override void LateUpdate()
    {
        if (!IsCulled)
        {
            Evaluate();
        }
    }

    private void MixLayers(PoseSum sum)
    {
        var bones = _mixedBones ??= PosesSocketsAlone ? FindBonesOfSockets() : _skeleton._order;
        _skeleton.Rest.CopyTo(_local);
        foreach (var layer in _layers)
        {
            layer.LayOver(bones, _local, sum);
        }

        Ease(bones);
        _skeleton.ToModel(bones, _local, _model);
    }
}
