/*
 * Drops timed marks behind a moving object and hands them to the base class as a ribbon, newest
 * first. LateUpdate removes outdated marks before it adds one.
 */
using Engine.Content;
using Engine.Mathematics;

namespace Engine.Rendering;

/// <summary>A ribbon that starts at its object and follows the way that it came.</summary>
public sealed class TrailRenderer : StripRenderer
{
    /// <summary>
    /// Oldest first, so expiry takes from the front, while point 1 is the last mark.
    /// </summary>
    private readonly List<(Vector3 Position, float Time)> _marks = [];

    /// <summary>Seconds that a point lasts.</summary>
    [field: Serialized]
    public float Lifetime { get; set; } = 0.5f;

    /// <summary>The least metres between two points.</summary>
    [field: Serialized]
    public float Spacing { get; set; } = 0.1f;

    /// <summary>
    /// One more than the marks, for the object's present place at index 0.
    /// </summary>
    private protected override int PointCount => _marks.Count + 1;

    public void Clear() => _marks.Clear();

    protected override void LateUpdate()
    {
        while (_marks.Count > 0 && Clock.Time - _marks[0].Time > Lifetime)
        {
            _marks.RemoveAt(0);
        }

        if (_marks.Count == 0 || Vector3.Distance(_marks[^1].Position, Transform.Position) >= Spacing)
        {
            _marks.Add((Transform.Position, Clock.Time));
        }
    }

    protected override void OnDisable()
    {
        // Otherwise a ribbon could stretch from the old marks to wherever it is enabled next.
        base.OnDisable();
        Clear();
    }

    private protected override Vector3 PointAt(int index) => index == 0 ? Transform.Position : _marks[^index].Position;

    /// <summary>
    /// Goes by age, not index: with a lifetime of 0.5, a mark 0.25 seconds old is at 0.5.
    /// </summary>
    private protected override float ShareAt(int index) =>
        index == 0 ? 0 : Scalars.InverseLerp(0, Lifetime, Clock.Time - _marks[^index].Time);
}
