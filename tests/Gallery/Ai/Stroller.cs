/*
 * Moves its object round a rectangle at a steady speed and makes a noise after each stride, which
 * gives guards something to see and hear. Awake hangs the figure below the object, so it follows
 * along, and Update does the walking.
 */
using Engine.Animation;
using Engine.Mathematics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using Support;

namespace Gallery.Ai;

/// <summary>Walks round a hall as a figure, with the steps of a heister in no hurry.</summary>
internal sealed class Stroller(WatchedPlace place, Perceived self, SceneObject look) : Component
{
    private const float Speed = 2.4f;
    private const float Stride = 1.7f;
    private const float Loudness = 0.45f;

    private static readonly Vector3[] Corners =
    [
        new(-6.4f, 0, -1),
        new(-6.4f, 0, 1.4f),
        new(6.2f, 0, 1.4f),
        new(6.2f, 0, -1),
    ];

    private Animator _figure = null!;
    private int _next;
    private float _walked;

    protected override void Awake()
    {
        _figure = look.Instantiate(SceneObject).Require<Animator>();
        _figure.Play("Move");
        _figure.SetFloat("Forward", Speed);
    }

    protected override void Update()
    {
        var step = Speed * Application.Clock.DeltaTime;
        var way = Corners[_next] - Transform.Position;
        // Turning to the next corner when a step would reach this one avoids overshooting it and
        // normalizing a zero vector.
        if (way.Length() <= step)
        {
            _next = (_next + 1) % Corners.Length;
            return;
        }

        Transform.Position += way.Normalized * step;
        Transform.Rotation = Quaternion.LookRotation(way);
        _walked += step;
        if (_walked >= Stride)
        {
            // Keeps the remainder, so the noises stay 1.7 apart on average, about 0.7 s at this
            // speed.
            _walked -= Stride;
            place.Make(self, new(default, Loudness, default));
        }
    }
}
