using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Moves things from where they stand to where they belong, each in its time, as soon as it is switched on.</summary>
public sealed class MovingParts : Component
{
    [Serialized]
    internal Part[] _parts = [];

    private Pose[] _origins = [];
    private float _start;

    /// <summary>They are where they belong with the next frame.</summary>
    public void Finish() => _start = float.NegativeInfinity;

    protected override void OnEnable() =>
        (_start, _origins) = (Clock.Time, Array.ConvertAll(_parts, static part => part.Thing.LocalPose));

    protected override void Update()
    {
        var isOver = true;
        for (var i = 0; i < _parts.Length; i++)
        {
            var part = _parts[i];
            var share = Scalars.Clamp01((Clock.Time - _start - part.Delay) / part.Seconds);
            var way = part.SpeedsUp ? share * share : Scalars.SmoothStep(0, 1, share);
            var pose = Pose.Lerp(_origins[i], part.Target, way);
            var rise = new Vector3(0, 4 * part.Arc * share * (1 - share), 0);
            part.Thing.LocalPose = pose with { Position = pose.Position + rise };
            isOver &= share >= 1;
        }

        Enabled = !isOver;
    }

    [Serializable]
    public sealed class Part
    {
        public Transform Thing = null!;

        /// <summary>As its parent sees it.</summary>
        public Pose Target;
        public float Delay;
        public float Seconds = 1;

        /// <summary>Metres by which it rises on its way, as something thrown.</summary>
        public float Arc;

        /// <summary>It sets off slowly and does not stop, like a car; all else is also slow to arrive.</summary>
        public bool SpeedsUp;
    }
}
