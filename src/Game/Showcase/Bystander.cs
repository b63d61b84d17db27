using Engine.Animation;
using Engine.Async;
using Engine.Content;
using Engine.Mathematics;
using Engine.Navigation;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Showcase;

/// <summary>Somebody in the bank who keeps a post or walks a round, and puts his hands up when shots are fired near.</summary>
public sealed class Bystander : Component
{
    private const float WalkSpeed = 1.3f;
    private const float EarShot = 22;
    private const float FrightSeconds = 8;
    private const float MouthHeight = 1.6f;

    [Serialized]
    internal Animator _animator = null!;

    /// <summary>The animation state of what he does while he stands.</summary>
    [Serialized]
    internal string _occupation = "Move";

    /// <summary>Empty for somebody who keeps his post.</summary>
    [Serialized]
    internal Transform[] _stops = [];

    [Serialized]
    internal Visitor? _visitor;

    [Serialized]
    internal TourSounds _sounds = null!;

    [Serialized]
    internal SoundBankAsset _voice = null!;

    private float _calmFrom;
    private float _quietUntil;
    private float _speed;

    private bool IsFrightened => Clock.Time < _calmFrom;

    protected override void Awake()
    {
        _visitor?.Fired += OnShot;
        _animator.EventReached += OnMoment;
    }

    protected override void OnEnable()
    {
        _animator.Play(_occupation, Application.Random.Value());
        StartRoutine(Live());
    }

    private void OnShot(Ray shot)
    {
        if (Vector3.Distance(shot.Origin, Transform.Position) >= EarShot)
        {
            return;
        }

        if (Clock.Time >= _quietUntil)
        {
            Cry();
        }

        _calmFrom = Clock.Time + FrightSeconds;
    }

    /// <summary>Each takes his own time, so that a crowd is no choir.</summary>
    private void Cry()
    {
        var random = Application.Random;
        var gasps = !IsFrightened && random.Value() < 0.4f;
        var (line, delay) = gasps
            ? ("CivilianFearGasp", random.Range(0.15f, 0.4f))
            : ("CivilianFearAlert", random.Range(0.3f, 1.8f));
        _sounds.Play(_voice, line, Transform.Position + MouthHeight * Vector3.UnitY, delay);
        _quietUntil = Clock.Time + random.Range(6f, 20f);
    }

    private void OnMoment(AnimationEvent moment)
    {
        if (moment.Text == "Footstep" && _speed > WalkSpeed / 3)
        {
            _sounds.PlayStep("Walk", Transform.Position, volume: 0.7f);
        }
    }

    private IEnumerable<Wait> Live()
    {
        for (var stop = 1; ; stop++)
        {
            for (var until = Clock.Time + Application.Random.Range(2f, 6f); Clock.Time < until; )
            {
                Act(_occupation, 0);
                yield return Wait.NextFrame;
            }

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
        if (way.Flat.Length() > 0.05f && !IsFrightened)
        {
            var turn = Scalars.Approach(6, Clock.DeltaTime);
            Transform.Rotation = Quaternion.Slerp(Transform.Rotation, Quaternion.LookRotation(way.Flat), turn);
        }

        Transform.Position = Transform.Position.MovedTowards(corner, _speed * Clock.DeltaTime);
        return way.Length() < 0.15f;
    }

    private void Act(string state, float speed)
    {
        _speed = Scalars.MoveTowards(_speed, IsFrightened ? 0 : speed, 4 * Clock.DeltaTime);
        _animator.SetFloat("Forward", _speed);
        _animator.CrossFade(IsFrightened ? "HandsUp" : state, 0.35f);
    }
}
