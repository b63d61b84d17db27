/*
 * Runs one endless routine: stand for 2 to 6 seconds, then walk to the next stop, if there are
 * stops. Live waits a frame at a time and moves him through StepTowards. Standing and walking both
 * go through Act, which eases the shared _speed and drives the animator, and OnMoment reads that
 * speed to decide whether a footstep is heard.
 */
using Engine.Animation;
using Engine.Async;
using Engine.Content;
using Engine.Mathematics;
using Engine.Navigation;
using Engine.Rendering;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Showcase;

/// <summary>Somebody in the bank who keeps a post or walks a round.</summary>
public sealed class Bystander : Component
{
    private const float WalkSpeed = 1.3f;

    [Serialized]
    internal Animator _animator = null!;

    /// <summary>The animation state of what he does while he stands.</summary>
    [Serialized]
    internal string _occupation = "Move";

    /// <summary>Empty for somebody who keeps his post.</summary>
    [Serialized]
    internal Transform[] _stops = [];

    [Serialized]
    internal TourSounds _sounds = null!;

    private float _speed;

    protected override void Awake() => _animator.EventReached += OnMoment;

    protected override void OnEnable()
    {
        // A random starting point keeps people with the same occupation from moving in step.
        _animator.Play(_occupation, Application.Rendering.Random.Value());
        StartRoutine(Live());
    }

    private void OnMoment(AnimationEvent moment)
    {
        // Below about 0.43 m/s a footstep event stays silent, as when the walk is still blending
        // out after he stops.
        if (moment.Text == "Footstep" && _speed > WalkSpeed / 3)
        {
            _sounds.PlayStep(Transform.Position);
        }
    }

    private IEnumerable<Wait> Live()
    {
        // Counting from 1 with three stops gives 1, 2, 0, 1, so stop 0 is visited last in a round.
        for (var stop = 1; ; stop++)
        {
            for (var until = Clock.Time + Application.Rendering.Random.Range(2f, 6f); Clock.Time < until; )
            {
                Act(_occupation, 0);
                yield return Wait.NextFrame;
            }

            // The empty case is tested first, since the remainder by a length of 0 would throw.
            foreach (var corner in _stops is [] ? [] : WayTo(_stops[stop % _stops.Length].Position))
            {
                while (!StepTowards(corner))
                {
                    yield return Wait.NextFrame;
                }
            }
        }
    }

    private IReadOnlyList<Vector3> WayTo(Vector3 target)
    {
        var path = new NavigationPath(Transform.Position, target);
        Application.Navigation.Run(path);
        SceneObject.Require<FunnelModifier>().Apply(path);
        return path.Points;
    }

    private bool StepTowards(Vector3 corner)
    {
        var way = corner - Transform.Position;
        Act("Move", WalkSpeed);
        // Right above or below the corner there is no level direction to turn to, so he keeps his
        // heading.
        if (way.Flat.Length() > 0.05f)
        {
            var turn = Scalars.Approach(6, Clock.DeltaTime);
            Transform.Rotation = Quaternion.Slerp(Transform.Rotation, Quaternion.LookRotation(way.Flat), turn);
        }

        Transform.Position = Transform.Position.MovedTowards(corner, _speed * Clock.DeltaTime);
        return way.Length() < 0.15f;
    }

    private void Act(string state, float speed)
    {
        // Speed changes by 4 m/s each second, so a full walk takes about a third of a second to
        // reach.
        _speed = Scalars.MoveTowards(_speed, speed, 4 * Clock.DeltaTime);
        _animator.SetFloat("Forward", _speed);
        _animator.CrossFade(state, 0.35f);
    }
}
