using Engine.Content;
using Engine.Mathematics;

namespace Engine.Rendering;

/// <summary>The streak of a bullet: its start is the tip, and it never reaches behind the muzzle or beyond the hit.</summary>
public sealed class Tracer : StripRenderer
{
    private Ray _path;
    private float _distance;
    private float _flown;

    /// <summary>Metres in a second.</summary>
    [field: Serialized]
    public float Speed { get; set; } = 50;

    [field: Serialized]
    public float Length { get; set; } = 3;

    public bool IsFlying => _distance > 0 && _flown - Length < _distance;

    private protected override int PointCount => IsFlying ? 2 : 0;

    public void Fire(Vector3 origin, Vector3 direction, float distance) =>
        (_path, _distance, _flown) = (new Ray(origin, direction.Normalized), distance, 0);

    protected override void LateUpdate() => _flown += Speed * Clock.DeltaTime;

    private protected override Vector3 PointAt(int index) =>
        _path.At(Math.Clamp(_flown - index * Length, 0, _distance));
}
