using Engine.Mathematics;

namespace Content.Firearms;

/// <summary>Where an attachment goes. It is drawn from there, in millimetres, for a scale of 1.</summary>
/// <param name="On">The part that it moves with.</param>
/// <param name="Pitch">Degrees.</param>
internal sealed record Mount(Part On, Vector3 Place, float Pitch = 0)
{
    public Vector3 Scale { get; init; } = Vector3.One;

    public Pose Pose => new(Place / 1000, Quaternion.Euler(Pitch, 0));
}
